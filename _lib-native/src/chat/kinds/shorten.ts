/** A text that is longer than the limit ends in three dots. */
export function substrText(text: string | null | undefined, limit: number): string {
  if (!text) return "";
  return text.length > limit ? `${text.slice(0, limit)}...` : text;
}

export const subString = (text: string | null | undefined, limit = 30) => substrText(text, limit);
