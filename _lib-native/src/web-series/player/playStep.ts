export type Direction = "next" | "previous";

/** What the player, or a swipe, asks its screen for. */
export interface PlayStepRequest {
  currentWebShortsId?: string;
  /** Where a swipe goes. */
  direction?: Direction;
  /** A film has ended that does not repeat. */
  needNextPlayItem?: boolean;
}
