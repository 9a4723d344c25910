/*
 * Lists a member's unpaid draw bills, lets them tick bills and use coins or coupons, and hands the
 * ticked bills to the upload page. readBills feeds Repayment, which shows a loading view, an empty
 * notice or Bills. Bills keeps ticks, coins and coupon results together in one state object, and
 * the functions from repaymentSums turn it into the next one. Ticks and coins stay on this page,
 * while a coupon is spent on the server first and then taken into that state.
 */
import { useNavigation } from "@react-navigation/native";
import {
  addToast,
  FloatServiceButtons,
  navigate,
  plainBaht,
  recordsOf,
  strings,
  stringsOf,
  useBackOrNewDay,
  useIsComing,
  useReturn,
  useStateOf,
  useVisitData,
  useWrite,
} from "lib-native";
import { useRef, useState } from "react";
import { ScrollView, StyleSheet, View } from "react-native";
import { Surface, Text, useTheme, type MD3Theme } from "react-native-paper";

import { Loading, Nodata, Popup, scalePx2dp } from "../../../components";
import { BankInfo } from "../../../components/BankInfo";
import {
  dispatchCouponDeduction,
  dispatchHistoryDetail,
  dispatchNorepaymentList,
} from "../../../store/actions/withdraw";
import { legacyStore } from "../../../store/legacyStore";
import { flushMemberFreeCoupons } from "../../campaigns/freeCoupons";
import { MomentShareText, useMomentShareText } from "../MomentShareText";
import { BillRows } from "./BillRows";
import { Coupons } from "./Coupons";
import { couponLabel, Deductions } from "./Deductions";
import { drawBillRecords, useDrawProofs } from "./drawProofs";
import { Footer } from "./Footer";
import { HistorySheet } from "./HistorySheet";
import type { BillDetails, BillLine, Id, RepaymentConfirmInfo } from "./repaymentRecords";
import {
  beginRepayment,
  couponTarget,
  takeCoupon,
  toggleBill,
  toggleCoins,
  toTransfer,
} from "./repaymentSums";

/** The draws to be paid back. Once a slip may have arrived, the page begins anew. */
export default function RepaymentPage() {
  // A new count is a new key, so React drops the old Repayment with its ticks, coins and coupon
  // results and mounts another that reads the bills afresh.
  return <Repayment key={useDrawProofs()} />;
}

/**
 * A refused request does not throw here: its code travels on, and info becomes an empty object.
 * The caller tells refusal from an empty list by the code, since both leave it without bills.
 */
async function readBills(): Promise<{ code: number; info: RepaymentConfirmInfo }> {
  const request = dispatchNorepaymentList<RepaymentConfirmInfo>();
  const { code, payload, message: refusal } = await legacyStore.dispatch(request);
  // This code alone also leads to the Login page, one second after the toast if there is one.
  // Other refusals just go back to the caller.
  if (code === -2) {
    if (refusal) addToast(refusal);
    // Also for who has left the page by then.
    setTimeout(() => navigate("Login"), 1000);
  }
  return { code, info: (code === 0 && payload) || {} };
}

function Repayment() {
  const { colors } = useTheme<MD3Theme>();
  const { data, failed, retry, refresh } = useVisitData(readBills, {
    isRefusal: ({ code }) => code !== 0,
  });
  useBackOrNewDay(refresh);
  // There is no data before the first answer, and recordsOf also has to cope with a null list,
  // because some and length are used on its result.
  const bills = recordsOf(data?.info.withdrawalBillJsonVoList);
  const underReview = bills.some(({ certificateUpload }) => certificateUpload);
  // The review may be over by now. Otherwise what was chosen here stays.
  useReturn(() => {
    if (underReview) void refresh();
  });

  // This is false while nothing has been read, too. That is why the empty notice below also asks
  // for data; otherwise it would show beside the loading view.
  const hasBills = bills.length > 0;
  return (
    <View style={[styles.page, { backgroundColor: colors.background }]}>
      {!data && <Loading onRetry={failed ? retry : undefined} />}
      {data && hasBills && <Bills info={data.info} reload={refresh} />}
      {data && !hasBills && (
        <>
          <Nodata />
          <FloatServiceButtons />
        </>
      )}
      <HistorySheet />
    </View>
  );
}

interface BillsProps {
  info: RepaymentConfirmInfo;
  reload: () => Promise<unknown>;
}

