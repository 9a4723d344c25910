/*
 * Opens a titled, scrolling page over the screen, used for the address list of a checkout. The
 * page is mounted only while `visible` is true, and the caller does the closing through `onClose`.
 */
import type { ReactNode } from "react";
import { KeyboardAvoidingView, ScrollView, StyleSheet } from "react-native";
import { Text, useTheme } from "react-native-paper";
import { useSafeAreaInsets } from "react-native-safe-area-context";

import { ScreenPortal } from "../dialogs/ScreenPortal";

interface AddressWindowProps {
  visible: boolean;
  title: string;
  onClose: () => void;
  children: ReactNode;
}

/** A page that opens over its screen; whatever was typed there is gone with it. */
export function AddressWindow({ visible, onClose, ...page }: AddressWindowProps) {
  return (
    visible && (
      <ScreenPortal onClose={onClose}>
        <WindowPage {...page} />
      </ScreenPortal>
    )
  );
}

/**
 * A component of its own, so that its hooks run inside the portal and only while the window is
 * open.
 */
function WindowPage({ title, children }: Pick<AddressWindowProps, "title" | "children">) {
  const { colors } = useTheme();
  // The insets come on top of the usual 16: with 44 at the top, the title begins at 60.
  const { top, bottom } = useSafeAreaInsets();

  return (
    <KeyboardAvoidingView
      behavior="padding"
      style={[styles.window, { backgroundColor: colors.background }]}
    >
      <ScrollView
        keyboardShouldPersistTaps="handled"
        contentContainerStyle={[
          styles.content,
          { paddingTop: top + 16, paddingBottom: bottom + 16 },
        ]}
      >
        <Text variant="titleLarge" accessibilityRole="header">
          {title}
        </Text>
        {children}
      </ScrollView>
    </KeyboardAvoidingView>
  );
}

const styles = StyleSheet.create({
  window: { flex: 1 },
  content: { paddingHorizontal: 16, gap: 16 },
});
