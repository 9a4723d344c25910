/*
 * Saves a new delivery address through the legacy store and moves on to the address book only when
 * the server accepts it.
 */
import {
  flushReceiveAddressList,
  navigate,
  type ReceiverFields,
  refreshWhenLost,
  strings,
  useOnePress,
  useStillOpen,
  waitForRefreshes,
} from "lib-native";

import { dispatchaddReceiver } from "../../store/actions/address";
import { legacyStore } from "../../store/legacyStore";
import { ReceiverForm } from "./address/ReceiverForm";

/** A new address, and then the address book. */
export default function AddReceiverPage() {
  const isOpen = useStillOpen();

  const [save, saving] = useOnePress(async (fields: ReceiverFields, forget: () => void) => {
    const { code } = await refreshWhenLost(
      legacyStore.dispatch(dispatchaddReceiver(fields)),
      flushReceiveAddressList,
    );
    // A refusal leaves the form open with what was typed.
    if (code !== 0) return;
    await waitForRefreshes(flushReceiveAddressList());
    forget();
    // Whoever left while the save was running is not pulled to the address book.
    if (isOpen()) navigate("AddressPage");
  });

  return (
    <ReceiverForm
      submitText={strings("login_forget_next")}
      submitting={saving}
      onSubmit={(fields, forget) => void save(fields, forget)}
    />
  );
}
