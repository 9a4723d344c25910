import { Image } from "expo-image";
import {
  Pressable,
  type ImageSourcePropType,
  type ImageStyle,
  type StyleProp,
  type ViewStyle,
} from "react-native";

interface PictureButtonProps {
  /** A packaged picture or an address. */
  picture?: ImageSourcePropType | string | null;
  /** What the picture says, for whoever does not see it. */
  label: string;
  onPress: () => void;
  /** The picture's own size and shape. */
  pictureStyle: StyleProp<ImageStyle>;
  style?: StyleProp<ViewStyle>;
}

/** A picture that is stretched to its place and leads somewhere. */
export const PictureButton = (props: PictureButtonProps) => (
  <Pressable
    accessibilityRole="button"
    accessibilityLabel={props.label}
    style={({ pressed }) => [props.style, pressed && { opacity: 0.7 }]}
    onPress={props.onPress}
  >
    <Image source={props.picture as string} contentFit="fill" style={props.pictureStyle} />
  </Pressable>
);
