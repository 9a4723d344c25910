import { renderHook } from "@testing-library/react-native";
import { useLayoutEffect } from "react";

import { useSeen } from "./useSeen";

test("what has just been drawn is not seen yet, be the tap ever so quick", () => {
  // The clock starts well above 500: were the start time still 0, 10000 - 0 would count as seen,
  // and the first tap would be true.
  const clock = jest.spyOn(Date, "now").mockReturnValue(10_000);
  const taps: boolean[] = [];
  const { rerender, result } = renderHook(
    (shown: string) => {
      const seen = useSeen(shown);
      useLayoutEffect(() => void taps.push(seen()));
      return seen;
    },
    { initialProps: "Ann" },
  );
  clock.mockReturnValue(11_000);
  expect(result.current()).toBe(true);
  rerender("Bo");
  expect(taps).toEqual([false, false]);
});
