/*
 * Shows a single favourite on a page with its own bar, beside the avatar of whoever it came from.
 * `favoriteSource` decides first: a moment gets its own layout with name, text and grid. Anything
 * else is a chat message, drawn as text or through `MessageMedia`, with `FavoriteFoot` below. In a
 * moment, pictures and videos share one grid whose tile size depends on how many there are.
 */
import { Image } from "expo-image";
import { ScrollView, StyleSheet, View } from "react-native";
import { Appbar, Text, useTheme } from "react-native-paper";

import { ownText } from "../../i18n/ownTexts";
import { message } from "../../i18n/texts";
import { DEFAULT_VIDEO_BLUR_HASH } from "../../media/blurHash";
import { getFileType } from "../../media/fileTypes";
import { fullScreenWidthDp } from "../../media/fitImage";
import { VideoRender } from "../../media/VideoRender";
import { useBackButton } from "../../navigation/useBackButton";
import { MessageMedia } from "./FavoriteContent";
import { FavoriteFoot } from "./FavoriteItem";
import type { Favorite } from "./favoriteRequests";
import { InnerLink } from "./InnerLink";
import { tileSize } from "./momentGrid";
import { RosterAvatar } from "./RosterName";

interface FavoriteDetailProps {
  favorite: Favorite;
  /**
   * Serves both the arrow in the bar and `useBackButton`, so the two ways back do the same.
   */
  onBackPress: () => void;
}

/** One favourite, whole. */
export function FavoriteDetail({ favorite, onBackPress }: FavoriteDetailProps) {
  useBackButton(onBackPress);
  return (
    <View style={styles.page}>
      <Appbar.Header elevated>
        <Appbar.BackAction accessibilityLabel={ownText("back")} onPress={onBackPress} />
        <Appbar.Content title={message("8By/Hf")} />
      </Appbar.Header>
      <ScrollView contentContainerStyle={styles.body}>
        <RosterAvatar rosterId={favorite.fromMemberId} rosterType="P" />
        <View style={styles.content}>
          {favorite.favoriteSource === "MOMENT" ? (
            <Moment favorite={favorite} />
          ) : (
            <>
              {favorite.favoriteType === "TEXT" ? (
                <InnerLink content={favorite.textContent} />
              ) : (
                <MessageMedia favorite={favorite} size={200} />
              )}
              <FavoriteFoot favorite={favorite} />
            </>
          )}
        </View>
      </ScrollView>
    </View>
  );
}

function Moment({ favorite }: { favorite: Favorite }) {
  const { colors } = useTheme();
  const { publishChatUser, textContent, imagesUrls, videoPosition } = favorite;
  // Unlike `picturesOf` this keeps videos, since the grid can show them as well. Empty addresses
  // go before the count: ["a", "", "b"] is laid out as two tiles, not three.
  const urls = (imagesUrls ?? []).filter(Boolean);
  // One size for the whole grid, worked out from the number of addresses and the screen's width.
  const tile = tileSize(urls.length, fullScreenWidthDp);

  // The video in `videoPosition` stands apart from the grid, below it, and is sized as a single
  // tile however many the grid holds.
  return (
    <>
      <Text style={[styles.name, { color: colors.primary }]}>{publishChatUser?.nickname}</Text>
      <InnerLink content={textContent} />
      <View style={styles.grid}>
        {urls.map((url, place) => {
          // Decided for each address, so one grid can mix pictures and players.
          const type = getFileType(url);
          if (type === "IMAGE") {
            return <Image key={place} style={tile} source={{ uri: url }} contentFit="cover" />;
          }
          return type === "MEDIA" ? <VideoTile key={place} url={url} size={tile} /> : null;
        })}
      </View>
      {videoPosition ? (
        <VideoTile url={videoPosition} size={tileSize(1, fullScreenWidthDp)} />
      ) : null}
    </>
  );
}

/**
 * The outer view sets the size and cuts off whatever part of the player reaches beyond the tile.
 */
const VideoTile = ({ url, size }: { url: string; size: { width: number; height: number } }) => (
  <View style={[size, styles.video]}>
    <VideoRender url={url} blurHash={DEFAULT_VIDEO_BLUR_HASH} />
  </View>
);

/**
 * The grid's gap comes on top of the tiles' widths: three in a row need three widths and 2 × 5 =
 * 10 more, or the third one wraps. `content` takes the width that the avatar leaves.
 */
const styles = StyleSheet.create({
  page: { flex: 1 },
  body: { flexDirection: "row", gap: 8, padding: 12 },
  content: { flex: 1, gap: 8 },
  name: { fontSize: 18, lineHeight: 27 },
  grid: { flexDirection: "row", flexWrap: "wrap", gap: 5 },
  video: { overflow: "hidden" },
});
