/*
 * Draws one slide of the annual bill: a stretched picture, the lines from slideTexts at their
 * heights, and the controls on top. Slides with an entry in coinActionOf get a swipe zone, a coin
 * button and a share button; the others get a single button. Which slide is showing is the
 * parent's affair: presses and swipes only call the callbacks, and the parent passes a new slide
 * number.
 */
import { Button, fullScreenHeightDp, message, ownText, useToastsAbove } from "lib-native";
import { useRef } from "react";
import {
  Image,
  Pressable,
  StyleSheet,
  View,
  type GestureResponderEvent,
  type ViewProps,
} from "react-native";
import { Text } from "react-native-paper";

import { campaignsPictures } from "../../../../assets/campaigns";
import type { CoinAction, MemberAnnualReport } from "./annualBill";
import { reportPictures } from "./reportBands";
import { coinActionOf, slideTexts } from "./slides";
import { useInk } from "./useInk";

interface SlideProps {
  /**
   * Counts from 1, while the pictures below count from 0.
   */
  slide: number;
  report: MemberAnnualReport;
  onNext: () => void;
  onCoins: (action: CoinAction) => void;
  onShare: () => void;
}

/**
 * The order is the order of the slides. Slide 2 shows index 1 and loads index 2 ahead; slide 6
 * finds nothing at index 6 and loads the report pictures instead.
 */
const pictures = [
  campaignsPictures.annual_bill_sharing1,
  campaignsPictures.annual_bill_sharing2,
  campaignsPictures.annual_bill_sharing3,
  campaignsPictures.annual_bill_sharing4,
  campaignsPictures.annual_bill_sharing5,
  campaignsPictures.annual_bill_sharing6,
];

/** One picture over the whole screen, with the member's figures in it. */
export function Slide({ slide, report, onNext, onCoins, onShare }: SlideProps) {
  const ink = useInk();
  // Undefined for slide 6, although the Record type does not say so; the test further down picks
  // the controls by it.
  const coinAction = coinActionOf[slide];

  // Later siblings lie above earlier ones, so the order here matters for both drawing and touch.
  // Text blocks are keyed by their top, which must therefore differ within a slide.
  return (
    <View style={styles.page}>
      {/* Cropped, the picture would part from the texts and from the places to tap. */}
      <Image source={pictures[slide - 1]} resizeMode="stretch" style={styles.picture} />
      {(pictures[slide] ? [pictures[slide]] : reportPictures).map((coming, place) => (
        // What comes next is there when it is wanted.
        <Image key={place} source={coming} style={styles.coming} />
      ))}
      {slideTexts(slide, report).map(({ top, below, lines }) => (
        <View key={top} style={[styles.texts, { top, marginTop: below }]}>
          {lines.map((line, place) => (
            <Text key={place} style={[styles.text, { color: ink }]}>
              {line}
            </Text>
          ))}
        </View>
      ))}
      {coinAction ? (
        <>
          <SwipeZone onSwipe={onNext} />
          <Pressable
            accessibilityRole="button"
            accessibilityLabel="Velko"
            style={[styles.target, { top: "48%" }]}
            onPress={() => onCoins(coinAction)}
          />
          {/* It reaches into the zone, and so lies above it. */}
          <Pressable
            accessibilityRole="button"
            accessibilityLabel={message("HhPtGa")}
            style={[styles.target, { top: "55%" }]}
            onPress={onShare}
          />
        </>
      ) : (
        <View style={[styles.band, { top: "65%" }]}>
          <UnderToasts>
            <Button mode="contained" contentStyle={styles.button} onPress={onNext}>
              {message("CXai+P")}
            </Button>
          </UnderToasts>
        </View>
      )}
    </View>
  );
}

/** The toast about the coins takes neither the swipe nor the tap that leads on. */
const UnderToasts = (props: ViewProps) => <View {...useToastsAbove()} {...props} />;

/** A finger that moves up further than this leads to the next slide. */
const stroke = 30;

/**
 * Claims the touch at its start and refuses to hand it over, so the stroke is followed up to the
 * release, where it is measured. Assistive technology has no stroke to make and calls onSwipe
 * through the activate action.
 */
function SwipeZone({ onSwipe }: { onSwipe: () => void }) {
  // A ref and not state, because following the finger needs no new render.
  const touch = useRef({ start: 0, current: 0 });
  const follow = ({ nativeEvent }: GestureResponderEvent) => {
    touch.current.current = nativeEvent.pageY;
  };

  return (
    <View
      accessible
      accessibilityRole="button"
      accessibilityLabel={ownText("next")}
      accessibilityActions={[{ name: "activate" }]}
      onAccessibilityAction={onSwipe}
      style={[styles.band, { top: "60%" }]}
      onStartShouldSetResponder={() => true}
      onResponderTerminationRequest={() => false}
      onResponderGrant={({ nativeEvent: { pageY } }) => {
        // Both begin at the same place, so a plain tap measures 0 and nothing is left over from
        // the stroke before.
        touch.current = { start: pageY, current: pageY };
      }}
      onResponderMove={follow}
      onResponderRelease={() => {
        const { start, current } = touch.current;
        // pageY grows downwards, so an upward stroke is positive. From 600 to 570 gives 30 and
        // does nothing; 569 gives 31 and leads on.
        if (start - current > stroke) onSwipe();
      }}
    >
      <UnderToasts>
        <Image source={campaignsPictures.next2} style={styles.arrow} />
      </UnderToasts>
    </View>
  );
}

/** Smaller on a low window, where the picture is pressed together. */
const textSize = Math.max(13, Math.min(16, fullScreenHeightDp * 0.019));

/**
 * At a height of 800 the text size is 15.2; it stays at 13 below about 684 and at 16 above about
 * 842. On such a page the share button covers 440 to 500 and the swipe band starts at 480, hence
 * their overlap.
 */
const styles = StyleSheet.create({
  page: { flex: 1 },
  picture: { ...StyleSheet.absoluteFill, width: "100%", height: "100%" },
  coming: { position: "absolute", width: 1, height: 1, opacity: 0 },
  texts: { position: "absolute", left: "5%", right: "5%", gap: 4 },
  text: {
    fontSize: textSize,
    lineHeight: textSize * 1.5,
    fontWeight: "500",
    textAlign: "center",
  },
  target: { position: "absolute", right: "6%", width: 60, height: 60 },
  band: {
    position: "absolute",
    left: 0,
    right: 0,
    height: 300,
    alignItems: "center",
    justifyContent: "center",
  },
  arrow: { width: 100, height: 90 },
  button: { paddingHorizontal: 12 },
});
