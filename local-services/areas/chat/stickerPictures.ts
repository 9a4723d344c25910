/** What a sticker's face says, by the name of its mood. */
const eyes = {
  open: `<circle cx="38" cy="50" r="5"/><circle cx="62" cy="50" r="5"/>
    <circle cx="40" cy="48" r="1.6" fill="#FFF"/><circle cx="64" cy="48" r="1.6" fill="#FFF"/>`,
  happy: `<path d="M32 51q6-9 12 0M56 51q6-9 12 0" fill="none" stroke="#2B2118" stroke-width="4" stroke-linecap="round"/>`,
  closed: `<path d="M32 50q6 6 12 0M56 50q6 6 12 0" fill="none" stroke="#2B2118" stroke-width="4" stroke-linecap="round"/>`,
  hearts: `<path d="M38 58c-14-9-9-19-3-17l3 3 3-3c6-2 11 8-3 17zM62 58c-14-9-9-19-3-17l3 3 3-3c6-2 11 8-3 17z" fill="#D9463E"/>`,
  cross: `<path d="M32 42l12 6-12 6M68 42l-12 6 12 6" fill="none" stroke="#2B2118" stroke-width="4" stroke-linecap="round" stroke-linejoin="round"/>`,
  shades: `<path d="M26 43h22v8q-3 8-11 8t-11-8zM52 43h22v8q-3 8-11 8t-11-8z"/><path d="M46 45h8" stroke="#2B2118" stroke-width="4"/>`,
};
/**
 * The mouths are drawn on the same grid as the eyes, centred on x = 50 and below them, so that a
 * mood can pair any eyes with any mouth without moving either.
 */
const mouths = {
  smile: `<path d="M43 66q7 7 14 0" fill="none" stroke="#2B2118" stroke-width="3.5" stroke-linecap="round"/>`,
  laugh: `<path d="M40 63h20q-1 14-10 14t-10-14z" fill="#A4383A"/><path d="M44 73q6-5 12 0-3 4-6 4t-6-4z" fill="#F08A80"/>`,
  sad: `<path d="M43 71q7-7 14 0" fill="none" stroke="#2B2118" stroke-width="3.5" stroke-linecap="round"/>`,
  small: `<ellipse cx="50" cy="68" rx="4" ry="5" fill="#A4383A"/>`,
};
const tears = `<path d="M31 58q-6 10 0 14 6-4 0-14zM69 58q-6 10 0 14 6-4 0-14z" fill="#6FB3E0"/>`;
const sleep = `<path d="M70 18h10l-10 11h10M84 6h8l-8 9h8" fill="none" stroke="#3E5C76" stroke-width="3.5" stroke-linejoin="round" stroke-linecap="round"/>`;
/**
 * Palm and fingers are drawn around their own origin, which the group moves to (84, 74) and tilts.
 * The two waving lines stand outside the group and use face coordinates; the outer one ends at x =
 * 103, which is why the view box has to reach past 100.
 */
const hand = `<g transform="translate(84 74) rotate(16)" fill="#F7D9A8" stroke="#2B2118" stroke-width="2.5">
  <circle cx="-9" cy="-8" r="4.5"/><circle cx="-3" cy="-13" r="4.5"/><circle cx="5" cy="-13" r="4.5"/><circle cx="10" cy="-7" r="4.5"/>
  <circle r="11"/></g><path d="M95 52q5 3 5 8M92 46q9 2 11 9" fill="none" stroke="#2B2118" stroke-width="2.5" stroke-linecap="round"/>`;
const flower = `<g transform="translate(80 70)"><path d="M0 6v20" stroke="#38664B" stroke-width="4" stroke-linecap="round"/>
  <g fill="#E8998D"><circle cy="-7" r="6"/><circle cx="7" r="6"/><circle cx="-7" r="6"/><circle cy="7" r="6"/></g><circle r="5" fill="#F3C969"/></g>`;

