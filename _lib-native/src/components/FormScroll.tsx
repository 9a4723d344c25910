import { useRef } from "react";
import { ScrollView, StyleSheet, View, type ScrollViewProps } from "react-native";

import { useKeyboardOverlap } from "./useKeyboardOverlap";

/** Scrolls a form and ends where the keyboard begins, so that the lower fields come up from behind it. */
export function FormScroll(props: ScrollViewProps) {
  const room = useRef<View>(null);
  const paddingBottom = useKeyboardOverlap(room);

  return (
    <View ref={room} style={[styles.room, { paddingBottom }]}>
      <ScrollView keyboardShouldPersistTaps="handled" {...props} />
    </View>
  );
}

const styles = StyleSheet.create({ room: { flex: 1 } });
