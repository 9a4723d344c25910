/**
 * Draws portraits as SVG text from nothing but a name. Its digits become a seed, and remainders of
 * the seed choose the colours and the length of the hair. A name with a sign of its own gets that
 * sign instead of a face, and a name that begins with "group" gets three small faces.
 */
const grounds = ["#F3C969", "#9CC5A1", "#E8998D", "#A1B5D8", "#C8B6E2", "#F0A868", "#8FC1B5"];
const hairs = ["#2B2118", "#4A3728", "#1F1A17", "#6B4A2F"];
const clothes = ["#785A00", "#3E5C76", "#7A3E48", "#38664B", "#6A4C93"];

/**
 * Seed 9 takes ground 2, hair 1 and clothes 4. Changing the length of a list recolours people.
 */
const pick = <Item>(items: Item[], seed: number) => items[seed % items.length]!;

/**
 * Later shapes cover earlier ones, so the hair comes before neck and face, and the fringe after
 * them. Odd seeds get long hair.
 */
const face = (x: number, seed: number, size = 1) => `
  <g transform="translate(${x} 0) scale(${size})">
    <path d="M10 100c0-24 16-34 40-34s40 10 40 34z" fill="${pick(clothes, seed)}"/>
    <path d="M26 46c0-22 10-32 24-32s24 10 24 32${seed % 2 ? "v22H26z" : "z"}" fill="${pick(hairs, seed)}"/>
    <path d="M43 58h14v12a7 7 0 0 1-14 0z" fill="#E3B48F"/>
    <ellipse cx="50" cy="45" rx="17" ry="20" fill="#F1C7A2"/>
    <path d="M32 40c4-14 32-16 36 0-8-6-14-7-19-7s-11 1-17 7z" fill="${pick(hairs, seed)}"/>
    <circle cx="43" cy="46" r="2" fill="#2B2118"/><circle cx="57" cy="46" r="2" fill="#2B2118"/>
    <path d="M44 54q6 5 12 0" fill="none" stroke="#A4583F" stroke-width="2" stroke-linecap="round"/>
  </g>`;

const signs: Record<string, string> = {
  news: `<path d="M26 44l36-16v40L26 54z" fill="#FFF"/><path d="M32 56l5 18h9l-5-15z" fill="#FFF"/>
    <path d="M68 38q8 10 0 20" fill="none" stroke="#FFF" stroke-width="5" stroke-linecap="round"/>`,
  service: `<path d="M26 54v-6a24 24 0 0 1 48 0v6" fill="none" stroke="#FFF" stroke-width="6"/>
    <rect x="20" y="50" width="13" height="20" rx="6" fill="#FFF"/>
    <rect x="67" y="50" width="13" height="20" rx="6" fill="#FFF"/>`,
};

/** A flat picture of somebody, always the same for the same name. */
export function portrait(name: string): string {
  const seed = Number(name.replace(/\D/g, "")) || 0;
  // A plain lookup would also find inherited names such as "constructor".
  const sign = Object.hasOwn(signs, name) ? signs[name] : undefined;
  const ground = sign ? "#785A00" : pick(grounds, seed);
  const people = name.startsWith("group")
    ? face(-4, seed + 1, 0.62) + face(42, seed + 2, 0.62) + face(14, seed, 0.72)
    : face(0, seed);
  const drawing = name.startsWith("group")
    ? `<g transform="translate(0 24)">${people}</g>`
    : people;
  return `<svg xmlns="http://www.w3.org/2000/svg" width="200" height="200" viewBox="0 0 100 100"><rect width="100" height="100" fill="${ground}"/>${sign ?? drawing}</svg>`;
}
