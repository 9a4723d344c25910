/*
 * Fills its parent with a large spinner and, when an address for a still is given, that still as
 * well. A blur hash that is missing or malformed gives way to the default one for videos, so the
 * still has a placeholder while it loads.
 */
import { Image } from "expo-image";
import { StyleSheet, View } from "react-native";

import { Spinner } from "../components/Spinner";
import { blurPlaceholder, DEFAULT_VIDEO_BLUR_HASH } from "./blurHash";

interface PosterProps {
  posterUrl?: string | null;
  blurHash?: string | null;
}

/** What stands in a video's place until it can be seen. */
export function Poster({ posterUrl, blurHash }: PosterProps) {
  return (
    <View style={styles.poster}>
      {posterUrl ? (
        <Image
          style={StyleSheet.absoluteFill}
          source={{ uri: posterUrl }}
          placeholder={blurPlaceholder(blurHash, DEFAULT_VIDEO_BLUR_HASH)}
          contentFit="contain"
        />
      ) : null}
      <Spinner size="large" />
    </View>
  );
}

const styles = StyleSheet.create({
  poster: { width: "100%", height: "100%", alignItems: "center", justifyContent: "center" },
});
