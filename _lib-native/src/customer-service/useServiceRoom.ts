import { useWindowDimensions } from "react-native";

/** What a page leaves free at its foot: so its last controls come out from under the service buttons. */
export function useServiceRoom(): number {
  const { height } = useWindowDimensions();
  return SERVICE_FOOT * height + twoBubbles;
}

/** How high above the foot of a page they stand, as a part of its height. */
export const SERVICE_FOOT = 0.2;

const twoBubbles = 100;
