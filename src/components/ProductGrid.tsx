/*
 * Lays products out in two columns of recycled rows, each drawn as a `ProductCard` whose press
 * opens `ItemPage` with the product's id. Other list props pass through to `FlashList`, but those
 * set here come after them and win.
 */
import { FlashList, type FlashListProps } from "@shopify/flash-list";
import { RestWhileCovered, showWithdraw, type CurrentUser } from "lib-native";

import type { ProductSummary } from "../store/productRecords";
import { ProductCard } from "./ProductCard";
import type { ScreenNavigation } from "./screenNavigation";

interface ProductGridProps extends Omit<
  FlashListProps<ProductSummary>,
  "data" | "renderItem" | "numColumns" | "keyExtractor"
> {
  list?: readonly ProductSummary[] | null;
  currentUser?: CurrentUser;
  /**
   * Without it the cards look the same, but a press leads nowhere.
   */
  navigation?: ScreenNavigation;
}

/** What `ItemList` draws. */
export function ProductGrid({ list, currentUser, navigation, ...props }: ProductGridProps) {
  // Also goes in as `extraData`: the list then redraws its rows when this changes while `list`
  // stays the same.
  const credit = showWithdraw(currentUser);

  // Keys are positions, so a product that occurs twice in the list does not give the same key
  // twice.
  return (
    <RestWhileCovered>
      <FlashList
        {...props}
        data={list ?? []}
        extraData={credit}
        numColumns={2}
        keyExtractor={(_, position) => String(position)}
        renderItem={({ item }) => (
          <ProductCard
            product={item}
            credit={credit}
            onPress={() => navigation?.navigate("ItemPage", { itemId: item.id }, { pop: true })}
          />
        )}
      />
    </RestWhileCovered>
  );
}
