/*
 * Draws the pictures, video or sound of a favourite. `MessageMedia` picks one by `favoriteType`
 * and hands it the field that this type uses. `picturesOf`, `Pictures` and `Video` are exported
 * too, for use on their own.
 */
import { Image } from "expo-image";
import { StyleSheet, View } from "react-native";

import { DEFAULT_VIDEO_BLUR_HASH } from "../../media/blurHash";
import { getFileType } from "../../media/fileTypes";
import { VideoRender } from "../../media/VideoRender";
import { AudioRender } from "../kinds/MessageAudio";
import type { Favorite } from "./favoriteRequests";

/**
 * Drops empty addresses and those that are not pictures by their file type; a missing list gives
 * an empty array.
 */
export const picturesOf = ({ imagesUrls }: Favorite): string[] =>
  (imagesUrls ?? []).filter((url) => url && getFileType(url) === "IMAGE");

export const Pictures = ({ urls, size }: { urls: string[]; size: number }) => (
  <View style={styles.pictures}>
    {urls.map((uri, place) => (
      <Image
        key={place}
        style={[styles.picture, { width: size, height: size }]}
        source={{ uri }}
        contentFit="cover"
      />
    ))}
  </View>
);

/** Its player opens square. */
export const Video = ({ url }: { url?: string | null }) => (
  <VideoRender
    url={url ?? ""}
    blurHash={DEFAULT_VIDEO_BLUR_HASH}
    pageImageWidth={1}
    pageImageHeight={1}
  />
);

/** What a kept message shows besides a text. */
export function MessageMedia({ favorite, size }: { favorite: Favorite; size: number }) {
  // Which field counts depends on the type: for AUDIO, `textContent` is not words to show but is
  // read as a number.
  const { favoriteType, videoPosition, audioPosition, textContent } = favorite;
  switch (favoriteType) {
    case "VIDEO":
      return <Video url={videoPosition} />;
    case "AUDIO":
      // "12" becomes 12, while null or anything that is no number becomes 0, as NaN is falsy. A
      // null address is turned into undefined.
      return (
        <AudioRender chatMessage={{ A: audioPosition ?? undefined, L: Number(textContent) || 0 }} />
      );
    case "IMAGE":
      return <Pictures urls={picturesOf(favorite)} size={size} />;
    // A text among others ends here and draws nothing; `FavoriteDetail` handles "TEXT" before it
    // comes to this.
    default:
      return null;
  }
}

const styles = StyleSheet.create({
  pictures: { gap: 8, alignItems: "flex-start" },
  picture: { borderRadius: 8 },
});
