/*
 * Shows one order and lets the member confirm its receipt, cancel it or go on to review it,
 * depending on its status. The order is loaded by the id in the route. A press on receive or
 * cancel only sets asked, which opens the dialog; a yes there passes the kind to the guarded
 * write, which sends the request, renews the order list and this order, and leaves the page once
 * it has succeeded.
 */
import {
  addToast,
  Button,
  compareAmounts,
  message,
  navigate,
  QuestionDialog,
  showWithdraw,
  useBackOrNewDay,
  useCurrentUserLogin,
  useOwnPlace,
  useVisitData,
  useWrite,
} from "lib-native";
import { useState } from "react";
import { ScrollView, StyleSheet, View } from "react-native";
import { useTheme, type MD3Theme } from "react-native-paper";
import { SafeAreaView } from "react-native-safe-area-context";

import { Loading } from "../../../components";
import { overCancel, overReceive, overView } from "../../../store/actions/overView";
import { legacyStore } from "../../../store/legacyStore";
import type { ShopOrder } from "../../../store/orderRecords";
import { flushOrderItemListQuery, myOrders } from "../order-list/orderItemListQuery";
import { OrderRecord } from "./OrderRecord";

interface OverViewProps {
  route: { params?: { id?: number | string } };
}

/** One order in full, and what can be done with it now. */
export default function OverViewPage({ route }: OverViewProps) {
  const { colors } = useTheme<MD3Theme>();
  const isCredit = showWithdraw(useCurrentUserLogin().data?.payload);
  const { leave } = useOwnPlace();
  // Names the question that is open; undefined means that the dialog is closed.
  const [asked, setAsked] = useState<"receipt" | "cancellation">();
  // A reply without an order counts as no data, so everything after the return of Loading can rely
  // on data.order.
  const { data, failed, retry, refresh } = useVisitData(async () => {
    const { payload } = await legacyStore.dispatch(overView({ orderId: route.params?.id }));
    return payload?.order ? { ...payload, order: payload.order } : undefined;
  });
  const orderId = data?.order.id;

  // One guard for both: an order is not to be received and cancelled at once.
  const [act, busy] = useWrite(`order ${orderId}`, (kind: "receipt" | "cancellation") => {
    const done = () => message(kind === "receipt" ? "BPBZfO" : "eRkSfK");
    return {
      send: () =>
        legacyStore.dispatch((kind === "receipt" ? overReceive : overCancel)({ orderId })),
      // The list of orders is flushed along with the reread of this one; otherwise it would go on
      // offering an action that is already done.
      changes: () => Promise.all([flushOrderItemListQuery(), refresh()]),
      records: myOrders,
      spent: () => undefined,
      done,
      // Only a cancellation gets its toast here, before the page is left; a receipt just leaves.
      next: () => {
        if (kind === "cancellation") addToast(done());
        leave();
      },
    };
  });
  useBackOrNewDay(refresh, busy);

  if (!data) return <Loading onRetry={failed ? retry : undefined} />;

  const { order } = data;
  // The footer follows the status: SHIPPED can be received, an unpaid order cancelled, RECEIVED or
  // COMPLETED reviewed. These cases exclude each other, so at most one button is shown.
  return (
    <SafeAreaView
      edges={["bottom"]}
      style={[styles.page, { backgroundColor: colors.elevation.level1 }]}
    >
      <ScrollView contentContainerStyle={styles.content}>
        <OrderRecord order={order} orderShippings={data.orderShippings} isCredit={isCredit} />
        <View style={styles.footer}>
          {order.status === "SHIPPED" && (
            <OrderAction
              text={message("ncopMC")}
              loading={busy}
              onPress={() => setAsked("receipt")}
            />
          )}
          {mayCancel(order) && (
            <OrderAction
              outlined
              text={message("eRkSfK")}
              loading={busy}
              onPress={() => setAsked("cancellation")}
            />
          )}
          {(order.status === "RECEIVED" || order.status === "COMPLETED") && (
            <OrderAction
              text={message("/Cqa4P")}
              onPress={() => navigate("ProductReviewsPage", { orderId })}
            />
          )}
        </View>
      </ScrollView>
      <QuestionDialog
        visible={!!asked}
        dismissable={false}
        title={message(asked === "receipt" ? "ncopMC" : "eRkSfK")}
        text={message(asked === "receipt" ? "ANxM1N" : "UEpw6p")}
        answers={[
          { text: message("jxD+iQ") },
          { text: message("7HDCCc"), act: () => asked && void act(asked) },
        ]}
        onClose={() => setAsked(undefined)}
      />
    </SafeAreaView>
  );
}

/**
 * Expiry, another status or any payment rules a cancellation out: an amountPaid of 1 compares as
 * more than 0 and the button goes, while 0 keeps it.
 */
const mayCancel = ({ hasExpired, status, amountPaid }: ShopOrder) =>
  !hasExpired && status === "PENDING_PAYMENT" && compareAmounts(amountPaid, 0) <= 0;

interface OrderActionProps {
  text: string;
  outlined?: boolean;
  loading?: boolean;
  onPress: () => void;
}

/**
 * While loading, the button is disabled too, so a press can't open the question again during a
 * write. The review button starts no write, leaves loading out and stays enabled.
 */
function OrderAction({ text, outlined, loading = false, onPress }: OrderActionProps) {
  return (
    <Button
      mode={outlined ? "outlined" : "contained"}
      loading={loading}
      disabled={loading}
      contentStyle={styles.button}
      onPress={onPress}
    >
      {text}
    </Button>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  content: { padding: 12, gap: 12 },
  footer: { flexDirection: "row", flexWrap: "wrap", justifyContent: "flex-end", gap: 8 },
  button: { paddingHorizontal: 8 },
});
