import { ConfirmPortal, strings, useOnePress } from "lib-native";
import { useState, type ReactNode } from "react";

/**
 * Asks before a row is removed: how to ask, the dialog to draw, and whether a removal is under way;
 * another one has to wait for it.
 */
export function useRemoval<Row>(
  question: string,
  remove: (row: Row) => Promise<unknown>,
): [ask: (row: Row) => void, dialog: ReactNode, removing: boolean] {
  const [asked, setAsked] = useState<Row>();
  const [send, removing] = useOnePress(remove);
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
  return [setAsked, dialog, removing];
}
