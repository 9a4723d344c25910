import {
  addToast,
  compareAmounts,
  downloadNabri,
  FloatServiceButtons,
  message,
  navigate,
  refreshAll,
  refreshCoins,
  ScreenDialog,
  strings,
  tellWhenLost,
  useOnePress,
} from "lib-native";
import { useState } from "react";
import { ScrollView, StyleSheet, View } from "react-native";
import {
  Button,
  Dialog,
  Divider,
  Surface,
  Text,
  useTheme,
  type MD3Theme,
} from "react-native-paper";
import { connect, type ConnectedProps } from "react-redux";

import { Loading, useBottomInset } from "../../../components";
import { AmountLine } from "../../../components/AmountLine";
import { baht, plainBaht } from "../../../components/baht";
import { SlipBlock } from "../../../components/slip/SlipBlock";
import { slipRefusals, useSlip } from "../../../components/slip/useSlip";
import { billPointAmount, billUpload } from "../../../store/actions/billList";
import { dispatchPublicUpload, photoForm } from "../../../store/actions/order";
import { useVisitData } from "../../../visit/useVisitData";
import { DeductionCheckbox } from "../../orders/order-upload/DeductionCheckbox";
import { proofOf, type OrderProof } from "../../orders/order-upload/proof";
import { refreshDraws } from "../refreshDraws";
import type { PointsDeduction } from "../repayment/repaymentRecords";
import { billActions, useRefreshBills } from "./refreshBills";

const bound = connect(null, {
  ...billActions,
  billPointAmount: billPointAmount<PointsDeduction>,
  billUpload,
  dispatchPublicUpload,
});
type Actions = ConnectedProps<typeof bound>;

interface BillUploadProps extends Actions {
  route: { params?: { month?: string } };
}

/** The slip for one month's bill. */
export default bound(function BillUpload({ route, ...actions }: BillUploadProps) {
  const month = route.params?.month ?? "";
  const { data, failed, retry } = useVisitData(
    async () => (await actions.billPointAmount({ month })).payload ?? undefined,
  );

  if (!data) return <Loading onRetry={failed ? retry : undefined} />;
  return <Proof {...actions} month={month} deduction={data} />;
});

interface ProofProps extends Actions {
  month: string;
  deduction: PointsDeduction;
}

function Proof({ month, deduction, ...actions }: ProofProps) {
  const { colors } = useTheme<MD3Theme>();
  // On a low screen the amount to transfer must come out from behind the service buttons.
  const paddingBottom = useBottomInset() + 120;
  const { points, nonAmountTotal, amountAfterDeduction } = deduction;
  const refreshBills = useRefreshBills(actions);
  const [integralDeduction, setIntegralDeduction] = useState(false);
  const [sent, setSent] = useState(false);

  const slip = useSlip({
    upload: (uri) => actions.dispatchPublicUpload(photoForm(uri)),
    refused: slipRefusals(),
  });

  /** What the slip changes, or may have changed when no answer came. */
  const refresh = (refused = false) =>
    Promise.all([refreshBills(refused), refreshCoins(), refreshDraws()]);

  const [send, sending] = useOnePress(async ({ photoPath, consumptionPoints }: OrderProof) => {
    const { code } = await tellWhenLost(
      actions.billUpload({ photoPath, month, consumptionPoints }),
      () => refresh(),
      strings("member_mainMenu_myBill"),
    );
    if (code !== 0) {
      // The bill may have changed without this page: browsers send a proof again that got no answer.
      if (code !== -2) void refreshAll(refresh(true));
      return;
    }
    await refreshAll(refresh());
    setSent(true);
    // Whoever comes back to this page is not one tap away from a second proof.
    slip.clear();
    setIntegralDeduction(false);
  });

  const confirm = () => {
    if (slip.uploading) return;
    const proof = proofOf(deduction, slip.address, integralDeduction);
    if (proof) void send(proof);
    else addToast(strings("withdraw_upload_tip"));
  };

  return (
    <View style={[styles.page, { backgroundColor: colors.background }]}>
      <ScrollView
        // What is on its way must stay what is shown.
        pointerEvents={sending ? "none" : "auto"}
        contentContainerStyle={[styles.content, { paddingBottom }]}
      >
        <Surface elevation={1} style={styles.card}>
          <SlipBlock slip={slip} />
        </Surface>
        {compareAmounts(points, 0) > 0 && (
          <Surface elevation={1} style={styles.card}>
            <AmountLine
              label={strings("member_plan_reimbursement")}
              amount={baht(nonAmountTotal)}
            />
            <DeductionCheckbox
              label={`${strings("member_points_integral_deduction_amount")}:`}
              amount={` -${plainBaht(points)}`}
              checked={integralDeduction}
              onChange={setIntegralDeduction}
            />
            <AmountLine
              strong
              label={strings("withdraw_repayresult_amount")}
              amount={baht(integralDeduction ? amountAfterDeduction : nonAmountTotal)}
            />
          </Surface>
        )}
        <Text variant="bodyMedium" style={{ color: colors.error }}>
          {message("5fnN00")}
        </Text>
        <Button
          mode="contained"
          loading={sending}
          disabled={slip.uploading}
          contentStyle={styles.button}
          onPress={confirm}
        >
          {strings("public_action_confirm")}
        </Button>
      </ScrollView>
      <FloatServiceButtons />
      <SentDialog visible={sent} close={() => setSent(false)} />
    </View>
  );
}

/** The slip has arrived: what comes next, and what else there is. */
function SentDialog({ visible, close }: { visible: boolean; close: () => void }) {
  const closeAnd = (go: () => void) => () => {
    close();
    go();
  };

  return (
    <ScreenDialog
      visible={visible}
      onDismiss={closeAnd(() => navigate("Root", { screen: "Mine" }))}
    >
      <Dialog.Title>{strings("withdraw_tips")}</Dialog.Title>
      <Dialog.Content style={styles.texts}>
        <Text variant="bodyMedium">
          {strings("credentials_have_been_uploaded")}
          {message("VlB/ep")}
        </Text>
        <Divider />
        <Text variant="bodyMedium">{message("VxQpTB")}</Text>
      </Dialog.Content>
      <Dialog.Actions>
        <Button
          contentStyle={styles.answer}
          onPress={closeAnd(() => navigate("ActivePage", { spreadShareFlag: "shareBill" }))}
        >
          {message("HyJh51")}
        </Button>
        <Button contentStyle={styles.answer} onPress={closeAnd(downloadNabri)}>
          {message("jWooV/")}
        </Button>
      </Dialog.Actions>
    </ScreenDialog>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  content: { padding: 16, gap: 16 },
  card: { padding: 16, gap: 4, borderRadius: 12 },
  button: { height: 48 },
  texts: { gap: 12 },
  answer: { height: 44 },
});
