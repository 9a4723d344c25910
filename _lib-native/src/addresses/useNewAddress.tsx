/*
 * Holds the draft of a new address in the place the caller provides. The draft alone decides
 * whether the window shows: opening sets one, closing drops it.
 */
import type { ReactNode } from "react";

import { message } from "../i18n/texts";
import { useMemberState, type KeptOnPage } from "../user/useMemberState";
import { AddressAddPage } from "./AddressAddPage";
import { AddressWindow } from "./AddressWindow";
import type { ReceiverFields } from "./receivers";
import { blankAddress, type NewAddress } from "./useAreaChoice";

/** What opens the window with the form for a new address, and that window, which the page has to draw. */
export function useNewAddress(
  kept: KeptOnPage<NewAddress | undefined>,
  onAddAddress: (fields: ReceiverFields) => Promise<boolean>,
): [open: () => void, window: ReactNode] {
  const [form, setForm] = useMemberState(kept);
  // Without a draft, visible turns false and the form is no longer drawn.
  const close = () => setForm(undefined);

  // A change that arrives after closing finds no draft and leaves it undefined, so it cannot
  // reopen the window.
  const window = (
    <AddressWindow visible={!!form} title={message("Ra7aUH")} onClose={close}>
      {form && (
        <AddressAddPage
          form={form}
          onChange={(next) => setForm((now) => now && next(now))}
          onAddAddress={onAddAddress}
          onClose={close}
        />
      )}
    </AddressWindow>
  );
  // Spreads a fresh copy, so edits of an earlier draft do not return.
  return [() => setForm({ ...blankAddress, isDefault: true }), window];
}
