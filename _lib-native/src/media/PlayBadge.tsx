import { StyleSheet, View } from "react-native";
import { IconButton, useTheme } from "react-native-paper";

/** Marks a picture that stands for a video; a press goes to what lies under it. */
export function PlayBadge({ size }: { size: number }) {
  const { colors } = useTheme();
  return (
    <View pointerEvents="none" aria-hidden style={[StyleSheet.absoluteFill, styles.centre]}>
      <IconButton
        icon="play"
        size={size}
        containerColor={colors.onBackground}
        iconColor={colors.background}
      />
    </View>
  );
}

const styles = StyleSheet.create({ centre: { alignItems: "center", justifyContent: "center" } });
