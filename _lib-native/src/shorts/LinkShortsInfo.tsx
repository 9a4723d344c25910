/*
 * Turns the id and episode of a shared film into a card with a cover and a caption. A placeholder
 * stands there while the cover's details are pending, and an error text takes the card's place
 * when they are not to be had. Where a press leads depends on the edition and the current user:
 * straight to a player page, or to a feed that is first told which film to show.
 */
import { NavigationContext } from "@react-navigation/native";
import { useContext } from "react";
import { Pressable, StyleSheet, View, type FlexAlignType } from "react-native";
import { Text, useTheme } from "react-native-paper";

import { isNabriAPP } from "../config/edition";
import { message } from "../i18n/texts";
import { DEFAULT_VIDEO_BLUR_HASH } from "../media/blurHash";
import { ImageShow } from "../media/ImageShow";
import { Poster } from "../media/Poster";
import { navigate } from "../navigation/navigationRef";
import { useCurrentUserLogin } from "../user/currentUser";
import { recommendCurrent } from "../web-series/recommendCurrent";
import { filmPlace } from "./filmPlace";
import { useShortsCoverInfo } from "./useShortsCoverInfo";

interface LinkShortsInfoProps {
  shortsId: string;
  episode: number;
  /** Where the card stands in its row. */
  justifyContent?: FlexAlignType;
  onLongPress?: () => void;
}

/** The card of a shared short video or episode; a press plays it. */
export function LinkShortsInfo(props: LinkShortsInfoProps) {
  const { shortsId, episode, justifyContent = "center", onLongPress } = props;
  const { colors } = useTheme();
  // Undefined outside a screen. The check in play compares with false, so such a card still
  // navigates.
  const navigation = useContext(NavigationContext);
  const { data, isPending } = useShortsCoverInfo(shortsId, episode);
  const place = filmPlace(isNabriAPP, useCurrentUserLogin().data?.payload);

  if (isPending) {
    return (
      <View style={styles.card}>
        <Poster />
      </View>
    );
  }
  const cover = data?.payload;
  // A cover implies that data is there, so its code can be read without a guard. A payload with a
  // code other than 0 still counts as a failure.
  if (!shortsId || !cover || data.code !== 0) {
    return <Text style={{ color: colors.error }}>{data?.message || "当前短视频不存在"}</Text>;
  }

  const isPersonal = cover.shortsOriginal === "PERSON";
  const play = async () => {
    // This page is told its film by parameters; the two feeds below get none, so the film has to
    // be recommended before they open.
    if (place === "WebSeriesPlayer") return navigate(place, { id: shortsId, episode });
    await recommendCurrent(shortsId, String(episode));
    // Whoever has gone elsewhere meanwhile is not fetched back.
    if (navigation?.isFocused() === false) return;
    if (place === "ShortRoot") navigate(place);
    else navigate("Root", { screen: place });
  };
  // The caption takes its own press, so without a creatorId nothing happens, not even play.
  const openCreator = () => {
    if (cover.creatorId) navigate("ShortPersonal", { userId: cover.creatorId });
  };

  return (
    <Pressable
      accessibilityRole="button"
      style={{ alignItems: justifyContent }}
      onPress={() => void play()}
      onLongPress={onLongPress}
    >
      <View style={styles.card}>
        <View style={styles.cover}>
          <ImageShow
            imageUrl={cover.coverUrl ?? ""}
            blurHash={cover.coverBlurHash || DEFAULT_VIDEO_BLUR_HASH}
            imageType="IMAGE"
            resizeMode="cover"
            showPlayIcon
            showPlaySize={15}
          />
        </View>
        <Text
          numberOfLines={1}
          ellipsizeMode={isPersonal ? "head" : "tail"}
          style={[styles.caption, { color: colors.primary, backgroundColor: colors.background }]}
          onPress={isPersonal ? openCreator : () => void play()}
          onLongPress={onLongPress}
        >
          {isPersonal
            ? `${message("2XDH6t")}: @${cover.creator ?? ""}`
            : `${message("EODlSj")}:${cover.webSeriesName ?? ""}`}
        </Text>
      </View>
    </Pressable>
  );
}

export default LinkShortsInfo;

/**
 * The caption's margin of -20 equals its line height, so it covers the lowest 20 of the cover's
 * 200 points.
 */
const styles = StyleSheet.create({
  card: { width: 150, height: 210, marginTop: 10 },
  cover: { width: 150, height: 200, borderRadius: 8, overflow: "hidden" },
  caption: {
    marginTop: -20,
    paddingHorizontal: 6,
    fontSize: 10,
    lineHeight: 20,
    fontWeight: "bold",
  },
});
