/*
 * Tests the daily draw from its pure rules up to the whole screen. The two tables check `lightAt`
 * and the texts of `drawTerms` directly. The other tests log in, open the route "DailyDraw" and
 * press buttons by their Thai labels, while `answerNext` and `say` steer what the server replies.
 * An answer has to be queued before the step that sends its request.
 */
import { act, fireEvent, screen, waitFor } from "@testing-library/react-native";
import { goBack, navigate } from "lib-native";

import { drawApp, openRoute } from "../../../../test/drawApp";
import { press, pressTwice } from "../../../../test/form";
import {
  answerNext,
  forgetRequests,
  logIn,
  release,
  say,
  sentRequests,
} from "../../../../test/world";
import { lightAt } from "./board";
import { canDraw, drawKindLine, questionOf, statusLine } from "./drawTerms";
import { clearLotteryInfo } from "./lottery";

// The board has ten cells, and the light may stop at the prize from step 31 on. FreeCoupon20 has
// index 1, and 31 % 10 = 1, so it rests at once. HalfYearCard has index 0 and waits for step 40.
// 1000Velko is not on the board, so step 40 ends the run wherever the light is.
test.each([
  ["FreeCoupon20", 31, "FreeCoupon20"],
  ["WebSeriesCoupon", 39, "WebSeriesCoupon"],
  ["HalfYearCard", 40, "HalfYearCard"],
  ["1000Velko", 40, "HalfYearCard"],
])("the light for %s rests at step %i on %s", (prize, last, lit) => {
  // Steps 0 to 40: the last one rests for any prize, so `findIndex` finds something even for an
  // unknown one.
  const steps = Array.from({ length: 41 }, (_, step) => lightAt(step, prize));
  expect(steps.findIndex(({ rests }) => rests)).toBe(last);
  expect(steps[last]!.lit).toBe(lit);
});

const free = "คุณมีสิทธิ์จับรางวัลฟรี";
const paid = (price: string) => `จำนวน Velko จะถูกหักสำหรับการจับรางวัลแต่ละครั้ง : ${price}`;

// The balance is 999 throughout. A price of 999 can just be paid, whereas a missing `everyVelko`
// counts as 1000 and cannot. The question leaves a missing price out instead of naming the usual
// one.
test.each([
  [{ freeDraw: true, orderFreeDraw: false }, false, true, "ยอดvelko : 999", free, "ฟรี?"],
  [
    { orderFreeDraw: true, activityRemainingNumber: 2 },
    false,
    true,
    "จับรางวัลฟรีวันนี้เหลือ:2 สิทธิ์",
    free,
    "ฟรี?",
  ],
  [
    { orderFreeDraw: true, activityRemainingNumber: 0, everyVelko: "999" },
    false,
    true,
    "จับรางวัลฟรีวันนี้เหลือ:0 สิทธิ์",
    "สิทธิ์ฟรีวันนี้หมดแล้ว พรุ่งนี้กรุณามาให้เร็วขึ้น",
    "หัก 999Velko ยืนยันจับรางวัล?",
  ],
  [{}, false, false, "ยอดvelko : 999", paid("1000"), "หัก Velko ยืนยันจับรางวัล?"],
  [{}, true, false, "ยอดvelko : 999", "คุณใช้สิทธิ์จับรางวัลฟรีแล้ว", "หัก Velko ยืนยันจับรางวัล?"],
])("%j, on a free place before: %s", (info, tookPlace, allowed, status, kind, question) => {
  expect(canDraw(info, 999)).toBe(allowed);
  expect(statusLine(info, 999)).toBe(status);
  expect(drawKindLine(info, tookPlace)).toBe(kind);
  expect(questionOf(info).text.endsWith(question)).toBe(true);
});

const draw = "POST /api/v2/member/lottery/lottery-v5";
/**
 * The bodies of the draws sent so far, in which the flags are strings.
 */
const payments = async () => (await sentRequests(draw)).map(({ body }) => body);

