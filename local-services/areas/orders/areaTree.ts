/*
 * Builds a tree of provinces, districts and subdistricts once, when the module loads, and answers
 * lookups from it. Places are numbered by their position in the source lines and only then sorted
 * by Thai spelling; sorting first would change the numbers.
 */
import { provinces } from "./provinces";

export interface AreaEntry {
  name: string;
  value: number;
}

interface Place extends AreaEntry {
  parent?: Place;
  children: Place[];
}

const plant = (value: number, name: string, parent?: Place): Place => {
  const place: Place = { value, name, parent, children: [] };
  parent?.children.push(place);
  return place;
};

const thai = new Intl.Collator("th");
const places = new Map<number, Place>();
const top: Place[] = [];

for (const line of provinces) {
  const [head = "", ...districts] = line.split(" / ");
  const [number = "", name = ""] = head.split(" ");
  const province = plant(Number(number), name);
  top.push(province);
  districts.forEach((text, place) => {
    const [district = "", subdistricts = ""] = text.split(": ");
    // Two digits for each level, so at most 99 places in one parent: the third district of
    // province 10 is 1003, its second subdistrict 100302.
    const parent = plant(province.value * 100 + place + 1, district, province);
    subdistricts
      .split(" ")
      .forEach((each, position) => plant(parent.value * 100 + position + 1, each, parent));
  });
}

const register = (place: Place): void => {
  places.set(place.value, place);
  place.children.sort((a, b) => thai.compare(a.name, b.name)).forEach(register);
};
top.sort((a, b) => thai.compare(a.name, b.name)).forEach(register);

/** The provinces; with a parent, what lies in it; nothing for a parent that nobody knows. */
export function areasIn(parentId?: unknown): AreaEntry[] | undefined {
  const found = parentId === undefined ? top : places.get(Number(parentId))?.children;
  // Copies without parent and children, which refer to each other and could not be written as
  // JSON.
  return found?.map(({ name, value }) => ({ name, value }));
}

/** Province, district and subdistrict in one text; nothing for what parcels cannot be sent to. */
export function areaName(areaId: unknown): string | undefined {
  const area = places.get(Number(areaId));
  // Only a subdistrict has a parent with a parent.
  if (!area?.parent?.parent) return undefined;
  return [area.parent.parent, area.parent, area].map(({ name }) => name).join(" ");
}
