import {
  addAmounts,
  addToast,
  Button,
  chunkUpload,
  failAfter,
  message,
  ownText,
  QuestionDialog,
  recordsOf,
  RequireLogin,
  Spinner,
  StandStill,
  TryAgain,
  useCurrentUserLogin,
  useMemberState,
  useOnePress,
  useOwnPlace,
  useThisVisit,
  useWrite,
} from "lib-native";
import { useState } from "react";
import { ScrollView, StyleSheet, View } from "react-native";
import { Divider, Text, useTheme, type MD3Theme } from "react-native-paper";

import { useBottomInset } from "../../../components";
import { BankInfo } from "../../../components/BankInfo";
import { useSlip, type Slip } from "../../../components/slip/useSlip";
import {
  askBuyCouponMessage,
  buyCouponRecords,
  buyCoupons,
  flushBuyCouponInfo,
  flushBuyCouponMessage,
  flushBuyCouponRecordPage,
  useBuyCouponInfo,
  type BuyCouponConfigVo,
  type BuyCouponInfo,
  type CouponType,
} from "../freeCoupons";
import { OfferRow } from "./OfferRow";
import { UploadCertification } from "./UploadCertification";

interface BuyCouponScreenProps {
  /** From a link it may be any text, or missing. */
  route: { params?: { couponType?: string } };
}

/** Buys a coupon for draw bills: choose, transfer, show the slip. */
export default function BuyCouponScreen({ route }: BuyCouponScreenProps) {
  const couponType = route.params?.couponType as CouponType;
  const memberId = useCurrentUserLogin().data?.payload?.id;
  // Kept here, because the rest of the page goes while a login has run out.
  const [chosenId, setChosenId] = useMemberState<BuyCouponConfigVo["id"] | undefined>(undefined);
  const slip = useSlip({
    upload: async (uri, { fileName }) => {
      const file = await chunkUpload("lumora", "coupon", { uri, fileName }).catch(() => undefined);
      // A login that has run out lets no upload through, and this leads to a new one.
      if (!file) await flushBuyCouponInfo();
      // The request layer says nothing of an upload that fails: an empty answer makes the slip tell.
      return { code: 0, payload: file };
    },
  });

  return (
    <RequireLogin>
      <Offers key={memberId} couponType={couponType} {...{ slip, chosenId, setChosenId }} />
    </RequireLogin>
  );
}

interface Purchase {
  slip: Slip;
  chosenId?: BuyCouponConfigVo["id"];
  setChosenId: (id?: BuyCouponConfigVo["id"]) => void;
}

function Offers({ couponType, ...purchase }: Purchase & { couponType: CouponType }) {
  const offered = useThisVisit(useBuyCouponInfo(couponType));
  const { terms: info, onRetry } = offered;
  const offers = recordsOf(info?.buyCouponConfigVos);

  if (info && offers.length > 0) {
    return <BuyCoupon {...purchase} info={info} offers={offers} isSameNow={offered.isSameNow} />;
  }
  return (
    <View style={styles.content}>
      <Text variant="titleLarge">{message("1qd62P")}</Text>
      <Text variant="bodyLarge" style={styles.nothing}>
        {/* A link may name no such type. */}
        {couponType === "PRE_SALE"
          ? message("lFqNct")
          : couponType === "IMMEDIATELY"
            ? message("TdzR2K")
            : ownText("nothingYet")}
      </Text>
      {info === undefined && !onRetry && <Spinner />}
      {onRetry && <TryAgain onPress={onRetry} />}
    </View>
  );
}

/** So long a press waits to hear what speaks against the purchase. */
const patience = 10_000;

interface BuyCouponProps extends Purchase {
  info: BuyCouponInfo;
  offers: BuyCouponConfigVo[];
  isSameNow: () => Promise<boolean>;
}

function BuyCoupon(props: BuyCouponProps) {
  const { slip, chosenId, setChosenId, info, offers, isSameNow } = props;
  const { colors } = useTheme<MD3Theme>();
  const bottom = useBottomInset();
  const { leave } = useOwnPlace();
  const [obstacle, setObstacle] = useState<{ text: string; overlaps: boolean }>();

  // An offer may go off sale while the page is open.
  const chosen = offers.filter(({ id }) => id === chosenId);
  const couponConfigIds = chosen.map(({ id }) => id);

  const [buy, buying] = useWrite(`coupon ${couponConfigIds.join()}`, () => ({
    prepare: isSameNow,
    send: () => buyCoupons({ couponConfigIds, certificationUrl: slip.address }),
    // A refusal may come from a purchase that is under review already.
    changes: () =>
      Promise.all([flushBuyCouponRecordPage(), flushBuyCouponMessage(), flushBuyCouponInfo()]),
    records: buyCouponRecords,
    spent: () => {
      slip.clear();
      setChosenId(undefined);
    },
    done: () => message("zRlexp"),
    next: () => {
      addToast(message("zRlexp"));
      leave();
    },
  }));

  const submit = () => {
    if (!slip.address) addToast(message("36tu1S"));
    else if (couponConfigIds.length === 0) addToast(message("gjLojo"));
    else void buy();
  };

  const [confirm, confirming] = useOnePress(async () => {
    // Comes before everything else: whoever presses before they have paid still has their money. What speaks
    // against the choice may have changed since it was made; without an answer the server decides.
    const answer = failAfter(patience, askBuyCouponMessage(couponConfigIds));
    const reply = await answer.catch(() => undefined);
    const { errorReviewMessage, errorOverlapMessage } = reply?.payload ?? {};
    const text = errorReviewMessage || errorOverlapMessage;
    if (text) setObstacle({ text, overlaps: !errorReviewMessage });
    else submit();
  });

  const busy = confirming || buying;

  return (
    <>
      <ScrollView>
        <StandStill while={busy} style={styles.content}>
          <Text variant="titleLarge">{message("1qd62P")}</Text>
          {offers.map((offer) => (
            <OfferRow
              key={offer.id}
              offer={offer}
              chosen={offer.id === chosenId}
              onChoose={() => setChosenId(offer.id)}
            />
          ))}
          <Text variant="titleMedium" style={{ color: colors.primary }}>
            {message("JYb2Rs", { totalAmount: addAmounts(...chosen.map(({ amount }) => amount)) })}
          </Text>
          <Divider />
          <BankInfo
            bankLogo={info.bankLogo}
            bankName={info.bankName}
            accountName={info.company}
            bankAccount={info.bankAccountNumber}
            bankLogoWidth={60}
            bankLogoHeight={60}
          />
          <Text variant="bodySmall" style={{ color: colors.error }}>
            {message("1Dkvu8")}
          </Text>
          <UploadCertification slip={slip} />
        </StandStill>
      </ScrollView>
      <Button
        mode="contained"
        loading={busy}
        disabled={busy || slip.uploading}
        style={[styles.confirm, { marginBottom: 12 + bottom }]}
        onPress={() => void confirm()}
      >
        {message("7HDCCc")}
      </Button>
      <QuestionDialog
        visible={!!obstacle}
        title={message("5tNImB")}
        text={obstacle?.text}
        answers={
          obstacle?.overlaps
            ? [{ text: message("1pbFvL") }, { text: message("cNL3v3"), act: submit }]
            : [{ text: message("6Ql6i3") }]
        }
        onClose={() => setObstacle(undefined)}
      />
    </>
  );
}

const styles = StyleSheet.create({
  content: { gap: 12, padding: 16 },
  nothing: { marginTop: 88, textAlign: "center" },
  confirm: { marginTop: 8, marginHorizontal: 16 },
});
