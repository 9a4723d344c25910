/*
 * Takes the transfer slip for one month's bill and sends it, with or without coins. useVisitData
 * loads the amounts, useSlip uploads the photo, and confirm joins both into a proof that useWrite
 * sends. After a slip the bills, this page's amounts, the coins and the draws are read again, and
 * SentDialog offers the next steps. The tick for the coins is shared by the amount shown, the sums
 * handed to useVisitData and the proof, so these three must keep following it together.
 */
import {
  addToast,
  baht,
  compareAmounts,
  downloadNabri,
  FloatServiceButtons,
  message,
  isSameSum,
  navigate,
  plainBaht,
  refreshCoins,
  QuestionDialog,
  strings,
  useBackOrNewDay,
  useMemberState,
  useVisitData,
  useWrite,
  type Amount,
  useServiceRoom,
} from "lib-native";
import { useState } from "react";
import { StyleSheet, View } from "react-native";
import { Divider, Surface, Text, useTheme, type MD3Theme } from "react-native-paper";

import { Loading } from "../../../components";
import { AmountLine } from "../../../components/AmountLine";
import { SlipBlock } from "../../../components/slip/SlipBlock";
import { SlipForm } from "../../../components/slip/SlipForm";
import { slipRefusals, useSlip } from "../../../components/slip/useSlip";
import { billPointAmount, billUpload } from "../../../store/actions/billList";
import { dispatchPublicUpload, photoForm } from "../../../store/actions/order";
import { legacyStore } from "../../../store/legacyStore";
import { DeductionCheckbox } from "../../orders/order-upload/DeductionCheckbox";
import { proofOf, type OrderProof } from "../../orders/order-upload/proof";
import { refreshDraws } from "../refreshDraws";
import type { PointsDeduction } from "../repayment/repaymentRecords";
import { billRecords, refreshBills } from "./currentBills";

const hasCoins = ({ points }: PointsDeduction) => compareAmounts(points, 0) > 0;

/** What the member transfers, and what the coins do about it. */
function sumsOf(deduction: PointsDeduction, ticked: boolean) {
  // Without a tick the list holds just nonAmountTotal; the two coin figures join it once they
  // matter to what is transferred.
  const { nonAmountTotal, amountAfterDeduction, full } = deduction;
  return ticked && hasCoins(deduction)
    ? [nonAmountTotal, amountAfterDeduction, full]
    : [nonAmountTotal];
}

