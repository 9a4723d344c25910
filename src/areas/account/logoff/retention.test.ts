/*
 * Checks the plain decisions behind the deletion page: which question a member is asked, how a
 * rejection is worded and which warnings remain. Nothing is drawn or requested; the functions get
 * hand-made info and their results are compared.
 */
import { message } from "lib-native";

import { warningsOf } from "./logoffInfo";
import { retentionFor } from "./retention";

// Each row has the info, whether there are credit features, and the expected way out. undefined
// means no question of its own, so the page goes on to the last warning. "constructor" is a name
// that plain objects inherit, so a lookup without a check for own keys would find something.
test.each([
  [{ userType: "UN_AUTHED" }, true, "freeProduct"],
  [{ userType: "UN_AUTHED" }, false, "freeProduct"],
  [{ userType: "AUTHED" }, true, "benefits"],
  [{ userType: "AUTHED" }, false, undefined],
  [{ userType: "AUTH_REJECT", rejectType: "NOT_USER_SELF" }, true, "credit"],
  [{ userType: "AUTH_REJECT", rejectType: "NOT_USER_SELF" }, false, undefined],
  [{ userType: "AUTH_REJECT", rejectType: "DUPLICATE_ID", loginMobile: "08" }, true, "mine"],
  [{ userType: "AUTH_REJECT", rejectType: "DUPLICATE_ID", loginMobile: "" }, true, undefined],
  [{ userType: "AUTH_REJECT", rejectType: "constructor" }, true, undefined],
  [{}, true, undefined],
])("%p, credit features %p: %p is offered in place of leaving", (info, isCredit, cancelled) => {
  expect(retentionFor(info, isCredit)?.cancelled).toBe(cancelled);
});

test("a rejected member reads why, and what to do about it", () => {
  const textFor = (rejectType: string) =>
    retentionFor({ userType: "AUTH_REJECT", rejectType, loginMobile: "0822222222" }, true)?.text;
  // Two blanks follow the greeting here, but only one in the text for DUPLICATE_ID below.
  expect(textFor("UNCLEAR_ID")).toBe(
    `เรียนผู้ใช้ที่เคารพ  เพราะคุณ [${message("yv/C4R")}] ไม่ผ่านการรับรอง กรุณารูปยื่นรูปถ่ายหน้า-หลังบัตรประชาชนที่ชัดเจน รับทันทีเครดิตขั้นต่ำ 5,000 บาทได้ค่ะ`,
  );
  expect(textFor("DUPLICATE_ID")).toMatch(/^เรียนผู้ใช้ที่เคารพ เพราะคุณ \[.*บัญชี: 0822222222$/);
});

test("without credit features only orders show, with their places in the whole list", () => {
  // The last entry has a second "|", which must stay in the text: only the first one ends the
  // code.
  const info = {
    warnMessages: [
      "INSTALMENT_BILL_ARREARS|บิล",
      "WITHDRAWAL_OVER_PAYMENT|เกิน",
      "ORDER_ARREARS|a|b",
    ],
  };
  expect(warningsOf(info, false)).toEqual([
    { number: 3, code: "ORDER_ARREARS", text: "a|b", hasLink: true },
  ]);
  // The overpayment is the one without a link.
  expect(warningsOf(info, true).map(({ hasLink }) => hasLink)).toEqual([true, false, true]);
});
