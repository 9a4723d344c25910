/*
 * Draws the tabs it is handed in equal widths and marks the one whose id equals `current`. It
 * keeps no state: a press only reports id and statu, and the mark moves once the caller passes
 * another `current`.
 */
import { Pressable, StyleSheet, View } from "react-native";
import { Text } from "react-native-paper";

import { scalePx2dp } from "../../../components";
import type { OrderTab } from "./orderTabs";

interface OrderStatusMenuProps {
  /** The id of the open tab. */
  current: number;
  /**
   * Ids must differ, as they serve both as React keys and to find the open tab.
   */
  list: OrderTab[];
  onClick: (id: number, statu: string) => void;
}

export function OrderStatusMenu({ current, list, onClick }: OrderStatusMenuProps) {
  return (
    <View accessibilityRole="tablist" style={styles.bar}>
      {list.map(({ id, statu, label }) => {
        const selected = id === current;
        return (
          <Pressable
            key={id}
            accessibilityRole="tab"
            accessibilityState={{ selected }}
            aria-selected={selected}
            style={[styles.tab, selected && styles.currentTab]}
            onPress={() => onClick(id, statu)}
          >
            <Text numberOfLines={1} style={[styles.text, selected && styles.currentText]}>
              {label()}
            </Text>
          </Pressable>
        );
      })}
    </View>
  );
}

// The bar keeps its gold in both schemes.
const dark = "#3F2E00";

/**
 * Every tab has the 3 high border from the start, transparent until selected, so that marking one
 * does not shift its text.
 */
const styles = StyleSheet.create({
  bar: { flexDirection: "row", backgroundColor: "#F1C048" },
  tab: {
    flex: 1,
    height: 48,
    alignItems: "center",
    justifyContent: "center",
    borderBottomWidth: 3,
    borderBottomColor: "transparent",
  },
  currentTab: { borderBottomColor: dark },
  text: { fontSize: scalePx2dp(13), color: "#6B5000" },
  currentText: { fontWeight: "700", color: dark },
});
