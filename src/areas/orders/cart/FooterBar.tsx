/*
 * Lays out the bar that both cart footers are built on and holds the styles they share, so the
 * button keeps its size and place when managing is switched on or off.
 */
import { useToastsAbove } from "lib-native";
import type { ReactNode } from "react";
import { View } from "react-native";

import { classStyles, scalePx2dp, useBottomInset } from "../../../components";

/** The bar under the cart's products. */
export function FooterBar({ children }: { children: ReactNode }) {
  const _getStyle = useFooterStyles();

  // The bottom padding is set here because the inset is known only while drawing; it is added to
  // the 8 that also pads the top.
  return (
    <View
      {...useToastsAbove()}
      style={[_getStyle("footer"), { paddingBottom: room + useBottomInset() }]}
    >
      {children}
    </View>
  );
}

/**
 * Read by the component above only when it is drawn, by which time it has been set.
 */
const room = scalePx2dp(8);

export const useFooterStyles = classStyles((colors) => ({
  footer: {
    flexDirection: "row",
    alignItems: "center",
    justifyContent: "space-between",
    gap: scalePx2dp(12),
    paddingHorizontal: scalePx2dp(16),
    paddingTop: room,
    backgroundColor: colors.surface,
    borderTopWidth: 1,
    borderTopColor: colors.outlineVariant,
  },
  footer__total: { flex: 1, flexDirection: "row", alignItems: "baseline", gap: scalePx2dp(6) },
  footer__label: { fontSize: scalePx2dp(14), color: colors.onSurface },
  footer__price: { fontSize: scalePx2dp(20), fontWeight: "700", color: colors.primary },
  footer__btn: {
    width: scalePx2dp(160),
    height: scalePx2dp(44),
    borderRadius: scalePx2dp(22),
  },
}));
