import type { ReceiverFields } from "lib-native";
import { Text } from "react-native-paper";

interface AddrnProps {
  /** Gets the address once it is filled in; saving it is the checkout's matter. */
  addClick: (fields: ReceiverFields) => void;
}

/** The checkout's own form for an address. */
export default function Addrn(_props: AddrnProps) {
  return <Text>Addrn</Text>;
}
