/*
 * Draws the bar with the ways on from a product: home, favourite, cart and purchase. Cart and
 * purchase are left to the parent through callbacks, while marking a favourite is handled here.
 * The request goes through the legacy store, and afterwards the favourite and the user's info are
 * flushed. The icon follows the favourite query alone, so it changes when the server's new answer
 * is in and not at the press.
 */
import {
  addToast,
  navigate,
  refreshWhenLost,
  staysPressed,
  strings,
  useCurrentUserLogin,
} from "lib-native";
import { Image, Pressable, StyleSheet, View } from "react-native";
import { Text, useTheme } from "react-native-paper";
import { useSafeAreaInsets } from "react-native-safe-area-context";

import { shopPictures } from "../../../../assets/shop";
import { scalePx2dp } from "../../../components";
import { flushUserInfoQuery } from "../../account/userInfo";
import { dispatchFavorite } from "../../../store/actions/item";
import { legacyStore } from "../../../store/legacyStore";
import { PillButton } from "./PillButton";
import { flushProductionFavorite, useProductionFavorite } from "./productionFavorite";
import { shopColors } from "./shopColors";

interface FooterProps {
  productId: number;
  onAdd: () => void;
  onBuy: () => void;
}

/** What can be done with a product, always in reach. */
export function Footer(props: FooterProps) {
  const { productId, onAdd, onBuy } = props;
  const { colors } = useTheme();
  const { bottom } = useSafeAreaInsets();
  const user = useCurrentUserLogin().data?.payload;
  const favorite = useProductionFavorite(productId, !!user?.id).data;
  // A payload of true counts only while a user id is known, so the mark goes with the login,
  // whatever the query still holds.
  const isFavorite = !!user?.id && favorite?.payload === true;

  // Ends silently for a guest, and also for a member as long as the favourite's own answer has not
  // come.
  const addFavorite = async () => {
    if (!user?.id || !favorite) return;
    const refresh = () => {
      void flushProductionFavorite(productId);
      void flushUserInfoQuery();
    };
    // A lost reply leaves open whether the server has marked the product, so refresh is handed
    // over here as well as called below.
    const { code } = await refreshWhenLost(
      legacyStore.dispatch(dispatchFavorite({ productId })),
      refresh,
    );
    // Code 0 is success and -2 asks the person to log in; any other code passes without a toast
    // from here. A rejected request skips these lines and ends in the catch at the button.
    if (code === 0) {
      refresh();
      addToast(strings("product_collect_success"));
    } else if (code === -2) addToast(strings("product_login_tip"));
  };

  // The bottom inset becomes padding, which keeps the buttons clear of the system's own area at
  // the screen's edge.
  return (
    <View
      style={[
        styles.footer,
        {
          paddingBottom: bottom,
          backgroundColor: colors.surface,
          borderColor: colors.outlineVariant,
        },
      ]}
    >
      <FooterIcon
        icon="product_home"
        text={strings("tab_home")}
        onPress={() => navigate("Root", { screen: "Home" })}
      />
      <FooterIcon
        icon={isFavorite ? "product_collected" : "product_collect"}
        text={strings("product_to_collect")}
        selected={isFavorite}
        // The request layer has told the person what failed on its way.
        onPress={() => void addFavorite().catch(() => undefined)}
      />
      <PillButton
        text={strings("product_add_cart")}
        color={shopColors.addToCart}
        style={styles.button}
        onPress={onAdd}
      />
      <PillButton
        text={strings("product_to_buy")}
        color={shopColors.buyNow}
        style={styles.button}
        onPress={onBuy}
      />
    </View>
  );
}

interface FooterIconProps {
  /**
   * These names are also keys of shopPictures: a new icon needs a picture under the same name.
   */
  icon: "product_home" | "product_collect" | "product_collected";
  text: string;
  selected?: boolean;
  onPress: () => void;
}

/**
 * Only the favourite passes selected; for home it stays undefined, since that button just leads
 * away. The props from staysPressed are spread first, so onPress and style below them win.
 */
function FooterIcon({ icon, text, selected, onPress }: FooterIconProps) {
  return (
    <Pressable
      accessibilityRole="button"
      {...staysPressed(selected)}
      onPress={onPress}
      style={styles.icon}
    >
      <Image source={shopPictures[icon]} style={styles.picture} />
      <Text numberOfLines={1} style={styles.caption}>
        {text}
      </Text>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  footer: {
    flexDirection: "row",
    alignItems: "center",
    gap: 6,
    paddingHorizontal: 8,
    borderTopWidth: StyleSheet.hairlineWidth,
  },
  icon: {
    width: scalePx2dp(59),
    height: scalePx2dp(50),
    alignItems: "center",
    justifyContent: "center",
  },
  picture: { width: scalePx2dp(20), height: scalePx2dp(20) },
  caption: { fontSize: scalePx2dp(15), lineHeight: scalePx2dp(20) },
  button: { flex: 1 },
});
