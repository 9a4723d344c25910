/*
 * Gives OrderPage the rows for a past order; loading and drawing are done there.
 */
import { OrderPage } from "./OrderPage";
import type { OrderParams } from "./orderParams";
import type { PresentOrder } from "./presentOrders";

/**
 * The return type is needed: inferred, the pair would become a plain array of strings, which
 * rowsOf does not accept. Only orders with the status EXPIRED get this row.
 */
const expiryOf = (order: PresentOrder): [label: "T2Z/Zt", value?: string] => [
  "T2Z/Zt",
  order.expireDateTimeThText,
];

/** An order of the past, whatever became of it. */
export default function OrderHistoryDetailsScreen({ route }: { route: { params?: OrderParams } }) {
  return (
    <OrderPage
      id={route.params?.id}
      labelWidth="30%"
      rowsOf={(order) => [
        ["wVNsX6", order.productName],
        ["qaQFTJ", order.consignee],
        ["xOOdXb", order.address],
        ["RNKkUo", order.phone],
        ["jUCvOC", order.spreadDateTimeThText],
        ...(order.frontStatus === "EXPIRED" ? [expiryOf(order)] : []),
      ]}
    />
  );
}
