/*
 * Stacks the service buttons at the right edge of a screen. The chat button needs a user id and
 * showWithdraw here, and showChatService in its own component.
 */
import { StyleSheet, View } from "react-native";

import { showWithdraw } from "../config/memberGates";
import { RealmWrapper } from "../messenger/lifecycle/RealmWrapper";
import { useCurrentUserLogin } from "../user/currentUser";
import { CustomerServiceChatBubble } from "./CustomerServiceChatBubble";
import { CustomerServiceLineBubble } from "./CustomerServiceLineBubble";
import { SERVICE_FOOT } from "./useServiceRoom";

/** The ways to the customer service, laid over a screen's content. */
export function FloatServiceButtons() {
  const user = useCurrentUserLogin().data?.payload;

  return (
    <View style={styles.column}>
      <RealmWrapper>
        {user?.id && showWithdraw(user) ? <CustomerServiceChatBubble /> : null}
      </RealmWrapper>
      <CustomerServiceLineBubble />
    </View>
  );
}

/**
 * A SERVICE_FOOT of 0.2 puts the column's foot at 20% of the parent's height. With box-none, taps
 * beside the buttons reach the content below.
 */
const styles = StyleSheet.create({
  column: {
    position: "absolute",
    right: 20,
    bottom: `${100 * SERVICE_FOOT}%`,
    width: 40,
    justifyContent: "flex-end",
    pointerEvents: "box-none",
  },
});
