/*
 * Checks the annual bill at two levels. The texts and the sharing timer are tested by calling
 * their functions directly, while the swipe and the shared link run through the drawn app with a
 * logged-in member and the requests that it sent.
 */
import { act, fireEvent, screen, waitFor } from "@testing-library/react-native";
import { navigate } from "lib-native";

import { copyText } from "../../../../_lib-native/src/platform/clipboard";
import { drawApp } from "../../../../test/drawApp";
import { press } from "../../../../test/form";
import { recordComes } from "../../../../test/recordComes";
import { watchAnswers } from "../../../../test/watchAnswers";
import { answerNext, forgetRequests, logIn, sentRequests } from "../../../../test/world";
import { afterSharing } from "./annualBill";
import { figureText } from "./reportBands";
import { slideTexts } from "./slides";

// Stands in for the device clipboard, so a test can read what was copied from the calls of the
// mock.
jest.mock("../../../../_lib-native/src/platform/clipboard", () => ({
  copyText: jest.fn(async () => undefined),
}));

const actions = async () =>
  (await sentRequests("POST /api/member/report/annual/action")).map(({ body }) => body.action);

test("figures show as they are sent, and what is missing leaves its unit", () => {
  const report = { accountLimit: "5000.50", spreadAmount: null };
  // figureText does not read the position, so any number does for it.
  const show = (field: "accountLimit" | "spreadAmount", unit: "baht" | "velko", orZero = false) =>
    figureText(report, { at: 0, field, unit, orZero });
  expect(show("accountLimit", "baht")).toBe("฿ 5000.50");
  expect(show("spreadAmount", "baht")).toBe("฿ ");
  expect(show("spreadAmount", "velko", true)).toBe("0 Velko");
});

// Slide 2 has one line on withdrawals and three more. Slide 5 has two amounts, plus two lines for
// a known level. "constructor" is a name that plain objects inherit, and must not count as a
// level.
test.each([
  [2, { withdrawalOverdueMoreThan28: "OVERDUE_MORE_THAN_28" }, 4, /บริการลูกค้า/],
  [2, { withdrawalOverdueMoreThan28: "OVERDUE" }, 4, /ช่วยเหลือคุณ/],
  [5, { spreadAmountLevel: "good" }, 4, /เพิ่มพูน/],
  [5, { spreadAmountLevel: "constructor" }, 2, /【0】/],
])("slide %i for %j", (slide, report, count, last) => {
  const lines = slideTexts(slide, report).flatMap((text) => text.lines);
  expect(lines).toHaveLength(count);
  expect(lines.at(-1)).toMatch(last);
});

test("only a long stroke upwards leads on, and the first look is told once", async () => {
  await logIn("0851600004", "lumora");
  await drawApp();
  // Forgets what logging in and drawing have sent, so that the list at the end holds only what
  // came after.
  await forgetRequests();
  await act(async () => navigate("AnnualBill"));
  await screen.findByText("คือวันแรกของคุณกับ Lumora");
  const zone = screen.getByLabelText("ถัดไป");
  const stroke = async (from: number, to: number) =>
    act(async () => {
      fireEvent(zone, "responderGrant", { nativeEvent: { pageY: from } });
      fireEvent(zone, "responderMove", { nativeEvent: { pageY: to } });
      fireEvent(zone, "responderRelease", { nativeEvent: { pageY: to } });
    });
  // Exactly 30 is not enough, and the next stroke goes down; both must leave the first slide
  // standing.
  await stroke(600, 570);
  await stroke(600, 640);
  screen.getByText("คือวันแรกของคุณกับ Lumora");
  await stroke(600, 569);
  await screen.findByText("ขณะนี้คุณมียอดค้างชำระเกินกำหนด");
  await waitFor(async () => expect(await actions()).toEqual(["check"]));
});

test("the reward for sharing is asked for ten seconds later, but not for somebody else", () => {
  const ask = jest.fn();
  // Must come before afterSharing, which sets its timer at once.
  jest.useFakeTimers();
  recordComes(1);
  afterSharing(ask);
  jest.advanceTimersByTime(9_999);
  expect(ask).not.toHaveBeenCalled();
  jest.advanceTimersByTime(1);
  expect(ask).toHaveBeenCalledTimes(1);

  afterSharing(ask);
  // The member changes while the second timer runs, which clears it: ask stays at one call even
  // after the full ten seconds.
  recordComes(2);
  jest.advanceTimersByTime(10_000);
  jest.useRealTimers();
  expect(ask).toHaveBeenCalledTimes(1);
});

test("a report is shared with its token only, and earns coins once", async () => {
  await logIn("0851900003", "lumora");
  await drawApp();
  await answerNext({ request: "GET /api/member/shareActive", delay: 500 });
  await act(async () => navigate("AnnualReportPreview"));
  await press("แชร์");
  await press("Copy");
  await screen.findByText("Velkoรับสำเร็จ");
  // The pattern ends right after the token, so nothing else may follow it in the link.
  expect(copyText).toHaveBeenCalledWith(expect.stringMatching(/annualReportPage\/\w+$/));
  const answered = watchAnswers();
  await press("แชร์");
  await press("Copy");
  await screen.findByText("คัดลอกแล้ว");
  await answered();
  // Counts over both shares: the second one copies the link, but asks for no reward.
  expect(await sentRequests("POST /api/member/addAnnualReportVelko")).toHaveLength(1);
});
