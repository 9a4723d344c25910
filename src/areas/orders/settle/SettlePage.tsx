/*
 * Shows a loading view with a retry until the choices of a checkout are known, then hands them
 * with the rest of the checkout state to Checkout. The route's parameters decide what is bought,
 * and none at all are allowed.
 */
import { useNavigation } from "@react-navigation/native";
import { useAtomValue } from "jotai";
import { useEffect } from "react";

import { APP_NAME } from "../../../constants";
import { settleTitleAtom } from "../../../store/headerCells";
import { Loading } from "../../../components";
import { Checkout } from "./Checkout";
import { purchaseOf, type SettleParams } from "./purchase";
import { useCheckout } from "./useCheckout";

/** Turns one SKU, or the whole cart, into an order. */
export default function SettlePage({ route }: { route: { params?: SettleParams } }) {
  const purchase = purchaseOf(route.params);
  const { choices, onRetry, ...checkout } = useCheckout(purchase);

  const navigation = useNavigation();
  // An empty title falls back to the app's name as well.
  const title = useAtomValue(settleTitleAtom) || APP_NAME;
  useEffect(() => navigation.setOptions({ title }), [navigation, title]);

  if (choices) return <Checkout purchase={purchase} choices={choices} {...checkout} />;
  return <Loading onRetry={onRetry} />;
}
