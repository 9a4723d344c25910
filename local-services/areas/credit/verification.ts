import { forMembers, type Area } from "../../handlers";
import type { ServiceReply, ServiceRequest } from "../../http";
import { chineseFor } from "../../refusals";
import { creditRecords } from "./creditRecords";
import { seedVerifications } from "./verificationSeeds";
import { thaiTime, Verifications } from "./verifications";

/** What belongs to the verification stands in `data`. */
const okData = (data: unknown): ServiceReply => ({ body: { code: 0, message: "", data } });

const isChinese = ({ headers }: ServiceRequest) => headers["x-language"] === "zh_CN";

/** Proving who one is, and the credit that follows from it. */
export const verification: Area = (world) => {
  const verifications = new Verifications(world);
  seedVerifications(world, verifications);

  return {
    ...creditRecords(world, verifications),

    "GET /api/member/authInfo/auth_rejection_reason": forMembers((request) => {
      const rejection = verifications.rejectionOf(request.member);
      const say = (text: string) => (isChinese(request) ? chineseFor(text) : text);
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
      const reason = isChinese(request)
        ? `您可在 ${againDay} 天后重新进行身份认证`
        : `คุณสามารถยืนยันตัวตนได้อีกครั้งใน ${againDay} วัน`;
      return okData({ againDay, reason: againDay ? reason : "" });
    }),
  };
};
