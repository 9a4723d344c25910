/*
 * Loads the product named by the route and shows its page once there is enough to show. The record
 * comes first, through the store's `itemInfo`; its reply then either starts the instalment table
 * or leaves the page. Until then a loading view stands there, whose retry repeats the step that
 * failed.
 */
import { connect, type ConnectedProps } from "react-redux";

import { Loading } from "../../../components";
import { dispatchItemAging, dispatchPurchaseItem } from "../../../store/actions/item";
import type { LegacyState } from "../../../store/legacyStore";
import { productIdOf, type ProductParams } from "../../shop/item/productId";
import { useInstalmentTable } from "../../shop/item/useInstalmentTable";
import { useLeaveProduct } from "../../shop/item/useLeaveProduct";
import { useProductRecord } from "../../shop/item/useProductRecord";
import { PresentProductPage } from "./PresentProductPage";

/**
 * Bound outside the component so that `ConnectedProps` can derive the props from it: a change to
 * the state or the actions here reaches the types by itself.
 */
const bound = connect((state: LegacyState) => ({ itemInfo: state.item.itemInfo }), {
  dispatchPurchaseItem,
  dispatchItemAging,
});

interface PurchaseProductItemProps extends ConnectedProps<typeof bound> {
  route: { params?: ProductParams };
}

/** A product that can be taken for nothing. */
export default bound(function PurchaseProductItemPage(props: PurchaseProductItemProps) {
  // Renamed because `useProductRecord` takes it as `dispatchItem`, and the plain name would hide
  // the imported action.
  const { route, itemInfo, dispatchPurchaseItem: dispatchItem } = props;
  const productId = productIdOf(route.params);
  const leave = useLeaveProduct();

  // Nothing is loaded by this component until the product's reply calls `load`, so a product that
  // is not there asks for no table.
  const instalments = useInstalmentTable(productId, props.dispatchItemAging);
  const { product, onRetry } = useProductRecord({ productId, itemInfo, dispatchItem }, (reply) =>
    reply ? void instalments.load() : leave(),
  );

  // A product with an `id` is shown at once, even while the table is loading or has failed. One
  // without it waits for the table.
  if (product && (product.id || instalments.table)) {
    return <PresentProductPage product={product} table={instalments.table} />;
  }
  // A failed table is asked for again by itself, without fetching the product anew; otherwise the
  // retry is that of the product.
  return <Loading onRetry={instalments.failed ? () => void instalments.load() : onRetry} />;
});
