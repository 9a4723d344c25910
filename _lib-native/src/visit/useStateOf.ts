import { useState } from "react";

/**
 * What a member has chosen by an answer: it begins anew with another one, and outlives the same one. What
 * comes late changes nothing that was chosen by a newer answer.
 */
export function useStateOf<Answer, State>(answer: Answer, begin: (answer: Answer) => State) {
  const [kept, setKept] = useState(() => ({ answer, state: begin(answer) }));
  const now = kept.answer === answer ? kept : { answer, state: begin(answer) };
  if (now !== kept) setKept(now);

  const change = (next: (state: State) => State) =>
    setKept((newest) =>
      newest.answer === answer ? { answer, state: next(newest.state) } : newest,
    );
  return [now.state, change] as const;
}
