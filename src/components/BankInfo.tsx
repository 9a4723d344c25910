/*
 * Draws a transfer account's card with its bank's logo, given either as a web address or as the
 * name of a bundled picture.
 */
import { BankAccountCard } from "lib-native";
import { useState } from "react";
import type { ImageSourcePropType } from "react-native";

import { bankPictures } from "../../assets/bank";
import type { BankTransferAccount } from "../store/orderRecords";

interface BankInfoProps extends BankTransferAccount {
  bankLogoWidth?: number;
  bankLogoHeight?: number;
}

function logoOf(bankLogo = ""): ImageSourcePropType | undefined {
  if (/^https?:\/\//.test(bankLogo)) return { uri: bankLogo };
  // Only the table's own keys count; inherited names such as "constructor" lead to no picture.
  return Object.hasOwn(bankPictures, bankLogo)
    ? bankPictures[bankLogo as keyof typeof bankPictures]
    : undefined;
}

/** The account to transfer to. */
export function BankInfo({ bankLogo, bankLogoWidth, bankLogoHeight, ...account }: BankInfoProps) {
  // A name that leads to no picture leaves the former one in its place.
  const [shown, setShown] = useState(bankLogo);
  // Setting state while rendering makes React redraw at once. It ends there, because shown then
  // equals bankLogo.
  if (bankLogo !== shown && logoOf(bankLogo)) setShown(bankLogo);

  return (
    <BankAccountCard
      {...account}
      logo={logoOf(shown)}
      logoWidth={bankLogoWidth}
      logoHeight={bankLogoHeight}
      copy="Copy"
    />
  );
}
