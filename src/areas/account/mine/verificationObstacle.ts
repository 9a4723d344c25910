import { strings } from "lib-native";

import type { RejectAgainDayInfo } from "../../credit/verification/rejectionQueries";

/** Why the member cannot send the verification now; nothing when the way is free. */
export function verificationObstacle(
  status: string | null | undefined,
  rejection: RejectAgainDayInfo | null | undefined,
): string | undefined {
  if (status === "AUTH_ING" || status === "AGAIN_AUTH") return strings("credit_auth_AUTH_ING");
  return (rejection?.againDay ?? 0) > 0 ? rejection?.reason || undefined : undefined;
}