function Bills({ info, reload }: BillsProps) {
  // The state starts from what beginRepayment makes of the bills. The info itself stays as the
  // server sent it and still supplies the reduction, the coupons and the bank account.
  const [repayment, setRepayment] = useStateOf(info, beginRepayment);
  const { list } = repayment;
  const [showDetails, detailsSheet] = useDetails();
  // Above the coupons, it would put another one under the finger, and a press spends it at once.
  const isMomentComing = useIsComing(useMomentShareText("BILL"));

  // Spends one coupon on one bill. While the request is out, usingCoupon disables the coupons and
  // the footer, so the member cannot go on to the upload page with a sum that is about to change.
  const [spendCoupon, usingCoupon] = useWrite(
    "coupon on a draw bill",
    (billId: Id, couponId: Id, channel?: string) => ({
      send: () => legacyStore.dispatch(dispatchCouponDeduction({ billId, couponId })),
      // What an accepted one takes off is shown as such, until the bills are read the next time.
      changes: (refused) => Promise.all([flushMemberFreeCoupons(), refused && reload()]),
      records: drawBillRecords,
      // The page holds no input that belongs to a coupon, so there is nothing to empty here.
      spent: () => undefined,
      done: ({ payload }) => `${couponLabel(channel)} -${plainBaht(payload as number)}`,
      // The updater form matters, as ticks may have changed while the request was out. takeCoupon
      // then works on the current list: if the bill is no longer ticked, the sum stays as it is
      // and the coupon counts once the bill is ticked again.
      next: ({ payload }) =>
        setRepayment((now) => takeCoupon(now, billId, payload as number, channel)),
    }),
  );

  // The member picks a coupon, not a bill. couponTarget finds the bill from the ticks, going by
  // the ticked one furthest down, and its two text results mean that no request is sent.
  const deductionCoupon = (couponId: Id, channel?: string) => {
    const target = couponTarget(list);
    if (target === "none ticked") addToast(strings("member_free_coupon_bill_select_message"));
    else if (target === "none left") addToast(strings("member_free_coupon_bill_used_message"));
    else void spendCoupon(target.id, couponId, channel);
  };

  // Passes on the ids and the reduction, but no total. The upload page uses the reduction's sums
  // just to see whether there is one, and then reads its own figures.
  const toRepayment = () => {
    const withIds = list.filter(({ checked }) => checked).map(({ id }) => id);
    // These come from the bills as read, so neither ticks nor coins nor a coupon used since then
    // has changed them.
    const { derateAmount, needRepaymentAmount } = info;
    if (withIds.length === 0) addToast(strings("withdraw_select_upload_tip"));
    else navigate("WithUploadPage", { withIds, derateAmount, needRepaymentAmount });
  };

  return (
    <>
      <View style={styles.page}>
        <ScrollView showsVerticalScrollIndicator={false} contentContainerStyle={styles.content}>
          <BillRows
            bills={list}
            onToggle={(id) => setRepayment((now) => toggleBill(now, id))}
            onOpen={showDetails}
          />
          <Deductions info={info} repayment={repayment} onCoins={() => setRepayment(toggleCoins)} />
          <Surface elevation={1} style={styles.account}>
            <BankInfo
              bankLogo={info.bankLogo}
              bankName={info.bankName}
              accountName={info.company}
              bankAccount={info.bankAccountNumber}
              bankLogoWidth={50}
              bankLogoHeight={50}
            />
          </Surface>
          <MomentShareText source="BILL" />
          {repayment.couponsShow && !isMomentComing && (
            <Coupons
              coupons={recordsOf(info.memberFreeCouponList)}
              busy={usingCoupon}
              deduction={deductionCoupon}
            />
          )}
        </ScrollView>
        <FloatServiceButtons />
      </View>
      <Footer
        total={toTransfer(repayment.amount, info.derateAmount)}
        underReview={list.some(({ certificateUpload }) => certificateUpload)}
        busy={usingCoupon}
        uploadRepayment={toRepayment}
      />
      {detailsSheet}
    </>
  );
}

/** How one bill has come about, in a sheet; only the bill tapped last shows. */
function useDetails() {
  const navigation = useNavigation();
  // A ref, because a running request must see the latest number and not the one from its own
  // render. Raising it also causes no new render.
  const newest = useRef(0);
  const [able, setAble] = useState(false);
  const [lines, setLines] = useState<BillLine[]>([]);

  const show = async (billId: Id) => {
    // Tapping one bill and then another gives the requests 1 and 2. If the answer to 1 comes last,
    // it finds 2 here and is dropped, so the sheet keeps the lines of the second bill.
    const number = ++newest.current;
    const { payload } = await legacyStore.dispatch(dispatchHistoryDetail<BillDetails>({ billId }));
    // Whoever has gone on meanwhile does not find the sheet open on coming back.
    if (!payload || number !== newest.current || !navigation.isFocused()) return;
    // Until this point the lines of the previous bill are kept, also while the sheet is closed.
    // They are replaced in the same go as the sheet opens.
    setLines(recordsOf(payload.withdrawalBillDetails));
    setAble(true);
  };

  // The hook returns the sheet as an element, and Bills has to render it; calling the opener alone
  // would change state without showing anything.
  const sheet = (
    <Popup visible={able} onClose={() => setAble(false)}>
      <ScrollView style={styles.details}>
        {lines.map((line) => (
          <View key={line.id} style={styles.line}>
            <View style={styles.lineText}>
              <Text variant="bodyLarge">
                {stringsOf("withdraw_repaytype_", line.detailCategory ?? "")}
              </Text>
              <Text variant="bodySmall" style={styles.date}>
                {line.operationTypeDateTH}
              </Text>
            </View>
            <Text variant="titleMedium">{line.amount}฿</Text>
          </View>
        ))}
      </ScrollView>
    </Popup>
  );
  // The request layer has told the person what failed on its way.
  return [(billId: Id) => void show(billId).catch(() => undefined), sheet] as const;
}

const styles = StyleSheet.create({
  page: { flex: 1, overflow: "hidden" },
  // Room to scroll the last buttons away from the floating ones.
  content: { gap: 16, paddingHorizontal: "5%", paddingTop: 16, paddingBottom: 88 },
  account: { padding: 16, borderRadius: 12 },
  details: { height: scalePx2dp(300) },
  line: {
    flexDirection: "row",
    alignItems: "center",
    justifyContent: "space-between",
    gap: 12,
    paddingVertical: 10,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: "#D0C5B4",
  },
  lineText: { flexShrink: 1, gap: 2 },
  date: { color: "#7A7A7A" },
});
