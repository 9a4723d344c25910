/*
 * Draws the receiver of a checkout as a card with the consignee's name and nothing else. The
 * setter and addClick are part of the props but are not called, and the flush resolves at once
 * without a request.
 */
import { Text } from "react-native-paper";

import type { ReceiverForm } from "../../store/actions/address";
import type { CheckoutReceiver } from "../../store/orderRecords";
import { Card } from "./Card";

export const ReceiveAddress = (props: {
  defaultAddress: CheckoutReceiver;
  setDefaultAddress: (address: CheckoutReceiver) => void;
}) => (
  <Card>
    <Text>{props.defaultAddress.consignee}</Text>
  </Card>
);
export const flushReceiveAddressList = async () => undefined;
export default function Addrn(_props: { addClick: (form: ReceiverForm) => void }) {
  return <Text>Addrn</Text>;
}
