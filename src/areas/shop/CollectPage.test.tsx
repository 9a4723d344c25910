/*
 * Drives the page of favourites through the whole drawn app, with single server replies replaced
 * where a test needs a refusal or a loss. A test presses a delete button, confirms in the dialog
 * and then counts the delete buttons, one of which stands for each row. The tests share one set of
 * favourites and so depend on their order: the expected counts run from 3 to 2, then 1, then 0.
 */
import { act, fireEvent, screen, waitFor } from "@testing-library/react-native";
import { navigate } from "lib-native";

import { drawApp, openRoute } from "../../../test/drawApp";
import { press, pressTwice } from "../../../test/form";
import { answerNext, logIn, sentRequests } from "../../../test/world";

const deleteButtons = () => screen.queryAllByRole("button", { name: "ลบ" });

async function askToDelete(place: number) {
  // Places count from zero. The helper stops at the open dialog, so the test itself decides how to
  // confirm.
  await act(async () => void fireEvent.press(deleteButtons()[place]!));
  await screen.findByText("ยืนยันการลบ");
}

beforeEach(async () => {
  await logIn();
  await drawApp();
  await act(async () => navigate("CollectPage"));
  await waitFor(() => expect(deleteButtons()).not.toHaveLength(0));
});

test("a favourite opens its product, and goes once it is confirmed", async () => {
  await answerNext({
    request: "POST /api/personal/deleteMyFavorite",
    reply: { code: 1, message: "ไม่ได้" },
  });
  await askToDelete(1);
  await press("ตกลง");
  await screen.findByText("ไม่ได้");
  // A reply with code 1 removes nothing, so all three rows stay.
  expect(deleteButtons()).toHaveLength(3);

  await askToDelete(1);
  await pressTwice("ตกลง");
  await waitFor(() => expect(deleteButtons()).toHaveLength(2));
  // One request was refused and one accepted: the double press added a single one.
  expect(await sentRequests("POST /api/personal/deleteMyFavorite")).toHaveLength(2);
  await act(async () => void fireEvent.press(screen.getByText("Novik Mini 5000")));
  expect(openRoute()).toMatchObject({ name: "ItemPage", params: { itemId: 1017 } });
});

test("the other favourites are back when the list gets lost after a removal", async () => {
  await answerNext({ request: "GET /api/personal/myCollection", loseReply: true });
  await askToDelete(0);
  await press("ตกลง");
  await screen.findByText("โหลดข้อมูลไม่สำเร็จ");
  // The new list never came, yet the removed row is gone: 2 - 1 = 1.
  expect(deleteButtons()).toHaveLength(1);
  await press("ลองอีกครั้ง");
  await waitFor(() => expect(deleteButtons()).toHaveLength(1));
  expect(screen.queryByText("โหลดข้อมูลไม่สำเร็จ")).toBeNull();
});

test("a favourite that went although no reply came is not shown any longer", async () => {
  await answerNext({ request: "POST /api/personal/deleteMyFavorite", loseReply: true });
  await askToDelete(0);
  await press("ตกลง");
  await waitFor(() => expect(deleteButtons()).toHaveLength(0));
});
