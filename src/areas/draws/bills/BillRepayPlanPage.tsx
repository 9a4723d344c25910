/*
 * Shows the bank account to transfer to, with the transfer as the one way to pay, already ticked.
 * The account comes either from the route's params or from the bill index, depending on how the
 * page was opened. In both cases the params must name a bank, else BillPage gets nothing to load.
 */
import { strings } from "lib-native";
import { StyleSheet } from "react-native";
import { Surface, Text, useTheme, type MD3Theme } from "react-native-paper";

import { CheckboxItem } from "../../../components";
import { BankInfo } from "../../../components/BankInfo";
import { NabriOffer } from "../../../components/NabriOffer";
import { billIndex } from "../../../store/actions/billList";
import { legacyStore } from "../../../store/legacyStore";
import type { BankTransferAccount } from "../../../store/orderRecords";
import { BillPage } from "./BillPage";
import type { BillIndexInfo } from "./billRecords";

interface BillRepayPlanProps {
  /**
   * React Navigation sets path when a link opened the screen and leaves it undefined after a
   * navigate call inside the app.
   */
  route: { path?: string; params?: BankTransferAccount };
}

/** How to pay by bank transfer. A link could name any account: then the servers are asked for theirs. */
export default function BillRepayPlanPage({ route }: BillRepayPlanProps) {
  const { colors } = useTheme<MD3Theme>();
  const { path, params } = route;
  // Wraps the params in the same shape as a request's answer, so BillPage handles both alike. A
  // link with bankName=Other has a path, so its params are dropped and billIndex is asked; its
  // answer fits because BillIndexInfo extends BankTransferAccount.
  const load = async (): Promise<{ payload: BankTransferAccount | null | undefined }> =>
    path === undefined ? { payload: params } : legacyStore.dispatch(billIndex<BillIndexInfo>());

  return (
    <BillPage load={params?.bankName ? load : undefined}>
      {({ bankName, bankAccount, accountName, bankLogo }) => (
        <>
          <Surface elevation={1} style={[styles.card, styles.way]}>
            <Text variant="titleSmall" style={styles.grow}>
              {strings("bill_view_downpay")}
            </Text>
            <CheckboxItem checked />
          </Surface>
          <Surface elevation={1} style={styles.card}>
            <BankInfo
              {...{ bankName, bankAccount, accountName, bankLogo }}
              bankLogoWidth={60}
              bankLogoHeight={60}
            />
            <Text style={[styles.hint, { color: colors.onSurfaceVariant }]}>
              {strings("order_promptS2")}
            </Text>
          </Surface>
          <NabriOffer />
        </>
      )}
    </BillPage>
  );
}

const styles = StyleSheet.create({
  card: { padding: 16, gap: 12, borderRadius: 12 },
  way: { flexDirection: "row", alignItems: "center" },
  grow: { flex: 1 },
  hint: { textAlign: "center" },
});
