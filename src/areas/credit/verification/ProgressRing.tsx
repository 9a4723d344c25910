/*
 * Builds a progress ring from narrow strips. Each strip is as tall as the ring and turned about
 * its centre with only its top end coloured, so the ends line up along the circle. One animated
 * number counts the filled parts, and each strip derives its opacity from it.
 */
import { useEffect, useState, type ReactNode } from "react";
import { Animated, Platform, StyleSheet, View } from "react-native";

interface ProgressRingProps {
  /** From 0 to 100. */
  value: number;
  radius: number;
  /** Milliseconds until a new value is reached. */
  duration: number;
  thickness?: number;
  /** From the first to the last part of the ring. */
  colors: readonly [from: string, to: string];
  ground: string;
  /** What it is the progress of. */
  label?: string;
  children?: ReactNode;
}

/**
 * Takes "#" and six hex digits only: "#c98f00" gives 201, 143, 0. A short form or a colour name
 * would give wrong numbers or NaN.
 */
const channels = (color: string) =>
  [1, 3, 5].map((place) => parseInt(color.slice(place, place + 2), 16));

function mix(from: string, to: string, share: number): string {
  const ends = channels(to);
  // Halfway from 201, 143, 0 to 120, 90, 0 this gives 160.5, 116.5, 0, rounded below to 161, 117,
  // 0.
  const mixed = channels(from).map((start, place) => start + ((ends[place] ?? 0) - start) * share);
  return `rgb(${mixed.map(Math.round).join(",")})`;
}

/** A ring that fills clockwise from the top, made of parts so small that it looks whole. */
export function ProgressRing(props: ProgressRingProps) {
  const { value, radius, duration, thickness = 6, colors, ground, label, children } = props;
  const [filled] = useState(() => new Animated.Value(0));
  const side = radius * 2;
  // A radius of 30 gives 188.5 / 4, so 48 parts about 3.9 apart. As each is 5 wide, neighbours
  // overlap and leave no gap.
  const count = Math.ceil((side * Math.PI) / 4);

  useEffect(() => {
    // A value of 25 with 48 parts runs to 12: places 0 to 11 are then opaque and the others clear.
    const growth = Animated.timing(filled, {
      toValue: (value / 100) * count,
      duration,
      useNativeDriver: Platform.OS !== "web",
    });
    growth.start();
    // Stops the old run before a new value starts its own, so two animations never pull at the
    // same number.
    return () => growth.stop();
  }, [filled, value, count, duration]);

  return (
    <View
      accessibilityRole="progressbar"
      accessibilityLabel={label}
      aria-valuenow={value}
      aria-valuemin={0}
      aria-valuemax={100}
      style={{ width: side, height: side }}
    >
      <View
        style={[
          StyleSheet.absoluteFill,
          { borderRadius: radius, borderWidth: thickness, borderColor: ground },
        ]}
      />
      {Array.from({ length: count }, (_, place) => (
        <Animated.View
          key={place}
          style={[
            styles.part,
            {
              left: radius - 2.5,
              height: side,
              opacity: filled.interpolate({
                inputRange: [place, place + 1],
                outputRange: [0, 1],
                extrapolate: "clamp",
              }),
              transform: [{ rotate: `${((place + 0.5) / count) * 360}deg` }],
            },
          ]}
        >
          <View style={{ height: thickness, backgroundColor: mix(...colors, place / count) }} />
        </Animated.View>
      ))}
      <View style={styles.middle}>{children}</View>
    </View>
  );
}

const styles = StyleSheet.create({
  part: { position: "absolute", top: 0, width: 5 },
  middle: { ...StyleSheet.absoluteFill, alignItems: "center", justifyContent: "center" },
});
