/*
 * Puts the sort bar, the product list and its footer on the page, all fed by one `ProductList`
 * that the caller owns. A tab or a pull asks for a new first page through `sort`, while the end of
 * the list and the footer's button ask for the next page through `loadRecommend`. Nothing is kept
 * here, so the old items stand until `shown` is replaced.
 */
import { ownText, showWithdraw, TryAgain, type CurrentUser } from "lib-native";
import { Image, RefreshControl, StyleSheet, View } from "react-native";
import { Text } from "react-native-paper";

import { shopPictures } from "../../../../assets/shop";
import { deviceHeightDp, ItemList, scalePx2dp } from "../../../components";
import type { ScreenNavigation } from "../../../components/screenNavigation";
import { HomeBanner } from "../../campaigns/HomeBanner";
import { SortBar } from "./SortBar";
import type { ProductList } from "./useProductList";

interface SortedProductsProps {
  list: ProductList;
  currentUser?: CurrentUser;
  navigation: ScreenNavigation;
  /** What an empty list says. */
  emptyText?: string;
}

/** A list of products under the bar that sorts it. */
export function SortedProducts(props: SortedProductsProps) {
  const { list, currentUser, navigation, emptyText = ownText("nothingYet") } = props;
  // Until the first page has arrived `shown` is undefined: the bar then marks no tab, and
  // `sorting`, true from the start, turns the refresh sign.
  const { shown, sorting, loading, stuck, sort, loadRecommend } = list;

  // A pull calls `sort` without an order, which keeps the order shown. The retry in the footer may
  // reuse `loadRecommend`, because the page number moves on when a page arrives: lost page 2 is
  // asked for as 2 again.
  return (
    <>
      {showWithdraw(currentUser) && <HomeBanner />}
      <SortBar orderType={shown?.orderType} onSort={sort} />
      <View style={styles.list}>
        <ItemList
          // A list that began anew stands at its top.
          key={shown?.question}
          list={shown?.items}
          currentUser={currentUser}
          navigation={navigation}
          onEndReached={loadRecommend}
          onEndReachedThreshold={1}
          // A quick fling meets rows that are drawn already.
          drawDistance={deviceHeightDp / 2}
          refreshControl={<RefreshControl refreshing={sorting} onRefresh={() => sort()} />}
          ListEmptyComponent={<NoProducts text={emptyText} />}
          ListFooterComponent={
            <>
              {loading && (
                <View style={styles.loading}>
                  <Text style={styles.loadingText}>Loading...</Text>
                </View>
              )}
              {stuck && <TryAgain onPress={loadRecommend} />}
            </>
          }
        />
      </View>
    </>
  );
}

const NoProducts = ({ text }: { text: string }) => (
  <View style={styles.empty}>
    <Image source={shopPictures.no_products} style={styles.picture} />
    <Text variant="bodyLarge">{text}</Text>
  </View>
);

const styles = StyleSheet.create({
  list: { flex: 1 },
  loading: { height: scalePx2dp(40), alignItems: "center", justifyContent: "center" },
  loadingText: { color: "#8A8A8A" },
  empty: { alignItems: "center", gap: 12, padding: 48 },
  picture: { width: 160, height: 120 },
});
