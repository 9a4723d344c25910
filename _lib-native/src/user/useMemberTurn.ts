import { useEffect, useState } from "react";

import { onMemberLeft } from "./currentUser";

/**
 * Rises when a member has left the phone: the `key` of a form, so that what they typed is not for
 * whoever comes next. Who logs in again, or is known late, goes on typing.
 */
export function useMemberTurn(): number {
  const [turn, setTurn] = useState(0);
  useEffect(() => onMemberLeft(() => setTurn((now) => now + 1)), []);
  return turn;
}
