/*
 * Turns bill ids from the route into the amount to transfer and the account to send it to. Without
 * ids it hands over to BeginAt; with them ConfirmPay asks the server for the amount and the
 * account. The reductions come from the route, not from that answer, and amountDue takes them off.
 * The button then carries the ids on to the upload page.
 */
import {
  accAdd,
  acceptedPayload,
  baht,
  Button,
  compareAmounts,
  getPositiveValue,
  message,
  navigate,
  plainBaht,
  strings,
  useVisitData,
  type Amount,
} from "lib-native";
import { ScrollView, StyleSheet } from "react-native";
import { Surface, Text, useTheme, type MD3Theme } from "react-native-paper";

import { Loading, useBottomInset } from "../../../components";
import { AmountLine } from "../../../components/AmountLine";
import { BankInfo } from "../../../components/BankInfo";
import { BeginAt } from "../../../components/BeginAt";
import { NabriOffer } from "../../../components/NabriOffer";
import { dispatchToRepaymentinfo } from "../../../store/actions/withdraw";
import { legacyStore } from "../../../store/legacyStore";
import type { BankTransferAccount } from "../../../store/orderRecords";
import type { Id } from "./repaymentRecords";
import { joinedIds } from "./withIds";

/**
 * The whole record is spread into BankInfo, so the amount travels along with the account's fields.
 */
interface PaymentInfo extends BankTransferAccount {
  amount?: Amount;
}

/**
 * All of it is optional: a link may bring ids without any reduction, and the sum is then the
 * server's amount.
 */
export interface PayResultParams {
  ids?: Id[] | Id;
  /** Paid with coins. */
  pointsAmount?: Amount;
  /** Waived. */
  derateAmount?: Amount;
}

/** What is left of an amount once coins and a reduction are off; nothing where there is none. */
export function amountDue(amount: Amount, { pointsAmount, derateAmount }: PayResultParams): string {
  // Only a missing amount gives the bare sign; an amount of 0 goes on and is formatted like any
  // other.
  if (amount === undefined || amount === null) return "฿";
  // Subtracts by adding the negative, first the coins and then the waiver: 1000 with 100 in coins
  // and 50 waived goes to 900 and then to 850.
  const base = accAdd(amount, -getPositiveValue(pointsAmount));
  // Reductions larger than the amount make the inner sum negative: 100 with 150 off gives -50. The
  // outer getPositiveValue is there for that case, before the sum is formatted.
  return baht(getPositiveValue(accAdd(base, -getPositiveValue(derateAmount))));
}

/** What to transfer for some draw bills, and the way on to the slip. Only links lead here. */
export default function PayResultPage({ route }: { route: { params?: PayResultParams } }) {
  const withdrawalBillIds = joinedIds(route.params?.ids);

  // ConfirmPay is a component of its own because its hooks must not run after this early return;
  // this way nothing is requested without ids.
  if (!withdrawalBillIds) return <BeginAt page="WithRepaymentPage" />;
  return <ConfirmPay {...{ withdrawalBillIds }} params={route.params ?? {}} />;
}

interface ConfirmPayProps {
  withdrawalBillIds: string;
  params: PayResultParams;
}

/**
 * It needs the ids in two forms: joined into one string for the request, and as they came in the
 * route for the upload page.
 */
function ConfirmPay({ withdrawalBillIds, params }: ConfirmPayProps) {
  const { colors } = useTheme<MD3Theme>();
  const paddingBottom = useBottomInset() + 24;
  // The coins get a line of their own below the sum, which already has them taken off. The waiver
  // lowers the sum too but has no line.
  const { ids, pointsAmount } = params;
  const {
    data: info,
    failed,
    retry,
  } = useVisitData(async () =>
    acceptedPayload(
      await legacyStore.dispatch(dispatchToRepaymentinfo<PaymentInfo>({ withdrawalBillIds })),
    ),
  );

  // Neither the amount nor the account is drawn before the answer is there, so the way on to the
  // slip stays closed until then.
  if (!info) return <Loading onRetry={failed ? retry : undefined} />;
  return (
    <ScrollView
      style={{ backgroundColor: colors.background }}
      contentContainerStyle={[styles.content, { paddingBottom }]}
    >
      <Surface elevation={1} style={styles.card}>
        <AmountLine
          strong
          label={strings("withdraw_repayresult_amount")}
          amount={amountDue(info.amount, params)}
        />
        {compareAmounts(pointsAmount, 0) > 0 && (
          <AmountLine
            label={strings("member_points_integral_deduction_amount")}
            amount={`-${plainBaht(pointsAmount)}`}
          />
        )}
      </Surface>
      <Surface elevation={1} style={styles.card}>
        <BankInfo {...info} bankLogoWidth={60} bankLogoHeight={60} />
        <Text style={[styles.hint, { color: colors.onSurfaceVariant }]}>
          {strings("order_promptS2")}
        </Text>
      </Surface>
      <Button
        mode="contained"
        labelStyle={styles.label}
        onPress={() => navigate("WithUploadPage", { withIds: ids })}
      >
        {strings("withdraw_repayresult_upload")}
      </Button>
      <NabriOffer label={message("jWooV/")} />
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  content: { padding: 16, gap: 16 },
  card: { padding: 16, gap: 8, borderRadius: 12 },
  hint: { textAlign: "center" },
  label: { marginHorizontal: 8 },
});
