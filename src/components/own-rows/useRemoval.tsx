import { ConfirmPortal, strings, useOnePress, useSeen } from "lib-native";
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
  // In a scrolled list the answer may come up under the finger that has asked.
  const seen = useSeen(asked);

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
          if (!seen()) return;
          close();
          if (asked !== undefined) void send(asked);
        },
      }}
    />
  );
  return [setAsked, dialog, removing];
}
