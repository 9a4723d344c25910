import { Image } from "expo-image";
import { addToast, copyText, message } from "lib-native";
import { useState } from "react";
import { StyleSheet, View, type ImageSourcePropType } from "react-native";
import { Button, Text } from "react-native-paper";

import { bankPictures } from "../../assets/bank";
import type { BankTransferAccount } from "../store/orderRecords";

interface BankInfoProps extends BankTransferAccount {
  bankLogoWidth?: number;
  bankLogoHeight?: number;
}

const usualSide = 50;

function logoOf(bankLogo = ""): ImageSourcePropType | undefined {
  if (/^https?:\/\//.test(bankLogo)) return { uri: bankLogo };
  return Object.hasOwn(bankPictures, bankLogo)
    ? bankPictures[bankLogo as keyof typeof bankPictures]
    : undefined;
}

/** The account to transfer to. */
export function BankInfo(props: BankInfoProps) {
  const { bankLogo, bankName = "", accountName = "", bankAccount = "" } = props;
  const width = props.bankLogoWidth || usualSide;
  const height = props.bankLogoHeight || usualSide;
  // A name that leads to no picture leaves the former one in its place.
  const [shown, setShown] = useState(bankLogo);
  if (bankLogo !== shown && logoOf(bankLogo)) setShown(bankLogo);
  const logo = logoOf(shown);

  const copy = () =>
    copyText(bankAccount).then(
      () => addToast(message("9ufcus")),
      () => addToast(message("/qv1Zi")),
    );

  return (
    <View style={styles.card}>
      {logo && (
        <Image source={logo} contentFit="contain" testID="bank-logo" style={{ width, height }} />
      )}
      <Text variant="bodyMedium" style={styles.text}>
        {message("AS2UIr")} : {bankName}
      </Text>
      <Text variant="bodyMedium" style={styles.text}>
        {message("7ZYgKS")} : {accountName}
      </Text>
      <View style={styles.row}>
        <Text variant="bodyMedium" selectable>
          {message("mv9ENM")} : {bankAccount}
        </Text>
        <Button mode="contained" compact contentStyle={styles.button} onPress={() => void copy()}>
          Copy
        </Button>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  card: { alignItems: "center", gap: 8 },
  text: { textAlign: "center" },
  row: {
    flexDirection: "row",
    flexWrap: "wrap",
    alignItems: "center",
    justifyContent: "center",
    gap: 12,
  },
  button: { height: 44, paddingHorizontal: 8 },
});
