import { useState } from "react";

import { message } from "../i18n/texts";
import type { ApiEnvelope } from "../request/createHttpClient";
import type { PromptModal } from "./PromptPage";
import { refreshWhenLost } from "../query/refreshWhenLost";
import {
  addReceiverAddress,
  deleteReceiverAddress,
  modifyDefaultAddress,
  type ReceiverAddress,
  type ReceiverFields,
} from "./receivers";

/**
 * What a member can do with the addresses of a list, and the notice that tells why the server would
 * not have it. Each change tells whether it was made, and rejects when it got lost on its way; it may
 * have been made all the same, so `onChanged` hears of that, too.
 */
export function useAddressChanges(list: ReceiverAddress[], onChanged?: () => unknown) {
  const [promptModal, setPromptModal] = useState<PromptModal>({ visible: false });

  const settle = async (change: Promise<ApiEnvelope>) => {
    const envelope = await refreshWhenLost(change, () => onChanged?.());
    const changed = envelope.code === 0;
    if (changed) onChanged?.();
    // Whoever is led to the login page need not be told to go there.
    else if (envelope.code !== -2) {
      setPromptModal({ visible: true, title: message("5tNImB"), message: envelope.message });
    }
    return changed;
  };

  return {
    promptModal,
    closePrompt: () => setPromptModal({ visible: false }),
    /** Somewhere parcels have to go: without a default so far, the new address becomes it. */
    add: async (fields: ReceiverFields) => {
      const isDefault = fields.isDefault || !list.some((each) => each.isDefault);
      return settle(addReceiverAddress({ ...fields, isDefault }));
    },
    remove: (id: ReceiverAddress["id"]) => settle(deleteReceiverAddress(id)),
    makeDefault: (id: ReceiverAddress["id"]) => settle(modifyDefaultAddress(id)),
  };
}
