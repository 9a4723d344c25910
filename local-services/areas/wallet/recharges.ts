/*
 * Lets members buy coins by handing in the picture of a bank slip, and shows them what became of
 * it. A slip is kept in a list in memory as PENDING_REVIEW, and two control words wait for it:
 * accept books the coins and marks the proof SUCCESS, refuse only marks it REJECT with a reason.
 * The history reads the same list, so a decision shows there at once.
 */
import { forMembers, ok, refuse, type Area } from "../../handlers";
import type { Member } from "../../members";
import { chineseFor } from "../../refusals";
import { thaiTime } from "../credit/verifications";
import { say } from "../invitations/say";

/** Coins for a baht. */
const RATE = 100;
/** What the reviewers read on a slip, unless the terminal says another sum. */
const USUAL = 100;

interface Proof {
  id: number;
  member: Member;
  url: string;
  at: number;
  status: "PENDING_REVIEW" | "SUCCESS" | "REJECT";
  /**
   * Missing until somebody has decided; then baht is there for a credited slip, reason for a
   * refused one.
   */
  reviewed?: number;
  baht?: number;
  reason?: string;
}

/** Coins for money: somebody looks at the slip, and credits what it shows or tells why not. */
export const recharges: Area = (world) => {
  const { accounts, clock, words } = world;
  const proofs: Proof[] = [];
  // Ids are the length of the list plus one, which keeps them unique only as long as no proof is
  // removed. The stored object itself is returned, so that a later decision can be written into
  // it.
  const hand = (proof: Omit<Proof, "id">) => {
    const added = { ...proof, id: proofs.length + 1 };
    proofs.push(added);
    return added;
  };

  words.add("accept", 'the newest coin recharge is credited; "accept 250" for 250 baht');
  words.add("refuse", "the newest coin recharge is refused, with the reason you say");

  // One that went well and one that did not; what it brought has been spent since.
  world.seeds.add("0822222222", "coin recharges of the past", ({ coins }, member) => {
    const url = `${world.shopUrl}/pictures/payment-code.png`;
    const [first, second] = [clock.daysAgo(64), clock.daysAgo(63)];
    hand({ member, url, at: first, status: "REJECT", reviewed: first, reason: "สลิปการโอนไม่ชัดเจน" });
    hand({ member, url, at: second, status: "SUCCESS", reviewed: second, baht: 50 });
    // 50 baht bring 5,000 coins, and the order below takes the same 5,000, so the two entries
    // leave the balance as it was.
    coins.book({ amount: 50 * RATE, kind: "RECHARGE", reason: "เติม Velko", at: second });
    const spent = { kind: "ORDER", reason: "หักชำระออเดอร์", at: clock.daysAgo(60) };
    coins.book({ ...spent, amount: -50 * RATE });
  });

  return {
    "GET /api/v2/member/velko/recharge": forMembers(() =>
      ok({
        bankLogo: "kasikornbank",
        bankName: "ธนาคารกสิกรไทย",
        companyName: "บริษัท ลูโมร่า ช้อปปิ้ง จำกัด",
        bankAccountNumber: "087-1-23456-7",
        velkoRechargeRate: RATE,
      }),
    ),

    "POST /api/v2/member/velko/recharge": forMembers(({ member, body }) => {
      const url = String(body.certificationUrl ?? "");
      if (!url) return refuse(1, "กรุณาอัปโหลดสลิปการโอน");
      // A phone that has not heard the answer may hand in the same picture again.
      const isKnown = (proof: Proof) =>
        proof.member === member && proof.url === url && proof.status !== "REJECT";
      // A repeat is answered like a success but adds no second proof, so one slip cannot be
      // credited twice. A refused slip does not count as known and may be handed in again.
      if (proofs.some(isKnown)) return ok();
      const proof = hand({ member, url, at: clock.now(), status: "PENDING_REVIEW" });
      words.later(member, {
        accept: ({ rest }) => {
          // A sum that is missing, not a number or not above zero falls back to 100 baht.
          const baht = Number(rest[0]) > 0 ? Number(rest[0]) : USUAL;
          Object.assign(proof, { status: "SUCCESS", reviewed: clock.now(), baht });
          // Rounded because baht may have decimals: 1.1 * 100 is slightly more than 110 in
          // floating point. The history rounds the same way and so shows the sum that was booked.
          const amount = Math.round(baht * RATE);
          accounts.of(member).coins.book({ amount, kind: "RECHARGE", reason: "เติม Velko" });
        },
        refuse: ({ rest }) => {
          const reason = rest.join(" ") || "สลิปการโอนไม่ชัดเจน";
          Object.assign(proof, { status: "REJECT", reviewed: clock.now(), reason });
        },
      });
      return ok();
    }),

    "GET /api/v2/member/velko/recharge/history": forMembers((request) => {
      const { member, query } = request;
      // The filter makes a new array, so reversing it for newest first leaves the shared list in
      // order.
      const own = proofs.filter((proof) => proof.member === member).reverse();
      const number = Number(query.pageNumber) || 0;
      const size = Number(query.size) || 20;
      return ok({
        content: own.slice(number * size, (number + 1) * size).map((proof) => ({
          id: proof.id,
          createdTimeTh: thaiTime(proof.at),
          authStatus: proof.status,
          operateTimeTh: proof.reviewed ? thaiTime(proof.reviewed) : null,
          refuseReason: say(request, proof.reason ?? "", chineseFor(proof.reason ?? "")),
          rechargeRate: RATE,
          rechargeAmount: proof.baht,
          rechargePoint: proof.baht && Math.round(proof.baht * RATE),
          certificationUrl: proof.url,
        })),
        page: { size, number, totalElements: own.length, totalPages: Math.ceil(own.length / size) },
      });
    }),
  };
};
