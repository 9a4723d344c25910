import { ok, type Area } from "../../handlers";

/** So many days before their end, coins count as soon gone. */
const SOON = 30;

/** The coins that a member has. */
export const balance: Area = ({ accounts, clock }) => ({
  "GET /api/public/user/point/getBalancePoint": ({ member }) => {
    const coins = member && accounts.of(member).coins;
    return ok({
      balancePoint: coins?.balance ?? 0,
      expirePoint: coins?.expiringUntil(clock.daysAhead(SOON)) ?? 0,
    });
  },
});
