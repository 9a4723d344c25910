import { forMembers, ok, refuse, type Area } from "../../handlers";
import type { Member } from "../../members";

const COINS = 2000;

/** Coins for whoever is new, once. Members of the credit features have got theirs for joining. */
export const gift: Area = ({ accounts }) => {
  const mayCollect = (member: Member) =>
    !accounts.of(member).coins.entries.some(({ kind }) => kind === "GIFT");

  return {
    "GET /api/v2/member/velko/receive": forMembers(({ member }) =>
      ok({ canReceive: mayCollect(member) }),
    ),
    "POST /api/v2/member/velko/receive": forMembers(({ member }) => {
      if (!mayCollect(member)) return refuse(1, "คุณรับของขวัญนี้แล้ว");
      const income = { amount: COINS, kind: "GIFT", reason: "ของขวัญสมาชิกใหม่" };
      accounts.of(member).coins.book(income);
      return ok();
    }),
  };
};
