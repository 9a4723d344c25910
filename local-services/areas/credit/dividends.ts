import { ok, type Area } from "../../handlers";
import { say } from "../invitations/say";

const months = (locale: string) =>
  new Intl.DateTimeFormat(locale, { month: "long", year: "numeric" });
const thai = months("th-TH");
const chinese = months("zh-CN-u-ca-buddhist");

/**
 * What a hundred coins have earned each month, the newest first. The coins themselves are moves of the
 * kind "DIVIDEND".
 */
export const dividends: Area = ({ accounts }) => ({
  "GET /api/public/dividendRecords": (request) => {
    const { member } = request;
    const shares = (member ? accounts.of(member).coins.entries : []).filter(
      ({ kind }) => kind === "DIVIDEND",
    );
    return ok(
      shares.reverse().map(({ at, amount, balance }) => ({
        month: say(request, thai.format(at), chinese.format(at)),
        velkos: ((100 * amount) / (balance - amount)).toFixed(2),
      })),
    );
  },
});
