import { textLocale } from "lib-native";
import { StyleSheet, View } from "react-native";
import { useTheme, type MD3Theme } from "react-native-paper";

import { scalePx2dp } from "../../../components";

/** Stands where the category icons will be, so that nothing jumps when they come. */
export function IconPlaces() {
  const { colors } = useTheme<MD3Theme>();
  const icon = [styles.icon, { backgroundColor: colors.surfaceVariant }];
  // Thai names take two lines, Chinese ones take one.
  const height = scalePx2dp(textLocale === "zh" ? 85 : 102);

  return (
    <View style={styles.places}>
      {[0, 1, 2, 3, 4, 5, 6, 7].map((place) => (
        <View key={place} style={[styles.place, { height }]}>
          <View style={icon} />
        </View>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  places: { flexDirection: "row", flexWrap: "wrap" },
  place: {
    width: "25%",
    alignItems: "center",
    paddingTop: scalePx2dp(8),
  },
  icon: { width: scalePx2dp(46), height: scalePx2dp(46), borderRadius: scalePx2dp(23) },
});
