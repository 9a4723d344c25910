/** A card of the member, or an application for one. Names are the server's. */
export interface WithdrawalCard {
  id: number | string;
  /** "SUCCESS": the member has the card. */
  status?: "PENDING_REVIEW" | "SUCCESS" | "REJECT";
  /** The card is in effect; before that it waits for it. */
  beOverdue?: boolean;
  /** Baht off the member's next draw. */
  nextAmount?: number | string;
  cardType?: CardType;
  source?: CardSource;
  validBeginDateTH?: string;
  validEndDateTH?: string;
  refuseReasonThText?: string;
  createDateTH?: string;
  cardDays?: number | string;
}

/** By the month, for half a year, or at a special price. */
export type CardType = "MONTH" | "HAIFYEAR" | "DISCOUNT";

/** How a card was come by. */
export type CardSource =
  | "CASH_BUY"
  | "WITHDRAW_BUY"
  | "PICKUP"
  | "LUMORA_NOT_LOGOFF"
  | "REWARD_EXCHANGE"
  | "BIRTHDAY"
  | "LOTTERY"
  | "WITHDRAW_PICKUP"
  | "WITHDRAW_LOTTERY";

/** Whether a member may have the free card; the "READY"s may. */
export type CardReceiveStatus =
  "NO_LOGIN" | "NO_AUTH" | "RECEIVED" | "INELIGIBLE" | "READY" | "READY_NEW";

/** What an application for a bought card names. */
export interface CardApplication {
  /** Where the server keeps the transfer slip. */
  photoPath: string;
  /** The days that the card is good for. */
  cardTypeValue: number | string;
  cardType?: CardType;
}
