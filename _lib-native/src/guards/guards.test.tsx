/*
 * Draws the guards and the screen boundary and checks what a guest, a member or a person without
 * permission gets to see. The login tests share a small stack and compare the names of its routes.
 * The other two steer a failing script and the phone's answers by hand. The query client and the
 * navigation ref are the library's own, so what one test leaves in the cache can matter to the
 * next.
 */
import { NavigationContainer } from "@react-navigation/native";
import { createNativeStackNavigator } from "@react-navigation/native-stack";
import { QueryClientProvider } from "@tanstack/react-query";
import { act, fireEvent, renderAsync, screen, waitFor } from "@testing-library/react-native";
import { AppState, Text, type AppStateStatus } from "react-native";

import { quickenTime, until } from "../../../test/quickTime";
import { answerNext, logIn } from "../../../test/world";
import { navigationRef } from "../navigation/navigationRef";
import { readLocationPermission, requestLocationPermission } from "../platform/location";
import { openSettingsPage } from "../platform/settingsPage";
import { defaultQueryClient } from "../query/queryClient";
import { updates } from "../platform/updates";
import { AuthWrapper } from "./AuthWrapper";
import { loadable } from "./loadable";
import { RequireLocation } from "./RequireLocation";
import { RequireLogin } from "./RequireLogin";
import { ScreenBoundary } from "./ScreenBoundary";

// Jest lifts this above the imports, so the guard gets these fakes too.
jest.mock("../platform/location", () => ({
  readLocationPermission: jest.fn(),
  requestLocationPermission: jest.fn(),
}));

const Stack = createNativeStackNavigator();

/** A stack with a guarded screen, opened from a first one. */
async function draw(Guard: typeof RequireLogin) {
  await renderAsync(
    <QueryClientProvider client={defaultQueryClient}>
      <NavigationContainer ref={navigationRef}>
        <Stack.Navigator>
          <Stack.Screen name="Guarded">
            {() => (
              <Guard>
                <Text>secret</Text>
              </Guard>
            )}
          </Stack.Screen>
          <Stack.Screen name="Login">{() => <Text>login page</Text>}</Stack.Screen>
        </Stack.Navigator>
      </NavigationContainer>
    </QueryClientProvider>,
  );
}

const routes = () => navigationRef.getRootState()?.routes.map((route) => route.name);

test("a guest is led to the login page once, then finds a button; a member gets in", async () => {
  await draw(RequireLogin);
  await waitFor(() => expect(routes()).toEqual(["Guarded", "Login"]));
  // The guard stayed mounted beneath the login page, so going back does not start its effect
  // again.
  await act(async () => navigationRef.goBack());
  const button = await screen.findByText("กรุณาเข้าสู่ระบบ");
  expect(routes()).toEqual(["Guarded"]);
  fireEvent.press(button);
  await waitFor(() => expect(routes()).toEqual(["Guarded", "Login"]));

  // The login happens while the guard lies beneath; it has to notice the new id without being
  // mounted anew.
  await act(() => logIn());
  await act(async () => navigationRef.goBack());
  expect(await screen.findByText("secret")).toBeTruthy();
});

test("whoever cannot be told from a guest yet may ask again", async () => {
  // A member still in the cache would be let in at once.
  defaultQueryClient.clear();
  const asked = "GET /api/public/getCurrentUser";
  // Several failures are lined up, so that the query's own repeats fail as well before the button
  // appears.
  for (let tries = 0; tries < 4; tries++) await answerNext({ request: asked, status: 500 });
  quickenTime();
  await draw(RequireLogin);
  await act(() => until(() => screen.queryByText("ลองอีกครั้ง")));
  jest.useRealTimers();
  fireEvent.press(screen.getByText("ลองอีกครั้ง"));
  await waitFor(() => expect(screen.queryByText("ลองอีกครั้ง")).toBeNull());
});

test("a messenger screen leaves a guest with the login page alone", async () => {
  await draw(AuthWrapper);
  // `AuthWrapper` resets the stack where `RequireLogin` adds to it, so no guarded screen is left
  // to go back to.
  await waitFor(() => expect(routes()).toEqual(["Login"]));
  expect(screen.queryByText("secret")).toBeNull();
});

test("a script that did not load is loaded anew, and a new version where there is one", async () => {
  const script = jest.fn().mockRejectedValue(new Error("gone"));
  const Page = loadable(script);
  // React logs errors that a boundary catches; this keeps them out of the test's output.
  jest.spyOn(console, "error").mockImplementation(() => undefined);
  await renderAsync(
    <ScreenBoundary>
      <Page />
    </ScreenBoundary>,
  );
  // Holds for one retry only. The second retry finds no version waiting, which is why `installNow`
  // is still at one call at the end.
  jest.mocked(updates.isWaiting).mockResolvedValueOnce(true);
  fireEvent.press(await screen.findByText("ลองอีกครั้ง"));
  await waitFor(() => expect(updates.installNow).toHaveBeenCalledTimes(1));
  // The second call shows that the failed promise was forgotten; had it been kept, the script
  // would not be asked for again.
  await waitFor(() => expect(script).toHaveBeenCalledTimes(2));

  script.mockResolvedValue({ default: () => <Text>here</Text> });
  fireEvent.press(await screen.findByText("ลองอีกครั้ง"));
  await screen.findByText("here");
  expect(updates.installNow).toHaveBeenCalledTimes(1);
});

test("the place is asked for once, and again only when the person returns", async () => {
  let report: (state: AppStateStatus) => void = () => undefined;
  jest.spyOn(AppState, "addEventListener").mockImplementation((_, listener) => {
    // Keeps the guard's listener, so the test can play the phone's changes of state itself.
    report = listener as typeof report;
    return { remove: () => undefined };
  });
  jest.mocked(readLocationPermission).mockResolvedValue("undecided");
  jest.mocked(requestLocationPermission).mockImplementation(async () => {
    // The system's dialog takes the app to the background and back.
    report("background");
    // "active" comes after the answer: "background" set the guard's flag while it was asking, and
    // this only clears it.
    setTimeout(() => report("active"), 10);
    return "refused-for-good";
  });

  await renderAsync(
    <RequireLocation>
      <Text>secret</Text>
    </RequireLocation>,
  );
  fireEvent.press(await screen.findByText("ไปที่ตั้งค่า"));
  expect(openSettingsPage).toHaveBeenCalled();
  // 30 ms outlast the 10 ms above, so a wrong second request would have been counted by now.
  await act(() => new Promise((resolve) => setTimeout(resolve, 30)));
  expect(requestLocationPermission).toHaveBeenCalledTimes(1);

  jest.mocked(readLocationPermission).mockResolvedValue("granted");
  await act(async () => {
    // Nothing is being asked this time, so the same two states count as a return and the
    // permission is read anew.
    report("background");
    report("active");
  });
  expect(await screen.findByText("secret")).toBeTruthy();
});
