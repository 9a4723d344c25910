/*
 * Turns a picture for as long as it is asked to, then completes the turn before removing it.
 * `turning` is the wish, `shown` whether the picture is still drawn.
 */
import { useEffect, useState } from "react";
import {
  Animated,
  Easing,
  type ImageSourcePropType,
  type ImageStyle,
  type StyleProp,
} from "react-native";

const turnTime = 1000;
const evenly = { easing: Easing.linear, useNativeDriver: true };

interface SpinnerProps {
  picture: ImageSourcePropType;
  /** Once false, the turn under way is finished and the picture goes. */
  turning?: boolean;
  style?: StyleProp<ImageStyle>;
}

/** A picture that turns once a second. */
export function Spinner({ picture, turning = true, style }: SpinnerProps) {
  const [angle] = useState(() => new Animated.Value(0));
  const [shown, setShown] = useState(turning);
  // Set during the render, so the picture appears without an empty frame first; the test of
  // `shown` keeps this from looping.
  if (turning && !shown) setShown(true);

  useEffect(() => {
    if (!turning) return;
    Animated.loop(Animated.timing(angle, { ...evenly, toValue: 1, duration: turnTime })).start();
    // The rest of the turn keeps its speed: stopped at 0.25, it has 0.75 to go and takes 750 ms.
    return () =>
      angle.stopAnimation((reached) =>
        Animated.timing(angle, {
          ...evenly,
          toValue: 1,
          duration: (1 - reached) * turnTime,
        }).start(({ finished }) => {
          angle.setValue(0);
          // A finish that was interrupted leaves the picture in place.
          if (finished) setShown(false);
        }),
      );
  }, [turning, angle]);

  if (!shown) return null;
  const rotate = angle.interpolate({ inputRange: [0, 1], outputRange: ["0deg", "360deg"] });
  return <Animated.Image source={picture} style={[style, { transform: [{ rotate }] }]} />;
}
