import { StyleSheet, View } from "react-native";
import { Icon, useTheme } from "react-native-paper";

/** Marks a picture that stands for a video; a press goes to what lies under it. */
export function PlayBadge({ size }: { size: number }) {
  const { colors } = useTheme();
  return (
    <View pointerEvents="none" aria-hidden style={[StyleSheet.absoluteFill, styles.centre]}>
      <View style={[styles.badge, { backgroundColor: colors.onBackground }]}>
        <Icon source="play" size={size} color={colors.background} />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  centre: { alignItems: "center", justifyContent: "center" },
  badge: { padding: 8, borderRadius: 100 },
});
