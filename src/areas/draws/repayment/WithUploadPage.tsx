import {
  accAdd,
  addToast,
  compareAmounts,
  FloatServiceButtons,
  message,
  refreshAll,
  refreshCoins,
  strings,
  tellWhenLost,
  useOnePress,
  type Amount,
} from "lib-native";
import { useState } from "react";
import { ScrollView, StyleSheet, View } from "react-native";
import { Surface, Text, useTheme, type MD3Theme } from "react-native-paper";
import { connect, type ConnectedProps } from "react-redux";

import { MainButton, Loading, useBottomInset } from "../../../components";
import { AmountLine } from "../../../components/AmountLine";
import { baht, plainBaht } from "../../../components/baht";
import { BeginAt } from "../../../components/BeginAt";
import { SlipBlock } from "../../../components/slip/SlipBlock";
import { slipRefusals, useSlip } from "../../../components/slip/useSlip";
import { useNewLogin } from "../../../visit/useNewLogin";
import { dispatchPublicUpload, photoForm } from "../../../store/actions/order";
import { dispatchUploadWith, withdrawalPointAmount } from "../../../store/actions/withdraw";
import { acceptedPayload, useVisitData } from "../../../visit/useVisitData";
import { DeductionCheckbox } from "../../orders/order-upload/DeductionCheckbox";
import { refreshDraws } from "../refreshDraws";
import { usePromotionLeave } from "../usePromotionLeave";
import { useCountDrawProof } from "./drawProofs";
import type { DrawPointsDeduction, Id } from "./repaymentRecords";
import { toTransfer } from "./repaymentSums";
import { UploadedDialog } from "./UploadedDialog";
import { joinedIds } from "./withIds";

const bound = connect(null, {
  withdrawalPointAmount: withdrawalPointAmount<DrawPointsDeduction>,
  dispatchPublicUpload,
  dispatchUploadWith,
});
type Actions = ConnectedProps<typeof bound>;

export interface WithUploadParams {
  withIds?: Id[] | Id;
  /** A reduction that was granted: what it waives, and what is left to pay. */
  derateAmount?: Amount;
  needRepaymentAmount?: Amount;
}

interface WithUploadProps {
  route: { path?: string; params?: WithUploadParams };
}

/** The slip for some draw bills. */
export default function WithUploadPage({ route: { path, params } }: WithUploadProps) {
  const ids = joinedIds(params?.withIds);

  if (!ids) return <BeginAt page="WithRepaymentPage" />;
  // A link says which bills, never what is owed for them.
  const reduction = path === undefined ? params : undefined;
  return (
    <Upload
      ids={ids}
      derateAmount={reduction?.derateAmount}
      needRepaymentAmount={reduction?.needRepaymentAmount}
    />
  );
}

interface UploadProps extends Actions {
  ids: string;
  derateAmount?: Amount;
  needRepaymentAmount?: Amount;
}

const Upload = bound(function Upload(props: UploadProps) {
  const { data, failed, retry } = useVisitData(async () => {
    const reply = await props.withdrawalPointAmount({
      withdrawalBillIds: props.ids,
    });
    return { deduction: acceptedPayload(reply), refused: reply.code !== 0 };
  });
  useNewLogin(data && retry);

  if (!data) return <Loading onRetry={failed ? retry : undefined} />;
  return <Proof {...props} deduction={data.deduction ?? {}} refused={data.refused} />;
});

interface ProofProps extends UploadProps {
  deduction: DrawPointsDeduction;
  /** The servers take no slip for these bills. */
  refused: boolean;
}

