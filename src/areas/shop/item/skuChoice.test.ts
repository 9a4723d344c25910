/*
 * Checks which values can be chosen and how a tap carries on into the later groups, with small
 * lists of SKUs made of value ids.
 */
import { chooseValue, isAvailable, skuOf } from "./skuChoice";

const skus = (...values: number[][]) =>
  values.map((specificationValueIds, index) => ({ id: index + 1, specificationValueIds }));

const red = 1;
const blue = 2;
/**
 * 9 and 10 show that the smallest value is found by number; compared as text, 10 would come first.
 */
const small = 9;
const medium = 10;
const shirts = skus([red, small], [red, medium], [blue, medium]);

test("a tap resets every later group to the smallest value that goes with it", () => {
  expect(chooseValue(shirts, [red, medium], 0, blue)).toEqual([blue, medium]);
  expect(isAvailable(shirts, [blue, medium], 1, small)).toBe(false);
  expect(chooseValue(shirts, [blue, medium], 1, small)).toBeUndefined();
  expect(chooseValue(shirts, [blue, medium], 0, red)).toEqual([red, small]);
  expect(chooseValue(shirts, [red, small], 0, red)).toBeUndefined();
});

test("availability asks all groups before, the cascade only the one just before", () => {
  const phones = skus([1, 11, 21], [2, 11, 22], [2, 12, 21]);
  expect(isAvailable(phones, [1, 11, 21], 2, 22)).toBe(false);
  // Value 2 goes with 11 and 12, so 11 is taken; 11 goes with 21 and 22, so 21 is, though no SKU
  // is 2, 11, 21.
  const selection = chooseValue(phones, [1, 11, 21], 0, 2)!;
  expect(selection).toEqual([2, 11, 21]);
  expect(skuOf(phones, selection)).toBeUndefined();
});

test("a product without a preset selection is chosen group by group", () => {
  expect(chooseValue(shirts, [], 0, red)).toEqual([red, small]);
  // Group 0 is still open here, so the selection matches no SKU until the next tap fills it.
  const second = chooseValue(shirts, [], 1, medium)!;
  expect(skuOf(shirts, second)).toBeUndefined();
  expect(chooseValue(shirts, second, 0, blue)).toEqual([blue, medium]);
});

test("a product without groups has one SKU, which needs no choice", () => {
  expect(skuOf(skus([]), [])?.id).toBe(1);
  expect(skuOf(null, [])).toBeUndefined();
});
