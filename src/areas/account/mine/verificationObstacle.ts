import { strings } from "lib-native";

import type { RejectPostAgainDayInfo } from "../../credit/rejectPostAgainDay";

/** Why the member cannot send the verification now; nothing when the way is free. */
export function verificationObstacle(
  status: string | null | undefined,
  rejection: RejectPostAgainDayInfo | undefined,
): string | undefined {
  if (status === "AUTH_ING" || status === "AGAIN_AUTH") return strings("credit_auth_AUTH_ING");
  return (rejection?.againDay ?? 0) > 0 ? rejection?.reason || undefined : undefined;
}
