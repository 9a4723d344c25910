import { useIsFocused } from "@react-navigation/native";
import { useEffect, useEffectEvent, useRef } from "react";
import { AppState } from "react-native";

const day = 24 * 60 * 60_000;

/** The clocks of Bangkok, where the days of the shop begin, are seven hours ahead all year. */
const bangkokTime = () => Date.now() + 7 * 60 * 60_000;
const today = () => Math.floor(bangkokTime() / day);

/** Calls the listener when the app comes back to the front, and when the day changes while it is there. */
function onBackOrNewDay(listener: (isNewDay: boolean) => void): () => void {
  let known = today();
  let wasAway = AppState.currentState === "background";
  let timer: ReturnType<typeof setTimeout>;

  const waitForMidnight = () => {
    timer = setTimeout(look, day - (bangkokTime() % day) + 1);
  };
  const look = () => {
    const isNewDay = today() !== known;
    known = today();
    clearTimeout(timer);
    waitForMidnight();
    if (isNewDay) listener(true);
    return isNewDay;
  };
  waitForMidnight();

  const subscription = AppState.addEventListener("change", (state) => {
    if (state === "background") wasAway = true;
    if (state !== "active" || !wasAway) return;
    wasAway = false;
    // The timer of a phone that slept may come late.
    if (!look()) listener(false);
  });
  return () => {
    clearTimeout(timer);
    subscription.remove();
  };
}

/**
 * For pages on which members pay by what they read, and those of the day: reads them anew when the app
 * comes back to the front, and when the day changes in Bangkok. A covered page does so when it is in
 * front again, and one that is `sending` not at all: the write reads anew what it changes. `onNewDay`
 * closes what speaks of the former day.
 */
export function useBackOrNewDay(
  readAnew: () => unknown,
  sending = false,
  onNewDay?: () => void,
): void {
  const isFocused = useIsFocused();
  const isDue = useRef(false);

  const read = useEffectEvent(() => {
    isDue.current = !isFocused;
    if (isFocused && !sending) void readAnew();
  });
  const hear = useEffectEvent((isNewDay: boolean) => {
    if (isNewDay) onNewDay?.();
    read();
  });
  useEffect(() => onBackOrNewDay((isNewDay) => hear(isNewDay)), []);
  useEffect(() => {
    if (isFocused && isDue.current) read();
  }, [isFocused]);
}
