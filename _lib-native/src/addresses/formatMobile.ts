/** A Thai mobile number as the servers know it, from whatever way it was typed or saved. */
export function formatMobile(text?: string | null): string | undefined {
  if (!text) return undefined;
  const bare = text
    .replace(/[\s()-]/g, "")
    .replace(/^0066/, "")
    .replace(/^\+66/, "");
  const lacksZero = bare.length === 9 && /^[^0]\d\d.{5}\d$/.test(bare);
  return (lacksZero ? `0${bare}` : bare).slice(0, 50);
}
