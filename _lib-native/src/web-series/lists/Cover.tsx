import { Image } from "expo-image";
import type { ImageStyle, StyleProp } from "react-native";

import { blurPlaceholder, DEFAULT_VIDEO_BLUR_HASH } from "../../media/blurHash";

interface CoverProps {
  uri?: string | null;
  blurHash?: string | null;
  style: StyleProp<ImageStyle>;
}

/** The cover of a film in a list whose rows are used again. */
export const Cover = ({ uri, blurHash, style }: CoverProps) => (
  <Image
    source={uri ? { uri } : null}
    placeholder={blurPlaceholder(blurHash, DEFAULT_VIDEO_BLUR_HASH)}
    recyclingKey={uri ?? undefined}
    contentFit="cover"
    style={style}
  />
);
