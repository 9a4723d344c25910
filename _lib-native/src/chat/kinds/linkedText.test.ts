/*
 * Checks how `messageParts` cuts a text into plain stretches, buttons, links and phone numbers,
 * and that long hostile input does not slow it down.
 */
import { messageParts } from "./linkedText";

/**
 * Plain parts shrink to their string and others to a triple, so an expected list reads like the
 * text itself.
 */
const parts = (text: string) =>
  messageParts(text).map(({ kind, text: shown, target }) =>
    kind === "plain" ? shown : [kind, shown, target],
  );

// Several rows pin down precedence and borders: a number inside a button's target stays in the
// target, and a long order number yields no phone number.
test.each<[string, unknown[]]>([
  ["hello", ["hello"]],
  ["go [[Shop](/shop||/chat)] now", ["go ", ["button", "Shop", "/shop||/chat"], " now"]],
  ["[[New (red)](/shop)]", [["button", "New (red)", "/shop"]]],
  ["[[]()] [[a](b)", ["[[]()] [[a](b)"]],
  ["[[a](https://x.co 0811111111)]", [["button", "a", "https://x.co 0811111111"]]],
  ["lumora://item?id=1 x", [["lumora", "lumora://item?id=1", "lumora://item?id=1"], " x"]],
  ["nabri://0811111111", [["nabri", "nabri://0811111111", "nabri://0811111111"]]],
  ["ดูที่https://x.co/a?b=1.นะ", ["ดูที่", ["web", "https://x.co/a?b=1", "https://x.co/a?b=1"], ".นะ"]],
  ["(www.x.co)", ["(", ["web", "www.x.co", "https://www.x.co"], ")"]],
  ["โทร 081-111 1111ค่ะ", ["โทร ", ["phone", "081-111 1111", "081-111 1111"], "ค่ะ"]],
  [
    "021234567, +66811111111",
    [["phone", "021234567", "021234567"], ", ", ["phone", "+66811111111", "+66811111111"]],
  ],
  ["138 1234 5678", [["phone", "138 1234 5678", "138 1234 5678"]]],
  ["order 20270101081111111122", ["order 20270101081111111122"]],
])("%s", (text, expected) => {
  expect(parts(text)).toEqual(expected);
});

test.each(["[[", "[[a](", "www.", "https://((((", "0-0 ", "lumora:/"])(
  "a text full of %p holds nobody up",
  (piece) => {
    // With "[[" the text has 100,000 characters, where rescanning from each bracket would overrun
    // the second.
    const start = performance.now();
    messageParts(piece.repeat(50_000));
    expect(performance.now() - start).toBeLessThan(1000);
  },
);
