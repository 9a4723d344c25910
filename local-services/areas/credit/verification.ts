/*
 * Answers the requests by which members prove who they are: sending an application in steps,
 * confirming a mobile number, and reading why a rejection was given and how long it holds. The
 * state of the applications lives in one Verifications object, shared with the seeds and the
 * credit records. Only the codes for mobile numbers are kept here, and one has to be sent before a
 * number is registered with it.
 */
import { forMembers, ok, refuse, type Area } from "../../handlers";
import { isChinese, type ServiceReply } from "../../http";
import type { Member } from "../../members";
import { chineseFor } from "../../refusals";
import { creditRecords } from "./creditRecords";
import { seedVerifications } from "./verificationSeeds";
import { thaiTime, Verifications } from "./verifications";

/** What belongs to the verification stands in `data`. */
const okData = (data?: unknown): ServiceReply => ({ body: { code: 0, message: "", data } });

/** Proving who one is, and the credit that follows from it. */
export const verification: Area = (world) => {
  const verifications = new Verifications(world);
  seedVerifications(world, verifications);

  /** The code that each member was sent last; it is good for one registration. */
  const codes = new Map<Member, string>();

  return {
    ...creditRecords(world, verifications),

    "GET /api/member/authInfo": forMembers(({ member }) => okData(verifications.recordOf(member))),

    "POST /api/member/authInfo": forMembers(({ member, body }) => {
      if (member.account.authStatus === "AUTH") return refuse(1, "คุณผ่านการยืนยันตัวตนแล้ว");
      // Days are rounded up, so half a day left still counts as 1 and refuses; only 0 lets the
      // member through.
      if (verifications.daysToWait(member)) return refuse(1, "ยังไม่ถึงเวลายื่นยืนยันตัวตนอีกครั้ง");
      // Steps may come without an ID number. Without the first check, a missing number would equal
      // the missing number in another member's unfinished application.
      if (body.idCardNo && verifications.hasOwner(body.idCardNo, member)) {
        return refuse(1, "เลขบัตรประชาชนนี้ถูกใช้โดยสมาชิกท่านอื่นแล้ว");
      }
      // This stores the step, and with stage FINISH it also hands the application in, which may
      // change the account's status at once.
      verifications.save(member, body);
      return okData();
    }),

    "POST /api/member/authInfo/event": forMembers(() => okData()),

    "POST /api/member/authInfo/mobileValidSendCode": forMembers(({ member, body }) => {
      const mobile = String(body.mobile);
      if (!/^0\d{9}$/.test(mobile)) return refuse(1, "รูปแบบเบอร์โทรศัพท์ไม่ถูกต้อง");
      const owner = world.members.byMobile(mobile);
      // Members may ask for a code to their own current number.
      if (owner && owner !== member) return refuse(1, "เบอร์โทรศัพท์นี้ลงทะเบียนไว้แล้ว");
      // A newer code replaces the one before it.
      codes.set(member, world.sms.send(mobile));
      return okData();
    }),

    "POST /api/member/authInfo/saveRegisterPhone": forMembers(({ member, body }) => {
      const { registerPhone, phoneCaptcha } = body;
      if (!world.sms.check(codes.get(member), registerPhone, phoneCaptcha)) {
        return refuse(1, "รหัสยืนยันไม่ถูกต้องหรือหมดอายุ");
      }
      // The code goes only after it has matched, so a mistyped one can be tried again.
      codes.delete(member);
      member.mobile = String(registerPhone);
      // As long as this mark stands, recordOf leaves the number out, even though the member now
      // has one.
      verifications.withoutMobile.delete(member);
      return okData();
    }),

    "GET /api/public/showUnApplyAuthUserDialog": ({ member }) =>
      ok(member ? { memberId: member.id, emailEdit: !member.email } : {}),

    "GET /api/public/authSubmitInfo": (request) =>
      ok(
        isChinese(request.headers)
          ? {
              authSubmit_message: "资料已提交",
              authSubmit_messageTime: "我们将在24小时内告知审核结果",
            }
          : {
              authSubmit_message: "ส่งข้อมูลเรียบร้อยแล้ว",
              authSubmit_messageTime: "เราจะแจ้งผลการตรวจสอบภายใน 24 ชั่วโมง",
            },
      ),

    "GET /api/member/authInfo/auth_rejection_reason": forMembers((request) => {
      const rejection = verifications.rejectionOf(request.member);
      const say = (text: string) => (isChinese(request.headers) ? chineseFor(text) : text);
      return okData(
        rejection && {
          rejectType: "AUTH_REJECT",
          rejectDateTime: thaiTime(rejection.at),
          rejectReason: say(rejection.reason),
          rejectSuggestion: say(rejection.advice),
        },
      );
    }),

    "GET /api/member/authInfo/reject_post_again_day": forMembers((request) => {
      const againDay = verifications.daysToWait(request.member);
      const reason = isChinese(request.headers)
        ? `您可在 ${againDay} 天后重新进行身份认证`
        : `คุณสามารถยืนยันตัวตนได้อีกครั้งใน ${againDay} วัน`;
      return okData({ againDay, reason: againDay ? reason : "" });
    }),
  };
};
