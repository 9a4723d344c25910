/*
 * Shows a member's orders under a row of status tabs. The open tab lives in the route's params: a
 * press writes id and statu there, tabOf reads them back, and Orders asks for that status. Orders
 * also remembers the last accepted answer to fall back on. Its payload goes on to ShopOrderList,
 * as it carries the account to transfer to besides the orders.
 */
import { useNavigation } from "@react-navigation/native";
import {
  LoadingPage,
  message,
  recordsOf,
  RequireLogin,
  useAskAnew,
  useBackOrNewDay,
  useRetry,
} from "lib-native";
import { useState } from "react";
import { Image, StyleSheet, View } from "react-native";
import { Text, useTheme, type MD3Theme } from "react-native-paper";
import { SafeAreaView } from "react-native-safe-area-context";

import { ordersPictures } from "../../../../assets/orders";
import { useOrderItemListQuery } from "./orderItemListQuery";
import { OrderStatusMenu } from "./OrderStatusMenu";
import { orderTabs, tabOf, type OrdersParams } from "./orderTabs";
import { ShopOrderList } from "./ShopOrderList";

/** The member's orders, by how far they are. */
export default function OrdersScreen({ route }: { route: { params?: OrdersParams } }) {
  const { colors } = useTheme<MD3Theme>();

  return (
    <SafeAreaView
      edges={["bottom"]}
      style={[styles.page, { backgroundColor: colors.elevation.level1 }]}
    >
      <RequireLogin>
        <MemberOrders params={route.params} />
      </RequireLogin>
    </SafeAreaView>
  );
}

/** Asks for nothing before a member is there: a guest's empty answer would stand for theirs. */
function MemberOrders({ params }: { params?: OrdersParams }) {
  const navigation = useNavigation();
  const tab = tabOf(params);

  return (
    <>
      <OrderStatusMenu
        current={tab.id}
        list={orderTabs}
        onClick={(id, statu) => navigation.setParams({ id, statu } as never)}
      />
      <Orders key={tab.id} status={tab.statu} />
    </>
  );
}

/**
 * The key in MemberOrders mounts this anew for each tab, so the answer kept for one status cannot
 * stand in for another.
 */
function Orders({ status }: { status: string }) {
  const query = useOrderItemListQuery(status);
  const { data, isFetching, refetch } = query;
  const retry = useRetry(query);
  // With cancelRefetch off, a call during a running request joins it instead of starting over, so
  // several triggers at once cost one request.
  const readAnew = () => refetch({ cancelRefetch: false });
  useAskAnew(readAnew, data);
  useBackOrNewDay(readAnew);
  // Read again and refused, the orders stay as they were; none at all would ask for another purchase.
  const [kept, setKept] = useState<typeof data>();
  // Set while rendering, which React allows as long as it settles: once `kept` equals `data` the
  // condition is false. Data that is gone clears `kept` as well.
  if ((!data || data.code === 0) && data !== kept) setKept(data);

  // A login that has run out says nothing about the orders.
  if (!data || data.code === -2) {
    return <LoadingPage onRetry={data && !isFetching ? () => void refetch() : retry} />;
  }
  // After an accepted answer, one with code 1 draws the kept orders.
  const { payload } = data.code === 0 ? data : (kept ?? data);
  const orders = recordsOf(payload?.page?.content);
  if (orders.length) return <ShopOrderList list={orders} orderInfo={payload} readAnew={readAnew} />;
  return (
    <View style={styles.empty}>
      <Image source={ordersPictures.no_orders} style={styles.picture} />
      <Text variant="bodyLarge" style={styles.text}>
        {message("7yMciH")}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  empty: { flex: 1, alignItems: "center", justifyContent: "center", gap: 16, padding: 24 },
  picture: { width: 160, height: 120 },
  text: { textAlign: "center" },
});
