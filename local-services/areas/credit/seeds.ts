import type { Area } from "../../handlers";

/** Who has credit from the start, and what has become of it. */
export const seeds: Area = (world) => {
  world.seeds.add("0822222222", "a credit of 30,000 baht, partly spent", ({ credit }) => {
    credit.book({
      amount: 21_000,
      kind: "LIMIT_AUTH",
      reason: "ผ่านการยืนยันตัวตน",
      at: world.clock.daysAgo(200),
    });
    credit.book({
      amount: -8550,
      kind: "ORDER",
      reason: "ซื้อสินค้าแบบผ่อนชำระ",
      at: world.clock.daysAgo(90),
    });
  });
  return {};
};
