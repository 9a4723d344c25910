/*
 * Draws a packaged or remote picture with expo-image in a box that is 300 by 225 unless the style
 * or the mode says otherwise. With a click handler the box moves to a Pressable and the picture
 * fills it.
 */
import { Image as HostImage, type ImageContentFit, type ImageProps as HostProps } from "expo-image";
import { useState } from "react";
import {
  Pressable,
  StyleSheet,
  type ImageSourcePropType,
  type ImageStyle,
  type StyleProp,
} from "react-native";

import { useLateGround } from "../useLateGround";

export interface ImageProps {
  /** A packaged picture or an address. */
  src?: ImageSourcePropType | string | null;
  mode?: "scaleToFill" | "aspectFit" | "aspectFill" | "widthFix";
  style?: StyleProp<ImageStyle>;
  onClick?: () => void;
  accessibilityLabel?: string;
  testID?: string;
}

const fits: Record<NonNullable<ImageProps["mode"]>, ImageContentFit> = {
  scaleToFill: "fill",
  aspectFit: "contain",
  aspectFill: "cover",
  widthFix: "fill",
};

export function Image({ src, mode = "scaleToFill", style, onClick, ...props }: ImageProps) {
  // Unknown until the picture has loaded, and set for widthFix alone: a source of 600 by 300 gives
  // 2, so a box 300 wide becomes 150 high.
  const [proportions, setProportions] = useState<number>();
  const [lateGround, onDrawn] = useLateGround(src);
  const own = StyleSheet.flatten(style) ?? {};
  // The caller's style comes last and wins. The height of 225 is left out when that style has an
  // aspect ratio, since width and height together would override it.
  const box = [
    { width: 300 },
    mode === "widthFix"
      ? { aspectRatio: proportions }
      : own.aspectRatio === undefined && { height: 225 },
    own,
  ];
  const picture = (boxStyle: StyleProp<ImageStyle>) => (
    <HostImage
      {...props}
      source={(src || null) as HostProps["source"]}
      // A recycled row of a list never shows the picture of the row before.
      recyclingKey={typeof src === "string" ? src : undefined}
      contentFit={fits[mode]}
      style={[boxStyle, lateGround]}
      onLoad={({ source }) => {
        onDrawn();
        if (mode === "widthFix") setProportions(source.width / source.height);
      }}
    />
  );

  if (!onClick) return picture(box);
  return (
    <Pressable onPress={onClick} style={[box, styles.clipped]}>
      {picture(StyleSheet.absoluteFill)}
    </Pressable>
  );
}

/**
 * Cuts the picture to the Pressable's box, rounded corners included.
 */
const styles = StyleSheet.create({ clipped: { overflow: "hidden" } });
