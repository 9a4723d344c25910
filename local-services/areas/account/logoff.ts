/*
 * Handles a member's wish to delete the account: what stands in the way, the application, and a
 * gift for those who stay. One function gathers the warnings from orders, bills, credit, coins and
 * coupons; the overview shows them and the application checks them again. An application then
 * waits until somebody says `accept` or `refuse`. Who applied and who took a gift is remembered
 * here, apart from the member.
 */
import { forMembers, ok, refuse, type Area } from "../../handlers";
import { isChinese } from "../../http";
import type { Member } from "../../members";
import type { World } from "../../world";

/** What is in the way of a deletion, and what is merely lost with it. */
const warnings = {
  ORDER_UNTERMINATED: { th: "คุณมีออเดอร์ที่ยังไม่เสร็จสิ้น", zh: "您有未完成的订单", stops: true },
  INSTALMENT_BILL_ARREARS: {
    th: "คุณมีบิลผ่อนสินค้าที่เกินกำหนดชำระ",
    zh: "您有逾期的分期账单",
    stops: true,
  },
  INSTALMENT_BILL_SURPLUS: {
    th: "คุณมีบิลผ่อนสินค้าที่ยังไม่ได้ชำระ",
    zh: "您有未还清的分期账单",
    stops: true,
  },
  WITHDRAWAL_BILL_ARREARS: {
    th: "คุณมีบิลถอนเงินสดที่ยังไม่ได้ชำระ",
    zh: "您有未还清的提现账单",
    stops: true,
  },
  WITHDRAWAL_APPLY: {
    th: "คุณมีรายการถอนเงินที่กำลังดำเนินการ",
    zh: "您有一笔提现正在进行中",
    stops: true,
  },
  VALID_WITHDRAWAL_CARD: { th: "บัตรสมาชิกของคุณยังใช้ได้", zh: "您的会员卡仍在有效期内", stops: false },
  VELKO_SURPLUS: { th: "คุณมี Velko คงเหลือ", zh: "您还有 Velko 余额", stops: false },
  VALID_FREE_COUPON: { th: "คุณมีคูปองที่ยังใช้ได้", zh: "您还有可用的优惠券", stops: false },
};

/**
 * Taken from the keys above, so a new warning does not compile until `holds` says when it applies.
 */
type Warning = keyof typeof warnings;

/**
 * Works everything out from the accounts at the moment of asking; nothing is stored, so a paid
 * bill is gone from the next answer.
 */
function warningsFor({ accounts, shoppers, clock }: World, member: Member): Warning[] {
  const { credit, coins, coupons, bills, cards } = accounts.of(member);
  // Bills under review still count as unpaid. They are split by due date below: one due yesterday
  // is in arrears, one due this very moment or later is surplus, and a member can have both.
  const openBills = bills.of("MONTH", "OPEN", "UNDER_REVIEW");
  // Each draw is matched through `about` with its bill or its return. A draw with neither is still
  // on its way and stops the deletion.
  const draws = credit.entries.filter(({ kind }) => kind === "DRAW");
  const holds: Record<Warning, boolean> = {
    ORDER_UNTERMINATED: shoppers
      .of(member)
      .orders.some(({ status }) => /^(PENDING_|SHIPPED)/.test(status)),
    INSTALMENT_BILL_ARREARS: openBills.some(({ due }) => due < clock.now()),
    INSTALMENT_BILL_SURPLUS: openBills.some(({ due }) => due >= clock.now()),
    WITHDRAWAL_BILL_ARREARS: bills.of("DRAW", "OPEN", "UNDER_REVIEW").length > 0,
    // Taken off the credit, and neither billed nor given back yet.
    WITHDRAWAL_APPLY: draws.some(
      ({ about }) =>
        !bills.of("DRAW").some((bill) => bill.about === about) &&
        !credit.entries.some((entry) => entry.kind === "DRAW_BACK" && entry.about === about),
    ),
    VALID_WITHDRAWAL_CARD: !!cards.inEffect,
    VELKO_SURPLUS: coins.balance > 0,
    VALID_FREE_COUPON: coupons.of("BILL", "UNUSED").length > 0,
  };
  // The order is that of the table above, not that of the checks.
  return (Object.keys(warnings) as Warning[]).filter((code) => holds[code]);
}

const benefits = {
  CARD: { th: "บัตรสมาชิก 30 วัน ลดค่าธรรมเนียมถอนเงิน", zh: "30天会员卡，提现手续费优惠" },
  VELKO: { th: "500 Velko", zh: "500 Velko" },
  COUPON: { th: "คูปองลดบิลถอนเงิน 50 บาท", zh: "50泰铢提现账单券" },
};

