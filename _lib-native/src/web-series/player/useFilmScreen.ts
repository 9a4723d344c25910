import { useFocusEffect } from "@react-navigation/native";

import { keepAwake } from "../../platform/keepAwake";
import { forceDarkMode } from "../../theme/theme";

let screens = 0;

/** A screen that opens comes forward before the one beneath goes back, so they are counted. */
function hold() {
  screens += 1;
  if (screens === 1) {
    forceDarkMode(true);
    keepAwake(true);
  }
  return () => {
    screens -= 1;
    if (screens > 0) return;
    forceDarkMode(false);
    keepAwake(false);
  };
}

/** While a screen with films has the focus, the app is dark and the phone stays awake. */
export const useFilmScreen = () => useFocusEffect(hold);