function Proof({ deduction, refused, ids, derateAmount, ...props }: ProofProps) {
  const { colors } = useTheme<MD3Theme>();
  // On a low screen the amount to transfer must come out from behind the service buttons.
  const paddingBottom = useBottomInset() + 120;
  const { points, full, nonAmountTotal, shareBillMomentDeductAmount } = deduction;
  const { leave, popup } = usePromotionLeave("Lumora", true);
  const countProof = useCountDrawProof();
  const [integralDeduction, setIntegralDeduction] = useState(false);
  const [modelVisible, setModelVisible] = useState(false);
  const fullDeductVelko = integralDeduction && !!full;

  const slip = useSlip({
    upload: (uri) => props.dispatchPublicUpload(photoForm(uri)),
    refused: slipRefusals(),
  });

  const pointsOnChange = (ticked: boolean) => {
    setIntegralDeduction(ticked);
    if (ticked && full) slip.clear();
  };

  const viewAmount = integralDeduction
    ? deduction.amountAfterDeduction
    : accAdd(nonAmountTotal, -accAdd(shareBillMomentDeductAmount, 0));

  /** What the slip changes, or may have changed when no answer came. */
  const refresh = () => {
    countProof();
    return Promise.all([refreshDraws(), refreshCoins()]);
  };

  const [send, sending] = useOnePress(async () => {
    const { code } = await tellWhenLost(
      props.dispatchUploadWith({
        photoPath: slip.address,
        withdrawalBillIds: ids,
        consumptionPoints: integralDeduction ? (points ?? 0) : 0,
      }),
      refresh,
      strings("withdraw_repaytype_REPAYMENT"),
    );
    if (code !== 0) {
      // The bills may have changed without this page: browsers send a proof again that got no answer.
      if (code !== -2) void refreshAll(refresh());
      return;
    }
    setModelVisible(true);
    // Whoever comes back to this page is not one tap away from a second proof.
    slip.clear();
    setIntegralDeduction(false);
    await refreshAll(refresh());
  });

  const confirm = () => {
    if (slip.uploading) return;
    if (slip.address || fullDeductVelko) void send();
    else addToast(strings("withdraw_upload_tip"));
  };

  return (
    <View style={[styles.page, { backgroundColor: colors.background }]}>
      <ScrollView
        // What is on its way must stay what is shown.
        pointerEvents={sending ? "none" : "auto"}
        contentContainerStyle={[styles.content, { paddingBottom }]}
      >
        {!fullDeductVelko && (
          <Surface elevation={1} style={styles.card}>
            <SlipBlock slip={slip} />
          </Surface>
        )}
        <Surface elevation={1} style={styles.card}>
          <AmountLine
            label={strings("member_plan_reimbursement")}
            amount={baht(nonAmountTotal ?? 0)}
          />
          {compareAmounts(props.needRepaymentAmount, 0) > 0 && (
            <AmountLine label={message("snbk4T")} amount={baht(props.needRepaymentAmount)} />
          )}
          {compareAmounts(points, 0) > 0 && (
            <DeductionCheckbox
              label={strings("member_points_integral_deduction_amount")}
              amount={` -${plainBaht(points)}`}
              checked={integralDeduction}
              onChange={pointsOnChange}
            />
          )}
          {compareAmounts(shareBillMomentDeductAmount, 0) > 0 && (
            <AmountLine
              label={message("9+XT3K")}
              amount={`-${plainBaht(shareBillMomentDeductAmount)}`}
            />
          )}
          <AmountLine
            strong
            label={strings("withdraw_repayresult_amount")}
            amount={baht(toTransfer(viewAmount, derateAmount))}
          />
        </Surface>
        <Text variant="bodyMedium" style={{ color: colors.error }}>
          {message("5fnN00")}
        </Text>
        <MainButton
          text={strings("public_action_confirm")}
          loading={sending}
          disabled={refused || slip.uploading}
          compStyle={styles.button}
          onClick={confirm}
        />
      </ScrollView>
      <FloatServiceButtons />
      <UploadedDialog
        visible={modelVisible}
        deduction={deduction}
        close={() => setModelVisible(false)}
        leave={leave}
      />
      {popup}
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  content: { padding: 16, gap: 16 },
  card: { padding: 16, gap: 4, borderRadius: 12 },
  button: { height: 48, borderRadius: 24 },
});
