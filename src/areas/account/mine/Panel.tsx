/*
 * Gives the page's panels a common frame: a title line with an optional link at its end, and the
 * caller's content below. The ground colour comes from usePanelColor, which is exported and can be
 * used without the frame.
 */
import type { ReactNode } from "react";
import { Pressable, StyleSheet, View } from "react-native";
import { Text, useTheme, type MD3Theme } from "react-native-paper";

import { scalePx2dp } from "../../../components";

/** The ground of the page's panels, which stand out a little from the page. */
export function usePanelColor(): string {
  const { colors, dark } = useTheme<MD3Theme>();
  // Dark themes take the third elevation level of the paper theme; light ones get plain white,
  // whatever surface colour the theme has.
  return dark ? colors.elevation.level3 : "#FFFFFF";
}

interface PanelProps {
  title: string;
  /** Leads on from the title line. */
  more?: string;
  /**
   * Reachable only through the link that more draws, so without more it has no effect.
   */
  onMore?: () => void;
  children: ReactNode;
}

export function Panel({ title, more, onMore, children }: PanelProps) {
  const { colors } = useTheme<MD3Theme>();

  return (
    <View style={[styles.panel, { backgroundColor: usePanelColor() }]}>
      <View style={styles.title}>
        <Text variant="titleSmall">{title}</Text>
        {more && (
          <Pressable accessibilityRole="button" style={styles.more} onPress={onMore}>
            <Text
              variant="labelMedium"
              numberOfLines={1}
              style={{ color: colors.onSurfaceVariant }}
            >{`${more} >`}</Text>
          </Pressable>
        )}
      </View>
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  panel: {
    marginTop: scalePx2dp(9),
    marginHorizontal: scalePx2dp(17),
    paddingBottom: 12,
    borderRadius: 12,
  },
  title: {
    flexDirection: "row",
    alignItems: "center",
    justifyContent: "space-between",
    gap: 12,
    minHeight: 44,
    paddingHorizontal: 16,
  },
  more: { flexShrink: 1, minHeight: 44, justifyContent: "center" },
});
