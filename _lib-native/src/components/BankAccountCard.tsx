/*
 * Shows an account's logo, bank, holder and number, with a button that copies the number. Missing
 * texts become empty strings before anything is drawn, so the labels stay even where there is no
 * value. A press on the button hands the number to the clipboard, and the outcome is told by a
 * toast. The card keeps no state of its own.
 */
import { Image } from "expo-image";
import { StyleSheet, View, type ImageSourcePropType } from "react-native";
import { Text } from "react-native-paper";

import { message } from "../i18n/texts";
import { copyText } from "../platform/clipboard";
import { addToast } from "../toast/toast";
import { Button } from "./Button";

interface BankAccountCardProps {
  logo?: ImageSourcePropType;
  logoWidth?: number;
  logoHeight?: number;
  bankName?: string;
  accountName?: string;
  bankAccount?: string;
  /** What the button says that copies the number. */
  copy: string;
}

const usualSide = 50;

/** A bank account to transfer to. */
export function BankAccountCard(props: BankAccountCardProps) {
  const { logo, logoWidth, logoHeight, copy } = props;
  const { bankName = "", accountName = "", bankAccount = "" } = props;
  // Each side falls back by itself, and 0 counts as not given: a logoWidth of 120 without a height
  // gives 120 by 50.
  const width = logoWidth || usualSide;
  const height = logoHeight || usualSide;

  // Passing both handlers to one then gives each press a single toast, for success or for failure.
  // The number is copied alone, without the label drawn before it.
  const copyNumber = () =>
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
        <Button
          mode="contained"
          compact
          contentStyle={styles.button}
          onPress={() => void copyNumber()}
        >
          {copy}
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
  button: { paddingHorizontal: 8 },
});
