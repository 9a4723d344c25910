import { configure, renderAsync, screen } from "@testing-library/react-native";

import { navigationRef } from "../_lib-native/src/navigation/navigationRef";
import { AppCommon } from "../src/app/AppCommon";

// A machine that runs all tests at once is slow.
configure({ asyncUtilTimeout: 20_000 });

/** The whole app, as a person has it after the start; `logIn` first for a member. */
export async function drawApp(): Promise<void> {
  await renderAsync(<AppCommon />);
  await screen.findAllByRole("tab");
}

export const openRoute = () => navigationRef.getCurrentRoute();
