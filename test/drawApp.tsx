import { renderAsync, screen, waitFor } from "@testing-library/react-native";

import { navigationRef } from "../_lib-native/src/navigation/navigationRef";
import { AppCommon } from "../src/app/AppCommon";

/** The whole app, as a person has it after the start; `logIn` first for a member. */
export async function drawApp(): Promise<void> {
  await renderAsync(<AppCommon />);
  // Whatever opens at the start may lie over them.
  await screen.findAllByRole("tab", { hidden: true });
  // The tabs are there a moment before they lead anywhere.
  await waitFor(() => expect(navigationRef.isReady()).toBe(true));
}

export const openRoute = () => navigationRef.getCurrentRoute();
