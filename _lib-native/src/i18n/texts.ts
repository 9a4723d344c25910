import { isZh } from "./locale";

/** The app merges its tables into this record, so that an unknown key does not compile. */
// eslint-disable-next-line @typescript-eslint/no-empty-object-type
export interface TextTables {}

type Names<Table extends string> = Table extends keyof TextTables
  ? keyof TextTables[Table] & string
  : string;
export type StringKey = Names<"strings">;
export type MessageId = Names<"messages">;
export type TextValues = Record<string, string | number | null | undefined>;

interface LoadedTexts {
  strings: Readonly<Record<string, string>>;
  messages: Readonly<Record<string, string>>;
}

let texts: LoadedTexts = { strings: {}, messages: {} };

/** Start-up hands over the tables of the chosen language before anything is drawn. */
export function setTexts(loaded: LoadedTexts): void {
  texts = loaded;
}

/** The language of the keyed texts, as the shop server's requests name it. */
export const textLocale = isZh ? "zh" : "th";

const own = (table: Readonly<Record<string, string>>, key: string) =>
  Object.hasOwn(table, key) ? (table[key] ?? "") : "";

const valueText = (values: TextValues, name: string) =>
  Object.hasOwn(values, name) ? String(values[name] ?? "") : "";

export const filled = (text: string, values: TextValues) =>
  text.replace(/\{(\w+)\}/g, (_, name: string) => valueText(values, name));

/** A keyed text in the app's language, its "%{name}" placeholders filled. */
export function strings(key: StringKey, values: TextValues = {}): string {
  return own(texts.strings, key).replace(/%\{(\w+)\}/g, (_, name: string) =>
    valueText(values, name),
  );
}

/** The text for a value that the server sent; empty where the tables do not know the value. */
export function stringsOf(family: string, value: string | null | undefined): string {
  return value ? strings(`${family}${value}` as StringKey) : "";
}

const select = /\{(\w+), select,((?:\s*\w+ \{[^{}]*\})+)\s*\}/g;

/** A message of the catalog in the app's language, its "{name}" placeholders filled. */
export function message(id: MessageId, values: TextValues = {}): string {
  const text = own(texts.messages, id).replace(select, (_, name: string, cases: string) => {
    const value = valueText(values, name);
    const all = [...cases.matchAll(/(\w+) \{([^{}]*)\}/g)];
    const chosen = all.find((one) => one[1] === value) ?? all.find((one) => one[1] === "other");
    return chosen?.[2] ?? "";
  });
  return filled(text, values);
}

interface BothTexts {
  tagsType: number;
  tagsKeyTh: string;
  tagsKeyZh: string;
}

/** For records that carry a text in both languages. */
export function choseString(thai: string, chinese?: string | null): string {
  return isZh && chinese ? chinese : thai;
}

/** Orders tags by type, and within a type by the text that is shown. */
export function sortTagList(a: BothTexts, b: BothTexts): number {
  if (a.tagsType !== b.tagsType) return a.tagsType < b.tagsType ? -2 : 2;
  const textA = choseString(a.tagsKeyTh, a.tagsKeyZh);
  const textB = choseString(b.tagsKeyTh, b.tagsKeyZh);
  return textA === textB ? 0 : textA < textB ? -1 : 1;
}
