/*
 * Checks when a crash report may carry a picture of the screen. Sentry's init is mocked, and its
 * beforeScreenshot is asked anew on page after page.
 */
import { act } from "@testing-library/react-native";
import { init } from "@sentry/react-native";
import { navigate } from "lib-native";

import { drawApp } from "../../test/drawApp";
import { buildSettings } from "../../_lib-native/src/platform/buildSettings";
import { startUp } from "./startUp";

jest.mock("@sentry/react-native", () => ({ init: jest.fn(), screenshotIntegration: jest.fn() }));
// The real reporter is needed here, since it builds the settings that the test reads.
jest.mock("../../_lib-native/src/platform/crashReporter", () =>
  jest.requireActual("../../_lib-native/src/platform/crashReporter"),
);

test("a crash report pictures public pages only", async () => {
  buildSettings.crashReportUrl = "https://key@crashes.example/1";
  startUp();
  const settings = jest.mocked(init).mock.lastCall![0];
  const isPictured = () => settings.beforeScreenshot!({}, {});
  // It would let the phone's own half take pictures of any page.
  expect(settings.attachScreenshot).toBeFalsy();
  // Nothing is drawn yet, so navigation is not ready and no page counts as public.
  expect(isPictured()).toBe(false);

  await drawApp();
  expect(isPictured()).toBe(false);
  // Category lies inside Root; the innermost route decides.
  await act(async () => navigate("Root", { screen: "Category" }));
  expect(isPictured()).toBe(true);
  await act(async () => navigate("Login"));
  expect(isPictured()).toBe(false);
  await act(async () => navigate("Help", { id: "1052" }));
  expect(isPictured()).toBe(true);
});
