/*
 * Draws four random digits as a crooked picture and checks what was typed from it. The first call
 * of picture for an id makes its text; later calls draw the same text with new turns and lines.
 * check compares with that stored text, so an id needs an entry in texts before an answer can be
 * right.
 */
import { randomInt } from "node:crypto";

/** Digits as strokes on a field of 20 × 30: no font has to be installed. */
const strokes: Record<string, string> = {
  "2": "M3 8 C3 0 17 0 17 8 C17 15 3 21 3 28 L18 28",
  "3": "M3 4 C10 -2 18 3 16 9 C15 13 11 14 8 14 C13 14 18 16 17 22 C16 30 6 31 2 25",
  "4": "M14 29 L14 2 L2 20 L19 20",
  "5": "M16 2 L5 2 L4 13 C10 9 18 12 17 20 C16 30 6 31 2 25",
  "6": "M15 3 C7 3 3 11 3 20 C3 31 17 31 17 20 C17 11 5 11 3 20",
  "7": "M2 2 L18 2 L8 29",
  "8": "M10 14 C1 13 2 1 10 1 C18 1 19 13 10 14 C0 15 0 29 10 29 C20 29 20 15 10 14",
  "9": "M5 28 C14 28 17 19 17 10 C17 -1 3 -1 3 10 C3 19 15 19 17 10",
};
/**
 * There are no strokes for 0 and 1, so picture never picks them.
 */
const digits = Object.keys(strokes);

const width = 100;
const height = 32;

function drawing(text: string): string {
  const characters = [...text].map((character, position) => {
    const turn = randomInt(-14, 15);
    // A digit is 20 × 0.78 = 15.6 wide, so the fourth starts at 9 + 3 × 22 = 75 and ends near 91,
    // within the width of 100.
    const x = 9 + position * 22;
    const y = randomInt(3, 8);
    return `<path transform="translate(${x} ${y}) rotate(${turn} 10 11) scale(0.78)" d="${strokes[character]}"/>`;
  });
  const line = () =>
    `M0 ${randomInt(height)} C30 ${randomInt(height)} 70 ${randomInt(height)} ${width} ${randomInt(height)}`;
  return `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 ${width} ${height}">
    <rect width="${width}" height="${height}" fill="#F7F0E7"/>
    <path d="${line()} ${line()}" stroke="#B78016" stroke-opacity="0.45" fill="none"/>
    <g stroke="#4D3B10" stroke-width="3" stroke-linecap="round" stroke-linejoin="round" fill="none">
      ${characters.join("")}
    </g></svg>`;
}

/** Pictures whose characters a person has to copy, and the forms that ask for them now. */
export class PictureCodes {
  /** "MEMBER_LOGIN", "CONSULTATION", "REVIEW" */
  readonly askedBy = new Set<string>();
  readonly texts: Record<string, string> = {};

  async picture(id: string): Promise<Buffer> {
    const text = (this.texts[id] ??= Array.from(
      { length: 4 },
      () => digits[randomInt(digits.length)],
    ).join(""));
    const { Resvg } = await import("@resvg/resvg-js");
    return new Resvg(drawing(text), { fitTo: { mode: "width", value: width * 3 } })
      .render()
      .asPng();
  }

  check(id: unknown, typed: unknown): boolean {
    // Without hasOwn, an unknown id and a missing answer would both be undefined and pass as
    // equal.
    return Object.hasOwn(this.texts, String(id)) && this.texts[String(id)] === typed;
  }
}
