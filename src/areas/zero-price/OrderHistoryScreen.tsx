/*
 * Reads the member's past orders and draws one card for each, with the screen's states below the
 * cards. A retry does not replace what has been loaded: the button appears at the end of the list.
 */
import { message, recordsOf, Spinner, TryAgain, useRetry } from "lib-native";
import { ScrollView, StyleSheet, View } from "react-native";
import { Text, useTheme, type MD3Theme } from "react-native-paper";
import { useSafeAreaInsets } from "react-native-safe-area-context";

import { OrderListScreen } from "./order-card/OrderListScreen";
import { useHistoryOrderInfo } from "./presentOrders";

/** All that the member ever took for nothing, or tried to. */
export default function OrderHistoryScreen() {
  const { colors } = useTheme<MD3Theme>();
  const { bottom } = useSafeAreaInsets();
  const query = useHistoryOrderInfo();
  const onRetry = useRetry(query);
  // Gives the page a list to map over also before there is an answer.
  const orders = recordsOf(query.data?.payload);

  // The itemId is each card's key and has to differ between orders. The spinner needs an empty
  // list, so a refetch behind loaded cards shows none, and it gives way once there is a retry.
  return (
    <ScrollView
      style={{ backgroundColor: colors.elevation.level2 }}
      contentContainerStyle={[styles.content, { paddingBottom: bottom + 16 }]}
    >
      {orders.map((order) => (
        <View key={order.itemId} style={styles.card}>
          <OrderListScreen historyOrder={order} />
        </View>
      ))}
      {!orders.length && <Text style={styles.none}>{message("bF4W9Q")}</Text>}
      {!orders.length && query.isFetching && !onRetry && <Spinner />}
      {onRetry && <TryAgain onPress={onRetry} />}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  content: { paddingTop: 10, gap: 12 },
  card: { width: "96%", alignSelf: "center", overflow: "hidden", borderRadius: 12 },
  none: { padding: 24, textAlign: "center" },
});
