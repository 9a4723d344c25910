/*
 * Draws one order as a card in the form that fits its state, and lets a running one be cancelled.
 * Which of the three props is set decides the amounts, the status line and the buttons. For a
 * running order, `RunningButtons` takes a snapshot for the question, and a yes in
 * `CancelOrderConfirm` sends the request and has the campaign's products fetched anew. The other
 * buttons lead to further pages with the order's number.
 */
import { Image } from "expo-image";
import { Button, message, navigate, useWrite, type Amount, type MessageId } from "lib-native";
import { useState } from "react";
import { StyleSheet, View } from "react-native";
import { Text, useTheme, type MD3Theme } from "react-native-paper";

import { campaignColors } from "../campaignColors";
import { CampaignTheme } from "../CampaignTheme";
import {
  campaignOrders,
  cancelOrderSubmit,
  flushProductsInfo,
  type PresentOrder,
} from "../presentOrders";
import { CancelOrderConfirm, type CancelTarget } from "./CancelOrderConfirm";
import { Congratulation } from "./Congratulation";

interface OrderListScreenProps {
  /** One of the three. */
  successOrder?: PresentOrder;
  spreadingOrder?: PresentOrder;
  historyOrder?: PresentOrder;
}

/** One order for nothing: as a success, while friends can still help, or as a thing of the past. */
export function OrderListScreen(props: OrderListScreenProps) {
  const { successOrder, spreadingOrder, historyOrder } = props;
  // What all three forms share is read from `order`; the buttons test the props themselves. With
  // none given, the empty object leaves each field undefined, and the card is drawn without
  // buttons.
  const order = successOrder ?? spreadingOrder ?? historyOrder ?? {};

  return (
    <CampaignTheme>
      <View style={styles.card}>
        <Image source={order.productImageUrl} contentFit="contain" style={styles.picture} />
        <View style={styles.side}>
          <Text>
            <Part label="fzIVGE" amount={order.alreadyDiscountAmount} />
            {!successOrder && <Part label="J5TsM6" amount={order.restBalance} />}
          </Text>
          {historyOrder && <OrderStatus status={order.frontStatus} />}
          <View style={styles.buttons}>
            {successOrder && (
              <Way text="BOGcAC" onPress={() => navigate("SuccessOrder", { id: order.itemId })} />
            )}
            {spreadingOrder && <RunningButtons order={spreadingOrder} />}
            {historyOrder && (
              <Way
                text="TgELk1"
                onPress={() => navigate("OrderHistoryDetails", { id: order.itemId })}
              />
            )}
          </View>
        </View>
        {successOrder && <Congratulation order={successOrder} />}
      </View>
    </CampaignTheme>
  );
}

/**
 * One amount between its label and the unit. The space at the end keeps two of them apart, as they
 * run on within the same `Text`.
 */
const Part = ({ label, amount }: { label: MessageId; amount: Amount }) => (
  <>
    {message(label)} <Text style={styles.amount}>{amount}</Text>
    {message("OxJPwL")}{" "}
  </>
);

/**
 * The key type takes in undefined, so that an order without a status can be looked up without a
 * check beforehand.
 */
const statusTexts = new Map<string | undefined, MessageId>([
  ["EXPIRED", "ZKJ6po"],
  ["SPREADING", "gEmGId"],
  ["FINISHED", "F0C/t1"],
  ["FAILED", "A3yLmX"],
]);

function OrderStatus({ status }: { status?: string }) {
  const { colors } = useTheme<MD3Theme>();
  // A status that is not in the map gives undefined, and then no line is drawn, rather than the
  // server's raw word.
  const text = statusTexts.get(status);

  return text && <Text style={{ color: colors.onSurfaceVariant }}>{message(text)}</Text>;
}

/**
 * A component of its own, so that the dialog's state and the write exist just for running orders.
 */
function RunningButtons({ order }: { order: PresentOrder }) {
  const { colors } = useTheme<MD3Theme>();
  const [open, setOpen] = useState(false);
  // Kept apart from `open`: closing leaves the target in place, so picture and figures do not
  // vanish while the dialog is still going away.
  const [target, setTarget] = useState<CancelTarget>();
  const close = () => setOpen(false);

  const showCancelOrderConfirm = () => {
    // Copied at the press, so a reply that arrives while the question stands does not change what
    // is being asked.
    const { itemId, productImageUrl, restCount, registeredCount } = order;
    // The question needs both a number to cancel and a picture to show; without either, the press
    // has no effect.
    if (!itemId || !productImageUrl) return;
    // Set together with `open`, so the dialog comes up with this press's order and not with the
    // snapshot of an earlier one.
    setTarget({
      orderId: itemId,
      photoUrl: productImageUrl,
      restCount,
      registerCount: registeredCount,
    });
    setOpen(true);
  };

  // The name carries the order's number, so each card's write has a name of its own. `cancelling`
  // goes to the button that opens the question, since the dialog is closed by the time the request
  // runs.
  const [cancel, cancelling] = useWrite(
    `free order ${order.itemId}`,
    (orderId: CancelTarget["orderId"]) => ({
      // Uses the number handed over by the dialog, not `order.itemId`, so what is cancelled is
      // what was asked about.
      send: () => cancelOrderSubmit(orderId),
      changes: flushProductsInfo,
      records: campaignOrders,
      spent: () => undefined,
      done: () => message("SvK1Uc"),
      // By then the card has gone.
      waits: true,
    }),
  );

  // Closes first, so the question cannot be answered a second time while the request is on its
  // way.
  const cancelOrder = (orderId: CancelTarget["orderId"]) => {
    close();
    void cancel(orderId);
  };

  return (
    <>
      <Way
        text="jxD+iQ"
        color={colors.secondary}
        busy={cancelling}
        onPress={showCancelOrderConfirm}
      />
      <Way text="W2ZZtN" onPress={() => navigate("ContinueInvite", { id: order.itemId })} />
      <CancelOrderConfirm
        visible={open}
        target={target}
        onCancelOrder={cancelOrder}
        onClose={close}
      />
    </>
  );
}

/**
 * With `color` and `busy` left out, the button is in its default colour and can be pressed.
 */
interface WayProps {
  text: MessageId;
  color?: string;
  busy?: boolean;
  onPress: () => void;
}

/**
 * `busy` both shows the spinner and blocks further presses. The width is set on the content, so
 * short labels still give a button of at least 80.
 */
const Way = ({ text, color, busy, onPress }: WayProps) => (
  <Button
    compact
    mode="contained"
    buttonColor={color}
    loading={busy}
    disabled={busy}
    contentStyle={styles.button}
    onPress={onPress}
  >
    {message(text)}
  </Button>
);

const styles = StyleSheet.create({
  card: { flexDirection: "row", gap: 12, padding: 12, backgroundColor: campaignColors.card },
  picture: { width: 100, height: 100, borderRadius: 8, backgroundColor: "#FFFFFF" },
  side: { flex: 1, justifyContent: "space-between", gap: 8 },
  amount: { color: campaignColors.accent, fontSize: 16, fontWeight: "700" },
  buttons: { flexDirection: "row", flexWrap: "wrap", justifyContent: "flex-end", gap: 8 },
  button: { minWidth: 80, paddingHorizontal: 8 },
});
