import type { StringKey } from "lib-native";

import type { BankCardFields } from "../../../store/actions/withdraw";

/** What is wrong with a bank card: a text to show, or that its number has not so many digits as the bank's. */
export type BankCardFault = StringKey | "length";

type Check = (fields: BankCardFields, bankNoSize: number) => BankCardFault | false;

const noNumber: Check = ({ bankNo }) => bankNo === "" && "withdraw_addbank_bankNo";
const notDigits: Check = ({ bankNo }) => /\D/.test(bankNo) && "withdraw_bankNoAllNumberMessage";
const wrongLength: Check = ({ bankNo }, size) => size > 0 && bankNo.length !== size && "length";
const noName: Check = ({ bankName }) => bankName === "" && "withdraw_addbank_bankName";
const branchLength: Check = ({ code }) =>
  code.length !== 4 && "withdraw_bank_BranchNumberNullmessage";
const branchDigits: Check = ({ code }) => /\D/.test(code) && "withdraw_bank_fourMemberMessage";

const firstOf =
  (...checks: Check[]) =>
  (fields: BankCardFields, bankNoSize: number): BankCardFault | undefined => {
    for (const check of checks) {
      const fault = check(fields, bankNoSize);
      if (fault) return fault;
    }
    return undefined;
  };

export const newCardFault = firstOf(
  noNumber,
  notDigits,
  wrongLength,
  noName,
  branchLength,
  branchDigits,
);

/** A changed card with an empty number hears first of the digits that are missing. */
export const changedCardFault = firstOf(
  notDigits,
  wrongLength,
  noName,
  noNumber,
  branchLength,
  branchDigits,
);
