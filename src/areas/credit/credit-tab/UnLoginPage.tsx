/*
 * Draws a full-width picture that opens the login page wherever it is pressed, with a start image
 * on it that pulses without end. If the caller passes lost, a spinner or a retry button stands
 * above the picture, which stays usable meanwhile.
 */
import { message, navigate, Spinner, TryAgain } from "lib-native";
import { useEffect, useState } from "react";
import { Animated, Image, Pressable, StyleSheet, View } from "react-native";

import { creditPictures } from "../../../../assets/credit";

/** Who is there could not be asked. */
export interface LostRecord {
  /**
   * True while a new attempt runs; the spinner then replaces the retry button, so a second attempt
   * cannot be started from here.
   */
  loading: boolean;
  retry: () => void;
}

/** What the credit tab shows while nobody is logged in: one picture that leads to the login page. */
export function UnLoginPage({ lost }: { lost?: LostRecord }) {
  // useBeat is a hook called inside the JSX. It has to stay outside the condition on lost, or the
  // order of hooks would change between renders.
  return (
    <View>
      {lost && (lost.loading ? <Spinner style={styles.wait} /> : <TryAgain onPress={lost.retry} />)}
      <Pressable
        accessibilityRole="button"
        accessibilityLabel={message("ugBqfR")}
        onPress={() => navigate("Login")}
      >
        <Image source={creditPictures.credit_gif} resizeMode="contain" style={styles.picture} />
        <Animated.View style={[styles.start, { transform: [{ scale: useBeat() }] }]}>
          <Image source={creditPictures.credit_gif_start} style={styles.startPicture} />
        </Animated.View>
      </Pressable>
    </View>
  );
}

/** A scale that swells and falls back. */
function useBeat(): Animated.Value {
  // The initializer runs once, so the same animated value survives later renders and the effect
  // below does not start again.
  const [scale] = useState(() => new Animated.Value(1));

  useEffect(() => {
    const to = (toValue: number) =>
      Animated.timing(scale, { toValue, duration: 700, useNativeDriver: true });
    // One beat takes 700 ms up to 1.06 and 700 ms back to 1. It ends on the scale it began with,
    // so the loop restarts without a jump.
    const beat = Animated.loop(Animated.sequence([to(1.06), to(1)]));
    beat.start();
    // Without this the endless loop would go on after the page is gone.
    return () => beat.stop();
  }, [scale]);

  return scale;
}

/**
 * The undefined height leaves the height to aspectRatio: at a width of 375 the picture is 375 ×
 * 1334 / 750 = 667 high. The start image is placed in percentages, so it keeps its spot on the
 * picture at other widths.
 */
const styles = StyleSheet.create({
  wait: { padding: 24 },
  picture: { width: "100%", height: undefined, aspectRatio: 750 / 1334 },
  start: { position: "absolute", top: "78%", left: "16.5%", width: "67%" },
  startPicture: { width: "100%", height: undefined, aspectRatio: 251 / 56 },
});
