import { strings, type Amount } from "lib-native";
import { connect, type ConnectedProps } from "react-redux";

import { baht } from "../../../components/baht";
import { billRepayMent } from "../../../store/actions/billList";
import { BillPage, YearGroups } from "./BillPage";
import { BillRow } from "./BillRow";

interface PastRepayment {
  repaymentAmount?: Amount;
  repaymentDate?: string;
}

/** By year. */
type BillRepaymentHistory = Record<string, PastRepayment[]>;

const bound = connect(null, { billRepayMent: billRepayMent<BillRepaymentHistory> });

/** What has been paid of the monthly bills. */
export default bound(function BillRepayMentPage(props: ConnectedProps<typeof bound>) {
  return (
    <BillPage load={() => props.billRepayMent()}>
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
});
