/*
 * Serves the page of the invitation reward account and lets a member collect what is waiting
 * there. `info` gathers balance, monthly commission, prices and texts into one answer, drawing on
 * the reward ledger and the inviter's record. The collecting routes check that record, hand out
 * the reward and clear the claim, so a repeated request is refused. The balance itself is kept in
 * the reward ledger, whereas envelopes and direct rewards wait in the inviter's record until
 * collected.
 */
import { forMembers, ok, refuse, type Handlers, type MemberRequest } from "../../handlers";
import { satang } from "../../ledger";
import type { Member } from "../../members";
import type { World } from "../../world";
import { thaiTime } from "../credit/verifications";
import { priceTable } from "./commission";
import { couponsFor } from "./exchanges";
import { incentive, type Inviters } from "./inviters";
import { showLevel } from "./levels";
import { say } from "./say";
import { COINS, withdrawalTerms } from "./terms";

const DAY = 86_400_000;

/** The invitation reward account, and what a member may add to it at once. */
export function account(
  world: World,
  inviters: Inviters,
  lookForFriends: (member: Member) => void,
): Handlers {
  const { accounts, clock } = world;

  // The first two flags tell whether a direct reward is waiting at all, the last two which forms
  // of it may be chosen. Once it is collected the record is undefined and all four are false.
  const directRewards = (request: MemberRequest) => {
    const { direct } = inviters.of(request.member);
    return {
      hasNewRegisterReceived100ThaiBahtReward: !!direct,
      hasNewRegisterReceivedFreeCouponReward: !!direct,
      hasNewRegisterReceived100ThaiBahtRewardActivity: !!direct?.cash,
      hasNewRegisterReceivedFreeCouponRewardActivity: !!direct?.coupon,
      newRegisterDirectRewardTitle: say(
        request,
        "เพื่อนของคุณลงทะเบียนครบแล้ว เลือกรับรางวัลได้เลย",
        "您的好友已注册满额，可选择奖励",
      ),
      newRegisterDirectRewardThaiBahtText: say(request, "เงินสด 100 บาท", "100泰铢现金"),
      newRegisterDirectRewardFreeCouponText: say(request, "ฟรีคูปอง 100 บาท", "100泰铢免还券"),
    };
  };

  // Amounts here are for display; the routes that pay out check their own conditions again. The
  // missing amount stops at zero once the balance reaches the least sum for a withdrawal, and the
  // number of coins is rounded in the same way as when commission is really exchanged.
  const info = (request: MemberRequest) => {
    const { member } = request;
    const { reward } = accounts.of(member);
    const { balance, entries } = reward;
    const inviter = inviters.of(member);
    const month = inviters.monthOf(member);
    // In January people look back on the year before.
    const today = new Date(clock.now());
    const isAnnualReportYear = today.getMonth() === 0;
    // `Number(true)` is 1, so in January 2025 the year is 2024, and from February on it is 2025.
    const year = today.getFullYear() - Number(isAnnualReportYear);
    // Withdrawals are booked as negative amounts, so subtracting them gives a positive total: -200
    // and -300 make 500. Any kind beginning with `WITHDRAWAL` counts, and a positive entry among
    // them would lower the total.
    const withdrawn = entries
      .filter(
        ({ kind, at }) => kind.startsWith("WITHDRAWAL") && new Date(at).getFullYear() === year,
      )
      .reduce((sum, { amount }) => sum - amount, 0);
    // Decides just the hint beside the envelope; the route that opens it tests the same status for
    // itself.
    const verified = member.account.authStatus === "AUTH";
    return {
      spreadShareInfo: { balanceAmount: balance, cooperationUser: inviter.cooperation },
      shareWithdrawBalanceMinAmount: withdrawalTerms.least,
      missingAmount: satang(Math.max(0, withdrawalTerms.least - balance)),
      shareWithdrawFeeAmount: withdrawalTerms.fee,
      shareWithdrawNoFeeAmount: withdrawalTerms.free,
      annualWithdrawAmount: satang(withdrawn),
      isAnnualReportYear,

      exchangePointRate: COINS,
      toPointsCount: Math.round(balance * COINS),
      showExchangeVelko: true,
      authStatus: member.account.authStatus ?? "UN_AUTH",
      exchangeCouponList: couponsFor(request),
      exchangeBalanceMin: 100,

      shareMonthInfo: {
        shareRegisterOneCount: month.registrations.count,
        registerOneAmount: month.registrations.amount,
        shareAuthenticationOneCount: month.applications.count,
        authenOneAmount: month.applications.amount,
      },
      registerOneUnitPrice: month.prices.registration,
      authenOneUnitPrice: month.prices.application,
      shareRegisterAmountVo: priceTable,

      gradedIncentivesStart: true,
      gradedIncentivesTotalNumber: incentive.goal,
      gradedIncentivesAmount: incentive.amount,
      gradedIncentivesGetAmount: inviters.incentivePaid(member),

      spreadLevelRecordVo: showLevel(inviters, request, "record"),
      spreadPeriodAttentionContent: member.account.spreadPeriodMember
        ? say(
            request,
            "คุณเข้าร่วมช่วงชวนเพื่อนพิเศษ ค่าคอมมิชชั่นเข้าบัญชีทันที",
            "您正在参加邀请特惠期，佣金即时到账",
          )
        : "",
      spreadPeriodDialogContent: say(
        request,
        "ในช่วงนี้ เพื่อนทุกคนที่ลงทะเบียนผ่านลิงก์ของคุณ ทำให้คุณได้รับค่าคอมมิชชั่นทันที",
        "在此期间，每位通过您的链接注册的好友都会让您即时获得佣金",
      ),

      newRegisterAwardAmount: inviter.envelope,
      newRegisterAwardMessage: verified
        ? ""
        : say(request, "กรุณายืนยันตัวตนก่อนรับซองอั่งเปา", "请先完成身份认证再领取红包"),
      newRegisterDirectRewardAttention: say(
        request,
        "เพื่อนของคุณลงทะเบียนครบแล้ว รับเงินสดได้เลย",
        "您的好友已注册满额，可领取现金",
      ),
      newRegisterReceivedRewardVo: directRewards(request),

      marqueeContent: say(
        request,
        "ชวนเพื่อนวันนี้ รับค่าคอมมิชชั่นทันทีที่เพื่อนลงทะเบียน • แลก Velko คูปอง และบัตรสมาชิกได้ตลอดเวลา",
        "今天邀请好友，好友注册即得佣金 • 可随时兑换Velko、优惠券和会员卡",
      ),
      isHasAdvert: true,
      advert: say(request, "ค่าคอมมิชชั่นไม่มีวันหมดอายุ", "佣金永久有效"),
    };
  };

  return {
    "GET /api/member/cashcollectionInfo": forMembers((request) => {
      // Must come before `info`, which reads the balance and the month as they stand at that
      // moment. The other way round, anything this call brings would be missing from the answer
      // until the next visit.
      lookForFriends(request.member);
      return ok(info(request));
    }),

    "GET /api/v2/member/marketingAwardRecordInfo/list": forMembers(({ member }) =>
      ok(
        accounts
          .of(member)
          .reward.entries.filter(({ kind }) => kind === "AWARD")
          .reverse()
          .map(({ id, at, amount }) => ({ id, addAmountTimeTH: thaiTime(at), addAmount: amount })),
      ),
    ),

    "POST /api/member/receive": forMembers(({ member }) => {
      const inviter = inviters.of(member);
      // An envelope of zero means there is none. Being unverified gives the same refusal, but
      // leaves the envelope in place for later.
      if (!inviter.envelope || member.account.authStatus !== "AUTH") {
        return refuse(1, "คุณไม่มีซองอั่งเปาที่รับได้");
      }
      // The amount has to be read before the envelope is emptied; setting it to zero then keeps a
      // second request from being paid.
      inviters.award(member, inviter.envelope);
      inviter.envelope = 0;
      return ok();
    }),

    "POST /api/member/spread/receive_direct_reward": forMembers(({ member }) => {
      // Cash and coupon are alternatives. Clearing the whole `direct` record, not just its cash
      // part, also gives up the coupon.
      const inviter = inviters.of(member);
      if (!inviter.direct?.cash) return refuse(1, "คุณได้รับรางวัลนี้ไปแล้ว");
      // Cleared before the award is booked, so the claim is gone by the time the 100 baht arrive.
      inviter.direct = undefined;
      inviters.award(member, 100);
      return ok();
    }),

    "POST /api/member/spread/receive_direct_reward_free_coupon": forMembers(({ member }) => {
      // The counterpart of the cash route: it clears the same record, and so gives up the cash.
      const inviter = inviters.of(member);
      if (!inviter.direct?.coupon) return refuse(1, "คุณได้รับรางวัลนี้ไปแล้ว");
      inviter.direct = undefined;
      // The coupon is worth 100 baht, like the cash, but runs out 30 days from now.
      accounts.of(member).coupons.add({
        kind: "BILL",
        name: "ฟรีคูปอง",
        value: 100,
        begins: clock.now(),
        ends: clock.now() + 30 * DAY,
        channel: "GIFT",
      });
      return ok();
    }),
  };
}
