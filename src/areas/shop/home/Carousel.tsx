/*
 * Draws the large pictures at the top of the front page, either as a carousel of ads that open
 * their links or as one fixed picture. Both stand in the same `Band`, so the page below keeps its
 * place when a login swaps one for the other.
 */
import { ownText, useJumpTo } from "lib-native";
import type { ReactNode } from "react";
import { StyleSheet, View } from "react-native";

import { shopPictures } from "../../../../assets/shop";
import { scalePx2dp, useBarColors } from "../../../components";
import { Image, Swiper, SwiperItem } from "../../../components/mini-program";
import { adLink, type AdPositionItem } from "../../../store/homeRecords";
import { PictureButton } from "./PictureButton";

/** The shop's current offers, for members with credit features. */
export function CarouselJumpScreen({ adPositionList }: { adPositionList: AdPositionItem[] }) {
  const jumpTo = useJumpTo();

  // Without ads the band is still drawn at its full height, so nothing below jumps when they
  // arrive.
  return (
    <Band>
      {adPositionList.length > 0 && (
        <Swiper autoplay interval={2000} indicatorDots style={styles.swiper}>
          {adPositionList.map((ad, place) => (
            <SwiperItem key={place}>
              <PictureButton
                picture={ad.path}
                label={ownText("offer")}
                pictureStyle={styles.picture}
                onPress={() => jumpTo(adLink(ad))}
              />
            </SwiperItem>
          ))}
        </Swiper>
      )}
    </Band>
  );
}

/** One picture in the same place, for everybody else. */
export function CarouselJumpWitScreen() {
  return (
    <Band>
      <Image src={shopPictures.show_withdraw1} style={[styles.picture, styles.centred]} />
    </Band>
  );
}

/** The search bar's colour goes on behind the upper part of the pictures. */
function Band({ children }: { children: ReactNode }) {
  // The coloured part comes before the children and is positioned absolutely, so it lies behind
  // them and takes no room.
  const { bar } = useBarColors();

  return (
    <View style={styles.block}>
      <View style={[styles.band, { backgroundColor: bar }]} />
      {children}
    </View>
  );
}

/**
 * The colour reaches 65% of 205, about 133, while the pictures are 170 high, so their lower edge
 * stands on the page's own background. The negative margin lets what follows begin 20 higher, at
 * 185.
 */
const styles = StyleSheet.create({
  block: { height: scalePx2dp(205), marginBottom: scalePx2dp(-20), overflow: "hidden" },
  band: { position: "absolute", top: 0, left: 0, right: 0, height: "65%" },
  swiper: { height: scalePx2dp(170) },
  centred: { alignSelf: "center" },
  picture: { width: scalePx2dp(360), height: scalePx2dp(170), borderRadius: scalePx2dp(4) },
});
