import { recordsOf } from "lib-native";

import type { ProductDetail, Sku } from "../../../store/productRecords";

type Skus = ProductDetail["jsonSkus"];

/** A SKU that does not say what it is cannot be chosen. */
const choosable = (skus: Skus) =>
  recordsOf(skus).filter(({ specificationValueIds: ids }) => Array.isArray(ids));

/** Names a SKU in the instalment table by the values that make it. */
export const skuKeyOf = (values: number[]) => values.join(",");

export const skuOf = (skus: Skus, values: number[]): Sku | undefined =>
  choosable(skus).find((sku) => skuKeyOf(sku.specificationValueIds) === skuKeyOf(values));

/** Whether some SKU has this value beside all that is chosen in the groups before. */
export function isAvailable(skus: Skus, chosen: number[], group: number, value: number): boolean {
  const before = chosen.slice(0, group);
  return choosable(skus).some(
    ({ specificationValueIds: ids }) =>
      before.every((id) => ids.includes(id)) && ids.includes(value),
  );
}

/**
 * The selection after a tap on a value; nothing when the tap changes nothing. All later groups start
 * anew with the smallest value that goes with the group just before them, which may add up to a
 * combination that the shop does not have.
 */
export function chooseValue(
  skus: Skus,
  chosen: number[],
  group: number,
  value: number,
): number[] | undefined {
  if (chosen[group] === value || !isAvailable(skus, chosen, group, value)) return undefined;
  const selection = chosen.slice(0, group);
  selection[group] = value;
  for (let later = group + 1; ; later++) {
    const fitting = choosable(skus)
      .filter(({ specificationValueIds: ids }) => ids.includes(selection[later - 1]!))
      .flatMap(({ specificationValueIds: ids }) => ids[later] ?? []);
    if (!fitting.length) return selection;
    selection.push(Math.min(...fitting));
  }
}
