/*
 * Draws one film's tile: its cover or a placeholder, with a strip of marks and the view count
 * along the bottom. It keeps no state and handles no presses; the lists wrap it in a Pressable of
 * their own.
 */
import { StyleSheet, useWindowDimensions, View } from "react-native";
import { Icon, Text } from "react-native-paper";

import { message } from "../../i18n/texts";
import type { PersonShortsEntry } from "../../shorts/shortsServices";
import { Cover } from "../lists/Cover";

/** One film in a grid of three; a forwarded one stands in a black frame. */
export function PersonShortsItem({ shortsVo }: { shortsVo: PersonShortsEntry }) {
  // An entry without `id` gets the placeholder instead of a cover. The lists open the player by
  // `shortsId`, which is another field.
  const { id, coverUrl, coverBlurHash, personShortsOriginal, visiblePermission } = shortsVo;
  // A third of the window less 14 for the gaps, followed anew when the window changes size. A
  // width of 390 gives 116, and so a height of 162.4.
  const width = useWindowDimensions().width / 3 - 14;
  const height = 1.4 * width;
  const isForwarded = personShortsOriginal === "FORWARD";
  // Taken off both width and height of the centred cover, which leaves 25 of the black background
  // on each side: 116 by 162.4 becomes 66 by 112.4.
  const frame = isForwarded ? 50 : 0;

  return (
    <View style={[styles.picture, { width, height }]}>
      {id ? (
        <Cover
          uri={coverUrl}
          blurHash={coverBlurHash}
          style={[styles.cover, { width: width - frame, height: height - frame }]}
        />
      ) : (
        <>
          <Icon source="video-off" size={70} color="white" />
          <Text style={styles.text}>{message("W7qFiL")}</Text>
        </>
      )}
      <View style={styles.strip}>
        {isForwarded && (
          <Text variant="labelMedium" style={styles.text}>
            {message("XrWvpw")}
          </Text>
        )}
        {visiblePermission === "PRIVATE" && <Icon source="lock" size={20} color="#d0d0d0" />}
        <Icon source="eye" size={15} color="white" />
        <Text variant="labelMedium" style={styles.text}>
          {shortsVo.showVideoViews}
        </Text>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  picture: {
    alignItems: "center",
    justifyContent: "center",
    borderRadius: 6,
    overflow: "hidden",
    backgroundColor: "black",
  },
  cover: { backgroundColor: "#f4f4f4" },
  strip: {
    position: "absolute",
    left: 0,
    right: 0,
    bottom: 0,
    height: 25,
    flexDirection: "row",
    alignItems: "center",
    gap: 4,
    paddingHorizontal: 6,
    backgroundColor: "rgba(0, 0, 0, 0.2)",
  },
  text: { color: "white" },
});
