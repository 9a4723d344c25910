import { act } from "@testing-library/react-native";
import { AppState, type AppStateStatus } from "react-native";

/**
 * To be called before what follows the app's state is drawn. Gives what sends the app to the back and
 * brings it to the front again.
 */
export function watchAppState(): (meanwhile?: () => Promise<void>) => Promise<void> {
  const listeners = new Set<(state: AppStateStatus) => void>();
  jest.spyOn(AppState, "addEventListener").mockImplementation((_, listener) => {
    const tell = listener as (state: AppStateStatus) => void;
    listeners.add(tell);
    return { remove: () => listeners.delete(tell) } as never;
  });
  const become = (state: AppStateStatus) =>
    act(async () => {
      for (const tell of listeners) tell(state);
    });
  return async (meanwhile) => {
    await become("background");
    await meanwhile?.();
    await become("active");
  };
}
