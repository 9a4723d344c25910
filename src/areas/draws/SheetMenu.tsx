import { strings } from "lib-native";
import { StyleSheet, View } from "react-native";
import { Text, TouchableRipple } from "react-native-paper";

import { Popup } from "../../components";

interface SheetMenuProps {
  visible: boolean;
  onClose: () => void;
  entries: { label: string; onPress: () => void }[];
}

/** The ways on from a page, in a sheet over it; the last one closes it. */
export function SheetMenu({ visible, onClose, entries }: SheetMenuProps) {
  return (
    <Popup visible={visible} onClose={onClose}>
      {entries.map(({ label, onPress }) => (
        <Entry key={label} label={label} onPress={onPress} />
      ))}
      <View style={styles.rule} />
      <Entry label={strings("public_action_cancel")} onPress={onClose} />
    </Popup>
  );
}

const Entry = ({ label, onPress }: SheetMenuProps["entries"][number]) => (
  <TouchableRipple accessibilityRole="button" style={styles.entry} onPress={onPress}>
    <Text variant="bodyLarge" style={styles.text}>
      {label}
    </Text>
  </TouchableRipple>
);

const styles = StyleSheet.create({
  entry: { minHeight: 52, justifyContent: "center" },
  text: { textAlign: "center", color: "#333333" },
  rule: { height: 1, marginVertical: 4, backgroundColor: "#8A8375" },
});
