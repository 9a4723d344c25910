import { HtmlWithin } from "lib-native";
import { StyleSheet, View } from "react-native";
import { Text, useTheme, type MD3Theme } from "react-native-paper";

/** What the shop has written about a product, on white paper in both schemes. */
export function Introduction({ html }: { html?: string | null }) {
  const { colors } = useTheme<MD3Theme>();

  return (
    <>
      <Text style={[styles.hint, { color: colors.onSurfaceVariant }]}>ดึงหน้าต่างลง</Text>
      <View style={styles.paper}>
        <HtmlWithin html={html ?? ""} />
      </View>
    </>
  );
}

const styles = StyleSheet.create({
  hint: { textAlign: "center", marginBottom: 8 },
  paper: { backgroundColor: "#FFFFFF", padding: 12 },
});
