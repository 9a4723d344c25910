import { useEffect, useState } from "react";
import { Animated, PanResponder } from "react-native";

import { setLongPressBottomSheetVisible } from "../feedCells";
import type { Direction } from "./playStep";

/** Points up or down after which a finger drags the film along. */
const STARTS = 10;
const LONG_PRESS = 400;
const STILL = 10;

/** Where a drag leads that has come so far since it began. */
export const directionOf = (offset: number): Direction | undefined =>
  Math.abs(offset) <= 50 ? undefined : offset < 0 ? "next" : "previous";

function createGestures(least: number) {
  let move: (direction: Direction) => void = () => undefined;
  const offset = new Animated.Value(0);
  let press: ReturnType<typeof setTimeout> | undefined;
  /** How far the finger had come when the drag began. */
  let start: number | undefined;
  const drags = (dx: number, dy: number) => Math.abs(dy) > STARTS && Math.hypot(dx, dy) >= least;
  const stop = () => clearTimeout(press);

  const end = (dy: number) => {
    stop();
    const direction = start === undefined ? undefined : directionOf(dy - start);
    start = undefined;
    if (direction) {
      offset.setValue(0);
      move(direction);
      return;
    }
    Animated.spring(offset, {
      toValue: 0,
      damping: 20,
      stiffness: 100,
      useNativeDriver: false,
    }).start();
  };

  const { panHandlers } = PanResponder.create({
    onStartShouldSetPanResponder: () => true,
    // From a button the drag comes here only once it has begun.
    onMoveShouldSetPanResponder: (_, { dx, dy }) => {
      if (!drags(dx, dy)) return false;
      start = 0;
      return true;
    },
    onPanResponderGrant: () => {
      if (start !== undefined) return;
      press = setTimeout(() => void setLongPressBottomSheetVisible(true), LONG_PRESS);
    },
    onPanResponderMove: (_, { dx, dy }) => {
      if (Math.hypot(dx, dy) > STILL) stop();
      if (start === undefined && drags(dx, dy)) start = dy;
      if (start !== undefined) offset.setValue(dy);
    },
    onPanResponderRelease: (_, { dy }) => end(dy),
    onPanResponderTerminate: () => end(start ?? 0),
  });
  /** A drag may go on while its screen is drawn anew. */
  const follow = (latest: typeof move) => void (move = latest);
  return { offset, panHandlers, stop, follow };
}

/** A film follows the finger up and down and moves on after a long way; a long press opens its sheet. */
export function useFilmGestures(least: number, move: (direction: Direction) => void) {
  const [gestures] = useState(() => createGestures(least));
  useEffect(() => gestures.follow(move));
  useEffect(() => gestures.stop, [gestures]);
  return gestures;
}
