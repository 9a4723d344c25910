/*
 * Puts the campaign's title picture above one box with the member's orders, finished ones first
 * and running ones after them. Each goes to `OrderListScreen` under the prop that picks its form.
 * With both lists empty the box is left out, strip and all.
 */
import { Image } from "expo-image";
import { message } from "lib-native";
import { StyleSheet, View } from "react-native";

import { zeroPricePictures } from "../../../../assets/zero-price";
import { campaignColors } from "../campaignColors";
import { OrderListScreen } from "../order-card/OrderListScreen";
import type { PresentOrder } from "../presentOrders";
import { Strip } from "../Strip";

/**
 * Both lists must be arrays, as their lengths are read straight away; a null from the server has
 * to be replaced beforehand. Each list is mapped on its own, so an order's number must be unique
 * just within its list.
 */
interface OrderListsScreenProps {
  spreadingOrders: PresentOrder[];
  successOrderVos: PresentOrder[];
}

/** The campaign's title, and the orders that are under way or have come to a good end. */
export const OrderListsScreen = ({ spreadingOrders, successOrderVos }: OrderListsScreenProps) => (
  <>
    <Image
      source={zeroPricePictures.ZeroYuanPurchase_title}
      contentFit="cover"
      style={styles.title}
    />
    {spreadingOrders.length + successOrderVos.length > 0 && (
      <View style={styles.box}>
        <Strip text={message("xykijE")} />
        {successOrderVos.map((order) => (
          <OrderListScreen key={order.itemId} successOrder={order} />
        ))}
        {spreadingOrders.map((order) => (
          <OrderListScreen key={order.itemId} spreadingOrder={order} />
        ))}
      </View>
    )}
  </>
);

/**
 * The gap of 1 lets the warm ground show as a thin line between the cards, and `overflow` rounds
 * the outer corners of the first and last.
 */
const styles = StyleSheet.create({
  title: { width: "100%", height: 200 },
  box: {
    width: "96%",
    alignSelf: "center",
    gap: 1,
    overflow: "hidden",
    borderRadius: 12,
    backgroundColor: campaignColors.warm,
  },
});
