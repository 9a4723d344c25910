/*
 * Answers what the app asks about a member: the signed-in user, the account summary, the e-mail
 * address and its change, another member's public profile and the rewards for invitations. Most
 * handlers read straight from the member or from world; the summary is put together in userInfo
 * from the member, the credit ledger, the clock and raiseRecord. A visitor without an account gets
 * an empty or null answer from the public routes that look at the current member, not a refusal.
 */
import { isChinese } from "../../http";
import type { Member } from "../../members";
import { forMembers, ok, refuse, type Area } from "../../handlers";
import type { World } from "../../world";
import { raiseRecord } from "../credit/materials";

/**
 * Year and month as one text in the server's time zone. getMonth counts from 0, so March 2025 is 2
 * + 1, padded to "202503".
 */
const monthOf = (time: number) => {
  const now = new Date(time);
  return `${now.getFullYear()}${String(now.getMonth() + 1).padStart(2, "0")}`;
};

/** The account at a glance, under the names that the app knows. */
function userInfo(world: World, member: Member, chinese: boolean) {
  const { accounts, clock } = world;
  const { id, mobile, nickName, email, showWithdraw, account } = member;
  const { credit } = accounts.of(member);
  const verified = account.authStatus === "AUTH";
  // raiseRecord is spread last, so a field of the same name in it replaces one set here. The
  // marquee depends on showWithdraw, while the withdrawal button depends on being verified.
  return {
    currentUser: { id, mobile, backendName: nickName, email },
    memeberAuthStatus: account.authStatus,
    banlance: credit.balance,
    amountLimit: credit.limit,
    billMonth: monthOf(clock.now()),
    everBillMonth: verified,
    showWithdrawalBtn: verified,
    marqueeContent: showWithdraw ? (chinese ? marquee.zh : marquee.th) : "",
    spreadPeriodMember: account.spreadPeriodMember,
    redUserapply: false,
    productFavoriteCount: account.favourites,
    productNotifyCount: account.news,
    reviewCount: account.reviews,
    consultationCount: account.questions,
    ...raiseRecord(world, member, chinese),
  };
}

const marquee = {
  th: "ชำระบิลตรงเวลาทุกเดือน เพิ่มวงเงินได้สูงสุด 50,000 บาท • เชิญเพื่อนวันนี้ รับเงินสดทันที",
  zh: "每月按时还款，额度最高可提升至50,000泰铢 • 今天邀请好友，立领现金",
};

const isEmail = (value: unknown) => /^\S+@\S+\.\S+$/.test(String(value));

export const personal: Area = (world) => ({
  "GET /api/public/getCurrentUser": ({ member }) => {
    if (!member) return ok({});
    // Whatever is not named here goes out to the app, so a new private field of Member must be
    // added to this list.
    const { password: _, mobile: __, account: ___, dormant: ____, ...user } = member;
    return ok(user);
  },

  "GET /api/public/personal": ({ member, headers }) =>
    ok(member ? userInfo(world, member, isChinese(headers)) : { currentUser: null }),

  "GET /api/public/email/detail": ({ member }) => ok(member?.email ?? ""),

  "POST /api/member/email/update": forMembers(({ member, body }) => {
    if (!isEmail(body.email)) return refuse(1, "รูปแบบ E-mail ไม่ถูกต้อง");
    member.email = String(body.email);
    return ok();
  }),

  "GET /api/v2/public/member-info/*": ({ rest }) => {
    const member = world.members.byId(rest);
    if (!member) return refuse(1, "ไม่พบสมาชิก");
    const { id, nickName, avatar } = member;
    return ok({ id: String(id), nickName, avatar });
  },

  "GET /api/public/checkNewSpreadRegisterUser": ({ member, headers }) =>
    ok(
      member
        ? {
            showStatus: true,
            spreadRegisterRewardCount: 3,
            spreadRegisterRewardAmount: 300,
            ...member.account.attention?.[isChinese(headers) ? "zh" : "th"],
          }
        : {},
    ),

  "GET /api/public/show-spread-register-ad": () =>
    ok({ newUserRegisterRewardActive: true, spreadLevelRegisterRewardActive: true }),
});
