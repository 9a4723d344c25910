/*
 * Downloads a film to the cache, saves it to the media library and shows the progress in a dialog.
 * An effect starts the run once the dialog is visible and has a url; closing, hiding or another
 * url aborts it. The run and the close button share the abort controller and the `saving` flag.
 * The dialog does not hide itself: it tells the parent, whose `visible` decides.
 */
import { useEffect, useEffectEvent, useRef, useState } from "react";
import { StyleSheet, View } from "react-native";
import { IconButton, ProgressBar, Text } from "react-native-paper";

import { ScreenPortal } from "../../dialogs/ScreenPortal";
import { ownText } from "../../i18n/ownTexts";
import { message } from "../../i18n/texts";
import { downloadToCache } from "../../platform/localFiles";
import { savedName, saveToMediaLibrary } from "./saving";

interface DownloadPortalProps {
  url?: string;
  visible: boolean;
  /** The dialog has closed; with true, the film is in the library. */
  callback: (saved?: true) => void;
}

/** Fetches a film into the phone's library and shows how far it is. */
export function DownloadPortal({ url = "", visible, callback }: DownloadPortalProps) {
  // A fraction from 0 to 1: 0.4567 is written as "45.67%".
  const [progress, setProgress] = useState(0);
  const download = useRef<AbortController>(undefined);
  const saving = useRef(false);
  // Calls the newest callback without being a dependency, so a parent that passes a new function
  // on each render does not restart the download.
  const tell = useEffectEvent(callback);
  const isOpen = visible && !!url;

  useEffect(() => {
    // With nothing to fetch, the parent is told at once, on mounting too and whether or not
    // `visible` is set.
    if (!url) tell();
  }, [url]);

  useEffect(() => {
    if (!isOpen) return;
    // Each run keeps its own controller, because the ref may hold the next run's by the time this
    // one ends.
    const own = new AbortController();
    download.current = own;
    const run = async () => {
      setProgress(0);
      const options = { onProgress: setProgress, signal: own.signal };
      const file = await downloadToCache(url, savedName(url), options);
      // From here on the close button does nothing, until the run has ended.
      saving.current = true;
      const saved = await saveToMediaLibrary(file);
      // An aborted run stays silent, or the parent would hear of a dialog that it has already
      // closed. A false result becomes undefined, as the callback takes only true or nothing.
      if (!own.signal.aborted) tell(saved || undefined);
    };
    run()
      // The bar stays where it stopped, and the person closes the dialog.
      .catch(() => undefined)
      .finally(() => {
        // After a failure too; otherwise the dialog could no longer be closed.
        saving.current = false;
      });
    return () => own.abort();
  }, [url, isOpen]);

  const close = () => {
    // A film that has come is saved first, and that closes the dialog.
    if (saving.current) return;
    // Aborted before the parent is told, so the run cannot report a second time.
    download.current?.abort();
    setProgress(0);
    callback();
  };

  if (!isOpen) return null;
  return (
    <ScreenPortal onClose={close}>
      <View style={[StyleSheet.absoluteFill, styles.middle]}>
        <View style={styles.card}>
          <View style={styles.header}>
            <Text variant="titleMedium" style={styles.text}>
              {message("E9UCLb")}
            </Text>
            <IconButton
              icon="close"
              size={23}
              iconColor="black"
              style={styles.close}
              accessibilityLabel={ownText("close")}
              onPress={close}
            />
          </View>
          <View style={styles.body}>
            <View style={styles.bar}>
              <ProgressBar progress={progress} style={styles.track} />
            </View>
            <Text variant="bodyMedium" style={styles.text}>
              {`${message("ZtQRGs")}: ${(progress * 100).toFixed(2)}%`}
            </Text>
          </View>
        </View>
      </View>
    </ScreenPortal>
  );
}

const styles = StyleSheet.create({
  middle: { alignItems: "center", justifyContent: "center" },
  card: { width: "80%", height: 120, borderRadius: 10, backgroundColor: "white" },
  header: {
    height: 44,
    flexDirection: "row",
    alignItems: "center",
    justifyContent: "space-between",
    paddingLeft: 16,
    borderBottomWidth: 1,
    borderBottomColor: "#e8e8e8",
  },
  close: { margin: 0 },
  text: { color: "black" },
  body: { flex: 1, justifyContent: "center", gap: 10, paddingHorizontal: 16 },
  bar: { height: 6 },
  track: { height: 6, borderRadius: 3, backgroundColor: "#e8e8e8" },
});
