/*
 * Opens the page of reviews with prepared product details and checks what is drawn from them. The
 * records differ in just the fields where the page has to choose: score, pictures and replies. The
 * second test loses the first answer and asks again from the page itself.
 */
import { act, fireEvent, screen } from "@testing-library/react-native";
import { navigate } from "lib-native";

import { drawApp } from "../../../test/drawApp";
import { answerNext } from "../../../test/world";

const path = "/api/public/product/detail/";

test("reviews show their score, pictures and the shop's first answer", async () => {
  // Between them the records have a missing score, a 3 and a 0, a picture list with a gap, one
  // that is only a comma, and replies that are empty, absent or present.
  const reviews = [
    { maskName: "ก***ก", content: "ดี", imageUrl: "a.png,,b.png", jsonReplyReviewVos: [] },
    { maskName: "ข***ข", content: "ดีมาก", score: 3, imageUrl: ",", createdDateString: "1 ม.ค." },
    { maskName: "ค***ค", content: "เฉย ๆ", score: 0, jsonReplyReviewVos: [{ content: "ขอบคุณ" }] },
  ];
  await answerNext({
    request: `GET ${path}1002`,
    reply: { code: 0, payload: { id: 1002, jsonRreviews: reviews } },
  });
  await drawApp();
  await act(async () => navigate("ItemCommentPage", { itemId: "1002" }));

  // Both the missing score and the 0 are shown as 5.
  expect(await screen.findAllByText("คะแนน: 5")).toHaveLength(2);
  screen.getByText("คะแนน: 3");
  expect(screen.getAllByText(/^ตอบ:/)).toHaveLength(1);
  // Both come from "a.png,,b.png"; the lone comma gives none.
  expect(screen.getAllByRole("image")).toHaveLength(2);
});

test("a product without reviews says so; a lost one can be asked for again", async () => {
  await answerNext({ request: `GET ${path}1001`, loseReply: true });
  await drawApp();
  await act(async () => navigate("ItemCommentPage", { itemId: 1001 }));
  fireEvent.press(await screen.findByText("ลองอีกครั้ง"));
  await screen.findByText("ไม่มีข้อมูลอีกแล้ว");
});
