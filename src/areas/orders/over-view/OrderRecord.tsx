/*
 * Draws an order as a column of cards: its state, the receiver, the ordered lines, one card for
 * each parcel and last the sums. OrderRecord holds no state and fetches nothing; the order, its
 * shippings and isCredit come from the caller, and isCredit goes on to the lines and the sums. The
 * wording of the state comes from stateOf and the amounts from orderSumsOf, so either can change
 * without touching the layout.
 */
import { dateText, houseFirst, message, parseJson, recordsOf } from "lib-native";
import type { ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import { Surface, Text, useTheme, type MD3Theme } from "react-native-paper";

import { AmountLine } from "../../../components/AmountLine";
import type { OrderShipping, ShopOrder } from "../../../store/orderRecords";
import { Fact } from "./Fact";
import { OrderedItem } from "./OrderedItem";
import { orderSumsOf } from "./orderSums";
import { Parcel } from "./Parcel";
import { stateOf } from "./orderStates";

interface OrderRecordProps {
  order: ShopOrder;
  /** JSON. */
  orderShippings?: string | null;
  isCredit: boolean;
}

/** Everything that is known about an order, from its state to what it comes to. */
export function OrderRecord({ order, orderShippings, isCredit }: OrderRecordProps) {
  const { colors } = useTheme<MD3Theme>();
  // The shippings arrive as JSON text beside the order, not as records. The empty list is the
  // fallback for parseJson, and with it no parcel card is drawn.
  const parcels = recordsOf(parseJson<OrderShipping[]>(orderShippings, []));
  const items = recordsOf(order.orderItemsVo);

  // An item without an id falls back on its place as key. The sums carry no flag for their total:
  // the last one is strong, so with credit it is the third of three (place 2, length 3) and
  // without credit the only one (place 0, length 1). A change of order in orderSumsOf therefore
  // moves the emphasis.
  return (
    <>
      <Card>
        <OrderState order={order} />
      </Card>
      <Card>
        <View style={styles.receiver}>
          <Fact label={`${message("BtfmXA")}:`}>{order.consignee}</Fact>
          <Fact label={`${message("XYhKCz")}:`}>{order.phone}</Fact>
        </View>
        <Fact label={`${message("TB8t/0")}: `}>{houseFirst(order)}</Fact>
      </Card>
      <Card>
        {items.map((item, place) => (
          <OrderedItem key={item.id ?? place} item={item} isCredit={isCredit} />
        ))}
        {!!order.merchandiseNameTh && (
          <Fact label={`${message("w3OnLd")}:`} color={colors.primary}>
            {order.merchandiseNameTh}
          </Fact>
        )}
        <Fact label={`${message("Y7lVmc")}: `}>{dateText(order.createdDate)}</Fact>
        <Text>{message("o/1M7s", { 0: order.quantity ?? "" })}</Text>
        {isCredit && <Fact label={`${message("gzrqOX")}: `}>{order.paymentMethodName}</Fact>}
      </Card>
      {parcels.map((parcel, place) => (
        <Card key={place}>
          <Parcel parcel={parcel} />
        </Card>
      ))}
      <Card>
        {orderSumsOf(order, isCredit).map(({ label, amount }, place, { length }) => (
          <AmountLine
            key={label}
            strong={place === length - 1}
            label={message(label)}
            amount={amount}
          />
        ))}
      </Card>
    </>
  );
}

function OrderState({ order }: { order: ShopOrder }) {
  const { colors } = useTheme<MD3Theme>();
  // Undefined for a status that has no words; then the number stands alone, without label or
  // notice. The deadline hangs on the status itself and the expiry text on hasExpired, so an
  // expired unpaid order shows both.
  const state = stateOf(order);

  return (
    <>
      <View style={styles.head}>
        <Text selectable style={[styles.number, { color: colors.onSurfaceVariant }]}>
          {message("/yPS8Y")}:{order.sn}
        </Text>
        {state && (
          <Text variant="titleMedium" style={{ color: colors.primary }}>
            {message(state.label)}
          </Text>
        )}
      </View>
      {state?.notice && <Text>{message(state.notice)}</Text>}
      {order.status === "PENDING_PAYMENT" && (
        <Fact label={`${message("T2Z/Zt")}: `}>{dateText(order.expire)}</Fact>
      )}
      {!!order.hasExpired && <Text style={{ color: colors.error }}>{message("8CRU86")}</Text>}
    </>
  );
}

function Card({ children }: { children: ReactNode }) {
  const { colors } = useTheme<MD3Theme>();

  return (
    <Surface elevation={1} style={[styles.card, { backgroundColor: colors.surface }]}>
      {children}
    </Surface>
  );
}

/**
 * In the head, number takes the free width, which pushes the label of the state to the far edge.
 */
const styles = StyleSheet.create({
  card: { padding: 12, gap: 8, borderRadius: 12 },
  head: { flexDirection: "row", alignItems: "center", gap: 8 },
  number: { flex: 1 },
  receiver: { flexDirection: "row", flexWrap: "wrap", columnGap: 16, rowGap: 8 },
});
