/*
 * Serves what surrounds a member's draws: level, reminders, benefits to collect, a missing
 * emergency contact and invitations to tell friends. The draw desk holds this state for each
 * member, and the handlers here read it and remove what has been dealt with. Collected benefits
 * and the raise for a contact end up in the member's own accounts.
 */
import { forMembers, ok, refuse, type Handlers } from "../../handlers";
import { isChinese } from "../../http";
import type { World } from "../../world";
import type { DrawBook } from "./drawBook";
import type { DrawDesk } from "./drawDesk";

const DAY = 86_400_000;

/** What members hear, get and are asked for around their draws. */
export function afterDraws({ accounts, clock }: World, book: DrawBook, desk: DrawDesk): Handlers {
  return {
    "GET /api/withdrawal/withdrawalLevelPrivilege": forMembers(({ member }) =>
      ok({ currentLevel: desk.levels.get(member) ?? "C" }),
    ),

    "GET /api/withdrawal/ceditLimitIncreaseReminder": forMembers(({ member }) => {
      const reminder = desk.reminders.get(member);
      // Without a reminder the spread adds nothing, and the answer is just reminder: false.
      return ok({ reminder: !!reminder, ...reminder });
    }),
    "POST /api/withdrawal/modifyReminder": forMembers(({ member, body }) => {
      // Only the reminder that is standing now can be dismissed; an outdated id changes nothing
      // and still gets ok.
      if (String(desk.reminders.get(member)?.id) === body.id) desk.reminders.delete(member);
      return ok();
    }),

    "GET /api/member/userNextLevelInfo": (request) =>
      ok(
        request.member && {
          with_message: isChinese(request.headers)
            ? "按时还款可提升提现等级"
            : "ชำระคืนตรงเวลา เลื่อนระดับการถอนเงินได้",
        },
      ),

    "GET /api/public/hasNewUserWithdrawal": (request) => {
      // Exactly one draw in the book means that the first has just been applied for; with none or
      // two the message stays away.
      const isFirst = request.member && book.of(request.member).length === 1;
      if (!isFirst) return ok({});
      return ok({
        firstWithdrawApplySuccessMessage: isChinese(request.headers)
          ? "这是您的首次提现，审核通过后立即到账"
          : "นี่คือการถอนเงินครั้งแรกของคุณ เงินจะเข้าทันทีเมื่อผ่านการตรวจสอบ",
      });
    },

    "GET /api/member/withdrawal/checkAfterApply": forMembers(({ member }) =>
      ok(desk.benefits.get(member)),
    ),

    "POST /api/v2/member/withdrawal-benefit/receive": forMembers(({ member, body }) => {
      const offered = desk.benefits.get(member);
      const wanted = String(body.benefitType);
      // The series coupon may be taken in place of whatever is offered, but another type has to
      // match the offer. With FREE_COUPON on offer, asking for WITHDRAWAL_CARD is refused.
      if (!offered || (wanted !== "WEB_SERIES_COUPON" && wanted !== offered)) {
        return refuse(1, "ไม่มีสิทธิพิเศษที่รอรับ");
      }
      // Removing the offer makes it good for one benefit: a repeated request finds nothing and is
      // refused.
      desk.benefits.delete(member);
      const own = accounts.of(member);
      const begins = clock.now();
      const common = { begins, ends: begins + 30 * DAY, channel: "GIFT" };
      if (wanted === "WITHDRAWAL_CARD") own.cards.give("MONTH", "WITHDRAW_PICKUP");
      else if (wanted === "FREE_COUPON") {
        own.coupons.add({ ...common, kind: "BILL", name: "ฟรีคูปองหลังถอนเงิน", value: 50 });
      } else {
        own.coupons.add({ ...common, kind: "SERIES", name: "คูปองแลกซีรีส์ฟรี", value: 0 });
      }
      return ok();
    }),

    "GET /api/v2/member/underwriting/contact/missing_emergency_contact": ({ member }) =>
      ok({ emergencyContactsRequired: !!member && desk.lacksContact.has(member) }),

    "POST /api/v2/member/underwriting/contact/add_emergency_contact": forMembers(
      ({ member, body }) => {
        // A zero and eight or nine more digits, so numbers of nine or ten digits pass.
        if (!/^0\d{8,9}$/.test(String(body.phone))) return refuse(1, "เบอร์โทรศัพท์ไม่ถูกต้อง");
        if (body.phone === member.mobile) return refuse(1, "กรุณาใช้เบอร์โทรศัพท์ของผู้อื่น");
        // delete is true only if the member was still marked, so the 500 is booked once; adding
        // another contact later succeeds without a raise.
        if (desk.lacksContact.delete(member)) {
          const reason = "เพิ่มผู้ติดต่อฉุกเฉิน";
          accounts.of(member).credit.book({ amount: 500, kind: "LIMIT_CONTACT", reason });
        }
        return ok();
      },
    ),

    "GET /api/member/promotion_incentive_popup": (request) => {
      // Visitors without a login get the same empty answer as members who are not to be asked.
      if (!request.member || !desk.incentives.has(request.member)) return ok({});
      return ok(
        isChinese(request.headers)
          ? { message: "邀请好友注册，每位好友都为您带来奖金", buttonType: "A" }
          : { message: "ชวนเพื่อนลงทะเบียน รับโบนัสจากเพื่อนทุกคน", buttonType: "A" },
      );
    },

    "GET /api/member/appstory/review_popup": ({ member }) =>
      ok({ appStoryReview: !!member && desk.incentives.has(member) }),
  };
}
