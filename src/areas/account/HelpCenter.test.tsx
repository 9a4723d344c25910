/*
 * Checks that the open list of help topics redraws when a member logs in or out. One mounted page
 * goes from guest to member and back to guest, and a row found at the very start is pressed at the
 * end.
 */
import { act, fireEvent, screen, waitFor } from "@testing-library/react-native";
import { flushCurrentUserLogin, httpGet, navigate } from "lib-native";

import { drawApp, openRoute } from "../../../test/drawApp";
import { logIn } from "../../../test/world";

test("the topics follow login and logout at once", async () => {
  await flushCurrentUserLogin();
  await drawApp();
  await act(async () => navigate("HelpCenter"));
  const privacy = await screen.findByText("บทนำของนโยบายความเป็นส่วนตัว");
  screen.getByText("นโยบายการเปลี่ยนและคืนสินค้า");
  expect(screen.queryByText("เกี่ยวกับเรา")).toBeNull();

  await act(() => logIn("0822222222", "lumora2"));
  await screen.findByText("เกี่ยวกับเรา");
  await act(async () => {
    await httpGet("/api/member/logout");
    await flushCurrentUserLogin();
  });
  // The rows go once the login query has its new answer, so their absence is waited for.
  await waitFor(() => expect(screen.queryByText("เกี่ยวกับเรา")).toBeNull());

  await act(async () => void fireEvent.press(privacy));
  expect(openRoute()).toMatchObject({ name: "Help", params: { id: "51" } });
});
