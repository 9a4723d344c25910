import { useLate } from "lib-native";

/** As the query library has it. */
interface Question {
  isPending: boolean;
  failureCount: number;
}

/**
 * Whether the answer for something that stands above other things is still on its way: once those are
 * there, nothing may push them from under the finger. Nobody waits for a second try, nor for ever.
 */
export function useIsComing({ isPending, failureCount }: Question): boolean {
  const comes = isPending && failureCount === 0;
  const isLate = useLate(comes);
  return comes && !isLate;
}
