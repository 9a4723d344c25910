/*
 * Draws the four tabs that choose the order of a product list. It keeps no state: `orderType`
 * decides which tab is marked and what the price tab offers next, and a tap hands that tab's order
 * to `onSort`. The marking moves when the caller passes another `orderType`, not at the tap
 * itself.
 */
import { strings } from "lib-native";

import { classStyles, scalePx2dp } from "../../../components";
import { Text, View } from "../../../components/mini-program";

interface SortBarProps {
  /** The order of the list that is shown. */
  orderType?: string;
  onSort: (orderType: string) => void;
}

export function SortBar({ orderType, onSort }: SortBarProps) {
  const _getStyle = useSortBarStyles();
  // From PRICE_DESC the price tab offers PRICE_ASC; from any other order, or none, it offers
  // PRICE_DESC.
  const priceOrder = orderType === "PRICE_DESC" ? "PRICE_ASC" : "PRICE_DESC";
  // The price tab carries the opposite of the order shown, so comparing `order` with `orderType`,
  // as the other tabs do, could not mark it.
  const byPrice = orderType === "PRICE_DESC" || orderType === "PRICE_ASC";
  const tabs = [
    { label: strings("list_composite"), order: "TOP_DESC" },
    {
      label: strings(orderType === "PRICE_ASC" ? "list_prices" : "list_price"),
      order: priceOrder,
      current: byPrice,
    },
    { label: strings("list_sales_volume"), order: "SALES_DESC" },
    { label: strings("list_graded"), order: "SCORE_DESC" },
  ];

  return (
    <View style={_getStyle("sort-bar")}>
      {tabs.map(({ label, order, current = order === orderType }) => (
        <View
          key={order}
          accessibilityRole="tab"
          accessibilityState={{ selected: current }}
          aria-selected={current}
          style={_getStyle("sort-bar__tab")}
          onClick={() => onSort(order)}
        >
          <Text style={_getStyle(["sort-bar__txt", current && "sort-bar__txt--current"])}>
            {label}
          </Text>
        </View>
      ))}
    </View>
  );
}

const useSortBarStyles = classStyles((colors) => ({
  "sort-bar": {
    flexDirection: "row",
    height: scalePx2dp(40),
    backgroundColor: colors.surface,
    borderBottomWidth: 1,
    borderBottomColor: colors.surfaceVariant,
  },
  "sort-bar__tab": { width: "25%", alignItems: "center", justifyContent: "center" },
  "sort-bar__txt": { fontSize: scalePx2dp(14) },
  "sort-bar__txt--current": { fontWeight: "bold", color: "#ff6900" },
}));
