import { addToast, message, strings, useQuestion, type Question } from "lib-native";
import type { ReactNode } from "react";

import type { BankCardFault } from "./bankCardFault";

/** How a form says what is wrong with a card: in a toast, or in a dialog where digits are missing. */
export function useFaultNotice(): {
  tell: (fault: BankCardFault, bankNoSize: number) => void;
  ask: (question: Question) => void;
  dialog: ReactNode;
} {
  const [ask, dialog] = useQuestion();

  const tell = (fault: BankCardFault, bankNoSize: number) => {
    if (fault !== "length") return addToast(strings(fault));
    ask({
      title: message("V80bWD"),
      text: message("6WBQCw", { bankNoSize }),
      answers: [{ text: message("5O2NOV") }],
    });
  };
  return { tell, ask, dialog };
}
