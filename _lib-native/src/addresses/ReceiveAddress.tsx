import { StyleSheet, View } from "react-native";

import type { ReceiverAddress } from "./receivers";
import { loadable } from "../guards/loadable";

const AddressReceipt = loadable(
  () => import("./AddressReceipt"),
  () => <View style={styles.card} />,
);
const AddressList = loadable(() => import("./AddressList"));

interface ReceiveAddressProps {
  /** Whom a checkout ships to; without a `consignee`, nobody yet. */
  defaultAddress?: ReceiverAddress | null;
  setDefaultAddress?: (address: ReceiverAddress) => void;
}

/** The card of a checkout's receiver; without one to change, the member's address book. */
export function ReceiveAddress({ defaultAddress, setDefaultAddress }: ReceiveAddressProps) {
  if (!defaultAddress || !setDefaultAddress) return <AddressList />;
  return <AddressReceipt defaultAddress={defaultAddress} setDefaultAddress={setDefaultAddress} />;
}

const styles = StyleSheet.create({ card: { height: 72 } });
