/*
 * Asks how much commission is to become coins. The state is one choice, an amount together with
 * the coins it makes. The two steps, the text field and the button for the whole balance each
 * replace it with a new one from coinChoice, and each render passes it through affordable before
 * it is shown. Confirming hands the amount up as text; the purchase is made by the page.
 */
import { Button, message, ownText, QuestionDialog, strings } from "lib-native";
import { useState } from "react";
import { StyleSheet, TextInput, View } from "react-native";
import { Text, useTheme, type MD3Theme } from "react-native-paper";

import type { CashCollectionInfo } from "../cashCollection";
import {
  affordable,
  openingChoice,
  stepCoins,
  typeCoins,
  wholeBalance,
  type CoinChoice,
} from "./coinChoice";
import { Step } from "./InputNumber";

interface CoinDialogProps {
  info: CashCollectionInfo;
  visible: boolean;
  onClose: () => void;
  /** Hears the amount as it stands in the field. */
  onConfirm: (amount: string) => void;
}

/** Commission into coins: how much, and what comes of it. */
export function CoinDialog({ info, visible, onClose, onConfirm }: CoinDialogProps) {
  const { colors } = useTheme<MD3Theme>();
  // Empty while the dialog is closed. The first visible render fills it, which React allows for a
  // component's own state, and the test for chosen keeps that from repeating.
  const [chosen, setChosen] = useState<CoinChoice>();
  // It opens anew each time.
  if (visible && !chosen) setChosen(openingChoice(info));
  // Measured against the info of this render, not that of the opening, because the account can be
  // read again under an open dialog. The fallback serves the renders in which nothing is chosen.
  const choice = affordable(chosen ?? openingChoice(info), info);
  // Without the clearing, the next opening would begin with the old amount instead of
  // openingChoice.
  const close = () => {
    setChosen(undefined);
    onClose();
  };

  return (
    <QuestionDialog
      visible={visible}
      title={message("5tNImB")}
      answers={[
        { text: message("jxD+iQ") },
        { text: message("6Ql6i3"), act: () => onConfirm(choice.amount) },
      ]}
      onClose={close}
    >
      <View style={styles.facts}>
        <Text>{`${message("ufDJ0M")}: ${info.spreadShareInfo?.balanceAmount ?? 0}${message("OxJPwL")}`}</Text>
        <Text>{`${message("tEGJHt")}: 1: ${info.exchangePointRate ?? ""}`}</Text>
      </View>
      <View style={styles.row}>
        <Step
          icon="minus"
          label={ownText("less")}
          onPress={() => setChosen(stepCoins(choice, -1, info))}
        />
        <TextInput
          accessibilityLabel={strings("member_balance")}
          inputMode="decimal"
          maxLength={20}
          value={choice.amount}
          onChangeText={(text) => setChosen(typeCoins(choice, text, info))}
          style={[styles.amount, { color: colors.onSurface, borderColor: colors.outline }]}
        />
        <Step
          icon="plus"
          label={ownText("more")}
          onPress={() => setChosen(stepCoins(choice, 1, info))}
        />
        <Text style={styles.result}>{`${message("OxJPwL")} = ${choice.coins || 0}Velko`}</Text>
      </View>
      <Button onPress={() => setChosen(wholeBalance(info))}>{message("3+uYnj")}</Button>
      <Text>{message("+hRzXm")} ?</Text>
    </QuestionDialog>
  );
}

const styles = StyleSheet.create({
  facts: { flexDirection: "row", flexWrap: "wrap", justifyContent: "space-between", columnGap: 16 },
  row: { flexDirection: "row", flexWrap: "wrap", alignItems: "center", gap: 8 },
  amount: {
    width: 80,
    height: 44,
    borderWidth: 1,
    borderRadius: 8,
    textAlign: "center",
    fontSize: 16,
  },
  result: { flexShrink: 1 },
});
