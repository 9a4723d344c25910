/*
 * Shows a message from the server in a dialog from the second visit of the tab on, until the
 * member closes it. The type that comes with the message picks the button's label and what a press
 * does: open a tab, open a page, or take a coupon. Taking the coupon covers the tab with
 * `UnderWay` until it is settled.
 */
import { useIsFocused } from "@react-navigation/native";
import {
  message,
  navigate,
  openTab,
  useCurrentUserLogin,
  useWrite,
  type MessageId,
} from "lib-native";
import { useState } from "react";
import { StyleSheet, View } from "react-native";
import { Text } from "react-native-paper";

import { UnderWay } from "../../../components/UnderWay";
import { flushMemberFreeCoupons, freeCouponRecords } from "../../campaigns/freeCoupons";
import {
  creditPopUpWindowFreeCoupon,
  flushCreditPopUpWindow,
  useCreditPopUpWindowInfo,
  type CreditPopUpWindow as WindowInfo,
} from "../creditQueries";
import { CreditDialog } from "./CreditDialog";

type WindowType = NonNullable<WindowInfo["creditPopUpWindowType"]>;

/**
 * The record type demands a label for each type known here. Should the server send another,
 * `Object.hasOwn` finds none, and the window shows its message without a button.
 */
const labels: Record<WindowType, MessageId> = {
  UN_AUTH: "bM3Lpe",
  AUDIT_REJECT: "0LSaUU",
  AUDIT_B_E: "nSvw6V",
  AUDIT_A: "nSvw6V",
  OLD_USER_NO_BUSINESS: "YTKp2s",
};

/** What the server has to say to whoever comes back to the credit tab, once. */
export function CreditPopUpWindow() {
  const user = useCurrentUserLogin().data?.payload;
  const { upMessage, creditPopUpWindowType: type } = useCreditPopUpWindowInfo().data?.payload ?? {};
  const visits = useVisits();
  const [closed, setClosed] = useState(false);
  const [takeCoupon, taking] = useWrite("coupon of the credit tab", () => ({
    send: creditPopUpWindowFreeCoupon,
    changes: () => Promise.all([flushCreditPopUpWindow(), flushMemberFreeCoupons()]),
    records: freeCouponRecords,
    spent: () => undefined,
    done: () => message("jTlrxI"),
  }));

  const act = () => {
    // Nothing sets this back, so the window stays shut as long as this component is mounted, even
    // when the coupon could not be taken.
    setClosed(true);
    if (type === "UN_AUTH" || type === "OLD_USER_NO_BUSINESS") openTab("Lumora", user);
    else if (type === "AUDIT_REJECT") navigate("BonusRedemption");
    else if (type === "AUDIT_A" || type === "AUDIT_B_E") void takeCoupon();
  };

  return (
    <View style={styles.aboveThePage}>
      <CreditDialog
        visible={visits > 1 && !closed && !!upMessage}
        onClose={() => setClosed(true)}
        buttons={
          type && Object.hasOwn(labels, type)
            ? [{ text: message(labels[type]), press: act, mode: "contained" }]
            : []
        }
      >
        <Text variant="bodyMedium">{upMessage}</Text>
      </CreditDialog>
      <UnderWay visible={taking} />
    </View>
  );
}

/** How often the tab has come forward, counting the time when its content first appeared. */
function useVisits(): number {
  const focused = useIsFocused();
  const [{ visits, there }, setState] = useState({ visits: 0, there: false });
  // Sets state while rendering, which React allows as the condition is false on the next pass.
  // Starting from 0, the first focus gives 1, leaving adds `Number(false)` and keeps 1, and coming
  // back gives 2, which is when the window may open.
  if (focused !== there) setState({ visits: visits + Number(focused), there: focused });
  return visits;
}

const styles = StyleSheet.create({ aboveThePage: { zIndex: 1 } });
