/*
 * Checks what a person reads after a write that moves money has failed. Each test hands
 * `tellWhenLost` a rejected promise, then looks at the toasts, at the refresh and at the error,
 * which must reach the caller as the same object.
 */
import { cells } from "../cells/cells";
import { order } from "../../../test/world";
import { RequestFailure } from "../request/createHttpClient";
import { httpGet } from "../request/httpClient";
import { addToast, toastAtom } from "../toast/toast";
import { tellWhenLost } from "./tellWhenLost";

// The hundreds of the status decide: 502 gives 5 and a missing status 0, so the outcome is open;
// 413 gives 4, a refusal, and the plain text stays.
test.each([
  ["no reply", undefined, /“บิลของฉัน” ก่อนลองอีกครั้ง/],
  ["a server that broke down on the way", 502, /“บิลของฉัน” ก่อนลองอีกครั้ง/],
  ["a request that the server would not take", 413, /^ล้มเหลว$/],
])(
  "after %s the page is read anew, and the person reads what it means",
  async (_, status, text) => {
    const failure = new RequestFailure("ล้มเหลว", { status, method: "POST", path: "/api/pay" });
    const refresh = jest.fn();
    // Puts the plain failure text on show first. The list must hold one toast at the end, so the
    // advice has to replace this one, not join it.
    addToast(failure.message);
    await expect(tellWhenLost(Promise.reject(failure), refresh, "บิลของฉัน")).rejects.toBe(failure);
    expect(refresh).toHaveBeenCalledTimes(1);
    expect(cells.get(toastAtom)).toEqual([expect.stringMatching(text)]);
  },
);

test("a connection that stays lost does not cover what to decide by", async () => {
  await order({ request: "GET /api/public/getCurrentUser", loseReply: true });
  const failure = new RequestFailure("ล้มเหลว", { method: "POST", path: "/api/pay" });
  const refresh = jest.fn(() => httpGet("/api/public/getCurrentUser"));
  await expect(tellWhenLost(Promise.reject(failure), refresh, "บิลของฉัน")).rejects.toBe(failure);
  // `tellWhenLost` does not wait for the refresh, so its failure is awaited here; only then could
  // its toast have covered the advice.
  await expect(refresh.mock.results[0]!.value).rejects.toThrow();
  expect(cells.get(toastAtom)).toEqual([expect.stringContaining("ก่อนลองอีกครั้ง")]);
});
