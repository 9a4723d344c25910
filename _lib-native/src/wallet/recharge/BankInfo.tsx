import type { ImageSourcePropType } from "react-native";

import { BankAccountCard } from "../../components/BankAccountCard";
import { getImages } from "../../images/nativeImages";

interface BankInfoProps {
  /** An address, or a name in the app's table of pictures. */
  bankLogo: string;
  bankName: string;
  accountName: string;
  bankAccount: string;
  bankLogoWidth?: number;
  bankLogoHeight?: number;
}

const logoOf = (logo: string): ImageSourcePropType | undefined =>
  /^https?:\/\//.test(logo) ? { uri: logo } : getImages(logo);

/** The account that coins are paid into. */
export const BankInfo = ({
  bankLogo,
  bankLogoWidth,
  bankLogoHeight,
  ...account
}: BankInfoProps) => (
  <BankAccountCard
    {...account}
    logo={logoOf(bankLogo)}
    logoWidth={bankLogoWidth}
    logoHeight={bankLogoHeight}
    copy="COPY"
  />
);
