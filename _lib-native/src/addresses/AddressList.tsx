/*
 * Shows the address book as a page of its own, with the question before a deletion and the
 * server's refusals on top. Deleting takes two steps: a row puts its id into `leaving`, and the
 * request goes out when the dialog is confirmed. A new default is sent at once. No rows are
 * changed by hand here; each change invalidates the list query, and the new list arrives through
 * `query`.
 */
import { useState } from "react";
import { ScrollView, StyleSheet } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";

import { recordsOf } from "../json/parseJson";
import { LoadingPage } from "../components/LoadingPage";
import { message } from "../i18n/texts";
import { AddressListPage } from "./AddressListPage";
import { ConfirmPortal } from "./ConfirmPortal";
import { PromptPage } from "./PromptPage";
import { useReceiverAddressList, type ReceiverAddress } from "./receivers";
import { useAddressChanges } from "./useAddressChanges";
import { useRetry } from "../visit/useRetry";

/** The member's address book. */
export default function AddressList() {
  const { bottom } = useSafeAreaInsets();
  const query = useReceiverAddressList();
  const onRetry = useRetry(query);
  const list = recordsOf(query.data?.payload?.content);
  const { promptModal, closePrompt, ...changes } = useAddressChanges(list);
  // The address that the question is about; `undefined` keeps the dialog shut.
  const [leaving, setLeaving] = useState<ReceiverAddress["id"]>();
  const stay = () => setLeaving(undefined);

  const remove = async (id: ReceiverAddress["id"]) => {
    // A refusal by the server resolves to false, so the question closes then too and leaves the
    // notice to tell why. Only a rejection skips the next step.
    await changes.remove(id);
    // By now the question may be about another address.
    setLeaving((now) => (now === id ? undefined : now));
  };

  if (!query.data) return <LoadingPage onRetry={onRetry} />;
  return (
    <ScrollView contentContainerStyle={[styles.content, { paddingBottom: bottom + 16 }]}>
      <AddressListPage
        list={list}
        onAddAddress={changes.add}
        onDelAddress={setLeaving}
        onUpdateDefault={(id) => void changes.makeDefault(id).catch(() => undefined)}
      />
      <PromptPage promptModal={promptModal} modalAction={closePrompt} />
      <ConfirmPortal
        visible={leaving !== undefined}
        confirmModal={{
          title: message("hAKUTE"),
          message: message("vP2j46"),
          cancelText: message("jxD+iQ"),
          confirmText: message("7HDCCc"),
          cancel: stay,
          // A request that got lost leaves the question open for another try.
          confirm: () => void remove(leaving).catch(() => undefined),
        }}
      />
    </ScrollView>
  );
}

const styles = StyleSheet.create({ content: { padding: 16 } });
