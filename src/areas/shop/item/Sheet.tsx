import type { ReactNode } from "react";
import { ScrollView, StyleSheet, useWindowDimensions } from "react-native";

import { Popup } from "../../../components";

interface SheetProps {
  visible: boolean;
  onClose: () => void;
  /** Stays in reach below the rest, which scrolls when it is long. */
  foot?: ReactNode;
  children: ReactNode;
}

/** A sheet of the product page. */
export function Sheet({ visible, onClose, foot, children }: SheetProps) {
  const { height } = useWindowDimensions();

  return (
    <Popup visible={visible} onClose={onClose}>
      <ScrollView style={{ maxHeight: height * 0.55 }} contentContainerStyle={styles.content}>
        {children}
      </ScrollView>
      {foot}
    </Popup>
  );
}

const styles = StyleSheet.create({ content: { gap: 16, paddingBottom: 16 } });
