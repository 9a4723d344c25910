import { navigate } from "lib-native";

import type { WithdrawBankCard } from "../../../store/withdrawRecords";

/** What the money is that goes to the bank card: a draw, or cash for invitations. A link may name neither. */
export type PageType = "withdrawal" | "cashcollection";

/** Why a card is to be changed. */
export type BankIssueType = "NORMAL" | "WITHDRAWAL_ERROR" | "NO_CODE" | "NO_STANDARD";

/** With the card chosen, on to the form for the amount. */
export function toNextPage({ id: bankCardId }: WithdrawBankCard, pageType?: string): void {
  if (pageType === "withdrawal") navigate("WithIndexPage", { bankCardId });
  if (pageType === "cashcollection") navigate("CashcollectionWithIndexPage", { bankCardId });
}
