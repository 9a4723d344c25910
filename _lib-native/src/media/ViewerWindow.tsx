import { useState, type ReactNode } from "react";
import { StyleSheet, useWindowDimensions, View } from "react-native";
import { IconButton, useTheme } from "react-native-paper";

import { Spinner } from "../components/Spinner";
import { ScreenModal } from "../dialogs/ScreenModal";
import { ownText } from "../i18n/ownTexts";
import { message } from "../i18n/texts";
import { downloadFile } from "./downloadFile";

/** Saves one file at a time and knows whether it still runs, also while nobody looks. */
export function useDownload(): [running: boolean, download: (url?: string | null) => void] {
  const [running, setRunning] = useState(false);
  const download = (url?: string | null) => {
    if (!url || running) return;
    setRunning(true);
    // What did not arrive is not in the library; the button is there for another try.
    void downloadFile(url)
      .catch(() => undefined)
      .finally(() => setRunning(false));
  };
  return [running, download];
}

/**
 * Covers the whole window until its own button closes it. While another screen lies over its own, it
 * steps aside and leaves that one the back button.
 */
export function ViewerWindow({ visible, children }: { visible: boolean; children: ReactNode }) {
  const { colors } = useTheme();
  const { width, height } = useWindowDimensions();
  return (
    <ScreenModal
      visible={visible}
      dismissable={false}
      style={styles.window}
      contentContainerStyle={[
        styles.content,
        { width, height, backgroundColor: colors.background },
      ]}
    >
      {children}
    </ScreenModal>
  );
}

interface ViewerButtonsProps {
  downloading: boolean;
  onDownload: () => void;
  onClose: () => void;
}

export function ViewerButtons({ downloading, onDownload, onClose }: ViewerButtonsProps) {
  const { colors } = useTheme();
  const look = { size: 30, containerColor: colors.onBackground, iconColor: colors.background };
  return (
    <View style={styles.buttons}>
      <View style={styles.slot}>
        {downloading ? (
          <Spinner size={40} />
        ) : (
          <IconButton
            {...look}
            icon="download"
            accessibilityLabel={message("E9UCLb")}
            onPress={onDownload}
          />
        )}
      </View>
      <IconButton {...look} icon="close" accessibilityLabel={ownText("close")} onPress={onClose} />
    </View>
  );
}

const styles = StyleSheet.create({
  window: { marginTop: 0, marginBottom: 0 },
  content: { alignItems: "center", justifyContent: "center" },
  buttons: {
    position: "absolute",
    top: "5%",
    right: "5%",
    flexDirection: "row",
    alignItems: "center",
  },
  slot: { width: 60, alignItems: "center" },
});
