/*
 * Draws the cover of a take in a rounded frame and, by the kind of the take, either lays a play
 * button over it or lists its pictures below. The kind comes from the shared capture state, while
 * the paths come in with the record result. The frame plays nothing itself: a press on the button
 * goes to the caller's callback.
 */
import { Image } from "expo-image";
import { StyleSheet, View } from "react-native";
import { IconButton, useTheme, type MD3Theme } from "react-native-paper";

import { ownText } from "../../i18n/ownTexts";
import { useShortsType, type RecordResult } from "../capture";
import { ImageMore } from "./ImageMore";

interface ImagePreviewProps {
  recordResult: RecordResult;
  /** What the play button of a film does. */
  callback?: () => void;
}

/** The cover of the short, and the pictures of one that is made of them. */
export function ImagePreview({ recordResult, callback }: ImagePreviewProps) {
  const { colors } = useTheme<MD3Theme>();
  // The two kinds are tested apart, so a take that is neither "VIDEO" nor "IMAGE" shows the bare
  // cover, without a button or further pictures.
  const type = useShortsType();
  const { tempCoverPath, tempPath = "" } = recordResult;

  return (
    <View style={styles.preview}>
      <View style={[styles.frame, { backgroundColor: colors.surfaceVariant }]}>
        {tempCoverPath ? (
          <Image
            source={{ uri: tempCoverPath }}
            contentFit="cover"
            style={StyleSheet.absoluteFill}
          />
        ) : null}
        {type === "VIDEO" && (
          <IconButton
            icon="play"
            size={20}
            mode="contained"
            containerColor={colors.onBackground}
            iconColor={colors.background}
            accessibilityLabel={ownText("playVideo")}
            hitSlop={6}
            onPress={callback}
          />
        )}
      </View>
      {type === "IMAGE" && <ImageMore urls={tempPath} />}
    </View>
  );
}

const styles = StyleSheet.create({
  preview: { alignItems: "center", gap: 12 },
  frame: {
    width: 130,
    height: 210,
    alignItems: "center",
    justifyContent: "center",
    borderRadius: 12,
    overflow: "hidden",
  },
});
