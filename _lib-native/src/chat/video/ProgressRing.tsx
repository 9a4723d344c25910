/*
 * Draws progress as two half rings, each clipped by a fixed window on its side. The right half
 * covers the first 180 degrees and the left one the rest.
 */
import { StyleSheet, View } from "react-native";
import { useTheme } from "react-native-paper";

interface ProgressRingProps {
  radius: number;
  stroke: number;
  /** From 0 to 1, clockwise from the top. */
  part: number;
  color?: string;
}

/** A ring that fills: each half of it turns out from behind the edge of its own window. */
export function ProgressRing({ radius, stroke, part, color }: ProgressRingProps) {
  const { colors } = useTheme();
  const degrees = 360 * part;
  // The inner window holds the half circle that lies opposite the outer window, so at 0 degrees
  // nothing shows. Both boxes are centred on the ring, and turning brings the arc into view.
  const half = (side: "left" | "right", turned: number) => (
    <View
      style={[
        styles.window,
        { width: radius, height: 2 * radius },
        side === "right" ? { left: radius } : { left: 0 },
      ]}
    >
      <View
        style={{
          width: 2 * radius,
          height: 2 * radius,
          marginLeft: side === "right" ? -radius : 0,
          transform: [{ rotate: `${turned}deg` }],
        }}
      >
        <View
          style={[
            styles.window,
            { width: radius, height: 2 * radius, left: side === "right" ? 0 : radius },
          ]}
        >
          <View
            style={{
              width: 2 * radius,
              height: 2 * radius,
              marginLeft: side === "right" ? 0 : -radius,
              borderRadius: radius,
              borderWidth: stroke,
              borderColor: color ?? colors.primary,
            }}
          />
        </View>
      </View>
    </View>
  );

  // At `part` 0.25 the right half turns 90 degrees and the left 0; at 0.75 they turn 180 and 90.
  return (
    <View pointerEvents="none" style={[StyleSheet.absoluteFill]}>
      {half("right", Math.min(degrees, 180))}
      {half("left", Math.max(degrees - 180, 0))}
    </View>
  );
}

const styles = StyleSheet.create({ window: { position: "absolute", top: 0, overflow: "hidden" } });
