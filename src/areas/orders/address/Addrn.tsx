import { strings, type ReceiverFields } from "lib-native";

import { ReceiverForm } from "./ReceiverForm";

interface AddrnProps {
  adding: boolean;
  /** Gets the address once it is filled in; saving it is the checkout's matter, and to `forget` it then. */
  addClick: (fields: ReceiverFields, forget: () => void) => void;
}

/** The checkout's own form for an address, which the checkout takes as its receiver. */
export default function Addrn({ adding, addClick }: AddrnProps) {
  return (
    <ReceiverForm
      phoneMaxLength={10}
      submitText={strings("receive_add_use")}
      submitting={adding}
      // The checkout finds the new address by its being the default one.
      onSubmit={(fields, forget) => addClick({ ...fields, isDefault: true }, forget)}
    />
  );
}
