/*
 * Shows a product's pictures as a strip that turns by itself, with up to two tags laid over it.
 * The turning is a circle: a timer scrolls to the next page, onScroll works out from the offset
 * which page is in view, and that new position starts the next timer. A finger moves the same
 * offset, so swiping and automatic turning cannot disagree about the current page.
 */
import { recordsOf } from "lib-native";
import { useIsFocused } from "@react-navigation/native";
import { Image } from "expo-image";
import { useEffect, useRef, useState } from "react";
import { ScrollView, StyleSheet, useWindowDimensions, View } from "react-native";
import { Text, useTheme } from "react-native-paper";

import { useLateGround } from "../../../components/useLateGround";
import { scalePx2dp } from "../../../components/scaling";
import type { ProductDetail, ProductTags } from "../../../store/productRecords";
import { shopColors } from "./shopColors";

type Pictures = ProductDetail["productImages"];

/** The product's pictures, with what the shop wants to say about it at once. */
export function Gallery({ list, ...tags }: { list: Pictures } & ProductTags) {
  const { colors, dark } = useTheme();

  return (
    <View style={{ backgroundColor: dark ? colors.surface : "#FFFFFF" }}>
      <ProductCarouselScreen productImageList={list} />
      {!!tags.fatherDayFlag && (
        <View style={[styles.tag, styles.campaign]}>
          <Text style={styles.tagText}>{tags.compainText}</Text>
        </View>
      )}
      {!!tags.productDiscountFlag && (
        <View style={[styles.tag, styles.discount]}>
          <Text style={styles.tagText}>{tags.productDiscountText}</Text>
        </View>
      )}
    </View>
  );
}

/** How long each picture stays. */
const pause = 2000;

export function ProductCarouselScreen({ productImageList }: { productImageList?: Pictures }) {
  const { width } = useWindowDimensions();
  const isFocused = useIsFocused();
  const list = useRef<ScrollView>(null);
  // Set from the scroll offset alone. At a width of 400, an offset of 250 gives 0.625 and rounds
  // to page 1, so the page changes half-way.
  const [shown, setShown] = useState(0);
  const pictures = recordsOf(productImageList);
  const count = pictures.length;

  // No timer runs while another screen has the focus, or where there is no second picture to turn
  // to.
  useEffect(() => {
    if (!isFocused || count < 2) return;
    // Wraps at the end: with three pictures, page 2 is followed by (2 + 1) % 3 = 0.
    const next = (shown + 1) % count;
    // Again and again: a finger may hold the picture back.
    const timer = setInterval(() => list.current?.scrollTo({ x: next * width }), pause);
    // Each change of page, width or focus starts a new timer. An old one left running would keep
    // pulling the strip to its own page.
    return () => clearInterval(timer);
  }, [isFocused, count, shown, width]);

  // Pages are as wide as the window, and both scrollTo and onScroll reckon with that width. In a
  // narrower place the strip would stop between pictures.
  return (
    <ScrollView
      ref={list}
      horizontal
      pagingEnabled
      showsHorizontalScrollIndicator={false}
      scrollEventThrottle={100}
      onScroll={({ nativeEvent }) => setShown(Math.round(nativeEvent.contentOffset.x / width))}
      style={styles.carousel}
    >
      {pictures.map(({ medium }, place) => (
        <View key={place} style={[styles.page, { width }]}>
          <Picture source={medium} />
        </View>
      ))}
    </ScrollView>
  );
}

function Picture({ source }: { source: string }) {
  // lateGround comes after the picture's own style and can therefore replace its white ground; the
  // hook hears through onDrawn that the image has loaded.
  const [lateGround, onDrawn] = useLateGround(source);

  return (
    <Image
      source={source}
      contentFit="contain"
      style={[styles.picture, lateGround]}
      onLoad={onDrawn}
    />
  );
}

/**
 * Worked out once when the module loads, unlike the page width, which follows the window.
 */
const side = scalePx2dp(350);
const inset = scalePx2dp(2.5);

const styles = StyleSheet.create({
  carousel: { height: side },
  page: { height: side, alignItems: "center", justifyContent: "center" },
  // Many a picture is see-through and made for a white ground.
  picture: { width: side, height: side, borderRadius: 12, backgroundColor: "#FFFFFF" },
  tag: {
    position: "absolute",
    paddingHorizontal: scalePx2dp(7),
    backgroundColor: shopColors.tag,
  },
  campaign: { top: inset, left: inset, borderBottomRightRadius: scalePx2dp(10) },
  discount: { bottom: inset, right: inset, borderTopLeftRadius: scalePx2dp(10) },
  tagText: { color: "#FFFFFF", fontSize: scalePx2dp(14), lineHeight: scalePx2dp(25) },
});
