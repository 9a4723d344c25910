import {
  acceptedPayload,
  addToast,
  FormScroll,
  message,
  navigate,
  ReceiveAddress,
  StandStill,
  receiverIn,
  recordsOf,
  retryAll,
  Spinner,
  stillMember,
  strings,
  TryAgain,
  useAddressesChanging,
  useMemberState,
  useOnePress,
  useReturn,
  useStillOpen,
  useSeen,
  useTerms,
  useVisitData,
  type ReceiverAddress,
} from "lib-native";
import { StyleSheet, View } from "react-native";
import { Text, useTheme, type MD3Theme } from "react-native-paper";
import { useSafeAreaInsets } from "react-native-safe-area-context";

import { InputItem, Loading } from "../../components";
import { dispatchSettle, type SkuOrder } from "../../store/actions/order";
import { legacyStore } from "../../store/legacyStore";
import { readAddressBook, receiverShown } from "../orders/address/addressBook";
import { getUserEmail, updateUserEmailInfo } from "../account/email";
import { isEmail } from "../account/isEmail";
import { PillButton } from "../shop/item/PillButton";
import { shopColors } from "../shop/item/shopColors";

interface PurchaseSettleProps {
  route: { params: SkuOrder };
}

/** Where a product for nothing goes, and whom to write to. */
export default function PurchaseSettlePage({ route }: PurchaseSettleProps) {
  const { colors } = useTheme<MD3Theme>();
  const { bottom } = useSafeAreaInsets();
  const isOpen = useStillOpen();

  const checkout = useVisitData(async () =>
    acceptedPayload(await legacyStore.dispatch(dispatchSettle(route.params))),
  );
  const receivers = useVisitData(readAddressBook);
  const stored = useVisitData(async () => {
    const { code, payload } = await getUserEmail();
    return code === 0 ? { email: payload ?? "" } : undefined;
  });

  /** The e-mail, as the member has typed it here, and as it was saved. */
  const [own, setOwn] = useMemberState<{ typed?: string; saved?: string }>({});
  const change = (part: typeof own) => setOwn((now) => ({ ...now, ...part }));
  const oldEmail = own.saved ?? stored.data?.email ?? "";
  const email = own.typed ?? oldEmail;

  const offered = checkout.data?.defaultReceiver ?? undefined;
  const [chosen, choose] = useMemberState<ReceiverAddress | undefined>(undefined);
  // Without a default address the card leads to the form for the first one.
  const receiver = chosen ?? offered ?? {};

  /** As the address book has it by now, for the page as well. */
  const readReceiver = async () => {
    const book = await readAddressBook();
    if (book) choose((now) => receiverIn(book, now ?? offered));
    return book && receiverIn(book, receiver);
  };
  const { askNow } = useTerms(receiver, readReceiver, { receiverOf: receiverShown });
  // The order may have been refused because the address is gone by now.
  useReturn(() => void readReceiver());

  // Nobody is told to fill in what is only on its way.
  const isComing = ({ data, failed }: typeof checkout | typeof stored) => !data && !failed;
  const waits = isComing(checkout) || (own.typed === undefined && isComing(stored));

  const load = retryAll(checkout.retry, receivers.retry, stored.retry);

  // The way here lies under the same finger: a double tap must not go past the address unread.
  const seen = useSeen(String(receiverShown(receiver)));
  const [goPay, busy] = useOnePress(async () => {
    if (!seen()) return;
    const isThere = stillMember();
    if (!email) return addToast(strings("limit_email_input"));
    if (!receiver.id) return addToast(strings("settle_receipt_add"));
    if (!isEmail(email)) return addToast(message("RxSmas"));
    const now = await askNow();
    if (!now?.id) return;
    if (email !== oldEmail) {
      const { code } = await updateUserEmailInfo(email);
      if (code !== 0 || !(await isThere())) return;
      change({ saved: email });
    }
    if (!isOpen()) return;
    const item = recordsOf(recordsOf(checkout.data?.orders)[0]?.orderItemsVo)[0];
    navigate("AddPurchaseOrderInfo", {
      skuId: route.params.skuId,
      receiverId: now.id,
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
          {checkout.data && <ReceiveAddress defaultAddress={receiver} setDefaultAddress={choose} />}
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
