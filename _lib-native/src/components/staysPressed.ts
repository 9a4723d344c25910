/**
 * For a button that stays pressed, such as a heart or the chosen one of several chips. Phones read it as
 * "selected", which browsers know of tabs alone.
 */
export const staysPressed = (selected?: boolean) => ({
  accessibilityState: { selected },
  "aria-pressed": selected,
});
