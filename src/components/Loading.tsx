/*
 * Draws a card with a ring spinning around a coin, in the middle of the room that the screen has.
 * Without `onRetry` the card stands alone; with it, the same card goes into `TryAgain` as its
 * `ring`, so the picture stays while the offer is added. The style table holds the light colours,
 * and the component lays the dark ones over them.
 */
import { TryAgain, type Retry } from "lib-native";
import { View as HostView } from "react-native";
import { useTheme, type MD3Theme } from "react-native-paper";

import { componentsPictures } from "../../assets/components";
import { classStyles } from "./classStyles";
import { Image, Text, View } from "./mini-program";
import { Spinner } from "./mini-program/Spinner";
import { scalePx2dp } from "./scaling";

interface LoadingProps {
  /** Given when the data got lost on its way, or takes long: offers to ask for it again. */
  onRetry?: Retry;
}

/** Stands in for a screen until its first data has arrived. */
export function Loading({ onRetry }: LoadingProps) {
  const _getStyle = useLoadingStyles();
  // In the light scheme the overrides made from `dark` come out as false, which a style array
  // skips, so the table's own colours stay.
  const { colors, dark } = useTheme<MD3Theme>();
  // Between two dark screens a white one would flash.
  const night = (ground: string) => dark && { backgroundColor: ground };

  const card = (
    <View style={[_getStyle("comp-loadings"), night(colors.elevation.level2)]}>
      <HostView style={_getStyle("comp-loading__img")}>
        <Spinner picture={componentsPictures.loadingRing} style={_getStyle("comp-loading__ring")} />
        <Image src={componentsPictures.loadingCoin} style={_getStyle("comp-loading__coin")} />
      </HostView>
      <Text style={[_getStyle("comp-loadings-txt"), dark && { color: colors.onSurfaceVariant }]}>
        Loading...
      </Text>
    </View>
  );
  return (
    <View style={[_getStyle("comp-loading"), night(colors.background)]}>
      {onRetry ? <TryAgain onPress={onRetry} ring={card} /> : card}
    </View>
  );
}

/**
 * The ring is taken out of the layout, so the coin alone is centred in the box: (56 - 32) / 2
 * leaves 12 on each side, before scaling. Without `absolute` the two would stand one below the
 * other.
 */
const useLoadingStyles = classStyles(() => ({
  "comp-loading": {
    flexGrow: 1,
    alignItems: "center",
    justifyContent: "center",
    backgroundColor: "#FFFFFF",
  },
  "comp-loadings": {
    alignItems: "center",
    gap: scalePx2dp(12),
    padding: scalePx2dp(24),
    borderRadius: scalePx2dp(16),
    backgroundColor: "#F6F6F6",
  },
  "comp-loading__img": {
    width: scalePx2dp(56),
    height: scalePx2dp(56),
    alignItems: "center",
    justifyContent: "center",
  },
  "comp-loading__ring": {
    position: "absolute",
    width: scalePx2dp(56),
    height: scalePx2dp(56),
  },
  "comp-loading__coin": { width: scalePx2dp(32), height: scalePx2dp(32) },
  "comp-loadings-txt": { fontSize: scalePx2dp(13), color: "#7A7A7A" },
}));
