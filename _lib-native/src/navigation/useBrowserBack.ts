import { useNavigation } from "@react-navigation/native";
import { useEffect, useEffectEvent } from "react";
import { Platform } from "react-native";

/** Runs when the browser's own back button closes the screen; `useBackButton` hears only of a phone's. */
export function useBrowserBack(run: () => void): void {
  const navigation = useNavigation();
  const back = useEffectEvent(run);

  useEffect(() => {
    if (Platform.OS !== "web") return;
    return navigation.addListener("beforeRemove", ({ data: { action } }) => {
      // Back by more than one page, or to one from before a reload, the browser sets the whole stack.
      if (action.type === "GO_BACK" || action.type === "RESET") back();
    });
  }, [navigation]);
}
