import type { Amount } from "lib-native";

type Id = number | string;

/** A bank account of the member's own that money can be paid out to. */
export interface WithdrawBankCard {
  id: Id;
  /** The bank's name in the table of banks, or as the member typed it. */
  bankName?: string;
  bankNo?: string;
  /** The account number as the server hides it. */
  maskBankNo?: string;
  /** The branch code: four digits, kept as text. */
  code?: string | null;
  /** How the last payout to it went. */
  transferResult?: "SUCCESS" | "ERROR" | null;
  /** Whether the bank is one that payouts are made to without delay. */
  standard?: boolean;
  selected?: boolean;
}

export interface BankCardList {
  withdrawBankCardList?: WithdrawBankCard[] | null;
  marqueeContent?: string | null;
}

/** The terms of a draw to one bank card. */
export interface WithdrawalPageInfo {
  availableWithdrawalBalance?: Amount;
  minimumBorrowingAmount?: Amount;
  /** The fee of a draw: a rate for each baht, and a fixed amount. */
  borrowingRate?: Amount;
  systemServiceAmount?: Amount;
  /** The same for 15 days, which are offered where this rate is above nothing. */
  borrowingRate15?: Amount;
  systemServiceAmount15?: Amount;
  estimatedRepaymentDate?: string;
  estimatedRepaymentDate15?: string;
  /** There while the member holds a member card. */
  withdrawalCard?: object | null;
  /** What a member card takes off the fee. */
  cardAmount?: Amount;
  /** The price of a member card that is bought along with the draw. */
  cardBuyAmount?: Amount;
  buyAgain?: boolean;
  /** Why this member cannot draw now. */
  errorMessage?: string | null;
  nextCardAmount?: Amount;
  cardCountMessage?: string | null;
  memberDayMessage?: string | null;
  withdrawBankCard?: WithdrawBankCard | null;
}

export interface DrawForm {
  captcha: string;
  amount: string;
  bankCardId: number;
  /** Names the SMS code that was sent; empty where none was asked for. */
  phoneCaptchaId: string;
  repaymentPeriod: "7" | "15";
  /** Whether a member card is bought along with the draw. */
  innerCard: boolean;
  newCard: "newCard";
  rejectSource: "newApp";
}

export interface DrawApplication {
  id: Id;
  applicationAmount?: Amount;
  createdDateTH?: string;
  state?: string;
  rejectionReason?: string | null;
}
