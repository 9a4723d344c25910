import { navigate, strings } from "lib-native";
import { StyleSheet, View } from "react-native";
import { Text, useTheme, type MD3Theme } from "react-native-paper";

import { CheckboxItem, scalePx2dp } from "../../../components";

interface AgreementsProps {
  agreed: boolean;
  onToggle: () => void;
  /** Members with credit agree to the instalment terms too. */
  credit: boolean;
}

/** The box to tick, and the agreements themselves as articles of the help centre. */
export function Agreements({ agreed, onToggle, credit }: AgreementsProps) {
  return (
    <View style={styles.agreements}>
      <CheckboxItem checked={agreed} onClick={onToggle} compStyle={styles.box}>
        <Text variant="bodyMedium" style={styles.label}>
          {strings("register_readfile")}
        </Text>
      </CheckboxItem>
      <Agreement id={14} title={strings("register_protocol_res")} />
      <Agreement id={51} title={strings("register_protocol_privacy")} />
      {credit && <Agreement id={451} title={strings("register_protocol_month")} />}
    </View>
  );
}

function Agreement({ id, title }: { id: number; title: string }) {
  const { colors } = useTheme<MD3Theme>();

  return (
    <Text
      variant="labelLarge"
      accessibilityRole="link"
      style={[styles.link, { color: colors.primary }]}
      onPress={() => navigate("Help", { id })}
    >
      {title}
    </Text>
  );
}

const styles = StyleSheet.create({
  agreements: { gap: 4 },
  box: { minHeight: 44 },
  label: { flex: 1 },
  // Under the label beside the box, not under the box.
  link: { paddingVertical: 12, paddingLeft: scalePx2dp(28) },
});
