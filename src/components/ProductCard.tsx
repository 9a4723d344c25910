/*
 * Turns a product summary into a card that can be pressed: up to two badges, the picture, the
 * name, and then either the instalments or the price. The caller decides with `credit` which of
 * the two appears; the card asks nothing about the member itself. `large` works through class
 * names, where a later one wins over an earlier one. `PriceRow` draws the labelled amount in both
 * cases, from the same style table as the card.
 */
import { baht, message, type Amount } from "lib-native";
import type { StyleProp, ViewStyle } from "react-native";
import { TouchableRipple } from "react-native-paper";

import type { ProductSummary } from "../store/productRecords";
import { classStyles } from "./classStyles";
import { Image, Text, View } from "./mini-program";
import { scalePx2dp } from "./scaling";

interface ProductCardProps {
  product: ProductSummary;
  /** Whether the member sees instalments in place of the price. */
  credit: boolean;
  /** Writes larger, as the front page does. */
  large?: boolean;
  onPress: () => void;
  /**
   * Laid after the card's own style, so it can replace the margin, the ground and the rest.
   */
  style?: StyleProp<ViewStyle>;
}

/** A product as every list shows it. */
export function ProductCard({ product, credit, large, onPress, style }: ProductCardProps) {
  const _getStyle = useCardStyles();
  // Without `large` this is no class name, and the look-up drops it: the label keeps its size of
  // 14. With it, the class comes second in the list and its 16 wins.
  const size = large && "home-recommend__txt";

  // The flags go through `!!` because a bare 0 would be drawn as a text of its own. With `credit`
  // the down payment comes first, then the average and the number of periods: for 12 periods
  // without an `instalmentName` the text after the average is " × 12", and for 0 or missing
  // periods the average stands alone.
  return (
    <TouchableRipple
      borderless
      accessibilityRole="button"
      style={[_getStyle("comp-item-list__item"), style]}
      onPress={onPress}
    >
      <>
        {!!product.fatherDayFlag && (
          <View style={_getStyle("home-recommend__list-item_huodong")}>
            <Text style={_getStyle("home-recommend__list-item_huodongText")}>
              {product.compainText}
            </Text>
          </View>
        )}
        {!!product.productDiscountFlag && (
          <View
            style={_getStyle([
              "home-recommend__list-item_rigthbottom_huodong",
              large && "home-recommend__discount",
            ])}
          >
            <Text style={_getStyle("home-recommend__list-item_huodongText")}>
              {product.productDiscountText}
            </Text>
          </View>
        )}
        <Image
          src={product.thumbnail}
          mode="aspectFill"
          style={_getStyle("comp-item-list__item-img")}
        />
        <View style={_getStyle("comp-item-list__item-info")}>
          <Text
            numberOfLines={2}
            style={_getStyle([
              "comp-item-list__item-name",
              large ? "home-recommend__txt" : "comp-item-list__item-name--even",
            ])}
          >
            {product.name}
          </Text>
          {credit ? (
            <>
              <PriceRow label={message("tuihZC")} amount={product.downPaymentAmount} size={size} />
              <Text numberOfLines={1}>
                <Text style={_getStyle("comp-item-list__item-price-wrapText1")}>
                  {baht(product.average)}
                </Text>
                <Text style={_getStyle("comp-item-list__item-price-wrapText2")}>
                  {product.periods ? ` × ${product.periods}${product.instalmentName ?? ""}` : ""}
                </Text>
              </Text>
            </>
          ) : (
            <PriceRow label={message("9Wqk5w")} amount={product.price} size={size} />
          )}
        </View>
      </>
    </TouchableRipple>
  );
}

interface PriceRowProps {
  label: string;
  amount: Amount;
  /**
   * Reaches the label only; the amount keeps its size of 15 on large cards too.
   */
  size?: string | false;
}

/**
 * Takes the styles through the hook again, which costs no second table: `classStyles` keeps one
 * for each colours object, and card and row read the same theme.
 */
function PriceRow({ label, amount, size }: PriceRowProps) {
  const _getStyle = useCardStyles();

  return (
    <View style={_getStyle("comp-item-list__item-price-wrap")}>
      <Text style={_getStyle(["comp-item-list__item-txt", size])}>{label}:</Text>
      <Text style={_getStyle("comp-item-list__item-price")}>{baht(amount)}</Text>
    </View>
  );
}

/**
 * What both badges share. They come before the picture in the tree, so without `zIndex` the
 * picture would be drawn over them where they overlap.
 */
const badge = {
  position: "absolute",
  zIndex: 1,
  paddingHorizontal: scalePx2dp(7),
  paddingVertical: scalePx2dp(2),
  backgroundColor: "#f34602",
} as const;

/**
 * Some of these numbers hang together. The card's top padding of 7 and the picture's height of 165
 * put the picture's lower edge at 172, so the discount badge at 155 begins 17 above that edge, and
 * on large cards, at 160, 12 above it. The even name keeps 42, two lines of 21, so a short name
 * takes as much room as a long one. Large cards go without that minimum. Change a line height or
 * the picture's size and its partners must follow.
 */
const useCardStyles = classStyles((colors) => ({
  "comp-item-list__item": {
    flex: 1,
    alignItems: "center",
    margin: scalePx2dp(4),
    paddingTop: scalePx2dp(7),
    borderRadius: 12,
    backgroundColor: colors.elevation.level1,
  },
  "home-recommend__list-item_huodong": {
    ...badge,
    top: 0,
    left: 0,
    borderBottomRightRadius: scalePx2dp(10),
  },
  "home-recommend__list-item_rigthbottom_huodong": {
    ...badge,
    top: scalePx2dp(155),
    right: scalePx2dp(2.5),
    borderTopLeftRadius: scalePx2dp(10),
  },
  "home-recommend__list-item_huodongText": { fontSize: scalePx2dp(14), color: "#FFFFFF" },
  "comp-item-list__item-img": {
    width: scalePx2dp(165),
    height: scalePx2dp(165),
    borderRadius: 6,
    backgroundColor: "#F2F2F2",
  },
  "comp-item-list__item-info": {
    flexGrow: 1,
    width: scalePx2dp(165),
    paddingVertical: scalePx2dp(8),
  },
  "comp-item-list__item-name": {
    fontSize: scalePx2dp(14),
    lineHeight: scalePx2dp(21),
    color: colors.onSurface,
  },
  // Recycled rows are measured anew when their screen comes back: only cards of one height stay in
  // line then, so each keeps the room of a long name.
  "comp-item-list__item-name--even": { minHeight: scalePx2dp(42) },
  "comp-item-list__item-price-wrap": {
    // The prices of a row stand side by side, however long the names are.
    marginTop: "auto",
    flexDirection: "row",
    flexWrap: "wrap",
    alignItems: "baseline",
    columnGap: scalePx2dp(2),
  },
  "comp-item-list__item-txt": { fontSize: scalePx2dp(14), color: "#8A8A8A" },
  "comp-item-list__item-price": { fontSize: scalePx2dp(15), color: "#b78016" },
  "comp-item-list__item-price-wrapText1": {
    fontSize: scalePx2dp(16),
    fontWeight: "bold",
    color: "#FF3B30",
  },
  "comp-item-list__item-price-wrapText2": { fontSize: scalePx2dp(13), color: "#A0A0A0" },
  "home-recommend__txt": { fontSize: scalePx2dp(16) },
  "home-recommend__discount": { top: scalePx2dp(160) },
}));
