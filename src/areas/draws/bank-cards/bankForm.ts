import type { BankCardFields } from "../../../store/actions/withdraw";
import type { WithdrawBankCard } from "../../../store/withdrawRecords";
import { BANKS, bankTitle, findBank, OTHER_BANK } from "./banks";

/** What the member has chosen and typed. */
export interface BankForm {
  /** The chosen row of the table; empty before the choice. */
  bankName: string;
  /** The bank is not in the table, and `otherBank` is its name. */
  other: boolean;
  otherBank: string;
  bankNo: string;
  code: string;
}

export const emptyForm: BankForm = {
  bankName: "",
  other: false,
  otherBank: "",
  bankNo: "",
  code: "",
};

export const sentFields = ({ other, otherBank, bankName, bankNo, code }: BankForm) =>
  ({ bankNo, code, bankName: other ? otherBank : bankName }) satisfies BankCardFields;

/** How many digits the account number must have, and the hint that says so; most banks want as many as the first. */
export function numberRule({ other, bankName }: BankForm): { message: string; bankNoSize: number } {
  const bank = other ? OTHER_BANK : (findBank(bankName) ?? BANKS[0]!);
  return bank.bankNoSize > 0 ? bank : { message: "", bankNoSize: 0 };
}

export const chosenTitle = ({ bankName }: BankForm) =>
  bankName === OTHER_BANK.name ? OTHER_BANK.title : bankTitle(bankName);

/** A card as the form shows it; before it is there, only the field for a name of one's own. */
export function formOf(card?: WithdrawBankCard): BankForm {
  if (!card) return { ...emptyForm, other: true };
  const { bankName = "", bankNo = "" } = card;
  const bank = findBank(bankName);
  return {
    bankName: bank?.name ?? OTHER_BANK.name,
    other: !bank,
    otherBank: bank ? "" : bankName,
    bankNo,
    code: card.code ?? "",
  };
}

export function isUnchanged(form: BankForm, card: WithdrawBankCard): boolean {
  const { bankName, bankNo, code } = sentFields(form);
  return (
    bankName === (card.bankName ?? "") &&
    bankNo === (card.bankNo ?? "") &&
    code === (card.code ?? "")
  );
}
