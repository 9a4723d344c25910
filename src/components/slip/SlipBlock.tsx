/*
 * Draws a heading with a camera and a gallery button and, once the slip has a picture, the framed
 * photo below the children. It keeps no state of its own: the buttons call into `slip`, `picture`
 * decides whether the frame is there, and `uploading` dims the photo under a spinner. `SlipForm`
 * disables its button by the same `uploading`, so both have to be given the same slip.
 */
import { Image } from "expo-image";
import { message, Spinner } from "lib-native";
import type { ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import { IconButton, Text, useTheme } from "react-native-paper";

import { getWidthDp } from "../scaling";
import type { Slip } from "./useSlip";

interface SlipBlockProps {
  slip: Slip;
  /**
   * Only undefined brings in the default; null leaves the label empty, though it still fills the
   * row and keeps the buttons at its end.
   */
  heading?: ReactNode;
  /** What is to be read before the picture. */
  children?: ReactNode;
}

/** Where the photo of a bank transfer is taken or chosen, and shown. */
export function SlipBlock({ slip, heading = message("SIAOEh"), children }: SlipBlockProps) {
  const { colors } = useTheme();

  return (
    <View style={styles.block}>
      <View style={styles.row}>
        <Text variant="titleMedium" style={styles.label}>
          {heading}
        </Text>
        <IconButton
          mode="contained-tonal"
          icon="camera"
          size={26}
          accessibilityLabel={message("5cP503")}
          onPress={slip.takePicture}
        />
        <IconButton
          mode="contained-tonal"
          icon="image-multiple"
          size={26}
          accessibilityLabel={message("RHzF7A")}
          onPress={slip.chooseImages}
        />
      </View>
      {children}
      {slip.picture && (
        <View style={[styles.frame, { backgroundColor: colors.surfaceVariant }]}>
          <Image
            source={slip.picture}
            cachePolicy="memory"
            contentFit="cover"
            accessibilityLabel={message("SIAOEh")}
            style={[styles.picture, slip.uploading && styles.coming]}
          />
          {slip.uploading && <Spinner size="large" style={styles.spinner} />}
        </View>
      )}
    </View>
  );
}

/**
 * Worked out once, when the module loads, and so not changed by turning the phone. A window 375
 * wide gives a frame of 150 by 187.5.
 */
const side = getWidthDp() * 0.4;

const styles = StyleSheet.create({
  block: { gap: 12 },
  row: { flexDirection: "row", alignItems: "center" },
  label: { flex: 1 },
  frame: { width: side, height: side * 1.25, borderRadius: 12, overflow: "hidden" },
  picture: { width: "100%", height: "100%" },
  coming: { opacity: 0.5 },
  spinner: { ...StyleSheet.absoluteFill },
});
