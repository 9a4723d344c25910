import { StyleSheet } from "react-native";
import { Checkbox } from "react-native-paper";

interface DeductionCheckboxProps {
  label: string;
  checked: boolean;
  onChange: (checked: boolean) => void;
}

/** Whether the member's coins pay a part. */
export function DeductionCheckbox({ label, checked, onChange }: DeductionCheckboxProps) {
  return (
    <Checkbox.Item
      mode="android"
      position="leading"
      label={label}
      status={checked ? "checked" : "unchecked"}
      style={styles.row}
      labelStyle={styles.label}
      onPress={() => onChange(!checked)}
    />
  );
}

const styles = StyleSheet.create({
  row: { paddingHorizontal: 0, paddingVertical: 4, marginLeft: -8 },
  label: { textAlign: "left" },
});
