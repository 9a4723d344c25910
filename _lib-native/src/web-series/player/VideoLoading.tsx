import { Image } from "expo-image";
import { StyleSheet, View } from "react-native";

import { Spinner } from "../../components/Spinner";
import { DEFAULT_VIDEO_BLUR_HASH } from "../../media/blurHash";

/** Stands where a film is going to be. */
export function VideoLoading({ backgroundColor = "#000" }: { backgroundColor?: string }) {
  return (
    <View testID="film-loading" style={[styles.area, { backgroundColor }]}>
      <Image
        style={StyleSheet.absoluteFill}
        placeholder={{ blurhash: DEFAULT_VIDEO_BLUR_HASH }}
        contentFit="contain"
      />
      <Spinner size="large" />
    </View>
  );
}

const styles = StyleSheet.create({
  area: { flex: 1, width: "100%", alignItems: "center", justifyContent: "center" },
});
