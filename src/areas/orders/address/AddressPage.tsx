import { ReceiveAddress } from "lib-native";

/** The member's address book. */
export default function AddressPage() {
  return <ReceiveAddress />;
}
