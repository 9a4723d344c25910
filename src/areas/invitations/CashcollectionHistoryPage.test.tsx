/*
 * Checks that the withdrawals appear after a detour to Login, for a visitor without a login and
 * for a member whose login the server refuses.
 */
import { act, screen, waitFor } from "@testing-library/react-native";
import { flushCurrentUserLogin, goBack, navigate, startTokenGeneration } from "lib-native";

import { drawApp, openRoute } from "../../../test/drawApp";
import { answerNext, logIn } from "../../../test/world";

test("who has to log in first finds the withdrawals afterwards", async () => {
  await drawApp();
  await act(async () => navigate("CashcollectionHistoryPage"));
  await waitFor(() => expect(openRoute()?.name).toBe("Login"));
  await logIn("0822222222", "lumora2");
  // The login was made outside the screens, so the user held by the app has to be flushed before
  // going back.
  await act(() => flushCurrentUserLogin());
  await act(async () => goBack());
  await screen.findByText("240฿");
});

test("whoever's login had run out finds them, too", async () => {
  await logIn("0822222222", "lumora2");
  await drawApp();
  const refused = { code: -2, message: "กรุณาเข้าสู่ระบบ", payload: null };
  await answerNext({ request: "GET /api/member/cashCollectionHistory", reply: refused });
  await act(async () => navigate("CashcollectionHistoryPage"));
  await waitFor(() => expect(openRoute()?.name).toBe("Login"));
  // Nobody logs in again here: the new token generation has to be enough for the page to ask once
  // more.
  startTokenGeneration();
  await act(async () => goBack());
  await screen.findByText("240฿");
});
