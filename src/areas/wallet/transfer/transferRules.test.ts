/*
 * Pins down the limits of the transfer rules: which amounts can be sent, which complaint comes
 * first, and which terms an account gives. Each amount goes through both judge and obstacleTo, so
 * the two cannot drift apart unnoticed.
 */
import { judge, obstacleTo, termsOf, type TypedCoins } from "./transferRules";

/**
 * With these terms 1000 is the most that can be sent and leaves 700; 301 is the least and leaves
 * 1, since 300 would only pay the fee.
 */
const terms = { balance: 1000, fee: 300 };
const tooMuch = "member_points_insufficient";
const withinFee = "member_points_insufficient_handling_charges";

test.each<[TypedCoins, object, string | undefined]>([
  ["1000", { received: 700 }, undefined],
  ["301", { received: 1 }, undefined],
  ["300", { fault: withinFee }, withinFee],
  ["0", { fault: withinFee }, withinFee],
  ["1001", { fault: tooMuch }, tooMuch],
  ["", {}, "member_points_num_message"],
  // All of nothing.
  [0, {}, "member_points_num_message"],
  // No numbers: the former fault stays, and nothing is sent.
  ["2,500", { fault: "before" }, tooMuch],
  [".", { fault: "before" }, tooMuch],
])("an amount of %j", (typed, judgement, obstacle) => {
  // The former fault is a made-up word that the rules never give themselves, so finding it in the
  // result proves that it was passed through.
  expect(judge(typed, terms, { fault: "before" as never })).toEqual(judgement);
  expect(obstacleTo(typed, "0811111111", terms)).toBe(obstacle);
});

test("the amount comes before the mobile number, and that before what is wrong with the amount", () => {
  expect(obstacleTo("", "", terms)).toBe("member_points_num_message");
  // 5000 is also more than the 1000 at hand, but the missing number is named first.
  expect(obstacleTo("5000", "", terms)).toBe("member_points_receiver_message");
});

// A debt of 50 counts as no coins, and a fee of 0 as none given, so the usual 300 applies.
test.each([
  [
    { userPoint: { pointBalance: 9000 }, transferFee: 1 },
    { balance: 9000, fee: 1 },
  ],
  [
    { userPoint: { pointBalance: -50 }, transferFee: 0 },
    { balance: 0, fee: 300 },
  ],
  [null, { balance: 0, fee: 300 }],
])("the account %j says %j", (account, due) => {
  expect(termsOf(account)).toEqual(due);
});
