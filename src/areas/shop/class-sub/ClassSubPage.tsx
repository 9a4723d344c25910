/*
 * Shows one category's products, with a search field in the header and a drawer for filtering. The
 * route's search values are copied into shared cells, which the header changes and the list reads
 * for each request. The outer component owns the drawer and connects it with the header's button;
 * the inner one fills the cells and runs the list.
 */
import { useIsFocused, type NavigationProp, type ParamListBase } from "@react-navigation/native";
import {
  cells,
  LoadingPage,
  showWithdraw,
  useCurrentUserLogin,
  type CurrentUser,
} from "lib-native";
import { useEffect, useEffectEvent, useState } from "react";
import { StyleSheet, View } from "react-native";
import { useTheme, type MD3Theme } from "react-native-paper";

import { dispatchMenusList } from "../../../store/actions/cate";
import { legacyStore } from "../../../store/legacyStore";
import { searchParams } from "../cate-sub/params";
import { FilterDrawer } from "./FilterDrawer";
import { endPriceAtom, searchInputAtom, searchPriceTypeAtom, startPriceAtom } from "./listCells";
import type { ClassSubParams } from "./params";
import { SearchHeader } from "./SearchHeader";
import { SortedProducts } from "./SortedProducts";
import { useProductList } from "./useProductList";

interface ScreenProps {
  route: { params?: ClassSubParams };
  navigation: NavigationProp<ParamListBase>;
}

export default function WrapComponent({ route, navigation }: ScreenProps) {
  const currentUser = useCurrentUserLogin().data?.payload;
  // The drawer is hidden while another page lies on top, even if its own state still says open.
  const focused = useIsFocused();
  const [drawerOpen, setDrawerOpen] = useState(false);

  // The header is drawn by the navigator, outside this component, and gets its callback only once.
  // The toggle therefore works from the current state that React passes in: a captured value would
  // stay false.
  useEffect(() => {
    navigation.setOptions({
      headerRight: () => <SearchHeader onFilter={() => setDrawerOpen((open) => !open)} />,
    });
  }, [navigation]);

  return (
    <>
      <ClassSub params={route.params ?? {}} currentUser={currentUser} navigation={navigation} />
      <FilterDrawer
        visible={drawerOpen && focused}
        credit={showWithdraw(currentUser)}
        onClose={() => setDrawerOpen(false)}
      />
    </>
  );
}

interface ClassSubProps {
  params: ClassSubParams;
  currentUser?: CurrentUser;
  navigation: ScreenProps["navigation"];
}

/** The products of one category. */
export function ClassSub(props: ClassSubProps) {
  const { currentUser, navigation } = props;
  const params = searchParams(props.params);
  const { colors } = useTheme<MD3Theme>();
  // A route without a category sends an empty text.
  const productCategoryId = props.params.productCategoryId ?? "";

  // Before the list's own first request, which reads them.
  const fillCells = useEffectEvent(() => {
    // Missing values are written too, as undefined. The cells are shared, so a search from a
    // category opened earlier would otherwise remain in them.
    cells.set(searchInputAtom, params.keyword);
    cells.set(searchPriceTypeAtom, params.searchPriceType);
    cells.set(startPriceAtom, params.startPrice);
    cells.set(endPriceAtom, params.endPrice);
  });
  // Effects of one component run in the order in which they are declared, so this line has to stay
  // above the list's hook.
  useEffect(() => fillCells(), []);

  // The cells are read when a request is made and not when the page is drawn, so a word typed in
  // the header takes part in the list's next request. The category and the order come from outside
  // the cells. An emptied search field sends undefined instead of "".
  const list = useProductList(
    ({ orderType, pageNumber }) =>
      legacyStore.dispatch(
        dispatchMenusList({
          keyword: cells.get(searchInputAtom) || undefined,
          searchPriceType: cells.get(searchPriceTypeAtom),
          startPrice: cells.get(startPriceAtom),
          endPrice: cells.get(endPriceAtom),
          orderType,
          pageNumber,
          productCategoryId,
        }),
      ),
    params.orderType ?? "",
  );

  if (!list.shown) return <LoadingPage onRetry={list.onRetry} />;
  return (
    <View style={[styles.page, { backgroundColor: colors.surface }]}>
      <SortedProducts list={list} currentUser={currentUser} navigation={navigation} />
    </View>
  );
}

const styles = StyleSheet.create({ page: { flex: 1 } });
