import { useIsFocused } from "@react-navigation/native";
import { useEffect, useState } from "react";
import { Animated, Easing, Platform, ScrollView, StyleSheet, View } from "react-native";
import { Text } from "react-native-paper";

import { useGround } from "./useGround";

/** Milliseconds that the text takes for one point of its way. */
const speed = 15;
const firstRest = 1000;

/** A notice that runs sideways through its strip, again and again, while its page is in front. */
export function Marquee({ text }: { text: string }) {
  const [position] = useState(() => new Animated.Value(0));
  const [strip, setStrip] = useState(0);
  const [length, setLength] = useState(0);
  const inFront = useIsFocused();

  useEffect(() => {
    if (!inFront || !strip || !length) return undefined;
    const run = (toValue: number, way: number) =>
      Animated.timing(position, {
        toValue,
        duration: way * speed,
        easing: Easing.linear,
        useNativeDriver: Platform.OS !== "web",
      });
    position.setValue(0);
    const start = Animated.sequence([Animated.delay(firstRest), run(-length, length)]);
    const round = Animated.loop(
      Animated.sequence([run(strip, 0), run(-length, length + strip)]),
      // Otherwise the text flashes up at its first place between two rounds.
      { resetBeforeIteration: false },
    );
    start.start(({ finished }) => finished && round.start());
    return () => {
      start.stop();
      round.stop();
    };
  }, [position, inFront, strip, length]);

  return (
    <View
      style={[styles.strip, { backgroundColor: useGround() }]}
      onLayout={({ nativeEvent }) => setStrip(nativeEvent.layout.width)}
    >
      {/* Inside a sideways scroll view the text takes the room that it needs. */}
      <ScrollView
        horizontal
        scrollEnabled={false}
        showsHorizontalScrollIndicator={false}
        contentContainerStyle={styles.line}
      >
        <Animated.View
          style={{ transform: [{ translateX: position }] }}
          onLayout={({ nativeEvent }) => setLength(nativeEvent.layout.width)}
        >
          <Text variant="bodyMedium" numberOfLines={1} style={styles.text}>
            {text}
          </Text>
        </Animated.View>
      </ScrollView>
    </View>
  );
}

const styles = StyleSheet.create({
  strip: { height: 36, overflow: "hidden" },
  line: { alignItems: "center" },
  text: { paddingHorizontal: 16, color: "#FFFFFF" },
});
