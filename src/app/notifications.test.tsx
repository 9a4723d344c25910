/*
 * Draws the app with the phone's notifications replaced by mocks and checks what follows from a
 * consent, a refusal and a tap. What the server learns is read from the pushToken in the queries
 * for the current user.
 */
import { waitFor } from "@testing-library/react-native";

import { drawApp, openRoute } from "../../test/drawApp";
import { sentRequests } from "../../test/world";
import * as notifications from "../../_lib-native/src/platform/notifications";

// Jest lifts this call above the imports, so the app's own code gets the mocks as well.
jest.mock("../../_lib-native/src/platform/notifications", () => ({
  showNotificationsWhileOpen: () => undefined,
  askForNotifications: jest.fn(),
  fetchPushToken: jest.fn(async () => "push-1"),
  createNotificationChannel: jest.fn(async () => undefined),
  onNotificationTap: jest.fn(),
}));

const phone = jest.mocked(notifications);
const reported = async () =>
  (await sentRequests("GET /api/public/getCurrentUser")).map(({ query }) => query.pushToken);

test("who refuses notifications gets the app all the same, and the server no token", async () => {
  phone.askForNotifications.mockResolvedValue(false);
  await drawApp();
  expect(phone.createNotificationChannel).not.toHaveBeenCalled();
  // Expects exactly one request, without a token; a second one would fail the test, too.
  expect(await reported()).toEqual([undefined]);
});

test("the notification that started the app leads to its page, and the server learns the token", async () => {
  phone.askForNotifications.mockResolvedValue(true);
  // Long before there is anything to navigate in.
  phone.onNotificationTap.mockImplementation((follow) => {
    // Follows the link during the registration itself, so the app has to keep it until its screens
    // are there.
    follow({ gotoUrl: "pages/help/help?id=1052" });
    return () => undefined;
  });
  await drawApp();
  await waitFor(() => expect(openRoute()).toMatchObject({ name: "Help", params: { id: "1052" } }), {
    timeout: 5000,
  });
  // Earlier requests may have left without the token, so one that carries it is enough.
  expect(await reported()).toContain("push-1");
});
