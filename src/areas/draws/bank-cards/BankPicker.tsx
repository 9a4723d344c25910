/*
 * Shows a popup list of banks and hands the whole chosen `Bank` record to the caller. The row for
 * a bank outside the table is added last and goes through the same `onPick` as the others. Nothing
 * here keeps state, and a pick does not call `onClose`, so the caller must turn `visible` off
 * itself.
 */
import { strings } from "lib-native";
import { ScrollView, StyleSheet } from "react-native";
import { Text, TouchableRipple } from "react-native-paper";

import { Popup, scalePx2dp } from "../../../components";
import { BANKS, OTHER_BANK, type Bank } from "./banks";

interface BankPickerProps {
  visible: boolean;
  onPick: (bank: Bank) => void;
  onClose: () => void;
}

export function BankPicker({ visible, onPick, onClose }: BankPickerProps) {
  return (
    <Popup visible={visible} onClose={onClose}>
      <Banks onPick={onPick} />
    </Popup>
  );
}

/**
 * Bank names serve as the React keys, so no two rows may share one.
 */
const Banks = ({ onPick }: Pick<BankPickerProps, "onPick">) => (
  <ScrollView style={styles.list}>
    <Text variant="titleMedium" style={styles.title}>
      {strings("public_choose")}
    </Text>
    {[...BANKS, OTHER_BANK].map((bank) => (
      <TouchableRipple
        key={bank.name}
        accessibilityRole="button"
        style={styles.row}
        onPress={() => onPick(bank)}
      >
        <Text variant="bodyLarge">{bank.title}</Text>
      </TouchableRipple>
    ))}
  </ScrollView>
);

const styles = StyleSheet.create({
  list: { height: scalePx2dp(300) },
  title: { textAlign: "center", paddingBottom: 8 },
  row: { minHeight: 48, justifyContent: "center", paddingVertical: 8 },
});
