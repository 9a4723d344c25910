import type { Area } from "../../handlers";

/** Whoever has the credit features got coins for joining. */
export const seeds: Area = (world) => {
  world.seeds.everybody(({ coins }, { showWithdraw }) => {
    if (showWithdraw) coins.book({ amount: 12_000, kind: "GIFT", reason: "ของขวัญสมาชิกใหม่" });
  });
  return {};
};