/**
 * The pieces of a mood are painted in list order: eyes, mouth, then an extra where there is one. A
 * key must not contain a hyphen, since names are split there, and a new mood also needs its texts
 * in the names of stickers.ts.
 */
const moods = {
  hello: [eyes.open, mouths.laugh, hand],
  love: [eyes.hearts, mouths.smile],
  laugh: [eyes.happy, mouths.laugh],
  thanks: [eyes.happy, mouths.smile, flower],
  cry: [eyes.closed, mouths.sad, tears],
  sleep: [eyes.closed, mouths.small, sleep],
  angry: [eyes.cross, mouths.sad],
  cool: [eyes.shades, mouths.smile],
};

/** Two friends who say it all. */
const heads = {
  elephant: `<g fill="#9DB4C8" stroke="#2B2118" stroke-width="3">
    <path d="M27 30C6 22-1 44 7 61s21 11 24 5zM73 30c21-8 28 14 20 31s-21 11-24 5z"/>
    <path d="M50 16c-21 0-29 15-29 33 0 22 13 33 29 33s29-11 29-33c0-18-8-33-29-33z"/></g>
    <path d="M11 44q2 12 12 14M89 44q-2 12-12 14" fill="none" stroke="#E8B5B0" stroke-width="7" stroke-linecap="round"/>
`,
  cat: `<path d="M22 46L19 12l21 11M78 46l3-34-21 11" fill="#F0A868" stroke="#2B2118" stroke-width="3" stroke-linejoin="round"/>
    <ellipse cx="50" cy="53" rx="33" ry="31" fill="#F0A868" stroke="#2B2118" stroke-width="3"/>
    <path d="M44 24l6 9 6-9" fill="none" stroke="#C97B3C" stroke-width="4" stroke-linecap="round"/>
    <path d="M47 58h6l-3 4z" fill="#A4383A"/><path d="M20 60l-13-3M20 66l-13 3M80 60l13-3M80 66l13 3" stroke="#2B2118" stroke-width="2.5" stroke-linecap="round"/>`,
};

/** Hangs over the mouth's left half, and curls up at its end. */
const trunk = `<path d="M50 52C50 74 46 90 34 91c-8 0-10-7-6-11" fill="none" stroke="#2B2118" stroke-width="13" stroke-linecap="round"/>
  <path d="M50 52C50 74 46 90 34 91c-8 0-10-7-6-11" fill="none" stroke="#9DB4C8" stroke-width="7.5" stroke-linecap="round"/>`;

/**
 * Object.keys is typed as plain strings, hence the cast. The order of the keys above is also the
 * order in which the sticker list shows the moods.
 */
export const moodNames = Object.keys(moods) as (keyof typeof moods)[];
export const friends = Object.keys(heads) as (keyof typeof heads)[];

/** The drawing of "elephant-love"; nothing for any other name. */
export function stickerPicture(name: string): string | undefined {
  // The defaults cover a name without a hyphen: "elephant" gives the mood "", which the next check
  // turns away.
  const [friend = "", mood = ""] = name.split("-");
  // Own keys are asked for because a plain lookup would also find inherited ones such as
  // "constructor". The casts below rely on this check.
  if (!Object.hasOwn(heads, friend) || !Object.hasOwn(moods, mood)) return undefined;
  // SVG paints later shapes over earlier ones, so the head has to come first or it would hide the
  // face. Spreading makes a new array, which lets the trunk be pushed without changing the shared
  // mood.
  const parts = [heads[friend as keyof typeof heads], ...moods[mood as keyof typeof moods]];
  if (friend === "elephant") parts.push(trunk);
  // The fill on the root is inherited by shapes that name none, such as the open eyes and the
  // shades. The view box runs from -3 to 105 both ways, leaving room for outlines and for the
  // waving hand.
  return `<svg xmlns="http://www.w3.org/2000/svg" width="300" height="300" viewBox="-3 -3 108 108" fill="#2B2118">${parts.join("")}</svg>`;
}
