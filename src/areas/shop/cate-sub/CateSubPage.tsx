/*
 * Shows the products found by one search across the shop. The route's parameters are first reduced
 * to plain texts, then joined with the order and page number that the list asks for, and sent
 * through the legacy store. The outer component reads the route and the login, and the inner one
 * works from props alone.
 */
import type { NavigationProp, ParamListBase } from "@react-navigation/native";
import { ownText, useCurrentUserLogin, type CurrentUser } from "lib-native";
import { StyleSheet, View } from "react-native";
import { useTheme, type MD3Theme } from "react-native-paper";

import { Loading } from "../../../components";
import { dispatchSearch } from "../../../store/actions/cateSearch";
import { legacyStore } from "../../../store/legacyStore";
import { SortedProducts } from "../class-sub/SortedProducts";
import { useProductList } from "../class-sub/useProductList";
import { searchParams, type CateSubParams } from "./params";

interface ScreenProps {
  route: { params?: CateSubParams };
  navigation: NavigationProp<ParamListBase>;
}

export default function WrapComponent({ route, navigation }: ScreenProps) {
  // Undefined until the login is known and for an answer without a payload; the products are
  // searched for all the same.
  const currentUser = useCurrentUserLogin().data?.payload;

  return (
    <CateSub
      params={searchParams(route.params)}
      currentUser={currentUser}
      navigation={navigation}
    />
  );
}

interface CateSubProps {
  /**
   * Derived from the function, because the type that it returns is not exported.
   */
  params: ReturnType<typeof searchParams>;
  currentUser?: CurrentUser;
  navigation: ScreenProps["navigation"];
}

/** What the whole shop has for one search. */
export function CateSub(props: CateSubProps) {
  const { params, currentUser, navigation } = props;
  const { colors } = useTheme<MD3Theme>();

  // The order stands after the spread on purpose: it replaces the one from the link, which serves
  // only as the list's first order. An empty keyword becomes undefined, so "" is no search word.
  const list = useProductList(
    ({ orderType, pageNumber }) =>
      legacyStore.dispatch(
        dispatchSearch({
          ...params,
          keyword: params.keyword || undefined,
          orderType,
          pageNumber,
        }),
      ),
    params.orderType,
  );

  if (!list.shown) return <Loading onRetry={list.onRetry} />;
  return (
    <View style={[styles.page, { backgroundColor: colors.surface }]}>
      <SortedProducts
        list={list}
        currentUser={currentUser}
        navigation={navigation}
        emptyText={ownText("nothingFound")}
      />
    </View>
  );
}

const styles = StyleSheet.create({ page: { flex: 1 } });
