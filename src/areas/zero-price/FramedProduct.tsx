/*
 * Stacks the product's picture, the campaign's frame and a caption, in that order, so that each
 * lies over the one before. Every place and size comes from the window's width, because the frame
 * is stretched over the whole box and the parts must stay in step with it.
 */
import { Image } from "expo-image";
import { message } from "lib-native";
import { StyleSheet, useWindowDimensions, View } from "react-native";
import { Text } from "react-native-paper";

import { zeroPricePictures } from "../../../assets/zero-price";
import { campaignColors } from "./campaignColors";

interface FramedProductProps {
  source?: string;
  /** Where the product begins, as a share of the page's width. */
  top: number;
}

/** The product of an order in the campaign's frame. All of it grows with the page's width. */
export function FramedProduct({ source, top }: FramedProductProps) {
  const { width } = useWindowDimensions();
  // Sizes are given for a page 375 wide. On one of 750 a point is 2, so the product's side is 240.
  const point = width / 375;
  const side = 120 * point;

  // At a width of 375 the box is 235 high and the caption starts at (82.5 + 120) * 1.055, about
  // 213.6, ending just inside it. The caption counts with its own 0.22, so another top moves the
  // product alone.
  return (
    <View style={{ height: (width * 470) / 750 }}>
      <Image
        source={source}
        contentFit="contain"
        style={[styles.product, { width: side, height: side, marginTop: width * top }]}
      />
      <Image source={zeroPricePictures.step4} contentFit="fill" style={StyleSheet.absoluteFill} />
      <View
        style={[
          styles.caption,
          { top: (0.22 * width + side) * 1.055, width: 145 * point, height: 20 * point },
        ]}
      >
        <Text numberOfLines={1} style={styles.text}>
          {message("qthZfw")}
        </Text>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  product: { alignSelf: "center", backgroundColor: "#FFFFFF" },
  caption: { position: "absolute", left: "33%", alignItems: "center", justifyContent: "center" },
  text: { color: campaignColors.onGround, fontSize: 16, lineHeight: 20 },
});
