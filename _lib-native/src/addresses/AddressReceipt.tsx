/*
 * Shows whom a checkout ships to and opens the address book over it. The address belongs to the
 * checkout: it comes in as `defaultAddress` and leaves through `setDefaultAddress`. Changes made
 * in the list or the form run through `useAddressChanges`, which then calls `takeDefault` to find
 * out the default and pass it up. A press on the card opens the list, or the form for a first
 * address where there is no `consignee`.
 */
import { useEffect, useRef } from "react";
import { StyleSheet, View } from "react-native";
import { Icon, Text, TouchableRipple, useTheme, type MD3Theme } from "react-native-paper";

import { Button } from "../components/Button";
import { recordsOf } from "../json/parseJson";
import { LoadingPage } from "../components/LoadingPage";
import { message, strings } from "../i18n/texts";
import { AddressListPage } from "./AddressListPage";
import { PromptPage } from "./PromptPage";
import { AddressWindow } from "./AddressWindow";
import { areaFirst } from "./placeText";
import {
  askDefaultReceiver,
  listedDefault,
  useReceiverAddressList,
  type ReceiverAddress,
} from "./receivers";
import { useAddressChanges } from "./useAddressChanges";
import type { NewAddress } from "./useAreaChoice";
import { useNewAddress } from "./useNewAddress";
import { stillMember } from "../user/owner";
import { KeptOnPage, useMemberState } from "../user/useMemberState";
import { useRetry } from "../visit/useRetry";

interface AddressReceiptProps {
  defaultAddress: ReceiverAddress;
  setDefaultAddress: (address: ReceiverAddress) => void;
}

const listIsOpen = new KeptOnPage<boolean>(false);
const firstAddress = new KeptOnPage<NewAddress | undefined>(undefined);

/**
 * Whom a checkout ships to. The card shows what the checkout holds, never a copy of its own; after
 * each change of the address book the checkout gets the default address that the server names.
 */
export default function AddressReceipt({ defaultAddress, setDefaultAddress }: AddressReceiptProps) {
  const [isOpen, setOpen] = useMemberState(listIsOpen);
  const close = () => setOpen(false);
  const query = useReceiverAddressList();
  const onRetry = useRetry(query);
  const list = recordsOf(query.data?.payload?.content);
  const takeDefault = useTakeDefault(defaultAddress, setDefaultAddress);
  // `takeDefault` runs after a change that was made and after one whose answer got lost, but not
  // after a refusal, which leaves the default as it was.
  const { promptModal, closePrompt, ...changes } = useAddressChanges(list, takeDefault);
  const [addFirst, form] = useNewAddress(firstAddress, changes.add);

  return (
    <>
      <ReceiverCard
        address={defaultAddress}
        onPress={() => (defaultAddress.consignee ? setOpen(true) : addFirst())}
      />
      <AddressWindow visible={isOpen} title={strings("receive_list")} onClose={close}>
        {query.data ? (
          <AddressListPage
            list={list}
            onAddAddress={changes.add}
            onDelAddress={(id) => void changes.remove(id).catch(() => undefined)}
            onUpdateDefault={(id) => void changes.makeDefault(id).catch(() => undefined)}
            onCancel={close}
          />
        ) : (
          <>
            <LoadingPage onRetry={onRetry} />
            <Button mode="outlined" onPress={close}>
              {message("SmBcVU")}
            </Button>
          </>
        )}
      </AddressWindow>
      {form}
      <PromptPage promptModal={promptModal} modalAction={closePrompt} />
    </>
  );
}

/** Hands the server's default address over where it is another one than the checkout holds by then. */
function useTakeDefault(shown: ReceiverAddress, handOver: (address: ReceiverAddress) => void) {
  // Number of the latest run. If two changes follow each other quickly, run 1 finds 2 here when
  // its reply comes and hands nothing over, so a late reply cannot replace a newer one.
  const newest = useRef(0);
  // A run can outlast the drawing that began it; through the ref it compares with the address that
  // the checkout holds by then, not with the one from its start.
  const shownId = useRef(shown.id);
  useEffect(() => {
    shownId.current = shown.id;
  }, [shown.id]);

  const take = (address: ReceiverAddress) => {
    // Ids are compared as text, so 7 and "7" are the same address, and a missing id equals another
    // missing one. An empty record therefore changes nothing in a checkout that has no address
    // yet.
    if (String(address.id ?? "") !== String(shownId.current ?? "")) handOver(address);
  };

  return async () => {
    const number = ++newest.current;
    // Taken before the request and awaited after it; where it answers false, the reply is dropped.
    const isThere = stillMember();
    // Nobody who saw the change in the list shall order to the former address meanwhile.
    const listed = listedDefault();
    // A list without a default, or one still marked stale, hands over nothing here and leaves the
    // matter to the server's reply.
    if (listed) take(listed);
    const reply = await askDefaultReceiver().catch(() => undefined);
    // The number is compared last, after the second wait, so that a change begun during that wait
    // counts too. A lost or refused request leaves the checkout with what it has.
    if (reply?.code !== 0 || !(await isThere()) || number !== newest.current) return;
    // Without a default the payload is empty, and the checkout gets a record without `consignee`,
    // which turns the card into the invitation to add an address.
    take(reply.payload ?? {});
  };
}

interface ReceiverCardProps {
  address: ReceiverAddress;
  onPress: () => void;
}

function ReceiverCard({ address, onPress }: ReceiverCardProps) {
  const { colors } = useTheme<MD3Theme>();
  const { consignee, phone } = address;

  return (
    <TouchableRipple
      accessibilityRole="button"
      borderless
      style={[styles.card, { backgroundColor: colors.surface }]}
      onPress={onPress}
    >
      <View style={styles.row}>
        <Icon
          source={consignee ? "map-marker" : "plus-circle-outline"}
          size={24}
          color={colors.primary}
        />
        <View style={styles.text}>
          {consignee ? (
            <>
              <View style={styles.receiver}>
                <Text variant="titleSmall" style={styles.name}>
                  {consignee}
                </Text>
                <Text style={{ color: colors.onSurfaceVariant }}>{phone}</Text>
              </View>
              <Text>{areaFirst(address)}</Text>
            </>
          ) : (
            <Text variant="titleSmall">{message("9BnM7D")}</Text>
          )}
        </View>
        <Icon source="chevron-right" size={22} color={colors.onSurfaceVariant} />
      </View>
    </TouchableRipple>
  );
}

const styles = StyleSheet.create({
  card: { borderRadius: 12 },
  row: {
    flexDirection: "row",
    alignItems: "center",
    gap: 12,
    minHeight: 64,
    paddingHorizontal: 16,
    paddingVertical: 12,
  },
  text: { flex: 1, gap: 4 },
  receiver: { flexDirection: "row", gap: 12 },
  name: { flexShrink: 1 },
});
