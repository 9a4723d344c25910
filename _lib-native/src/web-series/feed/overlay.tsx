/*
 * Draws the pressable texts that lie over a film and holds the styles for that layer. Both
 * components take the whole item and decide from its kind what to show and where a press leads.
 * The styles are exported, so that other parts of the layer can share its position and shading.
 */
import { StyleSheet } from "react-native";
import { Text } from "react-native-paper";

import { isIos } from "../../config/edition";
import { message } from "../../i18n/texts";
import { fullScreenHeightDp } from "../../media/fitImage";
import { navigate } from "../../navigation/navigationRef";
import { isForwarded, isSeries, type WebShorts } from "../webShorts";

/** The title leads to the series, or to whoever made the short. */
export function FilmTitle({ item }: { item: WebShorts }) {
  const { id, title, creatorId } = item;
  const open = () => {
    // A series opens by its own id. A short leads to its maker only if `creatorId` is there and is
    // not "0"; otherwise a press does nothing.
    if (isSeries(item)) navigate("WebSeriesDetail", { id });
    else if (creatorId && creatorId !== "0") navigate("ShortPersonal", { userId: creatorId });
  };
  // The no-break space keeps the arrow on the line of the title. A short whose title is missing or
  // empty gets a standing text instead.
  return (
    <Text accessibilityRole="link" numberOfLines={1} style={overlayStyles.title} onPress={open}>
      {isSeries(item) ? `${title ?? ""} \u00a0>` : title || message("YxITpB")}
    </Text>
  );
}

/** Whose work a forwarded short is, above everything else that is told of it. */
export function ForwardedFrom({ item }: { item: WebShorts }) {
  if (!isForwarded(item)) return null;
  const open = () => {
    // Without the id of the original a press does nothing.
    const id = item.originalId;
    if (id) navigate("WebSeriesPlayer", { id, episode: 1, position: undefined });
  };
  return (
    <Text accessibilityRole="link" numberOfLines={1} style={overlayStyles.source} onPress={open}>
      @ {item.originalName}
    </Text>
  );
}

/**
 * Spread into the styles of the texts, to keep them readable on a bright picture.
 */
const shade = { textShadowColor: "rgba(0, 0, 0, 0.7)", textShadowRadius: 3 };

/**
 * Heights are worked out once, when the module loads. On a screen 800 high the block stands 64
 * above the bottom on iOS; elsewhere it is 48 in the feed and 80 in the theater.
 */
export const overlayStyles = StyleSheet.create({
  block: { position: "absolute", left: 10, right: 0 },
  inFeed: { bottom: fullScreenHeightDp * (isIos ? 0.08 : 0.06) },
  inTheater: { bottom: fullScreenHeightDp * (isIos ? 0.08 : 0.1) },
  title: { color: "white", fontSize: 16, lineHeight: 32, maxWidth: "50%", ...shade },
  source: {
    alignSelf: "flex-start",
    maxWidth: "70%",
    marginHorizontal: "15%",
    marginBottom: 12,
    lineHeight: 32,
    color: "white",
    ...shade,
  },
  description: { color: "#afafaf", fontSize: 14, lineHeight: 20, width: "70%", ...shade },
  link: { color: "white", fontSize: 14, lineHeight: 24, alignSelf: "flex-start", ...shade },
});
