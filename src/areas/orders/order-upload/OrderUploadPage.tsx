/*
 * Takes a picture of a transfer slip and sends it as the proof of payment for one order. Three
 * things meet in confirm: the sums from the visit, the address of the uploaded picture and the
 * tick for coins; proofOf joins them, and the write checks the sums once more before sending.
 * Afterwards the orders, sums and coins are read anew, picture and tick are cleared, and the page
 * makes way for the result page.
 */
import { useNavigation } from "@react-navigation/native";
import {
  acceptedPayload,
  addToast,
  baht,
  compareAmounts,
  message,
  navigationRef,
  navigationReplace,
  plainBaht,
  refreshCoins,
  showWithdraw,
  strings,
  useBackOrNewDay,
  useCurrentUserLogin,
  useOwnPlace,
  useVisitData,
  useWrite,
} from "lib-native";
import { useState } from "react";
import { StyleSheet } from "react-native";
import { Surface, useTheme, type MD3Theme } from "react-native-paper";
import { SafeAreaView } from "react-native-safe-area-context";

import { Loading } from "../../../components";
import { AmountLine } from "../../../components/AmountLine";
import { SlipBlock } from "../../../components/slip/SlipBlock";
import { SlipForm } from "../../../components/slip/SlipForm";
import { useSlip } from "../../../components/slip/useSlip";
import { flushOrderItemListQuery, myOrders } from "../order-list/orderItemListQuery";
import {
  dispatchPublicUpload,
  dispatchUploadAuth,
  orderPointAmount,
  photoForm,
} from "../../../store/actions/order";
import { legacyStore } from "../../../store/legacyStore";
import { DeductionCheckbox } from "./DeductionCheckbox";
import { proofOf, shownSumsOf, type OrderProof } from "./proof";

/** Proves the payment of an order, whether it was placed just now or waits in the list. */
export default function OrderUploadPage({ route }: { route: { params?: { sn?: string } } }) {
  const sn = route.params?.sn;
  const { colors } = useTheme<MD3Theme>();
  const navigation = useNavigation();
  const { giveTo } = useOwnPlace();
  const isCredit = showWithdraw(useCurrentUserLogin().data?.payload);
  const [ticked, setTicked] = useState(false);

  // sumsOf picks the sums that the person sees, given the credit features and the tick. isSameNow
  // goes by them before a proof is sent, so a page showing 99 for an order of 12642 sends nothing.
  const visit = useVisitData(
    async () => acceptedPayload(await legacyStore.dispatch(orderPointAmount({ orderSn: sn }))),
    { sumsOf: (deduction) => shownSumsOf(deduction, isCredit, ticked) },
  );
  const { data: deduction, refresh } = visit;
  const hasCoins = isCredit && compareAmounts(deduction?.points, 0) > 0;
  // The tick counts only while there are coins. Should a refresh bring the points down to 0, the
  // box disappears and a tick left in the state has no effect.
  const integralDeduction = hasCoins && ticked;

  // The upload starts when a picture is picked, not on confirming; confirm only uses the address
  // that came of it.
  const slip = useSlip({
    upload: (uri) => legacyStore.dispatch(dispatchPublicUpload(photoForm(uri))),
  });

  // The proof is put together at the tap and passed in, so a tick or picture changed later does
  // not alter what is sent.
  const [send, sending] = useWrite(`slip for order ${sn}`, (proof: OrderProof) => ({
    prepare: visit.isSameNow,
    // orderSn stands after the spread, so the order of this page wins over one that the proof
    // might carry.
    send: () => legacyStore.dispatch(dispatchUploadAuth({ ...proof, orderSn: sn })),
    // Coins may have paid a part.
    changes: () => Promise.all([flushOrderItemListQuery(), refresh(), hasCoins && refreshCoins()]),
    records: myOrders,
    // With the picture gone, another proof needs another upload first.
    spent: () => {
      slip.clear();
      setTicked(false);
    },
    done: () => {
      // Whoever has come back to this page meanwhile would be asked for a second proof.
      const { name, params } = navigationRef.getCurrentRoute() ?? {};
      // The number is compared as well as the name, since the same page may be open for another
      // order. In that case, as on any other page, only a title is returned and the person stays
      // where they are.
      const isBack = name === "OrderUploadPage" && (params as { sn?: string })?.sn === sn;
      if (!isBack) return strings("order_result_title");
      navigationReplace("OrderResultPage");
      return undefined;
    },
    // On the way back nobody shall find this page, one tap from a second proof.
    next: () => giveTo("OrderResultPage"),
  }));
  useBackOrNewDay(refresh, sending);

  // Hooks must stay above this return: React needs the same ones in the same order on every
  // render, with or without sums.
  if (!deduction) return <Loading onRetry={visit.failed ? visit.retry : undefined} />;

  const confirm = () => {
    // A last tap may still land here while the next screen is on its way.
    if (slip.uploading || !navigation.isFocused()) return;
    // Gives nothing as long as no picture has been uploaded, and the toast then asks for one.
    const proof = proofOf(deduction, slip.address, integralDeduction);
    if (proof) void send(proof);
    else addToast(message("36tu1S"));
  };

  // With 120 coins the card reads 12,642฿, then -120฿ to tick, then 12,522฿ or, unticked, 12,642฿
  // again. Members without credit features see `amount` alone, and those with them but without
  // coins get no card for sums.
  const { points, nonAmountTotal, amountAfterDeduction, amount } = deduction;
  return (
    <SafeAreaView edges={["bottom"]} style={[styles.page, { backgroundColor: colors.background }]}>
      <SlipForm slip={slip} sending={sending} confirmText={message("7HDCCc")} onConfirm={confirm}>
        <Surface elevation={1} style={styles.card}>
          <SlipBlock slip={slip} />
        </Surface>
        {(hasCoins || !isCredit) && (
          <Surface elevation={1} style={styles.card}>
            {hasCoins ? (
              <>
                <AmountLine label={message("qSjSwl")} amount={baht(nonAmountTotal)} />
                <DeductionCheckbox
                  label={`${message("HyCAPt")}:`}
                  amount={` -${plainBaht(points)}`}
                  checked={integralDeduction}
                  onChange={setTicked}
                />
                <AmountLine
                  label={message("u41xCN")}
                  amount={baht(integralDeduction ? amountAfterDeduction : nonAmountTotal)}
                />
              </>
            ) : (
              <AmountLine label={message("EqHyhw")} amount={baht(amount)} />
            )}
          </Surface>
        )}
      </SlipForm>
    </SafeAreaView>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  card: { padding: 16, gap: 4, borderRadius: 12 },
});
