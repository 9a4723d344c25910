/*
 * Passes one nested report through scrub and compares the whole copy, so a lost field fails too.
 */
import { scrub } from "./scrub";

test("a report keeps what helps, and nothing that gives a member away", () => {
  const report = {
    message: "GET https://shop/api/a?token=1 failed for 0811111111",
    breadcrumbs: [{ data: { url: "https://shop/api/b", headers: { Authorization: "Bearer 1" } } }],
    extra: { password: "x", code: "123456", status: 500, words: ["sent Bearer abc.def twice"] },
  };
  // The six-digit code goes by its name, being too short for the ten-digit pattern.
  expect(scrub(report)).toEqual({
    message: "GET https://shop/api/a[…] failed for […]",
    breadcrumbs: [{ data: { url: "https://shop/api/b", headers: { Authorization: "[…]" } } }],
    extra: { password: "[…]", code: "[…]", status: 500, words: ["sent […] twice"] },
  });
});
