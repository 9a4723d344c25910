/*
 * Opens a layer with the product's name when a free order is both recent and not yet congratulated
 * on. The effect asks `isNewSuccess` first and then `takeCongratulation`, which reads and sets the
 * mark on the phone; the layer starts closed and opens after that answer.
 */
import { CloseCircle, message, ScreenLayer } from "lib-native";
import { useEffect, useState } from "react";
import { StyleSheet, View } from "react-native";
import { Text } from "react-native-paper";

import { campaignColors } from "../campaignColors";
import type { PresentOrder } from "../presentOrders";
import { Strip } from "../Strip";
import { isNewSuccess, takeCongratulation } from "./congratulation";

/** Tells once of an order that has just become free. */
export function Congratulation({ order }: { order: PresentOrder }) {
  const [open, setOpen] = useState(false);
  const close = () => setOpen(false);

  // Runs again for each new `order` object, such as one from a fresh reply. The mark is set by
  // then, so the second run gets false, which neither reopens a closed layer nor closes an open
  // one.
  useEffect(() => {
    // The date comes first because `takeCongratulation` also leaves the mark: an old order ends
    // here and writes nothing to the phone.
    if (!isNewSuccess(order.finishDateTimeText)) return;
    void takeCongratulation(order.itemId).then((isFirst) => isFirst && setOpen(true));
  }, [order]);

  return (
    <ScreenLayer visible={open} onClose={close}>
      <View style={styles.card}>
        <Strip text={message("+xG+/4")} />
        <View style={styles.content}>
          <Text variant="titleMedium" style={styles.text}>
            {message("krVs5H")}
          </Text>
          <Text style={styles.text} numberOfLines={4}>
            {order.productName}
          </Text>
        </View>
      </View>
      <CloseCircle onPress={close} />
    </ScreenLayer>
  );
}

const styles = StyleSheet.create({
  card: {
    width: 240,
    height: 200,
    overflow: "hidden",
    borderRadius: 12,
    backgroundColor: campaignColors.card,
  },
  content: { flex: 1, justifyContent: "center", gap: 12, paddingHorizontal: 16 },
  text: { textAlign: "center" },
});
