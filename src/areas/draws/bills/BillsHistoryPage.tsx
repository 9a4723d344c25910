/*
 * Lists the months that had a bill, grouped by year through BillPage and YearGroups. A press on a
 * row opens BillList for that month.
 */
import { baht, navigate, strings, type Amount } from "lib-native";

import { billsHistory } from "../../../store/actions/billList";
import { legacyStore } from "../../../store/legacyStore";
import { BillPage, YearGroups } from "./BillPage";
import { BillRow } from "./BillRow";

/**
 * yearMonth is what a press hands on as the month, while month goes only into the title, which
 * stays without a name if it is missing.
 */
interface PastMonth {
  /** As "202701"; `month` is its name. */
  yearMonth?: string;
  month?: string;
  amount?: Amount;
}

/** By year. */
type BillMonthHistory = Record<string, PastMonth[]>;

/** The bills of former months. */
export default function BillsHistoryPage() {
  return (
    <BillPage load={() => legacyStore.dispatch(billsHistory<BillMonthHistory>())}>
      {(years) => (
        <YearGroups years={years}>
          {({ yearMonth, month, amount }, place) => (
            <BillRow
              key={place}
              title={`${strings("bill_monthbill")}${month ?? ""}`}
              amount={`${baht(amount)}>`}
              onPress={() => navigate("BillList", { month: yearMonth })}
            />
          )}
        </YearGroups>
      )}
    </BillPage>
  );
}
