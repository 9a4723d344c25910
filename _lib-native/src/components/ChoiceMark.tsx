import { StyleSheet, View } from "react-native";
import { Icon, useTheme, type MD3Theme } from "react-native-paper";

interface ChoiceMarkProps {
  checked: boolean | "mixed";
  /** Where several can be chosen. */
  box?: boolean;
  disabled?: boolean;
}

/** The sign in a row that is chosen by a press on the row: a picture, and no second stop for the keyboard. */
export function ChoiceMark({ checked, box = false, disabled = false }: ChoiceMarkProps) {
  const { colors } = useTheme<MD3Theme>();
  const color = checked ? colors.primary : colors.onSurfaceVariant;
  return (
    <View
      aria-hidden
      importantForAccessibility="no-hide-descendants"
      pointerEvents="none"
      style={styles.mark}
    >
      <Icon
        source={signs[box ? "box" : "round"][`${checked}`]}
        size={24}
        color={disabled ? colors.onSurfaceDisabled : color}
      />
    </View>
  );
}

const signs = {
  round: { true: "radiobox-marked", false: "radiobox-blank", mixed: "radiobox-blank" },
  box: { true: "checkbox-marked", false: "checkbox-blank-outline", mixed: "minus-box" },
};

const styles = StyleSheet.create({ mark: { padding: 6 } });
