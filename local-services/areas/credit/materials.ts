/*
 * Takes papers for a higher credit limit and lets people decide on them later. The state of the
 * request lives in the member's account: under review, promoted or rejected. One function derives
 * from it whether the form is open and why not, and the apply route asks that same function, so
 * page and route agree.
 */
import { forMembers, ok, refuse, type Area } from "../../handlers";
import type { Member } from "../../members";
import { chineseFor } from "../../refusals";
import type { World } from "../../world";

const DAY = 86_400_000;

/** So many days after a raise there is no other. */
const PAUSE = 30;

/**
 * What accepted papers add to the limit, whatever the limit was before.
 */
const RAISE = 5000;

/** What the member's own record says of a higher limit. */
export function raiseRecord({ clock }: World, { account }: Member, chinese: boolean) {
  const { authStatus, raise, profession } = account;
  const verified = authStatus === "AUTH";
  // The pause follows an accepted raise and ends exactly 30 days after it. A rejection starts no
  // pause, so new papers can be sent at once.
  const rests = raise?.state === "PROMOTE" && raise.at + PAUSE * DAY > clock.now();
  const say = (text: string) => (chinese ? chineseFor(text) : text);
  const obstacle =
    (!verified && "กรุณายื่นเอกสารรับรองก่อนขอเพิ่มวงเงิน") ||
    (rests && "วงเงินของคุณเพิ่มขึ้นแล้ว ยื่นเอกสารได้อีกครั้งใน 30 วัน") ||
    "";
  // Papers under review close the form without a message, since no obstacle text is set for them;
  // the apply route brings its own text for that case.
  return {
    creditPromote: raise?.state ?? "",
    showInfo: !obstacle && raise?.state !== "PROMOTE_ING",
    showInfoMessage: say(obstacle),
    handlerDate: raise?.state === "REJECT_PROMOTE" ? raise.at : undefined,
    reason: say(raise?.reason ?? ""),
    profession,
  };
}

/** Papers for a higher credit limit, and what people make of them. */
export const materials: Area = (world) => {
  const { accounts, clock, seeds, words } = world;
  words.add("accept", "the newest papers for a higher limit are accepted");
  words.add("refuse", "the newest papers for a higher limit are refused, with the reason you say");

  const decideLater = (member: Member) => {
    const { account } = member;
    // Set before anyone answers, so that a second application is turned away while the first is
    // open.
    account.raise = { state: "PROMOTE_ING", at: clock.now() };
    words.later(member, {
      accept: () => {
        // The time of acceptance starts the 30 days, not the time when the papers came in.
        account.raise = { state: "PROMOTE", at: clock.now() };
        const raise = { amount: RAISE, kind: "LIMIT_PAPERS", reason: "ส่งเอกสารเพิ่มเติม" };
        accounts.of(member).credit.book(raise);
      },
      refuse: ({ rest }) => {
        const reason = rest.join(" ") || "เอกสารไม่ชัดเจน";
        account.raise = { state: "REJECT_PROMOTE", at: clock.now(), reason };
      },
    });
  };

  const person = { password: "lumora", showWithdraw: true };
  const verified = { authStatus: "AUTH" };
  // Shared by both seeds, which add their own amount. The date is worked out once, when the area
  // is built.
  const begin = { kind: "LIMIT_AUTH", reason: "ผ่านการยืนยันตัวตน", at: clock.daysAgo(60) };
  seeds.add(
    {
      ...person,
      mobile: "0851400005",
      nickName: "ก้อง เรียนดี",
      account: { ...verified, profession: "STUDENT", owesPapers: true },
    },
    "a student without e-mail address whose papers for a higher limit were refused",
    ({ credit }, { account }) => {
      credit.book({ ...begin, amount: 3000 });
      const reason = "เอกสารไม่ชัดเจน";
      account.raise = { state: "REJECT_PROMOTE", at: clock.daysAgo(4), reason };
    },
  );
  seeds.add(
    {
      ...person,
      mobile: "0851400006",
      nickName: "จันทร์ รอวงเงิน",
      email: "chan@example.co.th",
      account: verified,
    },
    "papers for a higher limit under review",
    ({ credit }, member) => {
      credit.book({ ...begin, amount: 12_000 });
      decideLater(member);
    },
  );

  return {
    "POST /api/member/upCreditApply": forMembers(({ member, body }) => {
      // The texts are asked for in Thai here, even if the reader wants Chinese.
      const { showInfo, showInfoMessage } = raiseRecord(world, member, false);
      if (!showInfo) return refuse(1, showInfoMessage || "คำขอก่อนหน้านี้อยู่ระหว่างการตรวจสอบ");
      const { email, ...papers } = body;
      if (!/^\S+@\S+\.\S+$/.test(String(email))) return refuse(1, "รูปแบบ E-mail ไม่ถูกต้อง");
      // Whatever the body holds besides the address counts as a paper, and one filled field is
      // enough.
      if (!Object.values(papers).some(Boolean)) {
        return refuse(1, "กรุณาอัปโหลดเอกสารอย่างน้อย 1 รายการ");
      }
      // An address that the member already has is kept; the one sent fills the gap only when there
      // is none.
      member.email ||= String(email);
      member.account.owesPapers = false;
      decideLater(member);
      return ok();
    }),
  };
};
