import { StackActions, useNavigation } from "@react-navigation/native";
import {
  addToast,
  compareAmounts,
  message,
  refreshCoins,
  showWithdraw,
  strings,
  tellWhenLost,
  useCurrentUserLogin,
  useOnePress,
  useStillOpen,
} from "lib-native";
import { useState } from "react";
import { ScrollView, StyleSheet } from "react-native";
import { Button, Surface, useTheme, type MD3Theme } from "react-native-paper";
import { SafeAreaView } from "react-native-safe-area-context";
import { connect, type ConnectedProps } from "react-redux";

import { Loading } from "../../../components";
import { AmountLine } from "../../../components/AmountLine";
import { baht, plainBaht } from "../../../components/baht";
import { SlipBlock } from "../../../components/slip/SlipBlock";
import { useSlip } from "../../../components/slip/useSlip";
import { flushOrderItemListQuery } from "../order-list/orderItemListQuery";
import {
  dispatchPublicUpload,
  dispatchUploadAuth,
  orderPointAmount,
  photoForm,
} from "../../../store/actions/order";
import type { OrderPointsDeduction } from "../../../store/orderRecords";
import { acceptedPayload, useVisitData } from "../../../visit/useVisitData";
import { DeductionCheckbox } from "./DeductionCheckbox";
import { proofOf, type OrderProof } from "./proof";

const bound = connect(null, { orderPointAmount, dispatchPublicUpload, dispatchUploadAuth });

interface OrderUploadProps extends ConnectedProps<typeof bound> {
  route: { params?: { sn?: string } };
}

/** Proves the payment of an order, whether it was placed just now or waits in the list. */
export default bound(function OrderUpload({ route, ...props }: OrderUploadProps) {
  const sn = route.params?.sn;
  const { data, failed, retry } = useVisitData(async () =>
    acceptedPayload(await props.orderPointAmount({ orderSn: sn })),
  );

  if (data) return <Proof {...props} sn={sn} deduction={data} />;
  return <Loading onRetry={failed ? retry : undefined} />;
});

interface ProofProps extends ConnectedProps<typeof bound> {
  sn?: string;
  deduction: OrderPointsDeduction;
}

function Proof({ sn, deduction, ...props }: ProofProps) {
  const { points, nonAmountTotal, amountAfterDeduction, amount } = deduction;
  const { colors } = useTheme<MD3Theme>();
  const navigation = useNavigation();
  const isOpen = useStillOpen();
  const isCredit = showWithdraw(useCurrentUserLogin().data?.payload);
  const hasCoins = isCredit && compareAmounts(points, 0) > 0;
  const [ticked, setTicked] = useState(false);
  const integralDeduction = hasCoins && ticked;

  const slip = useSlip({
    upload: (uri) => props.dispatchPublicUpload(photoForm(uri)),
  });

  /** What the slip changes; coins may have paid a part. */
  const refresh = () => Promise.all([flushOrderItemListQuery(), hasCoins && refreshCoins()]);

  const [send, sending] = useOnePress(async ({ photoPath, consumptionPoints }: OrderProof) => {
    const { code } = await tellWhenLost(
      props.dispatchUploadAuth({ photoPath, orderSn: sn, consumptionPoints }),
      refresh,
      strings("order_title"),
    );
    if (code !== 0) return;
    void refresh();
    if (!isOpen()) return addToast(strings("order_result_title"));
    // On the way back nobody shall find this page, one tap from a second proof. Another may lie over it.
    const target = navigation.getState()?.key;
    navigation.dispatch({ ...StackActions.replace("OrderResultPage"), target });
  });

  const confirm = () => {
    // A last tap may still land here while the next screen is on its way.
    if (slip.uploading || !navigation.isFocused()) return;
    const proof = proofOf(deduction, slip.address, integralDeduction);
    if (proof) void send(proof);
    else addToast(message("36tu1S"));
  };

  return (
    <SafeAreaView edges={["bottom"]} style={[styles.page, { backgroundColor: colors.background }]}>
      <ScrollView
        // What is on its way must stay what is shown.
        pointerEvents={sending ? "none" : "auto"}
        contentContainerStyle={styles.content}
      >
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
        <Button
          mode="contained"
          loading={sending}
          disabled={slip.uploading}
          contentStyle={styles.button}
          onPress={confirm}
        >
          {message("7HDCCc")}
        </Button>
      </ScrollView>
    </SafeAreaView>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  content: { padding: 16, gap: 16 },
  card: { padding: 16, gap: 4, borderRadius: 12 },
  button: { height: 48 },
});
