/*
 * Opens a page's menu in the whole app twice: once to press an entry and land on its page, once to
 * navigate away with the menu open.
 */
import { act, screen, waitFor } from "@testing-library/react-native";

import { drawApp, openRoute } from "../../../test/drawApp";
import { press } from "../../../test/form";
import { logIn } from "../../../test/world";
import { navigate } from "../navigation/navigationRef";

test("a menu of one page runs what is pressed, and is gone where a link leads away", async () => {
  await logIn("0822222222", "lumora2");
  await drawApp();
  await act(async () => navigate("WithWithdrewPage"));
  await press("ประวัติ");
  await press("ประวัติการชำระคืน");
  await waitFor(() => expect(openRoute()?.name).toBe("WithHistoryPage"));

  await act(async () => navigate("WithWithdrewPage"));
  await press("ประวัติ");
  // Waits until the menu is up, or its absence below would prove nothing.
  await screen.findByRole("button", { name: "ประวัติการชำระคืน" });
  await act(async () => navigate("Setting"));
  // Looked for without waiting, since the navigation event itself has to remove the menu.
  expect(screen.queryByRole("button", { name: "ประวัติการชำระคืน" })).toBeNull();
});
