import {
  addAmounts,
  addToast,
  chunkUpload,
  message,
  ownText,
  recordsOf,
  RequireLogin,
  ScreenDialog,
  Spinner,
  tellWhenLost,
  TryAgain,
  useCurrentUserLogin,
  useOnePress,
  useOwnPlace,
} from "lib-native";
import { useState } from "react";
import { ScrollView, StyleSheet, View } from "react-native";
import { Button, Dialog, Divider, Text, useTheme, type MD3Theme } from "react-native-paper";

import { useBottomInset } from "../../../components";
import { BankInfo } from "../../../components/BankInfo";
import { useSlip } from "../../../components/slip/useSlip";
import {
  askBuyCouponMessage,
  flushBuyCouponMessage,
  flushBuyCouponRecordPage,
  useBuyCouponInfo,
  useBuyCouponMessage,
  useUploadCertificationMutation,
  type BuyCouponConfigVo,
  type BuyCouponInfo,
  type CouponType,
} from "../freeCoupons";
import { OfferRow } from "./OfferRow";
import { UploadCertification } from "./UploadCertification";

interface BuyCouponProps {
  /** From a link it may be any text, or missing. */
  route: { params?: { couponType?: string } };
}

/** Buys a coupon for draw bills: choose, transfer, show the slip. */
export default function BuyCouponScreen({ route }: BuyCouponProps) {
  const couponType = route.params?.couponType as CouponType;
  const memberId = useCurrentUserLogin().data?.payload?.id;
  const offered = useBuyCouponInfo(couponType, !!memberId);
  const { isError, isFetching, refetch } = offered;
  const [opened] = useState(Date.now);
  // What a former visit has left may name an account or a price that is none any more.
  const data = offered.dataUpdatedAt >= opened ? offered.data : undefined;
  const info = data?.payload;
  const offers = recordsOf(info?.buyCouponConfigVos);

  return (
    <RequireLogin>
      {info && offers.length > 0 ? (
        <BuyCoupon key={memberId} info={info} offers={offers} />
      ) : (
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
          {!data && isFetching && <Spinner />}
          {!isFetching && (isError || !!data?.code) && <TryAgain onPress={() => void refetch()} />}
        </View>
      )}
    </RequireLogin>
  );
}

/** The request layer says nothing of an upload that fails: an empty answer makes the slip tell. */
const uploadSlip = async (uri: string, { fileName }: { fileName?: string }) => {
  const file = await chunkUpload("lumora", "coupon", { uri, fileName }).catch(() => undefined);
  return { code: 0, payload: file };
};

function BuyCoupon({ info, offers }: { info: BuyCouponInfo; offers: BuyCouponConfigVo[] }) {
  const { colors } = useTheme<MD3Theme>();
  const bottom = useBottomInset();
  const { leave } = useOwnPlace();
  const [chosenId, setChosenId] = useState<BuyCouponConfigVo["id"]>();
  const [dialog, setDialog] = useState({ text: "", overlaps: false, visible: false });
  const purchase = useUploadCertificationMutation();
  const slip = useSlip({
    upload: uploadSlip,
  });

  // An offer may go off sale while the page is open.
  const chosen = offers.filter(({ id }) => id === chosenId);
  const couponConfigIds = chosen.map(({ id }) => id);
  const told = useBuyCouponMessage(couponConfigIds);
  const closeDialog = () => setDialog({ ...dialog, visible: false });

  const refresh = () => Promise.all([flushBuyCouponRecordPage(), flushBuyCouponMessage()]);

  const [submit, submitting] = useOnePress(async () => {
    closeDialog();
    if (!slip.address) return addToast(message("36tu1S"));
    if (couponConfigIds.length === 0) return addToast(message("gjLojo"));
    const reply = await tellWhenLost(
      purchase.mutateAsync({ couponConfigIds, certificationUrl: slip.address }),
      refresh,
      message("oHbqv+"),
    );
    // A refusal may come from a purchase that is under review already: browsers send a request again
    // that got no answer.
    void refresh();
    if (reply.code !== 0) return reply.message && addToast(reply.message);
    addToast(message("zRlexp"));
    leave();
  });

  const [confirm, confirming] = useOnePress(async () => {
    // What speaks against the choice may still be on its way, or have got lost after a purchase.
    const reply =
      told.isFetching || told.isError || !!told.data?.code
        ? await askBuyCouponMessage(couponConfigIds).catch(() => undefined)
        : told.data;
    const { errorReviewMessage, errorOverlapMessage } = reply?.payload ?? {};
    const text = errorReviewMessage || errorOverlapMessage;
    if (text) setDialog({ text, overlaps: !errorReviewMessage, visible: true });
    else await submit();
  });

  const busy = confirming || submitting;

  return (
    <>
      <ScrollView
        // What is on its way must stay what is shown.
        pointerEvents={busy ? "none" : "auto"}
        contentContainerStyle={styles.content}
      >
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
      </ScrollView>
      <Button
        mode="contained"
        loading={busy}
        disabled={busy || slip.uploading}
        style={[styles.confirm, { marginBottom: 12 + bottom }]}
        contentStyle={styles.button}
        onPress={() => void confirm()}
      >
        {message("7HDCCc")}
      </Button>
      <ScreenDialog visible={dialog.visible} onDismiss={closeDialog}>
        <Dialog.Title>{message("5tNImB")}</Dialog.Title>
        <Dialog.Content>
          <Text variant="bodyMedium">{dialog.text}</Text>
        </Dialog.Content>
        <Dialog.Actions>
          <Button contentStyle={styles.action} onPress={closeDialog}>
            {message(dialog.overlaps ? "1pbFvL" : "6Ql6i3")}
          </Button>
          {dialog.overlaps && (
            <Button contentStyle={styles.action} onPress={() => void submit()}>
              {message("cNL3v3")}
            </Button>
          )}
        </Dialog.Actions>
      </ScreenDialog>
    </>
  );
}

const styles = StyleSheet.create({
  content: { gap: 12, padding: 16 },
  nothing: { marginTop: 88, textAlign: "center" },
  confirm: { marginTop: 8, marginHorizontal: 16 },
  button: { height: 48 },
  action: { height: 44 },
});
