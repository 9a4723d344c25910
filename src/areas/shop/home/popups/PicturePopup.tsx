/*
 * Shows a pressable picture in a modal with a round close button below it. A spinner covers the
 * picture's box until the image has loaded or failed. The caller owns visibility and size;
 * pressing and closing are only reported, so the caller has to hide the popup.
 */
import { Image, type ImageLoadEventData } from "expo-image";
import { CloseCircle, ScreenModal } from "lib-native";
import { useState, type ReactNode } from "react";
import { Pressable, StyleSheet, View, type ImageSourcePropType } from "react-native";
import { ActivityIndicator } from "react-native-paper";

interface PicturePopupProps {
  visible: boolean;
  /** A packaged picture or an address. */
  picture: ImageSourcePropType | string;
  /**
   * Sets the picture's box and also the width of the row below, which keeps the close button
   * centred under the picture.
   */
  size: { width: number; height: number };
  label: string;
  onPress: () => void;
  onClose: () => void;
  /**
   * Carries the measures of the source, from which AdPopup works out the size to pass in next.
   */
  onLoad?: (event: ImageLoadEventData) => void;
  onError?: () => void;
  /** Lies over the picture. */
  children?: ReactNode;
}

/** One picture over the whole screen, with a way out under it. */
export function PicturePopup(props: PicturePopupProps) {
  const { visible, picture, size, label, onPress, onClose, onLoad, onError, children } = props;
  const [loaded, setLoaded] = useState(false);

  return (
    <ScreenModal visible={visible} onDismiss={onClose} contentContainerStyle={styles.content}>
      <Pressable accessibilityRole="button" accessibilityLabel={label} onPress={onPress}>
        <Image
          source={picture as string}
          contentFit="contain"
          style={size}
          onLoad={(event) => {
            // The spinner goes first, then the caller hears of it and may resize the picture.
            setLoaded(true);
            onLoad?.(event);
          }}
          onError={() => {
            // A failure counts as loaded too, or the spinner would turn for good when the caller
            // keeps the popup open.
            setLoaded(true);
            onError?.();
          }}
        />
        {!loaded && <ActivityIndicator color="#FFFFFF" style={StyleSheet.absoluteFill} />}
        {children}
      </Pressable>
      <View style={[styles.row, { width: size.width }]}>
        <CloseCircle onPress={onClose} />
      </View>
    </ScreenModal>
  );
}

const styles = StyleSheet.create({
  // The picture has a shape of its own, which the modal's shadow would frame.
  content: { alignSelf: "center", alignItems: "center", elevation: 0, boxShadow: "none" },
  row: { height: 32, marginTop: 12, alignItems: "center", justifyContent: "center" },
});
