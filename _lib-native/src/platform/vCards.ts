/** Somebody from a phone book. */
export interface PhoneContact {
  name: string;
  numbers: string[];
}

/** Old phones write every letter beyond ASCII as the bytes that it takes. */
function fromBytes(text: string): string {
  const bytes = text.replace(/%/g, "%25").replace(/=([\dA-F]{2})/gi, "%$1");
  try {
    return decodeURIComponent(bytes);
  } catch {
    return text;
  }
}

function field(line: string) {
  const colon = line.indexOf(":");
  const [label = "", ...settings] = line.slice(0, colon).toUpperCase().split(";");
  const raw = line.slice(colon + 1);
  const value = settings.some((one) => one.endsWith("QUOTED-PRINTABLE")) ? fromBytes(raw) : raw;
  // "item1.TEL" is a number with a label of its own.
  return { kind: label.replace(/^.*\./, ""), value };
}

const plain = (value: string) => value.replace(/\\n/gi, " ").replace(/\\(.)/g, "$1").trim();

/** Family name, given name, middle names, title, as one writes them one after the other. */
function nameOfParts(value: string): string {
  const [family = "", given = "", middle = ""] = value.split(/(?<!\\);/);
  return plain([given, middle, family].filter(Boolean).join(" "));
}

/** Everybody in a vCard file of any version. */
export function readVCards(text: string): PhoneContact[] {
  const lines = text
    // A long line goes on in the next one.
    .replace(/\r?\n[ \t]/g, "")
    .replace(/=\r?\n/g, "")
    .split(/\r?\n/);
  const people: PhoneContact[] = [];
  let parts = "";
  for (const line of lines) {
    const { kind, value } = field(line);
    if (kind === "BEGIN") {
      people.push({ name: "", numbers: [] });
      parts = "";
    }
    const person = people.at(-1);
    if (!person) continue;
    if (kind === "FN") person.name = plain(value);
    if (kind === "N") parts = nameOfParts(value);
    if (kind === "TEL") person.numbers.push(plain(value).replace(/^tel:/i, ""));
    if (kind === "END") person.name ||= parts;
  }
  return people;
}
