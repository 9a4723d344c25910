/*
 * Renders one Thai sentence with the shop's LINE code as an underlined link inside it; the link is
 * a nested Text so that it wraps with the words around it, and a press opens LINE_URL.
 */
import { LINE_CODE, LINE_URL, openLink } from "lib-native";
import { StyleSheet } from "react-native";
import { Text, useTheme } from "react-native-paper";

/** Credit for whoever adds the shop in LINE. */
export function LineOffer() {
  const { colors } = useTheme();

  return (
    <Text variant="bodyMedium">
      เพียงแค่แอด Line Official ของ{" "}
      <Text
        accessibilityRole="link"
        style={[styles.code, { color: colors.primary }]}
        onPress={() => void openLink(LINE_URL)}
      >
        {LINE_CODE}
      </Text>{" "}
      ก็รับฟรีไปเลยทันที 500 เครติดวงเงิน (ส่งเบอร์ลงทะเบียนให้กับเจ้าหน้าที่ทางLineเพื่อรับสิทธิพิเศษนะคะ)
    </Text>
  );
}

const styles = StyleSheet.create({ code: { textDecorationLine: "underline" } });
