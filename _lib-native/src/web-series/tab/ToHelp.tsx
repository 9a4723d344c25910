/*
 * Draws a text link that opens the Help screen with the given article id.
 */
import { StyleSheet } from "react-native";
import { Text, useTheme } from "react-native-paper";

import { navigate } from "../../navigation/navigationRef";

/** Leads to an article of the help centre. */
export function ToHelp({ id, title }: { id: string; title: string }) {
  const { colors } = useTheme();
  return (
    <Text
      accessibilityRole="link"
      style={[styles.link, { color: colors.primary }]}
      onPress={() => navigate("Help", { id })}
    >
      {title}
    </Text>
  );
}

/**
 * The line height of 44 gives the 16-point text a taller area to touch.
 */
const styles = StyleSheet.create({ link: { fontSize: 16, lineHeight: 44 } });
