/*
 * Draws orders as cards that share one payment dialog. A card's pay button stores the order's id
 * and has the list read anew; each render looks that id up in the current list, and the dialog
 * stays open while the order is found waiting for payment. The texts for amounts come from
 * orderAmounts, and the cards' other buttons lead to other pages.
 */
import {
  Button,
  message,
  navigate,
  recordsOf,
  showWithdraw,
  useCurrentUserLogin,
  WholeList,
} from "lib-native";
import { useState } from "react";
import { StyleSheet, View } from "react-native";
import { Surface, Text, useTheme, type MD3Theme } from "react-native-paper";

import { AmountLine } from "../../../components/AmountLine";
import type { BankTransferAccount, ShopOrder } from "../../../store/orderRecords";
import { amountLinesOf } from "./orderAmounts";
import { i18nOrderStatus } from "./orderItemListQuery";
import { OrderLine } from "./OrderLine";
import { PaymentDialog } from "./PaymentDialog";

interface ShopOrderListProps {
  list: ShopOrder[];
  /** Where those who still have to pay transfer to. */
  orderInfo?: BankTransferAccount;
  /**
   * Nobody waits for what it returns; its effect comes back as a new `list`.
   */
  readAnew: () => unknown;
}

export function ShopOrderList({ list, orderInfo, readAnew }: ShopOrderListProps) {
  const isCredit = showWithdraw(useCurrentUserLogin().data?.payload);
  // Only the id is kept, because an order object from an earlier reading would go on saying that
  // it waits for payment.
  const [payingId, setPayingId] = useState<ShopOrder["id"]>();
  /** The order that is being paid, as long as it waits for that. */
  const paying = list.find(({ id, status }) => id === payingId && status === "PENDING_PAYMENT");
  const close = () => setPayingId(undefined);
  // Forgets the id once its order is gone or has another status. Otherwise the dialog would open
  // unasked if a later list showed the order as waiting again. The check for undefined ends the
  // extra render that this causes.
  if (payingId !== undefined && !paying) close();

  // The dialog opens at once on the list at hand, and the reading that follows may close it.
  const pay = ({ id }: ShopOrder) => {
    setPayingId(id);
    // It may have been paid or cancelled elsewhere.
    void readAnew();
  };

  return (
    <>
      <WholeList
        rows={list}
        renderRow={(order) => (
          <OrderCard order={order} isCredit={isCredit} onPay={() => pay(order)} />
        )}
        showsVerticalScrollIndicator={false}
        contentContainerStyle={styles.list}
      />
      <PaymentDialog
        visible={!!paying}
        account={orderInfo}
        onClose={close}
        onUpload={() => {
          // This screen stays mounted beneath the upload page, so without the close after it the
          // dialog would be waiting on the way back.
          navigate("OrderUploadPage", { sn: paying?.sn });
          close();
        }}
      />
    </>
  );
}

interface OrderCardProps {
  order: ShopOrder;
  isCredit: boolean;
  onPay: () => void;
}

/**
 * An order without `sn` loses its whole title row, the status included. An expired one shows that
 * in the error colour instead of its status.
 */
function OrderCard({ order, isCredit, onPay }: OrderCardProps) {
  const { colors } = useTheme<MD3Theme>();
  const { id, sn, status, hasExpired, orderItemsVo } = order;
  // Decides on two buttons: an order that waits offers view, upload and pay; a received or
  // completed one offers view and review; the rest offer view alone.
  const waits = status === "PENDING_PAYMENT";
  const view = () => navigate("OverViewPage", { id });

  return (
    <Surface elevation={1} style={[styles.card, { backgroundColor: colors.surface }]}>
      {!!sn && (
        <View style={styles.title}>
          <Text selectable style={[styles.number, { color: colors.onSurfaceVariant }]}>
            {message("S+lC2y")}
            {sn}
          </Text>
          <Text style={{ color: hasExpired ? colors.error : colors.primary }}>
            {hasExpired ? message("ZKJ6po") : i18nOrderStatus(status)}
          </Text>
        </View>
      )}
      {recordsOf(orderItemsVo).map((item, place) => (
        <OrderLine key={item.id ?? place} item={item} isCredit={isCredit} onView={view} />
      ))}
      <View style={styles.amounts}>
        {amountLinesOf(order, isCredit).map(({ label, text }) => (
          <AmountLine key={label} label={message(label)} amount={text} />
        ))}
      </View>
      <View style={styles.buttons}>
        <OrderButton text={message("yl0Syq")} onPress={view} />
        {waits && (
          <OrderButton
            text={message("bVfqlC")}
            onPress={() => navigate("OrderUploadPage", { sn })}
          />
        )}
        {(status === "RECEIVED" || status === "COMPLETED") && (
          <OrderButton
            text={message("/Cqa4P")}
            onPress={() => navigate("ProductReviewsPage", { orderId: id })}
          />
        )}
        {waits && <OrderButton filled text={message("AH4lcy")} onPress={onPay} />}
      </View>
    </Surface>
  );
}

function OrderButton(props: { text: string; filled?: boolean; onPress: () => void }) {
  return (
    <Button
      compact
      mode={props.filled ? "contained" : "outlined"}
      labelStyle={styles.buttonText}
      onPress={props.onPress}
    >
      {props.text}
    </Button>
  );
}

/**
 * Up to three buttons share a row, so they may wrap where long texts or a narrow screen leave too
 * little room.
 */
const styles = StyleSheet.create({
  list: { padding: 12 },
  card: { padding: 12, gap: 12, borderRadius: 12 },
  title: { flexDirection: "row", alignItems: "center", gap: 8 },
  number: { flex: 1 },
  amounts: { alignItems: "flex-end" },
  buttons: { flexDirection: "row", flexWrap: "wrap", justifyContent: "flex-end", gap: 8 },
  buttonText: { marginHorizontal: 16 },
});
