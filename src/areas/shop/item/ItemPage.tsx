/*
 * Loads a product in two steps, first its record and then its instalment table, and draws it as
 * soon as the record has an id. The table may come later, which is why the product gets the whole
 * instalments object.
 */
import { connect, type ConnectedProps } from "react-redux";

import { Loading, Nodata } from "../../../components";
import { dispatchItem, dispatchItemAging } from "../../../store/actions/item";
import type { LegacyState } from "../../../store/legacyStore";
import { Product } from "./Product";
import { productIdOf, type ProductParams } from "./productId";
import { useInstalmentTable } from "./useInstalmentTable";
import { useLeaveProduct } from "./useLeaveProduct";
import { useProductRecord } from "./useProductRecord";

const bound = connect((state: LegacyState) => ({ itemInfo: state.item.itemInfo }), {
  dispatchItem,
  dispatchItemAging,
});

interface ItemProps extends ConnectedProps<typeof bound> {
  route: { params?: ProductParams };
}

/** One product: what it is, what it costs at once or each month, and the ways to buy it. */
export const Item = bound(function Item({ route, ...source }: ItemProps) {
  const productId = productIdOf(route.params);
  const leave = useLeaveProduct();

  const instalments = useInstalmentTable(productId, source.dispatchItemAging);
  // A reply starts the loading of the table; without one the page is left.
  const { product, onRetry } = useProductRecord({ ...source, productId }, (reply) =>
    reply ? void instalments.load() : leave(),
  );

  // The order matters: a table without a usable product means no data. Until then the retry
  // repeats the step that failed, the table's or the record's.
  if (product?.id) return <Product product={product} instalments={instalments} />;
  if (instalments.table) return <Nodata />;
  return <Loading onRetry={instalments.failed ? () => void instalments.load() : onRetry} />;
});

export default Item;
