/*
 * Follows a question from the product's list of questions to the form and on to the server. Each
 * test starts logged out with an empty record of requests, logs in, opens the form as a member
 * would and then checks both the messages on the screen and the bodies that were sent.
 */
import { act, fireEvent, screen, waitFor } from "@testing-library/react-native";
import { flushCurrentUserLogin, navigate, removeToken } from "lib-native";

import { drawApp, openRoute } from "../../../test/drawApp";
import { answerNext, forgetRequests, logIn, sentRequests } from "../../../test/world";

const send = () => fireEvent.press(screen.getByRole("button", { name: "ส่งคำปรึกษา" }));
/**
 * Only the bodies, in the order of sending.
 */
const questions = async () =>
  (await sentRequests("POST /api/consultation/save")).map(({ body }) => body);

/** From a product's questions to the form for another one. */
async function openForm() {
  await drawApp();
  await act(async () => navigate("ItemCounselPage", { itemId: "1002" }));
  fireEvent.press(await screen.findByRole("button", { name: "ถามคำถาม" }));
  await screen.findByText("Orvia Lite 8");
  // The id went in as the text "1002" and reaches the form as a number.
  expect(openRoute()?.params).toEqual({ itemId: 1002 });
}

beforeEach(async () => {
  // The token goes first, so that the login state asked for next is that of a guest. Requests are
  // forgotten last, which leaves out those made by this preparation.
  await removeToken();
  await flushCurrentUserLogin();
  await forgetRequests();
});

test("a question is sent once and then stands among the others", async () => {
  await logIn();
  await openForm();
  screen.getByText(/^คะแนน: \d\.\d$/);
  // The field is still empty: this press brings a message and no request, as the single body
  // expected below proves.
  send();
  await screen.findByText("ข้อมูลต้องไม่ว่างเปล่า");

  fireEvent.changeText(screen.getByLabelText("เนื้อหา"), "มีสีแดงไหมคะ");
  send();
  // A second press while the first is still being sent must not send the question again.
  send();
  await screen.findByText("ทำการสำเร็จแล้ว");
  expect(await questions()).toEqual([{ productId: "1002", content: "มีสีแดงไหมคะ" }]);
  expect(openRoute()?.name).toBe("ItemCounselPage");
  await screen.findByText("Q: มีสีแดงไหมคะ");
});

test("a wrong copy of the picture's characters brings another picture", async () => {
  await logIn();
  await answerNext({
    request: "GET /api/public/getCaptchaTypes",
    reply: { code: 0, payload: ["CONSULTATION"] },
  });
  const refusal = { code: 1, message: "รหัสยืนยันในภาพไม่ถูกต้อง" };
  // Both presses below are refused, so the form stays open.
  await answerNext({ request: "POST /api/consultation/save", reply: refusal, always: true });
  await openForm();
  // A single space counts as content and is sent untrimmed.
  fireEvent.changeText(screen.getByLabelText("เนื้อหา"), " ");
  fireEvent.changeText(await screen.findByLabelText("รหัสยืนยัน"), "1234");
  send();
  await screen.findByText(refusal.message);
  send();
  await waitFor(async () => expect(await questions()).toHaveLength(2));
  const [first, second] = await questions();
  expect(first).toMatchObject({ content: " ", captcha: "1234" });
  // The refusal renewed the picture, so the second question carries a higher id.
  expect(Number(second?.captchaId)).toBeGreaterThan(Number(first?.captchaId));
});
