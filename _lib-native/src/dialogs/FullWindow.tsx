import { NavigationContext, useIsFocused } from "@react-navigation/native";
import { useContext, type ReactNode } from "react";
import { StyleSheet, useWindowDimensions } from "react-native";
import { Modal, Portal, useTheme } from "react-native-paper";

/** Covers the screen for as long as it is told to; what it holds sees to the back button. */
export function FullWindow({ visible, children }: { visible: boolean; children: ReactNode }) {
  const { colors } = useTheme();
  const { width, height } = useWindowDimensions();
  const isFocused = useIsFocused();
  // A portal is drawn beside the screens, where nobody knows which one it belongs to.
  const navigation = useContext(NavigationContext);
  return (
    <Portal>
      <Modal
        visible={visible && isFocused}
        dismissable={false}
        style={styles.window}
        contentContainerStyle={[{ width, height, backgroundColor: colors.background }]}
      >
        <NavigationContext value={navigation}>{visible && isFocused && children}</NavigationContext>
      </Modal>
    </Portal>
  );
}

const styles = StyleSheet.create({ window: { marginTop: 0, marginBottom: 0 } });
