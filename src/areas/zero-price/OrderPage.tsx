/*
 * Draws the page shared by OrderHistoryDetailsScreen and SuccessOrderScreen, which differ in their
 * rows and the width of the labels. It loads the order by id, hands it to rowsOf and writes each
 * pair as a line. The friends from the same answer follow below.
 */
import { LoadingPage, message, recordsOf, useRetry, type MessageId } from "lib-native";
import { ScrollView, StyleSheet, View } from "react-native";
import { Text } from "react-native-paper";
import { useSafeAreaInsets } from "react-native-safe-area-context";

import { campaignColors } from "./campaignColors";
import { CampaignTheme } from "./CampaignTheme";
import { FramedProduct } from "./FramedProduct";
import { InvitationRecordScreen } from "./InvitationRecordScreen";
import type { OrderParams } from "./orderParams";
import { useOrderInfo, type PresentOrder } from "./presentOrders";

/**
 * The labels also serve as React keys, so rowsOf must not return the same one twice. A pair
 * without a value keeps its line, with the label alone.
 */
interface OrderPageProps extends OrderParams {
  /** What is told of the order, each text under its label. */
  rowsOf: (order: PresentOrder) => [label: MessageId, value?: string][];
  /**
   * The value takes the rest of the line and wraps there: 30% for the label leaves it 70%.
   */
  labelWidth: "30%" | "40%";
}

/** One order with its product, its facts and the friends who helped. */
export function OrderPage({ id, rowsOf, labelWidth }: OrderPageProps) {
  const { bottom } = useSafeAreaInsets();
  const query = useOrderInfo(id);
  const onRetry = useRetry(query);

  // The loading page lies outside CampaignTheme and so keeps the theme around it. All hooks have
  // run by here, as they must.
  if (!query.data) return <LoadingPage onRetry={onRetry} />;

  // With no payload rowsOf gets an empty order, so it has to cope with missing fields.
  const order = query.data.payload ?? {};
  return (
    <CampaignTheme>
      <ScrollView
        style={styles.page}
        contentContainerStyle={[styles.content, { paddingBottom: bottom + 16 }]}
      >
        <FramedProduct source={order.productImageUrl} top={0.22} />
        <View style={styles.rows}>
          {rowsOf(order).map(([label, value]) => (
            <View key={label} style={styles.row}>
              <Text style={[styles.text, { width: labelWidth }]}>{message(label)}:</Text>
              <Text style={[styles.text, styles.value]}>{value}</Text>
            </View>
          ))}
        </View>
        <View style={styles.records}>
          <InvitationRecordScreen spreadPresentDetails={recordsOf(order.detailVos)} />
        </View>
      </ScrollView>
    </CampaignTheme>
  );
}

const styles = StyleSheet.create({
  page: { backgroundColor: campaignColors.warm },
  content: { gap: 16 },
  rows: { gap: 8, paddingHorizontal: 16 },
  row: { flexDirection: "row" },
  text: { fontSize: 16, lineHeight: 26 },
  value: { flex: 1 },
  records: { width: "90%", alignSelf: "center" },
});
