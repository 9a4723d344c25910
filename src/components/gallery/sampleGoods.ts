/*
 * Builds 3000 made-up products once, when the module loads, for the gallery and the tests to
 * share. Names and pictures both repeat every three positions, so a name keeps its picture; the
 * tags repeat every four, and ids are the position plus 1.
 */
import type { ProductSummary } from "../../store/productRecords";

/**
 * The SVG must be encoded: a raw # in a colour would start the URI's fragment and cut the picture
 * off.
 */
const picture = (ground: string, shape: string) =>
  `data:image/svg+xml,${encodeURIComponent(
    `<svg xmlns="http://www.w3.org/2000/svg" width="330" height="330"><rect width="330" height="330" fill="${ground}"/><rect x="105" y="55" width="120" height="220" rx="18" fill="${shape}"/></svg>`,
  )}`;

const pictures = [
  picture("#FFF0CF", "#785A00"),
  picture("#CBE6D2", "#2F5D44"),
  picture("#EDE1CF", "#4D4639"),
];

const names = [
  "พัดลมตั้งโต๊ะ 16 นิ้ว",
  "โทรศัพท์มือถือหน้าจอ 6.7 นิ้ว ความจุ 256 GB สีทอง รับประกันศูนย์ไทย 1 ปี แถมฟิล์มกันรอย",
  "三门冰箱 408 升 变频节能",
];

/** More than anyone scrolls through, with every tag and odd amount among the first. */
export const sampleGoods = Array.from({ length: 3000 }, (_, position): ProductSummary => ({
  id: position + 1,
  name: names[position % names.length]!,
  thumbnail: pictures[position % pictures.length]!,
  price: position === 3 ? 0 : 12900 + position,
  downPaymentAmount: position === 3 ? 0 : 1290,
  average: position === 2 ? 1234567.5 : 1290,
  periods: 10,
  instalmentName: "เดือน",
  fatherDayFlag: position % 4 === 0,
  compainText: "วันพ่อ",
  productDiscountFlag: position % 4 === 1,
  productDiscountText: "ลด 15%",
}));
