import {
  addToast,
  FormScroll,
  message,
  navigate,
  onMemberLeft,
  ReceiveAddress,
  StandStill,
  type ReceiverAddress,
  receiverIn,
  recordsOf,
  Spinner,
  strings,
  TryAgain,
  useAddressesChanging,
  useOnePress,
  useStillOpen,
  useSeen,
} from "lib-native";
import { useEffect, useState } from "react";
import { StyleSheet, View } from "react-native";
import { Text, useTheme, type MD3Theme } from "react-native-paper";
import { useSafeAreaInsets } from "react-native-safe-area-context";

import { InputItem, Loading } from "../../components";
import { dispatchReceiverList } from "../../store/actions/address";
import { dispatchSettle, type SkuOrder } from "../../store/actions/order";
import { legacyStore } from "../../store/legacyStore";
import { useReturn } from "../../visit/useReturn";
import { acceptedPayload, useVisitData } from "../../visit/useVisitData";
import { getUserEmail, updateUserEmailInfo } from "../account/email";
import { PillButton } from "../shop/item/PillButton";
import { shopColors } from "../shop/item/shopColors";
import { isEmail } from "../../components/isEmail";

interface PurchaseSettleProps {
  route: { params?: Partial<SkuOrder> };
}

/** Where a product for nothing goes, and whom to write to. */
export default function PurchaseSettlePage({ route }: PurchaseSettleProps) {
  const { skuId = "", instalmentMethodId = "", quantity = 1 } = route.params ?? {};
  const { colors } = useTheme<MD3Theme>();
  const { bottom } = useSafeAreaInsets();
  const isOpen = useStillOpen();

  const checkout = useVisitData(async () =>
    acceptedPayload(
      await legacyStore.dispatch(dispatchSettle({ skuId, instalmentMethodId, quantity })),
    ),
  );
  const receivers = useVisitData(async () =>
    acceptedPayload(await legacyStore.dispatch(dispatchReceiverList())),
  );
  const stored = useVisitData(async () => {
    const { code, payload } = await getUserEmail();
    return code === 0 ? { email: payload ?? "" } : undefined;
  });

  /** What the member has chosen, typed and saved on this page. */
  const [own, setOwn] = useState<{ receiver?: ReceiverAddress; typed?: string; saved?: string }>(
    {},
  );
  const change = (part: typeof own) => setOwn((now) => ({ ...now, ...part }));
  useEffect(() => onMemberLeft(() => setOwn({})), []);

  // Without a default address the card leads to the form for the first one.
  const receiver = own.receiver ?? checkout.data?.defaultReceiver ?? {};
  const oldEmail = own.saved ?? stored.data?.email ?? "";
  const email = own.typed ?? oldEmail;

  // Nobody is told to fill in what is only on its way.
  const isComing = ({ data, failed }: typeof checkout | typeof stored) => !data && !failed;
  const waits = isComing(checkout) || (own.typed === undefined && isComing(stored));

  // The order may have been refused because the address is gone by now.
  const checkReceiver = async () => {
    const { code, payload } = await legacyStore.dispatch(dispatchReceiverList());
    if (code !== 0) return;
    const book = recordsOf(payload?.content);
    setOwn((now) => {
      const chosen = now.receiver ?? checkout.data?.defaultReceiver ?? undefined;
      const left = receiverIn(book, chosen);
      return left === chosen ? now : { ...now, receiver: left ?? {} };
    });
  };
  // The request layer has told the person what failed on its way.
  useReturn(() => void checkReceiver().catch(() => undefined));

  const load = () => {
    checkout.retry();
    receivers.retry();
    stored.retry();
  };

  // The way here lies under the same finger: a double tap must not go past the address unread.
  const seen = useSeen(!!checkout.data);
  const [goPay, busy] = useOnePress(async () => {
    if (!seen()) return;
    if (!email) return addToast(strings("limit_email_input"));
    if (!receiver.id) return addToast(strings("settle_receipt_add"));
    if (!isEmail(email)) return addToast(message("RxSmas"));
    if (email !== oldEmail) {
      const { code } = await updateUserEmailInfo(email);
      if (code !== 0) return;
      change({ saved: email });
    }
    if (!isOpen()) return;
    const item = recordsOf(recordsOf(checkout.data?.orders)[0]?.orderItemsVo)[0];
    navigate("AddPurchaseOrderInfo", {
      skuId,
      receiverId: receiver.id,
      thumbnail: item?.thumbnail,
      name: item?.name,
    });
  });
  const changingAddress = useAddressesChanging();

  if (!checkout.data && !receivers.data) {
    return <Loading onRetry={checkout.failed && receivers.failed ? load : undefined} />;
  }
  return (
    <View style={[styles.page, { backgroundColor: colors.elevation.level1 }]}>
      <FormScroll>
        <StandStill while={busy} style={styles.content}>
          {checkout.data && (
            <ReceiveAddress
              defaultAddress={receiver}
              setDefaultAddress={(address) => change({ receiver: { ...address } })}
            />
          )}
          {isComing(checkout) && (
            // Keeps the address's place: the field must not slip away from under the finger.
            <View style={[styles.coming, { backgroundColor: colors.surface }]}>
              <Spinner />
            </View>
          )}
          {checkout.failed && <TryAgain onPress={checkout.retry} />}
          <View style={[styles.email, { backgroundColor: colors.surface }]}>
            <Text variant="titleSmall">Email</Text>
            <InputItem
              value={email}
              disabled={busy}
              maxLength={110}
              placeholder={message("9H294K")}
              accessibilityLabel="Email"
              compStyle={styles.input}
              onInput={(typed) => change({ typed })}
            />
          </View>
        </StandStill>
      </FormScroll>
      <View style={[styles.footer, { paddingBottom: bottom, backgroundColor: colors.surface }]}>
        <PillButton
          text={message("oUf7sF")}
          color={shopColors.addToCart}
          loading={busy || changingAddress || waits}
          style={styles.take}
          onPress={() => {
            // Until the answer nobody knows where the parcel has to go.
            if (!changingAddress && !waits) void goPay();
          }}
        />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  content: { gap: 12, padding: 12 },
  coming: { height: 88, justifyContent: "center", borderRadius: 12 },
  email: {
    flexDirection: "row",
    alignItems: "center",
    gap: 16,
    paddingHorizontal: 16,
    borderRadius: 12,
  },
  input: { flex: 1, borderBottomWidth: 0 },
  footer: { paddingHorizontal: 16 },
  take: { marginVertical: 4 },
});
