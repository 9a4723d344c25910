/*
 * Opens both coupon pages in the drawn app and checks what a tap brings, by the texts on the
 * screen and by the requests that reached the test server. Answers are ordered before the page
 * opens, since it asks for its state at once. The tests of a receipt also wait for the second
 * reading that follows it, so that it cannot run into the next test.
 */
import { act, screen, waitFor } from "@testing-library/react-native";
import { navigate, openPath } from "lib-native";

import { drawApp, openRoute } from "../../../../test/drawApp";
import { press, pressTwice } from "../../../../test/form";
import { answerNext, forgetRequests, logIn, sentRequests } from "../../../../test/world";

const free = "/api/v2/public/member/free-coupon/receive";
const series = "/api/v2/public/member/web_series_coupon/receive";
const texts = { messageTitle: "หน้านี้", messageContent: "ข้อความของหน้า" };
const other = { messageTitle: "คำตอบ", messageContent: "ข้อความของคำตอบ" };

/**
 * The page's first reading gets the given state and its POST the given answer. Requests are
 * forgotten just before the page opens, so that asksAnew can count two: the first reading and the
 * one after the receipt.
 */
async function openLanding(state: object, answer: object) {
  await answerNext({ request: `GET ${free}`, reply: { code: 0, payload: { ...texts, ...state } } });
  await answerNext({ request: `POST ${free}`, ...answer });
  await logIn("0851900001", "lumora");
  await drawApp();
  await forgetRequests();
  await act(async () => navigate("ReceiveFreeCoupon"));
}

/** After each try the page asks anew, and must not take the answer that the next test has ordered. */
const asksAnew = () =>
  waitFor(async () => expect(await sentRequests(`GET ${free}`)).toHaveLength(2));

// The first two dialogs must show the texts that the page had loaded, the last two those of the
// answer; the two sets of texts differ so that a mix-up shows.
test.each([
  ["NO_LOGIN", texts, "เข้าสู่ระบบ"],
  ["NO_AUTH", texts, "ยื่นเอกสารรับรอง"],
  ["NO_COUPON", other, "ยืนยัน"],
  ["RECEIVED", other, "ไปชำระเงิน"],
])("an answer %s brings its dialog", async (status, said, button) => {
  const reply = { code: 1, payload: { ...other, status } };
  await openLanding({ status: "READY", id: 7, channel: "line" }, { reply });
  await screen.findByRole("button", { name: "ฟรีคูปอง" });
  // Two quick taps must make one receipt; the list of sent bodies below holds a single entry.
  await pressTwice("ฟรีคูปอง");
  await screen.findByText(said.messageTitle);
  screen.getByText(said.messageContent);
  screen.getByRole("button", { name: button });
  const sent = await sentRequests(`POST ${free}`);
  // The id was given as the number 7 and arrives as text.
  expect(sent.map(({ body }) => body)).toEqual([{ id: "7", channel: "line" }]);
  await asksAnew();
});

test("a server in trouble says why", async () => {
  const answer = { status: 500, reply: { code: 500, message: "ระบบขัดข้อง" } };
  await openLanding({ status: "READY", id: 7 }, answer);
  await press("ฟรีคูปอง");
  await screen.findByText("ระบบขัดข้อง");
  await asksAnew();
});

// The ordered failure serves one request only. The tap finds the state in error, reads it again,
// and this time gets the server's usual answer.
test("a tap asks again for what the server could not tell", async () => {
  await logIn("0851900003", "lumora");
  await drawApp();
  const reply = { code: 500, message: "ระบบขัดข้อง" };
  await answerNext({ request: `GET ${free}`, status: 500, reply });
  await act(async () => navigate("ReceiveFreeCoupon"));
  await press("ฟรีคูปอง");
  await screen.findByText("ฟรีคูปองหมดแล้ว");
});

// Without a channel the query stays disabled, so the page shows its picture and the tap finds
// neither an answer nor an error, and ends there. With one, the tap receives the coupon and its
// dialog leads to the theatre.
test("a drama coupon is received by its campaign; without one nothing is asked", async () => {
  await logIn("0851900002", "lumora");
  await drawApp();
  await forgetRequests();
  await act(async () => openPath("shorts/coupon/receive"));
  await press("คูปอง");
  await act(async () => openPath("shorts/coupon/receive?channel=new-dramas"));
  await press("คูปอง");
  await press("ไปดูซีรีส์");
  await waitFor(() => expect(openRoute()?.name).toBe("WebSeriesTheater"));
  const asked = (await sentRequests()).filter(({ path }) => path === series);
  // The reading carries the channel in its query and the receipt in its body; a request from the
  // page without a channel would add undefined to the set.
  const channels = asked.map(({ query, body }) => query.channel ?? body.channel);
  expect(new Set(channels)).toEqual(new Set(["new-dramas"]));
});
