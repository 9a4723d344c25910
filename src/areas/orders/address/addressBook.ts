import { recordsOf, stillMember, type ReceiverAddress } from "lib-native";

import { dispatchReceiverList } from "../../../store/actions/address";
import { legacyStore } from "../../../store/legacyStore";

/** The member's addresses as they are now; nothing where no good answer comes, or for whoever comes next. */
export async function readAddressBook(): Promise<ReceiverAddress[] | undefined> {
  const isThere = stillMember();
  // The request layer has told the person what failed on its way.
  const reply = await legacyStore.dispatch(dispatchReceiverList()).catch(() => undefined);
  return reply?.code === 0 && (await isThere()) ? recordsOf(reply.payload?.content) : undefined;
}

/** Whom a parcel goes to, as far as a checkout tells. */
export const receiverShown = (receiver: ReceiverAddress | undefined) => [
  receiver?.consignee,
  receiver?.phone,
  receiver?.areaName,
  receiver?.address,
];
