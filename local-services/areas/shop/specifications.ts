/** A value's id, its label, and what it does to the price. */
type Value = [id: number, label: string, factor?: number];

/** What the shop's goods can differ in. Every product names the values that it comes in. */
export const specifications = {
  colour: {
    name: "สี",
    values: [
      [7, "ดำ"],
      [8, "ขาว"],
      [9, "น้ำเงิน"],
      [10, "เขียวมะกอก"],
      [11, "ชมพู"],
      [12, "ครีม"],
    ],
  },
  storage: {
    name: "ความจุ",
    values: [
      [21, "128GB"],
      [22, "256GB", 1.1],
      [23, "512GB", 1.25],
    ],
  },
  screen: {
    name: "ขนาดจอ",
    values: [
      [31, "43 นิ้ว"],
      [32, "55 นิ้ว", 1.4],
      [33, "65 นิ้ว", 1.9],
    ],
  },
  cooling: {
    name: "ขนาด BTU",
    values: [
      [41, "9,000 BTU"],
      [42, "12,000 BTU", 1.15],
      [43, "18,000 BTU", 1.6],
    ],
  },
  bed: {
    name: "ขนาดเตียง",
    values: [
      [51, "3.5 ฟุต"],
      [52, "5 ฟุต", 1.3],
      [53, "6 ฟุต", 1.45],
    ],
  },
  size: {
    name: "ไซซ์",
    values: [
      [61, "S"],
      [62, "M"],
      [63, "L"],
      [64, "XL"],
    ],
  },
  shoe: {
    name: "เบอร์รองเท้า",
    values: [
      [71, "38"],
      [72, "39"],
      [73, "40"],
      [74, "41"],
      [75, "42"],
    ],
  },
  shade: {
    name: "เฉดสี",
    values: [
      [81, "ชมพูนู้ด"],
      [82, "ส้มอิฐ"],
      [83, "แดงกุหลาบ"],
    ],
  },
  gold: {
    name: "น้ำหนักทอง",
    values: [
      [91, "1 สลึง"],
      [92, "2 สลึง", 1.97],
      [93, "1 บาท", 3.9],
    ],
  },
} satisfies Record<string, { name: string; values: Value[] }>;

/**
 * Derived from the table's keys, so a new entry there is a valid name at once. This works because
 * satisfies checks the table without widening its keys to string.
 */
export type SpecificationName = keyof typeof specifications;

/**
 * The declared result gives the sets one common type in which the factor may be missing: storage
 * has [21, "128GB"] beside [22, "256GB", 1.1], so callers must allow for undefined. The array is
 * the table's own and not a copy; changing it would change the values for everyone who asks later.
 */
export const valuesOf = (name: SpecificationName): Value[] => specifications[name].values;
