import { ConfirmPortal, strings, useOnePress } from "lib-native";
import { useState, type ReactNode } from "react";

/** Asks before a row is removed: how to ask, and the dialog to draw. */
export function useRemoval<Row>(
  question: string,
  remove: (row: Row) => Promise<unknown>,
): [ask: (row: Row) => void, dialog: ReactNode] {
  const [asked, setAsked] = useState<Row>();
  const [send] = useOnePress(remove);
  const close = () => setAsked(undefined);

  const dialog = (
    <ConfirmPortal
      visible={asked !== undefined}
      confirmModal={{
        title: strings("public_action_deleteTip"),
        message: question,
        cancelText: strings("public_action_cancel"),
        confirmText: strings("public_action_confirm"),
        cancel: close,
        confirm: () => {
          close();
          if (asked !== undefined) void send(asked);
        },
      }}
    />
  );
  return [setAsked, dialog];
}