test("what was confirmed as free is never paid, and one draw ends before the next", async () => {
  await logIn("0851900002", "lumora");
  await drawApp();
  await act(async () => navigate("DailyDraw"));
  await press("ยืนยันจับรางวัล");
  await screen.findByText(/ฟรี\?$/);
  // Somebody else takes the last place while the question is read.
  await say("places 0");
  await press("ยืนยัน");
  await screen.findByText("สิทธิ์จับรางวัลฟรีหมดแล้ว");
  // The draw went out as the free one that was confirmed, and its refusal did not lead to a paid
  // one.
  expect(await payments()).toEqual([{ free: "false", orderFree: "true" }]);

  // The delay keeps the request under way long enough to look at the busy button and press it
  // again.
  await answerNext({ request: draw, delay: 300 });
  await press("ยืนยันจับรางวัล");
  await pressTwice("ยืนยัน");
  // Nothing is lit yet, but the draw is under way, and the button says so.
  expect(screen.getByRole("button", { name: "ยืนยันจับรางวัล" })).toBeBusy();
  await press("ยืนยันจับรางวัล");
  await screen.findByText("ฟรีคูปอง 20 บาท");
  // One refused draw and one that won: neither the double press nor the press on the busy button
  // has sent another.
  expect(await payments()).toHaveLength(2);
  await press("ปิด");
  await screen.findByText("สิทธิ์ฟรีวันนี้หมดแล้ว พรุ่งนี้กรุณามาให้เร็วขึ้น");

  await press("ดูบันทึกการถูกรางวัล");
  await press("ดู");
  await waitFor(() => expect(openRoute()?.name).toBe("RewardPage"));
});

test("a question past midnight gives way to the new day's free draw", async () => {
  const info = (payload: object) =>
    answerNext({ request: "GET /api/v2/member/lottery/info-v5", reply: { code: 0, payload } });
  await logIn("0851900001", "lumora");
  await forgetRequests();
  await drawApp();
  // With neither kind of free draw in the terms, the question names the price of 1.
  for (let reading = 0; reading < 2; reading++) await info({ everyVelko: "1" });
  await act(async () => navigate("DailyDraw"));
  await press("ยืนยันจับรางวัล");
  await screen.findByText(/หัก 1Velko ยืนยันจับรางวัล\?$/);
  for (let reading = 0; reading < 2; reading++) await info({ freeDraw: true, everyVelko: "1" });
  // Invalidating makes the open screen read its terms again, and now they hold a free draw.
  await act(async () => void (await clearLotteryInfo()));
  await screen.findByText(/ยอดเงินเปลี่ยนไป/);
  // The old question carries the payment of a paid draw, so it must not stay open for
  // confirmation.
  await waitFor(() => expect(screen.queryByRole("button", { name: "ยืนยัน" })).toBeNull());
  await press("ยืนยันจับรางวัล");
  await screen.findByText(/ฟรี\?$/);
  expect(await payments()).toEqual([]);
});

test("a server in trouble neither sells a draw unseen nor takes the prize off the screen", async () => {
  const refused = {
    request: "GET /api/v2/member/lottery/info-v5",
    status: 500,
    reply: { code: 500, message: "ระบบขัดข้อง" },
  };
  await logIn("0851900001", "lumora");
  await drawApp();
  // Without terms there is no draw button, only the one to try again.
  await answerNext(refused);
  await act(async () => navigate("DailyDraw"));
  const again = await screen.findByRole("button", { name: "ลองอีกครั้ง" });
  expect(screen.queryByRole("button", { name: "ยืนยันจับรางวัล" })).toBeNull();
  await act(async () => void fireEvent.press(again));

  await press("ยืนยันจับรางวัล");
  await screen.findByRole("button", { name: "ยืนยัน" });
  // Meets the reading of the terms that follows the draw; its failure must not hide the prize.
  await answerNext(refused);
  await press("ยืนยัน");
  await screen.findByText("ฟรีคูปอง 20 บาท");
});

test("the records that are opened during a draw show its prize in the end", async () => {
  await logIn("0822222222", "lumora2");
  await say("places 1");
  await drawApp();
  await act(async () => navigate("DailyDraw"));
  await press("ยืนยันจับรางวัล");
  await screen.findByText(/ฟรี\?$/);
  // The answer stays held until `release`, so the records are first read while the draw is still
  // open.
  await answerNext({ request: draw, held: true });
  await press("ยืนยัน");
  await press("ดูบันทึกการถูกรางวัล");
  await screen.findByText("ไม่มีข้อมูล");
  await release();
  // The list was already on screen and empty; the finished draw has it read again.
  await screen.findByRole("button", { name: "ดู" });
});

test("who leaves while the light runs hears what they have won", async () => {
  await logIn("0822222222", "lumora2");
  await say("places 1");
  await drawApp();
  await act(async () => navigate("DailyDraw"));
  await press("ยืนยันจับรางวัล");
  await press("ยืนยัน");
  const button = screen.getByRole("button", { name: "ยืนยันจับรางวัล" });
  // Once the button is no longer busy the answer is there, but the light still runs and no result
  // has been shown.
  await waitFor(() => expect(button).not.toBeBusy());
  await act(async () => goBack());
  // Leaving runs the cleanup in `useDraw`, which tells the prize in a toast. The dot demands a
  // name after the space, as a missing one would leave the text empty there.
  await screen.findByText(/^จับรางวัลได้ ./);
});
