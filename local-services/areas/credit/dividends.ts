import { ok, type Area } from "../../handlers";

const month = new Intl.DateTimeFormat("th-TH", { month: "long", year: "numeric" });

/** The coins that members get as their monthly share: moves of the kind "DIVIDEND". */
export const dividends: Area = ({ accounts }) => ({
  "GET /api/public/dividendRecords": ({ member }) => {
    const months = new Map<string, number>();
    for (const { kind, at, amount } of member ? accounts.of(member).coins.entries : []) {
      if (kind !== "DIVIDEND") continue;
      const name = month.format(at);
      months.set(name, (months.get(name) ?? 0) + amount);
    }
    return ok(
      [...months].reverse().map(([name, coins]) => ({
        month: name,
        velkos: coins.toLocaleString("en"),
      })),
    );
  },
});
