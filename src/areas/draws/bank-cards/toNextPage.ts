import { navigate } from "lib-native";

import type { WithdrawBankCard } from "../../../store/withdrawRecords";

/** With the card chosen, on to the form for the amount. */
export function toNextPage({ id: bankCardId }: WithdrawBankCard, pageType?: string): void {
  if (pageType === "withdrawal") navigate("WithIndexPage", { bankCardId });
  if (pageType === "cashcollection") navigate("CashcollectionWithIndexPage", { bankCardId });
}
