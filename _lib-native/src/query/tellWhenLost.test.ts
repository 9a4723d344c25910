import { cells } from "../cells/cells";
import { RequestFailure } from "../request/createHttpClient";
import { addToast, toastAtom } from "../toast/toast";
import { tellWhenLost } from "./tellWhenLost";

test.each([
  ["no reply", undefined, /“บิลของฉัน” ก่อนลองอีกครั้ง/],
  ["a server that broke down on the way", 502, /“บิลของฉัน” ก่อนลองอีกครั้ง/],
  ["a request that the server would not take", 413, /^ล้มเหลว$/],
])(
  "after %s the page is read anew, and the person reads what it means",
  async (_, status, text) => {
    const failure = new RequestFailure("ล้มเหลว", { status, method: "POST", path: "/api/pay" });
    const refresh = jest.fn();
    addToast(failure.message);
    await expect(tellWhenLost(Promise.reject(failure), refresh, "บิลของฉัน")).rejects.toBe(failure);
    expect(refresh).toHaveBeenCalledTimes(1);
    expect(cells.get(toastAtom)).toEqual([expect.stringMatching(text)]);
  },
);
