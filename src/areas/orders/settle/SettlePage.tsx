import { useNavigation } from "@react-navigation/native";
import { useAtomValue } from "jotai";
import { useEffect, useEffectEvent } from "react";
import { connect, type ConnectedProps } from "react-redux";

import { APP_NAME } from "../../../constants";
import { settleTitleAtom } from "../../../store/headerCells";
import { Loading } from "../../../components";
import { dispatchReceiverList } from "../../../store/actions/address";
import { dispatchSettle } from "../../../store/actions/order";
import { acceptedPayload, useVisitData } from "../../../visit/useVisitData";
import { Checkout } from "./Checkout";
import { purchaseOf, type SettleParams } from "./purchase";

const bound = connect(null, { dispatchSettle, dispatchReceiverList });

interface SettleProps extends ConnectedProps<typeof bound> {
  route: { params?: SettleParams };
}

/** Turns one SKU, or the whole cart, into an order. */
export default bound(function Settle({ route, ...props }: SettleProps) {
  const purchase = purchaseOf(route.params);
  const { data, failed, retry } = useVisitData(async () =>
    acceptedPayload(await props.dispatchSettle(purchase)),
  );

  const navigation = useNavigation();
  const title = useAtomValue(settleTitleAtom) || APP_NAME;
  useEffect(() => navigation.setOptions({ title }), [navigation, title]);

  const loadReceivers = useEffectEvent(() => props.dispatchReceiverList());
  useEffect(() => void loadReceivers().catch(() => undefined), []);

  if (data) return <Checkout purchase={purchase} info={data} />;
  return <Loading onRetry={failed ? retry : undefined} />;
});
