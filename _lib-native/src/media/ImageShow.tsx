import { Image } from "expo-image";
import { StyleSheet, View } from "react-native";

import { blurPlaceholder } from "./blurHash";
import type { UploadFileType } from "./fileTypes";
import { PlayBadge } from "./PlayBadge";
import { VideoPlay } from "./VideoPlay";

export interface ImageShowProps {
  imageUrl?: string | null;
  posterUrl?: string | null;
  resizeMode?: string;
  /** "MEDIA" plays; everything else is drawn as a picture. */
  imageType?: UploadFileType;
  blurHash?: string | null;
  showPlayIcon?: boolean;
  showPlaySize?: number;
  videoIsPlaying?: boolean;
  /** Despite its name: true, or nothing, starts with the sound on. */
  videoIsMuted?: boolean;
  /** A picture that must leave no copy on the phone. */
  isPrivate?: boolean;
}

/** One picture or one video that fills its parent. */
export function ImageShow(props: ImageShowProps) {
  const { imageUrl, posterUrl, resizeMode, imageType, blurHash } = props;
  const { showPlayIcon, showPlaySize = 30, videoIsPlaying, videoIsMuted, isPrivate } = props;

  if (imageType === "MEDIA") {
    return (
      <View style={styles.fill}>
        <VideoPlay
          videoUrl={imageUrl ?? ""}
          resizeMode="contain"
          blurHash={blurHash ?? ""}
          posterUrl={posterUrl ?? ""}
          videoAutoPlayed={videoIsPlaying}
          videoMuted={videoIsMuted}
        />
      </View>
    );
  }
  return (
    <View style={styles.fill}>
      <Image
        style={styles.fill}
        source={imageUrl ? { uri: imageUrl } : null}
        cachePolicy={isPrivate ? "memory" : "disk"}
        placeholder={blurPlaceholder(blurHash)}
        contentFit={resizeMode === "cover" ? "cover" : "contain"}
      />
      {showPlayIcon && imageType === "IMAGE" ? <PlayBadge size={showPlaySize} /> : null}
    </View>
  );
}

const styles = StyleSheet.create({ fill: { width: "100%", height: "100%" } });
