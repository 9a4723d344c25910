/*
 * Answers three requests for a member's coins, each in the shape its screens expect. The figures
 * are read from the accounts at each request, and nothing is changed. The first route also serves
 * visitors who are not signed in, while the other two go through forMembers.
 */
import { forMembers, ok, type Area } from "../../handlers";
import { say } from "../invitations/say";
import { FEE } from "./transfers";

/** So many days before their end, coins count as soon gone. */
const SOON = 30;

/** The coins that a member has, as each family of screens asks for them. */
export const balance: Area = ({ accounts, clock }) => ({
  "GET /api/public/user/point/getBalancePoint": ({ member }) => {
    // Undefined without a member, so both figures below fall back to 0.
    const coins = member && accounts.of(member).coins;
    return ok({
      balancePoint: coins?.balance ?? 0,
      expirePoint: coins?.expiringUntil(clock.daysAhead(SOON)) ?? 0,
    });
  },

  "GET /api/v2/member/velko/balance": forMembers(({ member }) =>
    ok({ pointBalance: accounts.of(member).coins.balance }),
  ),

  "GET /api/member/point/index": forMembers((request) => {
    const { member } = request;
    const { coins, bills } = accounts.of(member);
    // When no coins expire within the 30 days this is 0, and the message becomes null instead of
    // announcing zero.
    const expiring = coins.expiringUntil(clock.daysAhead(SOON));
    return ok({
      userPoint: { pointBalance: coins.balance },
      transferFee: FEE,
      pointsRate: 100,
      overdueMessage: expiring
        ? say(
            request,
            `${expiring} Velko จะหมดอายุภายใน ${SOON} วัน`,
            `${expiring} Velko将在${SOON}天内过期`,
          )
        : null,
      authedUser: member.account.authStatus === "AUTH",
      hasNoPaymentBill: bills.of("DRAW", "OPEN").length > 0,
    });
  }),
});
