/*
 * Draws a tile of fixed size, 150 by 100, with a video's still and the play badge over it. It
 * handles no press itself: VideoRender wraps it in a Pressable.
 */
import { Image, type ImageContentFit } from "expo-image";
import { StyleSheet, View } from "react-native";

import { blurPlaceholder } from "./blurHash";
import { PlayBadge } from "./PlayBadge";

interface VideoImageShowProps {
  thumbnailUrl?: string;
  blurHash?: string;
  resizeMode?: ImageContentFit;
  /** In a carousel there is no gap above. */
  carouselFlag?: boolean;
}

/** The tile that stands for a video. */
export function VideoImageShow(props: VideoImageShowProps) {
  const { thumbnailUrl, blurHash, resizeMode = "cover", carouselFlag } = props;
  return (
    <View style={[styles.tile, carouselFlag && styles.inCarousel]}>
      <Image
        style={StyleSheet.absoluteFill}
        source={thumbnailUrl ? { uri: thumbnailUrl } : null}
        placeholder={blurPlaceholder(blurHash)}
        contentFit={resizeMode}
      />
      <PlayBadge size={20} />
    </View>
  );
}

const styles = StyleSheet.create({
  tile: { width: 150, height: 100, margin: 1, marginTop: 10 },
  inCarousel: { marginTop: 0 },
});
