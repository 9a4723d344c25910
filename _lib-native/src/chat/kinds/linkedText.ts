export interface TextPart {
  kind: "plain" | "button" | "lumora" | "nabri" | "web" | "phone";
  /** As it is shown. */
  text: string;
  /** What a press opens. */
  target: string;
}

type Rule = (text: string) => { at: number; length: number; part: TextPart }[];

/**
 * `[[label](target)]`. Looked for by hand: a pattern would try each of a stranger's thousands of
 * brackets anew.
 */
const buttons: Rule = (text) => {
  const found: ReturnType<Rule> = [];
  let at = text.indexOf("[[");
  while (at >= 0) {
    const middle = text.indexOf("](", at + 3);
    const end = middle < 0 ? -1 : text.indexOf(")]", middle + 3);
    if (end < 0) break;
    const part = { text: text.slice(at + 2, middle), target: text.slice(middle + 2, end) };
    found.push({ at, length: end + 2 - at, part: { kind: "button", ...part } });
    at = text.indexOf("[[", end + 2);
  }
  return found;
};

const matching =
  (kind: TextPart["kind"], pattern: RegExp, toTarget = (text: string) => text): Rule =>
  (text) =>
    [...text.matchAll(pattern)].map(({ 0: stretch, index }) => ({
      at: index,
      length: stretch.length,
      part: { kind, text: stretch, target: toTarget(stretch) },
    }));

const ownLinks = matching("lumora", /lumora:\/\/\S*/g);

/** A full stop or bracket behind an address belongs to the sentence. Thai follows without a blank. */
const webAddresses = matching(
  "web",
  /(?:https?:\/\/|www\.)[\w\-.~:/?#[\]@!$&'()*+,;=%]*[\w\-~/#&=%]/gi,
  (text) => (/^www\./i.test(text) ? `https://${text}` : text),
);

/** Thai numbers, and Chinese mobiles; the digits of an order are no number to call. */
const phoneNumbers = matching(
  "phone",
  /(?<![\d+])(?:(?:\+66[ -]?\d{1,2}|0\d{1,2})[ -]?\d{3}[ -]?\d{3,4}|(?:\+86[ -]?)?1[3-9]\d[ -]?\d{4}[ -]?\d{4})(?!\d)/g,
);

/** In this order; what one rule has claimed, the next ones do not look at. */
const messageRules: Rule[] = [
  buttons,
  ownLinks,
  matching("nabri", /nabri:\/\/\S*/g),
  webAddresses,
  phoneNumbers,
];
const favouriteRules: Rule[] = [ownLinks, webAddresses];

const plain = (text: string): TextPart => ({ kind: "plain", text, target: "" });

function claim(part: TextPart, rule: Rule): TextPart[] {
  if (part.kind !== "plain") return [part];
  const parts: TextPart[] = [];
  let rest = 0;
  for (const found of rule(part.text)) {
    if (found.at > rest) parts.push(plain(part.text.slice(rest, found.at)));
    parts.push(found.part);
    rest = found.at + found.length;
  }
  if (rest < part.text.length) parts.push(plain(part.text.slice(rest)));
  return parts;
}

const split = (text: string, rules: Rule[]) =>
  rules.reduce((parts, rule) => parts.flatMap((part) => claim(part, rule)), [plain(text)]);

/** A message's text with its links and phone numbers. */
export const messageParts = (text: string) => split(text, messageRules);
/** A favourite's text, which knows web addresses and the app's own links. */
export const favouriteParts = (text: string) => split(text, favouriteRules);