/** The slip for one month's bill. */
export default function BillUpload({ route }: { route: { params?: { month?: string } } }) {
  // The one source of the month for the amounts, the name of the write and the slip's body, so
  // they cannot differ.
  const month = route.params?.month ?? "";
  const { colors } = useTheme<MD3Theme>();
  // On a low screen the amount to transfer must come out from behind the service buttons.
  const paddingBottom = useServiceRoom();
  // Holds the member's wish, which counts only together with hasCoins. It starts unticked,
  // whatever was ticked on the bill.
  const [ticked, setTicked] = useMemberState(false);
  const [sent, setSent] = useState(false);
  // A null payload becomes undefined, so missing data has one form. sumsOf reads the current tick,
  // so its list changes with the checkbox.
  const { data, failed, retry, refresh, isSameNow } = useVisitData(
    async () =>
      (await legacyStore.dispatch(billPointAmount<PointsDeduction>({ month }))).payload ??
      undefined,
    { sumsOf: (deduction) => sumsOf(deduction, ticked) },
  );
  // Empty until the amounts arrive, because the hooks below have to run before the page can return
  // Loading.
  const deduction = data ?? {};
  const { points, nonAmountTotal, amountAfterDeduction } = deduction;
  // If a refresh brings the points down to 0 while ticked is still true, this turns false: the
  // full total is shown and the proof is built without coins.
  const integralDeduction = ticked && hasCoins(deduction);
  // The page before has named the sum; only another one, or coins, are news here.
  const [opened, setOpened] = useState<{ total: Amount }>();
  // Keeps the first total of the visit. React allows a component to set its own state while
  // rendering, and the check on opened stops it from looping. Opened at 1200 and refreshed to
  // 1000, opened stays 1200 and the card with the sums appears.
  if (data && !opened) setOpened({ total: nonAmountTotal });
  const isNews = hasCoins(deduction) || (opened && !isSameSum(opened.total, nonAmountTotal));

  const slip = useSlip({
    upload: (uri) => legacyStore.dispatch(dispatchPublicUpload(photoForm(uri))),
    refused: slipRefusals(),
  });

  const [send, sending] = useWrite(`slip for ${month}`, (proof: OrderProof) => ({
    prepare: isSameNow,
    // The month stands beside the fields of the proof in one body.
    send: () => legacyStore.dispatch(billUpload({ month, ...proof })),
    // The four reloads run side by side. refreshBills catches a failed read itself, so bills that
    // cannot be read do not make this promise reject.
    changes: () => Promise.all([refreshBills(), refresh(), refreshCoins(), refreshDraws()]),
    records: billRecords,
    // The photo and the tick belong to the slip just sent; another slip has to choose both anew.
    spent: () => {
      slip.clear();
      setTicked(false);
    },
    done: () => strings("credentials_have_been_uploaded"),
    next: () => setSent(true),
    waits: true,
  }));
  useBackOrNewDay(refresh, sending);

  const confirm = () => {
    // The address that proofOf needs may not be there during an upload, so a press is dropped
    // rather than answered with the tip about a missing slip.
    if (slip.uploading) return;
    // Takes integralDeduction, not ticked, so a tick left over without coins does not reach the
    // proof.
    const proof = proofOf(deduction, slip.address, integralDeduction);
    if (proof) void send(proof);
    else addToast(strings("withdraw_upload_tip"));
  };

  // Has to stay below all hooks, since React needs them called in the same order on each render.
  // Retry is offered only after a failure.
  if (!data) return <Loading onRetry={failed ? retry : undefined} />;
  return (
    <View style={[styles.page, { backgroundColor: colors.background }]}>
      <SlipForm slip={slip} sending={sending} style={{ paddingBottom }} onConfirm={confirm}>
        <Surface elevation={1} style={styles.card}>
          <SlipBlock slip={slip} />
        </Surface>
        {isNews && (
          <Surface elevation={1} style={styles.card}>
            <AmountLine
              label={strings("member_plan_reimbursement")}
              amount={baht(nonAmountTotal)}
            />
            {hasCoins(deduction) && (
              <DeductionCheckbox
                label={`${strings("member_points_integral_deduction_amount")}:`}
                amount={` -${plainBaht(points)}`}
                checked={integralDeduction}
                onChange={setTicked}
              />
            )}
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
      </SlipForm>
      <FloatServiceButtons />
      <SentDialog visible={sent} close={() => setSent(false)} />
    </View>
  );
}

/** The slip has arrived: what comes next, and what else there is. */
const SentDialog = ({ visible, close }: { visible: boolean; close: () => void }) => (
  <QuestionDialog
    visible={visible}
    title={strings("withdraw_tips")}
    answers={[
      {
        text: message("HyJh51"),
        act: () => navigate("ActivePage", { spreadShareFlag: "shareBill" }),
      },
      { text: message("jWooV/"), act: downloadNabri },
    ]}
    onDismiss={() => navigate("Root", { screen: "Mine" })}
    onClose={close}
  >
    <View style={styles.texts}>
      <Text variant="bodyMedium">
        {strings("credentials_have_been_uploaded")}
        {message("VlB/ep")}
      </Text>
      <Divider />
      <Text variant="bodyMedium">{message("VxQpTB")}</Text>
    </View>
  </QuestionDialog>
);

const styles = StyleSheet.create({
  page: { flex: 1 },
  card: { padding: 16, gap: 4, borderRadius: 12 },
  texts: { gap: 12 },
});
