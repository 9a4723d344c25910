/*
 * Gives OrderPage the rows for a finished order: the receiver's facts first, then the finish and
 * the shipping. A field not yet filled leaves its label standing without a value.
 */
import { OrderPage } from "./OrderPage";
import type { OrderParams } from "./orderParams";

/** An order that has become free, and where its parcel is. */
export default function SuccessOrderScreen({ route }: { route: { params?: OrderParams } }) {
  return (
    <OrderPage
      id={route.params?.id}
      labelWidth="40%"
      rowsOf={(order) => [
        ["wVNsX6", order.productName],
        ["qaQFTJ", order.consignee],
        ["xOOdXb", order.address],
        ["RNKkUo", order.phone],
        ["reeAld", order.finishDateTimeThText],
        ["PM+AX/", order.shippedDateTimeThText],
        ["6hNdgi", order.deliveryCorp],
        ["JYwesi", order.shippingSn],
      ]}
    />
  );
}
