/*
 * Fills the place of a film with a blurred picture on black and, if asked to wait, adds a spinner
 * after a short delay. The delay belongs to the spinner's own component, so it starts afresh each
 * time the spinner is mounted.
 */
import { Image } from "expo-image";
import { useEffect, useState } from "react";
import { StyleSheet, View } from "react-native";

import { Spinner } from "../../components/Spinner";
import { DEFAULT_VIDEO_BLUR_HASH } from "../../media/blurHash";

/** Stands where a film is going to be. */
export function VideoLoading({ isWaiting = true }: { isWaiting?: boolean }) {
  // The image has a placeholder and no source, so the blur is all it ever shows.
  return (
    <View style={styles.area}>
      <Image
        style={StyleSheet.absoluteFill}
        placeholder={{ blurhash: DEFAULT_VIDEO_BLUR_HASH }}
        contentFit="contain"
      />
      {isWaiting && <LateSpinner />}
    </View>
  );
}

const PATIENCE = 200;

/** Most films come sooner, and what turns takes time away from them. */
function LateSpinner() {
  const [shown, setShown] = useState(false);
  // Unmounting clears the timer: if the film comes after 150 ms, the spinner never appears.
  useEffect(() => {
    const timer = setTimeout(() => setShown(true), PATIENCE);
    return () => clearTimeout(timer);
  }, []);
  return shown && <Spinner size="large" />;
}

const styles = StyleSheet.create({
  area: {
    flex: 1,
    width: "100%",
    alignItems: "center",
    justifyContent: "center",
    backgroundColor: "#000",
  },
});
