import { act, screen, waitFor } from "@testing-library/react-native";
import { flushCurrentUserLogin, goBack, navigate } from "lib-native";

import { drawApp, openRoute } from "../../../test/drawApp";
import { logIn } from "../../../test/world";

test("who has to log in first finds the withdrawals afterwards", async () => {
  await drawApp();
  await act(async () => navigate("CashcollectionHistoryPage"));
  await waitFor(() => expect(openRoute()?.name).toBe("Login"));
  await logIn("0822222222", "lumora2");
  await act(() => flushCurrentUserLogin());
  await act(async () => goBack());
  await screen.findByText("240฿");
});
