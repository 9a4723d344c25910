import { useState } from "react";

import { message } from "../i18n/texts";
import type { ApiEnvelope } from "../request/createHttpClient";
import type { PromptModal } from "../dialogs/PromptPage";
import {
  addReceiverAddress,
  deleteReceiverAddress,
  modifyDefaultAddress,
  type ReceiverAddress,
  type ReceiverFields,
} from "./receivers";

/**
 * What a member can do with the addresses of a list, and the notice that tells why the server would
 * not have it. Each change tells whether it was made, and rejects when it got lost on its way.
 */
export function useAddressChanges(list: ReceiverAddress[], onChanged?: () => unknown) {
  const [promptModal, setPromptModal] = useState<PromptModal>({ visible: false });

  const settle = (envelope: ApiEnvelope) => {
    const changed = envelope.code === 0;
    if (changed) onChanged?.();
    else setPromptModal({ visible: true, title: message("5tNImB"), message: envelope.message });
    return changed;
  };

  return {
    promptModal,
    closePrompt: () => setPromptModal({ visible: false }),
    /** Somewhere parcels have to go: without a default so far, the new address becomes it. */
    add: async (fields: ReceiverFields) => {
      const isDefault = fields.isDefault || !list.some((each) => each.isDefault);
      return settle(await addReceiverAddress({ ...fields, isDefault }));
    },
    remove: async (id: ReceiverAddress["id"]) => settle(await deleteReceiverAddress(id)),
    makeDefault: async (id: ReceiverAddress["id"]) => settle(await modifyDefaultAddress(id)),
  };
}
