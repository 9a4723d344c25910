/*
 * Draws one card for each cart line, with its amount, its stepper and the offers that apply to it.
 * The list keeps no state of its own: ticks and quantities come in as props, and a press goes back
 * up through a callback together with its line. What the person sees therefore changes once the
 * page passes down new lines or ticks.
 */
import { baht, navigate } from "lib-native";
import { memo } from "react";

import { CheckboxItem, classStyles, InputNumber, scalePx2dp } from "../../../components";
import { Image, Text, View } from "../../../components/mini-program";
import type { CartListItem } from "../../../store/cartRecords";
import type { ProductDiscount } from "../../../store/orderRecords";
import { amountOf, offersFor } from "./cartView";

interface CartItemListProps {
  lines: CartListItem[];
  /**
   * The whole cart's discounts; `offersFor` narrows them down to those of a line.
   */
  discounts: ProductDiscount[];
  /**
   * Goes to `amountOf` with the line and so has a say in which amount is shown.
   */
  credit: boolean;
  /** Ticked SKUs; absent while there is nothing to tick. */
  checked?: CartListItem["skuId"][];
  /**
   * `memo` compares props by identity, so a card is skipped only while its line, the discounts and
   * both callbacks are the same references as before.
   */
  onCheck: (line: CartListItem) => void;
  /**
   * Gets the new number of pieces, not the difference: plus on a line of 1 passes 2.
   */
  onQuantity: (line: CartListItem, quantity: number) => void;
}

export const CartItemList = ({ lines, checked, ...props }: CartItemListProps) =>
  lines.map((line) => (
    <CartItem key={line.skuId} line={line} checked={checked?.includes(line.skuId)} {...props} />
  ));

interface CartItemProps extends Omit<CartItemListProps, "lines" | "checked"> {
  line: CartListItem;
  /**
   * Undefined leaves the box out, while false draws it unticked, so the two must not be merged.
   */
  checked?: boolean;
}

/** A press on one line's plus leaves the others as they are drawn, hundreds of them. */
const CartItem = memo(function CartItem(props: CartItemProps) {
  const { line, discounts, credit, checked, onCheck, onQuantity } = props;
  const _getStyle = useItemStyles();

  return (
    <View style={_getStyle("item")}>
      <View style={_getStyle("item__row")}>
        {checked !== undefined && (
          <View style={_getStyle("item__check")}>
            <CheckboxItem label={line.skuName} checked={checked} onClick={() => onCheck(line)} />
          </View>
        )}
        <Image
          src={line.skuThumbnail}
          mode="aspectFill"
          accessibilityLabel={line.skuName}
          style={_getStyle("item__img")}
          onClick={() => navigate("ItemPage", { itemId: line.productId })}
        />
        <View style={_getStyle("item__info")}>
          <Text numberOfLines={1} style={_getStyle("item__name")}>
            {line.skuName}
          </Text>
          {!!line.skuSpecifications?.length && (
            <Text style={_getStyle("item__spec")}>[{line.skuSpecifications.join(" ")}]</Text>
          )}
          <View style={_getStyle("item__foot")}>
            <Text style={_getStyle("item__price")}>{baht(amountOf(line, credit))}</Text>
            <InputNumber num={line.quantity} onChange={(quantity) => onQuantity(line, quantity)} />
          </View>
        </View>
      </View>
      {offersFor(line, discounts).map((text, place) => (
        <Text key={place} style={_getStyle("item__offer")}>
          {text}
        </Text>
      ))}
    </View>
  );
});

/**
 * `item__info` takes the width that the picture leaves, and the name is cut to one line within it.
 * The foot may wrap, so a long amount moves the stepper to the next row instead of squeezing it.
 */
const useItemStyles = classStyles((colors) => ({
  item: {
    gap: scalePx2dp(8),
    padding: scalePx2dp(12),
    borderRadius: scalePx2dp(12),
    backgroundColor: colors.surface,
  },
  item__row: { flexDirection: "row", alignItems: "center", gap: scalePx2dp(12) },
  // The finger's room around the box, beyond what the row needs.
  item__check: { marginRight: scalePx2dp(-20) },
  item__img: { width: scalePx2dp(88), height: scalePx2dp(88), borderRadius: scalePx2dp(8) },
  item__info: { flex: 1, gap: scalePx2dp(4) },
  item__name: { fontSize: scalePx2dp(15), fontWeight: "600", color: colors.onSurface },
  item__spec: { fontSize: scalePx2dp(12), color: colors.onSurfaceVariant },
  item__foot: {
    flexDirection: "row",
    flexWrap: "wrap",
    alignItems: "center",
    justifyContent: "space-between",
    gap: scalePx2dp(8),
    marginTop: scalePx2dp(4),
  },
  item__price: { fontSize: scalePx2dp(16), fontWeight: "700", color: colors.primary },
  item__offer: {
    alignSelf: "flex-start",
    paddingHorizontal: scalePx2dp(8),
    paddingVertical: scalePx2dp(3),
    borderRadius: scalePx2dp(4),
    fontSize: scalePx2dp(12),
    color: colors.onPrimaryContainer,
    backgroundColor: colors.primaryContainer,
  },
}));
