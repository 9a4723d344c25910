/*
 * Takes the slip for chosen draw bills, or lets coins pay them, and submits that to the server.
 * The page component settles which bills are meant and whether a reduction may apply; Upload then
 * reads the terms, works out the sums and sends. sumsOf serves both the display and the check
 * before sending, so the amount shown and the amount compared follow the same rule. After a
 * submission the slip count rises, which makes the list of bills begin anew, and a dialog offers
 * the way on.
 */
import {
  accAdd,
  acceptedPayload,
  addToast,
  baht,
  compareAmounts,
  FloatServiceButtons,
  message,
  plainBaht,
  refreshCoins,
  StandStill,
  strings,
  useBackOrNewDay,
  useVisitData,
  useWrite,
  type Amount,
  useServiceRoom,
} from "lib-native";
import { useState } from "react";
import { ScrollView, StyleSheet, View } from "react-native";
import { Surface, Text, useTheme, type MD3Theme } from "react-native-paper";

import { MainButton, Loading } from "../../../components";
import { AmountLine } from "../../../components/AmountLine";
import { BeginAt } from "../../../components/BeginAt";
import { SlipBlock } from "../../../components/slip/SlipBlock";
import { slipRefusals, useSlip } from "../../../components/slip/useSlip";
import { dispatchPublicUpload, photoForm } from "../../../store/actions/order";
import {
  dispatchNorepaymentList,
  dispatchUploadWith,
  withdrawalPointAmount,
} from "../../../store/actions/withdraw";
import { legacyStore } from "../../../store/legacyStore";
import { DeductionCheckbox } from "../../orders/order-upload/DeductionCheckbox";
import { refreshDraws } from "../refreshDraws";
import { usePromotionLeave } from "../usePromotionLeave";
import { countDrawProof, drawBillRecords } from "./drawProofs";
import type { DrawPointsDeduction, Id, RepaymentConfirmInfo } from "./repaymentRecords";
import { toTransfer } from "./repaymentSums";
import { UploadedDialog } from "./UploadedDialog";
import { joinedIds } from "./withIds";

/**
 * Another page passes the ids as a list along with the reduction. A link delivers them as text,
 * for example several ids joined by commas.
 */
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
  // One joined text serves as the form that is sent, as part of the write's name and as the test
  // for having any bills. Without ids the member is sent to the page where bills are chosen.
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

interface UploadProps {
  ids: string;
  derateAmount?: Amount;
  needRepaymentAmount?: Amount;
}

interface Terms {
  /** The servers take no slip for these bills. */
  isRefused: boolean;
  deduction: DrawPointsDeduction;
  /** What was granted, as long as it holds. */
  reduction: Pick<RepaymentConfirmInfo, "derateAmount" | "needRepaymentAmount">;
}

/**
 * Stands in until the terms are read, so that the hooks below can run with plain values. It counts
 * as refused and therefore can never enable the confirm button.
 */
const noTerms: Terms = { isRefused: true, deduction: {}, reduction: {} };

/**
 * Reads the coins' terms and, if a reduction was announced, the list of bills as well. Sums passed
 * in by the previous page are not used as figures; the reduction comes from this fresh list, or is
 * empty.
 */
async function readTerms(withdrawalBillIds: string, isReduced: boolean): Promise<Terms> {
  const { dispatch } = legacyStore;
  // Both requests run side by side. Without a reduction the second place is simply undefined, and
  // the optional access below then counts it as no refusal.
  const [deduction, list] = await Promise.all([
    dispatch(withdrawalPointAmount<DrawPointsDeduction>({ withdrawalBillIds })),
    // Only the list of the bills tells whether a reduction still holds.
    isReduced ? dispatch(dispatchNorepaymentList<RepaymentConfirmInfo>()) : undefined,
  ]);
  return {
    isRefused: deduction.code !== 0 || !!list?.code,
    deduction: acceptedPayload(deduction) ?? {},
    reduction: (list && acceptedPayload(list)) ?? {},
  };
}

/** What the member transfers, and what the coins do about it. */
function sumsOf({ deduction, reduction }: Terms, ticked: boolean) {
  const { points, full, nonAmountTotal, shareBillMomentDeductAmount } = deduction;
  // A tick alone is not enough. If terms read later bring no coins, a tick that is still set
  // changes neither the sum nor the coins that are sent.
  const withCoins = ticked && compareAmounts(points, 0) > 0;
  // With coins the server's own remainder counts. Without them the share earned by a moment is
  // taken off here: 2,955 less 15 gives 2,940. The reduction comes off afterwards in both cases,
  // and the result does not go below 0.
  const due = withCoins
    ? deduction.amountAfterDeduction
    : accAdd(nonAmountTotal, -accAdd(shareBillMomentDeductAmount, 0));
  return {
    toPay: toTransfer(due, reduction.derateAmount),
    coins: withCoins ? (points ?? 0) : 0,
    /** Nothing is left that a slip could prove. */
    byCoins: withCoins && !!full,
  };
}

