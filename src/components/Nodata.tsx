/*
 * Shows the text of `public_nodata` on a rounded card in the middle of the room that its parent
 * leaves. The ground around the card is not painted, so that of the screen shows through.
 */
import { strings } from "lib-native";
import { useTheme, type MD3Theme } from "react-native-paper";

import { classStyles } from "./classStyles";
import { Text, View } from "./mini-program";
import { scalePx2dp } from "./scaling";

/** Stands in for an empty list. */
export function Nodata() {
  const _getStyle = useNodataStyles();
  // Only the dark scheme takes theme colours; in the light one the table's fixed white and grey
  // stay.
  const { colors, dark } = useTheme<MD3Theme>();

  return (
    <View style={_getStyle("comp-loading")}>
      <View
        style={[_getStyle("comp-loadings"), dark && { backgroundColor: colors.elevation.level2 }]}
      >
        <Text style={[_getStyle("comp-loadings-txt"), dark && { color: colors.onSurfaceVariant }]}>
          {strings("public_nodata")}
        </Text>
      </View>
    </View>
  );
}

/**
 * Without `flexGrow` the outer view would be only as high as the card and its padding, and there
 * would be no room to centre it in.
 */
const useNodataStyles = classStyles(() => ({
  "comp-loading": {
    flexGrow: 1,
    alignItems: "center",
    justifyContent: "center",
    padding: scalePx2dp(24),
  },
  "comp-loadings": {
    alignItems: "center",
    padding: scalePx2dp(24),
    borderRadius: scalePx2dp(16),
    backgroundColor: "#FFFFFF",
    boxShadow: "0 1px 6px rgba(54, 48, 36, 0.12)",
  },
  "comp-loadings-txt": { fontSize: scalePx2dp(14), color: "#7A7A7A" },
}));
