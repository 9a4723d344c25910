import { FlashList, type FlashListProps } from "@shopify/flash-list";
import { showWithdraw, type CurrentUser } from "lib-native";

import type { ProductSummary } from "../store/productRecords";
import { ProductCard } from "./ProductCard";
import type { ScreenNavigation } from "./screenNavigation";

interface ItemListProps extends Omit<
  FlashListProps<ProductSummary>,
  "data" | "renderItem" | "numColumns" | "keyExtractor"
> {
  list?: readonly ProductSummary[] | null;
  currentUser?: CurrentUser;
  navigation?: ScreenNavigation;
}

/**
 * Products in two columns, thousands of them: it recycles its rows and scrolls by itself. Give it the
 * room that it fills, and what scrolls along as its header and footer; never a scroll view around it.
 */
export function ItemList({ list, currentUser, navigation, ...props }: ItemListProps) {
  const credit = showWithdraw(currentUser);

  return (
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
  );
}
