import { strings, useOnePress, useQuestion } from "lib-native";
import type { ReactNode } from "react";

/**
 * Asks before a row is removed: how to ask, the dialog to draw, and whether a removal is under way;
 * another one has to wait for it.
 */
export function useRemoval<Row>(
  question: string,
  remove: (row: Row) => Promise<unknown>,
): [ask: (row: Row) => void, dialog: ReactNode, removing: boolean] {
  const [ask, dialog] = useQuestion();
  const [send, removing] = useOnePress(remove);

  const askRemoval = (row: Row) =>
    ask({
      title: strings("public_action_deleteTip"),
      text: question,
      answers: [
        { text: strings("public_action_cancel") },
        { text: strings("public_action_confirm"), act: () => void send(row) },
      ],
      dismissable: false,
    });
  return [askRemoval, dialog, removing];
}
