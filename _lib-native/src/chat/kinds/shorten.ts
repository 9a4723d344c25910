/** A text that is longer than the limit ends in three dots. An emoji counts as one and stays whole. */
export function substrText(text: string | null | undefined, limit: number): string {
  const characters = [...(text ?? "")];
  return characters.length > limit ? `${characters.slice(0, limit).join("")}...` : (text ?? "");
}

export const subString = (text: string | null | undefined, limit = 30) => substrText(text, limit);
