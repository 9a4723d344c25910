import { navigate, strings, type Amount } from "lib-native";
import { connect, type ConnectedProps } from "react-redux";

import { baht } from "../../../components/baht";
import { billsHistory } from "../../../store/actions/billList";
import { BillPage, YearGroups } from "./BillPage";
import { BillRow } from "./BillRow";

interface PastMonth {
  /** As "202701"; `month` is its name. */
  yearMonth?: string;
  month?: string;
  amount?: Amount;
}

/** By year. */
type BillMonthHistory = Record<string, PastMonth[]>;

const bound = connect(null, { billsHistory: billsHistory<BillMonthHistory> });

/** The bills of former months. */
export default bound(function BillsHistoryPage(props: ConnectedProps<typeof bound>) {
  return (
    <BillPage load={() => props.billsHistory()}>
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
});
