/*
 * Answers what the credit tab shows: the member's standing and limit, the window that pops up, and
 * the welcome coupon. A pass reported by the verifications puts the member into a set kept in
 * memory; the window offers the coupon as long as the member is in it, and taking the coupon
 * removes the member again.
 */
import { forMembers, ok, refuse, type HandlerRequest, type Handlers } from "../../handlers";
import { isChinese } from "../../http";
import type { Member } from "../../members";
import { chineseFor } from "../../refusals";
import type { World } from "../../world";
import { thaiTime, type Verifications } from "./verifications";

const DAY = 86_400_000;

const monthOf = (time: number) => {
  // Months count from zero, so March comes as 2 and is written "03" behind the year.
  const date = new Date(time);
  return `${date.getFullYear()}${String(date.getMonth() + 1).padStart(2, "0")}`;
};

/** The same record with its texts in Chinese, for who reads that. */
const inLanguageOf = ({ headers }: HandlerRequest, record: object) =>
  isChinese(headers)
    ? Object.fromEntries(
        Object.entries(record).map(([name, value]) => [
          name,
          typeof value === "string" ? chineseFor(value) : (value as unknown),
        ]),
      )
    : record;

/** What the credit tab and its window tell a member. */
export function creditRecords(world: World, verifications: Verifications): Handlers {
  /** Who has passed lately and not yet taken the coupon for it. */
  const couponFor = new Set<Member>();
  // This is a single property and not a list of listeners: assigning it elsewhere afterwards would
  // cut off the coupons.
  verifications.onPass = (member) => couponFor.add(member);

  const creditInfo = (member: Member) => {
    const { credit } = world.accounts.of(member);
    const status = member.account.authStatus ?? "UN_AUTH";
    const verified = status === "AUTH";
    // The member's own credit notes are spread last, so a seeded member can override any value
    // here, for example hasNewUserWithdrawal.
    return {
      userId: member.id,
      authStatus: status,
      showButton: verified,
      hasNewUserWithdrawal: false,
      creditShowScore: verified ? 720 : 0,
      creditUpdateDate: thaiTime(world.clock.daysAgo(1)).slice(0, 10),
      amountBalance: credit.balance,
      amountLimit: credit.limit,
      currentMonthName: monthOf(world.clock.now()),
      everBillMonth: verified,
      ...member.account.creditNotes,
    };
  };

  const popUpWindow = (member: Member) => {
    // The order decides which window wins: a rejection, then a missing verification, then a coupon
    // not yet taken, then the hint about a first draw. Otherwise the answer is an empty object.
    if (member.account.authStatus === "REJECT") {
      return {
        creditPopUpWindowType: "AUDIT_REJECT",
        upMessage: "ยังไม่ผ่านการยืนยันตัวตนใช่ไหม? ใช้โบนัสจากการเชิญเพื่อนเพื่อรับวงเงินได้เลย",
      };
    }
    if (!member.account.authStatus) {
      return {
        creditPopUpWindowType: "UN_AUTH",
        upMessage: "ยืนยันตัวตนเพียง 4 ขั้นตอน รับวงเงินไว้ผ่อนสินค้าและถอนเงิน",
      };
    }
    if (couponFor.has(member)) {
      return {
        creditPopUpWindowType: "AUDIT_A",
        upMessage: "ยินดีด้วย! คุณผ่านการยืนยันตัวตนแล้ว รับคูปองลดบิล 50 บาทได้ทันที",
      };
    }
    return member.account.creditNotes?.hasNewUserWithdrawal
      ? {
          creditPopUpWindowType: "OLD_USER_NO_BUSINESS",
          upMessage: "วงเงินของคุณพร้อมใช้แล้ว ถอนเงินครั้งแรกวันนี้",
        }
      : {};
  };

  return {
    "GET /api/public/creditInfo": (request) =>
      ok(request.member ? inLanguageOf(request, creditInfo(request.member)) : {}),

    "GET /api/public/lumoraIndex": ({ member }) => ok(member ? creditInfo(member) : {}),

    "GET /api/public/credit_pop_up_window": (request) =>
      ok(request.member ? inLanguageOf(request, popUpWindow(request.member)) : {}),

    "POST /api/member/free_coupon/creditPopUpWindowFreeCoupon": forMembers(({ member }) => {
      // Deleting tells whether the member was in the set, so one step both checks the claim and
      // uses it up; a second request is refused.
      if (!couponFor.delete(member)) return refuse(1, "ไม่พบคูปองนี้");
      const begins = world.clock.now();
      const ends = begins + 30 * DAY;
      const name = "คูปองต้อนรับสมาชิกสินเชื่อ";
      world.accounts
        .of(member)
        .coupons.add({ kind: "BILL", name, value: 50, begins, ends, channel: "GIFT" });
      return ok();
    }),
  };
}
