/*
 * Draws the two halves of a photo field: a stored photo with a delete button over its corner, and
 * the pair of buttons that take or choose a new one. Neither keeps state; presses go straight to
 * the caller's callbacks. The label is part of the spoken names, so that equal buttons under
 * different papers can be told apart.
 */
import { Image } from "expo-image";
import { Button, message, ownText } from "lib-native";
import { StyleSheet, View } from "react-native";
import { IconButton, useTheme } from "react-native-paper";

interface PhotoProps {
  uri: string;
  label: string;
  /**
   * Runs at the press, without a question first and without an argument: the caller binds which
   * photo is meant.
   */
  onDelete: () => void;
}

/** A photo that the server has, with the way to take it back. */
export function Photo({ uri, label, onDelete }: PhotoProps) {
  const { colors } = useTheme();

  return (
    <View style={[styles.frame, { backgroundColor: colors.surfaceVariant }]}>
      {/* Whole: the member has to see whether a paper's edges and small print are on it. */}
      <Image
        source={uri}
        cachePolicy="memory"
        contentFit="contain"
        accessibilityLabel={label}
        style={styles.photo}
      />
      <IconButton
        icon="close-circle"
        size={22}
        iconColor="#7e7d7d"
        containerColor="#FFFFFFCC"
        accessibilityLabel={`${ownText("close")} ${label}`}
        style={styles.delete}
        onPress={onDelete}
      />
    </View>
  );
}

interface CaptureButtonsProps {
  /** What is to be photographed. */
  label: string;
  takePicture: () => void;
  chooseImages: () => void;
}

export function CaptureButtons({ label, takePicture, chooseImages }: CaptureButtonsProps) {
  return (
    <View style={styles.buttons}>
      <Button
        mode="contained-tonal"
        icon="camera"
        accessibilityLabel={`${message("5cP503")} ${label}`}
        style={styles.button}
        onPress={takePicture}
      >
        {message("5cP503")}
      </Button>
      <Button
        mode="contained-tonal"
        icon="image"
        accessibilityLabel={`${message("RHzF7A")} ${label}`}
        style={styles.button}
        onPress={chooseImages}
      >
        {message("RHzF7A")}
      </Button>
    </View>
  );
}

/**
 * The frame stays square: in a column 250 wide it is 250 by 250, in a wider one it stops at 300 by
 * 300. The hidden overflow rounds the photo's corners too.
 */
const styles = StyleSheet.create({
  frame: { width: "100%", maxWidth: 300, aspectRatio: 1, borderRadius: 12, overflow: "hidden" },
  photo: { width: "100%", height: "100%" },
  delete: { position: "absolute", top: 0, right: 0 },
  buttons: { flexDirection: "row", gap: 12, maxWidth: 310 },
  button: { flex: 1 },
});
