/*
 * Checks how many rows the hook hands out at each drawing, by recording the length of every
 * result.
 */
import { renderHook } from "@testing-library/react-native";

import { useFirstRows } from "./useFirstRows";

test("the first rows come at once, the others after them, and no later change shortens the list", () => {
  const drawn: (number | undefined)[] = [];
  const { rerender } = renderHook(
    ({ rows }: { rows?: number[] }) => void drawn.push(useFirstRows(rows)?.length),
    { initialProps: {} },
  );
  // The drawing without rows recorded undefined, which the filter drops.
  rerender({ rows: Array.from({ length: 500 }, (_, row) => row) });
  expect(drawn.filter(Boolean)).toEqual([20, 500]);

  drawn.length = 0;
  // As a set, the lengths count however often it draws.
  rerender({ rows: Array.from({ length: 501 }, (_, row) => -row) });
  expect(new Set(drawn)).toEqual(new Set([501]));
});