/** Leaving for good: the server decides, and people look at each application. */
export const logoff: Area = (world) => {
  const { accounts, clock, members, words, seeds, siteMessages } = world;
  /** Verified before with somebody else's account. */
  const verifiedElsewhere = new Map<Member, string>();
  // Blocks a second application while the first is waiting.
  const applied = new Set<Member>();
  // Remembers who has had a gift, since there is one for each member, whichever type.
  const stayed = new Set<Member>();

  words.add("accept", "the newest application for deletion goes through");
  words.add("refuse", "the newest application for deletion is refused");

  // What both seeded members share; only the second has a mobile noted as verified elsewhere.
  const person = { password: "lumora", showWithdraw: true };
  seeds.add(
    { ...person, mobile: "0851700002", nickName: "สุดา ใจเย็น", account: { authStatus: "AUTH" } },
    "verified, and may delete the account",
  );
  seeds.add(
    { ...person, mobile: "0851700003", nickName: "ชัย มั่นคง", account: { authStatus: "REJECT" } },
    "verification rejected for an ID card of another account; may delete this one",
    (_, member) => void verifiedElsewhere.set(member, "0822222222"),
  );

  return {
    "GET /api/member/logoff": forMembers((request) => {
      const { member } = request;
      const { authStatus } = member.account;
      // Warnings that do not stop are listed too. A member with nothing but coins left gets
      // `VELKO_SURPLUS` and may still leave.
      const found = warningsFor(world, member);
      const loginMobile = verifiedElsewhere.get(member);
      // A rejection counts as `DUPLICATE_ID` only if another account's mobile is known, and as
      // `UNCLEAR_ID` otherwise.
      const rejected = authStatus === "REJECT";
      return ok({
        canLogoff: found.every((code) => !warnings[code].stops),
        warnMessages: found.map(
          (code) => `${code}|${warnings[code][isChinese(request.headers) ? "zh" : "th"]}`,
        ),
        userType: rejected ? "AUTH_REJECT" : authStatus === "AUTH" ? "AUTHED" : "UN_AUTHED",
        rejectType: rejected ? (loginMobile ? "DUPLICATE_ID" : "UNCLEAR_ID") : "",
        loginMobile: loginMobile ?? "",
      });
    }),

    "POST /api/member/logoffWithSource": forMembers(({ member }) => {
      // The page may be older than the newest order or bill, so its `canLogoff` is not relied on.
      if (warningsFor(world, member).some((code) => warnings[code].stops)) {
        return refuse(1, "ตอนนี้บัญชีนี้ลบไม่ได้");
      }
      if (applied.has(member)) return refuse(1, "คำขอลบบัญชีของคุณอยู่ระหว่างการตรวจสอบ");
      applied.add(member);
      // Nothing is deleted yet; the answer goes out first and the decision follows when the word
      // is said.
      words.later(member, {
        accept: () => members.remove(member),
        refuse: () => {
          // Has to be cleared, or the member could not apply again after a refusal.
          applied.delete(member);
          siteMessages.write(member, {
            th: "คำขอลบบัญชีของคุณไม่ผ่านการตรวจสอบ กรุณาติดต่อเจ้าหน้าที่",
            zh: "您的注销申请未通过审核，请联系客服。",
          });
        },
      });
      return ok();
    }),

    "GET /api/member/notLogoff/benefit": forMembers((request) =>
      ok(
        Object.entries(benefits).map(
          ([type, label]) => `${type}|${label[isChinese(request.headers) ? "zh" : "th"]}`,
        ),
      ),
    ),

    "POST /api/member/notLogoff/benefit": forMembers(({ member, body }) => {
      if (stayed.has(member)) return refuse(1, "คุณรับสิทธิพิเศษแล้ว");
      const account = accounts.of(member);
      // An unknown type returns from the last branch before `stayed` is touched, so it does not
      // use up the gift.
      if (body.type === "CARD") account.cards.give("MONTH", "GIFT");
      else if (body.type === "VELKO") {
        // Coins are booked whole: 500 are worth 5 baht.
        account.coins.book({ amount: 500, kind: "GIFT", reason: "สิทธิพิเศษสำหรับสมาชิก" });
      } else if (body.type === "COUPON") {
        account.coupons.add({
          kind: "BILL",
          name: "คูปองลดบิลถอนเงิน",
          value: 50,
          channel: "GIFT",
          begins: clock.now(),
          ends: clock.daysAhead(30),
        });
      } else return refuse(1, "ไม่มีสิทธิพิเศษนี้");
      stayed.add(member);
      return ok({ type: body.type });
    }),
  };
};
