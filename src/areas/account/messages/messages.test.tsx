/*
 * Walks through the message pages in the whole drawn app: first the detour over the login, then
 * the sides of the bubbles and a deletion.
 */
import { act, fireEvent, screen, waitFor, within } from "@testing-library/react-native";
import { navigate, startTokenGeneration } from "lib-native";

import { drawApp, openRoute } from "../../../../test/drawApp";
import { press } from "../../../../test/form";
import { answerNext, logIn, release } from "../../../../test/world";

const buttons = (name: string) => screen.getAllByRole("button", { name });

afterEach(() => jest.restoreAllMocks());

test("whoever had to log in first finds the messages on coming back", async () => {
  await drawApp();
  await act(async () => navigate("MessagePage"));
  await waitFor(() => expect(openRoute()?.name).toBe("Login"));
  await act(() => logIn());
  startTokenGeneration();
  await act(async () => navigate("MessagePage"));
  await waitFor(() => expect(buttons("เช็ค")).toHaveLength(2));
});

test("the shop's messages stand at the left, the member's own at the right", async () => {
  await logIn();
  await drawApp();
  await act(async () => navigate("MessagePage"));
  await waitFor(() => expect(buttons("เช็ค")).toHaveLength(2));
  await act(async () => void fireEvent.press(buttons("เช็ค")[1]!));
  // getByText throws when the words are missing, so this line is a check without an expect.
  within(await screen.findByTestId("own-message")).getByText("ขอใบกำกับภาษีย้อนหลังได้ไหมคะ");
  expect(screen.getAllByTestId("shop-message")).toHaveLength(2);

  await act(async () => navigate("MessagePage"));
  // Queued before the press and held back, so that the buttons can be looked at while the deletion
  // is still under way.
  await answerNext({ request: "POST /api/message/delete", held: true });
  await act(async () => void fireEvent.press(buttons("ลบ")[0]!));
  await press("ตกลง");
  // The other row's button is the one checked: a running removal disables delete in every row.
  expect(buttons("ลบ")[1]).toBeDisabled();
  await release();
  await waitFor(() => expect(buttons("เช็ค")).toHaveLength(1));
  await waitFor(() => expect(buttons("ลบ")[0]).toBeEnabled());
});
