/*
 * Lists past repayments under their years. BillPage loads the record through the store, YearGroups
 * walks its years, and the function inside turns each repayment into a BillRow with the date below
 * a fixed title.
 */
import { baht, strings, type Amount } from "lib-native";

import { billRepayMent } from "../../../store/actions/billList";
import { legacyStore } from "../../../store/legacyStore";
import { BillPage, YearGroups } from "./BillPage";
import { BillRow } from "./BillRow";

/**
 * Carries no id, so the rows are keyed by their place in the list.
 */
interface PastRepayment {
  repaymentAmount?: Amount;
  repaymentDate?: string;
}

/** By year. */
type BillRepaymentHistory = Record<string, PastRepayment[]>;

/** What has been paid of the monthly bills. */
export default function BillRepayMentPage() {
  return (
    <BillPage load={() => legacyStore.dispatch(billRepayMent<BillRepaymentHistory>())}>
      {(years) => (
        <YearGroups years={years}>
          {({ repaymentAmount, repaymentDate }, place) => (
            <BillRow
              key={place}
              title={strings("withdraw_repaytype_REPAYMENT")}
              note={repaymentDate}
              amount={baht(repaymentAmount)}
            />
          )}
        </YearGroups>
      )}
    </BillPage>
  );
}
