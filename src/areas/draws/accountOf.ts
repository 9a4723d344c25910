import type { WithdrawBankCard } from "../../store/withdrawRecords";

/** Where money would go, as the forms for it name the account. */
export const accountOf = (card: WithdrawBankCard | null | undefined) => [
  card?.bankName,
  card?.bankNo,
];
