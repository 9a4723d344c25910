/*
 * Draws a picture, a sentence and a button that opens the Home tab. The caller may pass its own
 * sentence, as the cart page does; the default one is looked up on each draw, not once when the
 * module loads.
 */
import { navigate, strings } from "lib-native";

import { ordersPictures } from "../../../../assets/orders";
import { MainButton, classStyles, scalePx2dp } from "../../../components";
import { Image, Text, View } from "../../../components/mini-program";

/** Stands where the cart has nothing, and leads to what the shop has. */
export function Empty({ text = strings("cart_add_tip") }: { text?: string }) {
  const _getStyle = useEmptyStyles();

  return (
    <View style={_getStyle("empty")}>
      <Image src={ordersPictures.empty_cart} style={_getStyle("empty__img")} />
      <Text style={_getStyle("empty__txt")}>{text}</Text>
      <MainButton
        text={strings("cart_buy")}
        compStyle={_getStyle("empty__btn")}
        onClick={() => navigate("Root", { screen: "Home" })}
      />
    </View>
  );
}

/**
 * The button's radius is half its height, 22 of 44, which makes its ends round.
 */
const useEmptyStyles = classStyles((colors) => ({
  empty: { alignItems: "center", gap: scalePx2dp(16), padding: scalePx2dp(24) },
  empty__img: { width: scalePx2dp(160), height: scalePx2dp(120) },
  empty__txt: { fontSize: scalePx2dp(16), color: colors.onSurfaceVariant },
  empty__btn: {
    width: scalePx2dp(200),
    height: scalePx2dp(44),
    marginTop: scalePx2dp(8),
    borderRadius: scalePx2dp(22),
  },
}));