function Upload({ ids, derateAmount, needRepaymentAmount }: UploadProps) {
  const { colors } = useTheme<MD3Theme>();
  // On a low screen the amount to transfer must come out from behind the service buttons.
  const paddingBottom = useServiceRoom();
  const { leave, popup } = usePromotionLeave("Lumora", true);
  const [integralDeduction, setIntegralDeduction] = useState(false);
  const [modelVisible, setModelVisible] = useState(false);
  // One sum above zero is enough to ask for the list again. The two values are used for nothing
  // else in this component.
  const isReduced = [derateAmount, needRepaymentAmount].some((sum) => compareAmounts(sum, 0) > 0);
  const { data, failed, retry, refresh, isSameNow } = useVisitData(
    () => readTerms(ids, isReduced),
    {
      isRefusal: ({ isRefused }) => isRefused,
      // Judges the terms with the coins as they are ticked now. These are the sums that must be
      // unchanged for a slip to go out.
      sumsOf: (terms) => sumsOf(terms, integralDeduction),
    },
  );
  const terms = data ?? noTerms;
  const { deduction, reduction } = terms;
  const { points, nonAmountTotal, shareBillMomentDeductAmount } = deduction;
  // Computed anew on each render, so a tick or fresh terms show at once and cannot disagree with a
  // stored sum.
  const { toPay, coins, byCoins } = sumsOf(terms, integralDeduction);

  const slip = useSlip({
    upload: (uri) => legacyStore.dispatch(dispatchPublicUpload(photoForm(uri))),
    refused: slipRefusals(),
  });

  const pointsOnChange = (ticked: boolean) => {
    setIntegralDeduction(ticked);
    // Coins that pay everything hide the slip block, so a slip picked before is dropped. Unticking
    // them brings the block back empty, and the member has to pick a slip again.
    if (ticked && deduction.full) slip.clear();
  };

  // Before sending, isSameNow asks whether the sums still hold. If a reduction has ended
  // meanwhile, nothing is sent, the member learns of the new amount and has to press once more.
  const [send, sending] = useWrite(`slip for draws ${ids}`, () => ({
    prepare: isSameNow,
    // The path is empty when coins pay everything. Coins for a part go along with the slip and do
    // not replace it.
    send: () =>
      legacyStore.dispatch(
        dispatchUploadWith({
          photoPath: byCoins ? "" : slip.address,
          withdrawalBillIds: ids,
          consumptionPoints: coins,
        }),
      ),
    changes: () => {
      // Raising the count gives the list of bills a new key. If that page lies below this one, it
      // begins anew and no longer offers bills by what it had read before.
      countDrawProof();
      return Promise.all([refresh(), refreshDraws(), refreshCoins()]);
    },
    records: drawBillRecords,
    // Slip and coins have served their purpose once they are sent; emptying both keeps them out of
    // a further submission.
    spent: () => {
      slip.clear();
      setIntegralDeduction(false);
    },
    done: () => strings("credentials_have_been_uploaded"),
    // The page stays where it is, with the dialog above it. Where to go from here is the member's
    // choice there.
    next: () => setModelVisible(true),
  }));
  useBackOrNewDay(refresh, sending);

  const confirm = () => {
    // While the picture is still on its way there is no address yet, and the message about a
    // lacking slip would be wrong.
    if (slip.uploading) return;
    // Either a slip or coins for the full sum will do. With coins for a part, byCoins is false and
    // the slip is still asked for.
    if (slip.address || byCoins) void send();
    else addToast(strings("withdraw_upload_tip"));
  };

  // This return has to come after the hooks, because React needs them to run in the same order on
  // each render.
  if (!data) return <Loading onRetry={failed ? retry : undefined} />;
  return (
    <View style={[styles.page, { backgroundColor: colors.background }]}>
      <ScrollView>
        <StandStill while={sending} style={[styles.content, { paddingBottom }]}>
          {!byCoins && (
            <Surface elevation={1} style={styles.card}>
              <SlipBlock slip={slip} />
            </Surface>
          )}
          <Surface elevation={1} style={styles.card}>
            <AmountLine
              label={strings("member_plan_reimbursement")}
              amount={baht(nonAmountTotal ?? 0)}
            />
            {compareAmounts(reduction.needRepaymentAmount, 0) > 0 && (
              <AmountLine label={message("snbk4T")} amount={baht(reduction.needRepaymentAmount)} />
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
              amount={baht(toPay)}
            />
          </Surface>
          <Text variant="bodyMedium" style={{ color: colors.error }}>
            {message("5fnN00")}
          </Text>
          <MainButton
            text={strings("public_action_confirm")}
            loading={sending}
            disabled={terms.isRefused || slip.uploading}
            compStyle={styles.button}
            onClick={confirm}
          />
        </StandStill>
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
