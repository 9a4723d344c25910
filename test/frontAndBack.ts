import { act } from "@testing-library/react-native";
import { AppState, type AppStateStatus } from "react-native";

/** To be called before the app is drawn. Gives what sends the app to the back and brings it to the front again. */
export function watchAppState(): () => Promise<void> {
  const listeners = new Set<(state: AppStateStatus) => void>();
  jest.spyOn(AppState, "addEventListener").mockImplementation((_, listener) => {
    const tell = listener as (state: AppStateStatus) => void;
    listeners.add(tell);
    return { remove: () => listeners.delete(tell) } as never;
  });
  return () =>
    act(async () => {
      for (const state of ["background", "active"] as const) {
        for (const tell of listeners) tell(state);
      }
    });
}
