/**
 * From here on a second lies between any two looks at the clock: nobody taps too soon. It ends with
 * `jest.restoreAllMocks`.
 */
export function takeTime(): void {
  const now = Date.now;
  let ahead = 0;
  jest.spyOn(Date, "now").mockImplementation(() => now() + (ahead += 1000));
}
