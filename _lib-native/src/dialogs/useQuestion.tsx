import { useState, type ReactNode } from "react";

import { QuestionDialog, type Question } from "./QuestionDialog";

/**
 * For a question that is asked in passing: the function that asks it, and the dialog to draw. Its answers
 * act on what the page knew when it was asked.
 */
export function useQuestion(): [ask: (question: Question) => void, dialog: ReactNode] {
  const [asked, setAsked] = useState<Question>();
  const dialog = (
    <QuestionDialog
      answers={[]}
      {...asked}
      visible={!!asked}
      question={asked}
      onClose={() => setAsked(undefined)}
    />
  );
  return [setAsked, dialog];
}
