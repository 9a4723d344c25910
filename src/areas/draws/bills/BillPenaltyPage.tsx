/*
 * Reads the late fees of one month through the store and draws their total as a head, with a row
 * for each fee below. The month comes from the route; without one, BillPage gets no load function,
 * so nothing is requested from here. Where the list comes out empty the card is left out and just
 * the head stays.
 */
import { baht, recordsOf, strings, type Amount } from "lib-native";
import { StyleSheet } from "react-native";
import { Surface } from "react-native-paper";

import { billPenalty } from "../../../store/actions/billList";
import { legacyStore } from "../../../store/legacyStore";
import { BillHead, BillPage } from "./BillPage";
import { BillRow } from "./BillRow";

/**
 * The head falls back to a bare "฿" when the total formats to an empty text.
 */
interface BillPenaltyView {
  /** All of them together. */
  amounts?: Amount;
  /**
   * May be null or absent, so both the count and the rows read it through recordsOf.
   */
  billPenalties?: { penaltyDateString?: string; amount?: Amount }[] | null;
}

interface BillPenaltyProps {
  route: { params?: { month?: string } };
}

/** The late fees on a month's bill. */
export default function BillPenaltyPage({ route }: BillPenaltyProps) {
  const month = route.params?.month;

  return (
    <BillPage
      load={month ? () => legacyStore.dispatch(billPenalty<BillPenaltyView>({ month })) : undefined}
    >
      {({ amounts, billPenalties }) => (
        <>
          <BillHead label={strings("bill_repaytype_PENALTY")} amount={baht(amounts) || "฿"} />
          {recordsOf(billPenalties).length > 0 && (
            <Surface elevation={1} style={styles.card}>
              {recordsOf(billPenalties).map(({ penaltyDateString, amount }, place) => (
                <BillRow key={place} title={penaltyDateString} amount={baht(amount)} />
              ))}
            </Surface>
          )}
        </>
      )}
    </BillPage>
  );
}

const styles = StyleSheet.create({ card: { paddingVertical: 4, borderRadius: 12 } });
