import { StyleSheet, View } from "react-native";
import { Text } from "react-native-paper";

import type { ReceiverAddress } from "./receivers";

interface ReceiveAddressProps {
  /** Whom the checkout ships to. */
  defaultAddress?: ReceiverAddress;
  setDefaultAddress?: (address: ReceiverAddress) => void;
}

/** The checkout's card of the receiver; without one to change, all addresses of the member. */
export function ReceiveAddress({ defaultAddress }: ReceiveAddressProps) {
  return (
    <View style={styles.card}>
      <Text>{defaultAddress?.consignee}</Text>
      <Text>{defaultAddress?.areaName}</Text>
    </View>
  );
}

const styles = StyleSheet.create({ card: { padding: 16 } });
