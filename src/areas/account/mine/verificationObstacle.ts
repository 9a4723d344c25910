import type { RejectAgainDayInfo } from "../../credit/verification/rejectionQueries";

/**
 * Why the member cannot send the verification now; nothing when the way is free. Each page has its
 * own words for one that is under review.
 */
export function verificationObstacle(
  status: string | null | undefined,
  rejection: RejectAgainDayInfo | null | undefined,
  underReview: string,
): string | undefined {
  if (status === "AUTH_ING" || status === "AGAIN_AUTH") return underReview;
  return (rejection?.againDay ?? 0) > 0 ? rejection?.reason || undefined : undefined;
}
