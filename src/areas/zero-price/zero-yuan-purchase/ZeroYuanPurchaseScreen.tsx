/*
 * Shows the campaign page to a logged-in member, with running and finished orders on top and the
 * products below. One query feeds both parts, so a retry or the refetch on return renews the whole
 * page at once. The query is told whether the member's id is known, and the loading card stays
 * until it has data.
 */
import {
  LoadingPage,
  recordsOf,
  RequireLogin,
  useCurrentUserLogin,
  useRetry,
  useReturn,
} from "lib-native";
import { ScrollView, StyleSheet, View } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";

import { campaignColors } from "../campaignColors";
import { CampaignTheme } from "../CampaignTheme";
import { useProductsInfo } from "../presentOrders";
import { OrderListsScreen } from "./OrderListsScreen";
import { ProductListScreen } from "./ProductListScreen";

/** What the shop gives away, and how far the member has come with it. */
export default function ZeroYuanPurchaseScreen() {
  return (
    <RequireLogin>
      <Campaign />
    </RequireLogin>
  );
}

/**
 * Kept apart from the screen so that these hooks run only once RequireLogin renders its child.
 */
function Campaign() {
  const { bottom } = useSafeAreaInsets();
  const userId = useCurrentUserLogin().data?.payload?.id;
  const query = useProductsInfo(!!userId);
  // Without an answer the empty object leaves all three lists undefined instead of throwing; the
  // products below then get undefined as the count of running orders, not 0.
  const { productVos, spreadingOrderVos, successOrderVos } = query.data?.payload ?? {};
  const onRetry = useRetry(query);
  // Friends may have helped meanwhile.
  useReturn(() => userId && void query.refetch({ cancelRefetch: false }));

  return (
    <ScrollView
      style={styles.page}
      contentContainerStyle={[styles.content, { paddingBottom: bottom + 16 }]}
    >
      <OrderListsScreen
        spreadingOrders={recordsOf(spreadingOrderVos)}
        successOrderVos={recordsOf(successOrderVos)}
      />
      <CampaignTheme>
        {!query.data && (
          <View style={styles.loading}>
            <LoadingPage onRetry={onRetry} />
          </View>
        )}
        {recordsOf(productVos).map((product) => (
          <ProductListScreen
            key={product.itemId}
            productsInfo={product}
            spreadingOrderVos={spreadingOrderVos?.length}
          />
        ))}
      </CampaignTheme>
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: campaignColors.ground },
  content: { gap: 12 },
  loading: {
    width: "96%",
    paddingVertical: 24,
    alignSelf: "center",
    borderRadius: 12,
    backgroundColor: campaignColors.card,
  },
});
