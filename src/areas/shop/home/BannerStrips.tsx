/*
 * Draws the full-width strips further down the front page: a pressable one for an ad, whose target
 * the caller decides through `onPress`, and a fixed picture that does nothing when touched.
 */
import { ownText } from "lib-native";
import { StyleSheet, View } from "react-native";

import { shopPictures } from "../../../../assets/shop";
import { getWidthDp, scalePx2dp } from "../../../components";
import { Image } from "../../../components/mini-program";
import type { AdPositionItem } from "../../../store/homeRecords";
import { PictureButton } from "./PictureButton";

export const AdStrip = ({ ad, onPress }: { ad: AdPositionItem; onPress: () => void }) => (
  <View style={[styles.strip, styles.below]}>
    <PictureButton
      picture={ad.path}
      label={ownText("offer")}
      pictureStyle={styles.picture}
      onPress={onPress}
    />
  </View>
);

/** What stands there for whoever has no credit features. */
export const StaticStrip = () => (
  <View style={styles.strip}>
    <Image src={shopPictures.show_withdraw2} style={styles.picture} />
  </View>
);

/**
 * The picture is narrower than or as wide as a 360-unit design and is centred in the strip;
 * `below` sets each ad 5 off what stands above it.
 */
const styles = StyleSheet.create({
  strip: { width: getWidthDp(), height: scalePx2dp(130), alignItems: "center" },
  below: { marginTop: 5 },
  picture: { width: scalePx2dp(360), height: scalePx2dp(130), borderRadius: scalePx2dp(4) },
});
