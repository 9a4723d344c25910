import { CloseCircle, ScreenModal } from "lib-native";
import type { ReactNode } from "react";
import { Image, StyleSheet, View, type ImageSourcePropType } from "react-native";

interface PictureDialogProps {
  visible: boolean;
  picture: ImageSourcePropType;
  size: { width: number; height: number };
  /** Between the picture and the strip with the way out. */
  gap?: number;
  onClose: () => void;
  /** Lie over picture and strip, and are placed by their whole height. */
  children: ReactNode;
}

/** A picture with places to tap, and a way out under it. */
export function PictureDialog(props: PictureDialogProps) {
  const { visible, picture, size, gap, onClose, children } = props;

  return (
    <ScreenModal
      visible={visible}
      onDismiss={onClose}
      contentContainerStyle={[styles.content, { width: size.width }]}
    >
      <Image source={picture} style={size} />
      <View style={[styles.strip, { marginTop: gap }]}>
        <CloseCircle onPress={onClose} />
      </View>
      {children}
    </ScreenModal>
  );
}

const styles = StyleSheet.create({
  // The picture has a shape of its own, which the modal's shadow would frame.
  content: { alignSelf: "center", elevation: 0, boxShadow: "none" },
  strip: { height: 32, alignItems: "center", justifyContent: "center" },
});
