/*
 * Shows a placed order: the amount to transfer, the bank account for it and the button that leads
 * to uploading the slip. The page first fetches payment and coin deduction together, and only then
 * mounts `PlacedOrder`, which follows the order's status through the order list. Once that list
 * reports the order as cancelled, the account and the upload button give way to a notice.
 */
import {
  acceptedPayload,
  Button,
  compareAmounts,
  message,
  navigate,
  plainBaht,
  recordsOf,
  showWithdraw,
  useBackOrNewDay,
  useCurrentUserLogin,
  useSeen,
  useVisitData,
} from "lib-native";
import { useState } from "react";
import { Image, ScrollView, StyleSheet, View } from "react-native";
import { Surface, Text, useTheme, type MD3Theme } from "react-native-paper";
import { SafeAreaView } from "react-native-safe-area-context";

import { ordersPictures } from "../../../assets/orders";
import { Loading } from "../../components";
import { AmountLine } from "../../components/AmountLine";
import { BankInfo } from "../../components/BankInfo";
import { NabriOffer } from "../../components/NabriOffer";
import { dispatchPayment, orderPointAmount } from "../../store/actions/order";
import { legacyStore } from "../../store/legacyStore";
import type { OrderPaymentResult, OrderPointsDeduction } from "../../store/orderRecords";
import { useOrderItemListQuery } from "./order-list/orderItemListQuery";
import { DeductionCheckbox } from "./order-upload/DeductionCheckbox";
import { stateOf } from "./over-view/orderStates";

interface SettleResultProps {
  route: { params?: { sn?: string; id?: number | string } };
}

/** The order is placed: what to transfer, where to, and the way on to the slip. */
export default function SettleResultPage({ route }: SettleResultProps) {
  const { sn, id } = route.params ?? {};
  const { data, failed, retry } = useVisitData(
    async () => {
      // Neither request needs the other's reply, so they go out together and the page waits for
      // the slower one.
      const [payment, points] = await Promise.all([
        legacyStore.dispatch(dispatchPayment({ orderSns: sn, instalmentMethodId: id })),
        legacyStore.dispatch(orderPointAmount({ orderSn: sn })),
      ]);
      const result = acceptedPayload(payment);
      const deduction = acceptedPayload(points);
      // Both replies must be accepted. With either missing there is no data, so no half-filled
      // page with an account but no amounts appears.
      return result && deduction && { result, deduction };
    },
    { asksOnce: true },
  );

  // The hooks of `PlacedOrder` start only here, so the order list is not asked for before the
  // payment is known.
  if (data) return <PlacedOrder {...data} />;
  return <Loading onRetry={failed ? retry : undefined} />;
}

interface PlacedOrderProps {
  result: OrderPaymentResult;
  deduction: OrderPointsDeduction;
}

function PlacedOrder({ result, deduction }: PlacedOrderProps) {
  const { colors } = useTheme<MD3Theme>();
  // Decides the wording of the amounts, whether coins can be ticked in the preview, and whether
  // the offer at the bottom appears.
  const isCredit = showWithdraw(useCurrentUserLogin().data?.payload);
  // The first number of the reply, not the one from the route, is shown, looked up in the list and
  // passed on to the upload page. The empty list keeps a reply without numbers from throwing.
  const [sn] = result.orderSns ?? [];
  // It lies where the order was pressed: the second half of a double tap must not take the account away.
  const seen = useSeen();

  // Asked again, the payment might be another one: it goes by its plan. The list tells enough.
  const { data: listed, refetch } = useOrderItemListQuery("", false);
  // A newer status reaches `end` through this refetch, while amounts and account stay as first
  // fetched.
  useBackOrNewDay(refetch);
  // Undefined while the list is loading or when the order is not on the page it returned; the
  // account then stays visible.
  const order = recordsOf(listed?.payload?.page?.content).find((each) => each.sn === sn);
  // Only a cancellation replaces the account. Any other status, such as one after the slip was
  // sent, leaves `end` undefined.
  const end = order?.status === "CANCELED" ? stateOf(order) : undefined;

  // The coin preview needs more than 0 points, so a deduction of 0 leaves just the amount line.
  // The outlined button stays after a cancellation too, as the way out of the page.
  return (
    <SafeAreaView edges={["bottom"]} style={[styles.page, { backgroundColor: colors.background }]}>
      <ScrollView contentContainerStyle={styles.content}>
        <View style={styles.success}>
          <Image source={ordersPictures.settle_success} style={styles.picture} />
          <Text variant="titleLarge">{message("V2GTMn")}</Text>
          <Text selectable style={{ color: colors.onSurfaceVariant }}>
            {message("S+lC2y").trimEnd()}:{sn}
          </Text>
        </View>
        <Surface elevation={1} style={styles.card}>
          <AmountLine
            strong
            label={message(isCredit ? "fUtbYG" : "lnCT9X")}
            amount={plainBaht(result.downPayments)}
          />
          {compareAmounts(deduction.points, 0) > 0 && (
            <CoinPreview deduction={deduction} isCredit={isCredit} />
          )}
        </Surface>
        {end ? (
          <Surface elevation={1} style={styles.card}>
            <Text variant="titleMedium">{message(end.label)}</Text>
            {end.notice && <Text>{message(end.notice)}</Text>}
          </Surface>
        ) : (
          <>
            <Surface elevation={1} style={styles.card}>
              <BankInfo {...result} bankLogoWidth={60} bankLogoHeight={60} />
              <Text style={[styles.hint, { color: colors.onSurfaceVariant }]}>
                {message("ljlP8p")}
              </Text>
            </Surface>
            <Button mode="contained" onPress={() => navigate("OrderUploadPage", { sn })}>
              {message("bVfqlC")}
            </Button>
          </>
        )}
        <Button
          mode="outlined"
          buttonColor="#FFFFFF"
          textColor="#4D4639"
          onPress={() => seen() && navigate("Root", { screen: "Mine" })}
        >
          {message("1svRXf")}
        </Button>
        {isCredit && <NabriOffer />}
      </ScrollView>
    </SafeAreaView>
  );
}

/** Only shows what the coins would do; they are offered again, unticked, with the slip. */
function CoinPreview({
  deduction,
  isCredit,
}: Omit<PlacedOrderProps, "result"> & { isCredit: boolean }) {
  // The server has worked out both totals; the tick merely picks one, and nothing is subtracted
  // here.
  const { points, nonAmountTotal, amountAfterDeduction } = deduction;
  // Without credit there is no checkbox, so this stays false and the line shows `nonAmountTotal`.
  const [integralDeduction, setIntegralDeduction] = useState(false);

  return (
    <>
      {isCredit && (
        <DeductionCheckbox
          label={`${message("HyCAPt")}:`}
          amount={plainBaht(points)}
          checked={integralDeduction}
          onChange={setIntegralDeduction}
        />
      )}
      <AmountLine
        label={message(isCredit ? "WND/xT" : "8nj1KZ")}
        amount={plainBaht(integralDeduction ? amountAfterDeduction : nonAmountTotal)}
      />
    </>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  content: { padding: 16, gap: 16 },
  success: { alignItems: "center", gap: 8, paddingVertical: 8 },
  picture: { width: 96, height: 72 },
  card: { padding: 16, gap: 8, borderRadius: 12 },
  hint: { textAlign: "center" },
});
