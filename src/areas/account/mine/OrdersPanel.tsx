/*
 * Draws the panel of order shortcuts: a link in its title line opens OrdersPage without a status,
 * and the cells lead to the cart or to OrdersPage at one status. The order links go through
 * gotoOrder, where asMember sends a visitor to the login page instead. The cart cell navigates by
 * itself, with no such check.
 */
import { useNavigation, type NavigationProp } from "@react-navigation/native";
import { message, navigate, strings } from "lib-native";
import { Pressable, StyleSheet } from "react-native";

import { accountPictures } from "../../../../assets/account";
import { asMember } from "./asMember";
import { IconCell } from "./IconCell";
import { Panel } from "./Panel";

const size = { width: 28, height: 25 };

export function OrdersPanel({ loggedIn }: { loggedIn: boolean }) {
  // The tab's own navigation finds the cart among the tabs, and where it is none of them, outside.
  const navigation = useNavigation<NavigationProp<{ Cart: undefined }>>();

  // The id and the status travel as a pair: 1 with PENDING_PAYMENT, 2 with PENDING_SHIPMENT, 3
  // with SHIPPED, and 0 with an empty status for the title line. A new cell needs both, and
  // loggedIn is read when the press comes.
  const gotoOrder = (id: number, statu: string) =>
    asMember(loggedIn, () => navigate("OrdersPage", { id, statu }));
  const toPay = () => gotoOrder(1, "PENDING_PAYMENT");

  return (
    <Panel
      title={strings("order_title")}
      more={strings("order_status_ALL")}
      onMore={() => gotoOrder(0, "")}
    >
      {/* What misses the cells counts as the order that waits for its payment. */}
      <Pressable
        testID="orders-row"
        accessible={false}
        tabIndex={-1}
        style={styles.row}
        onPress={toPay}
      >
        <IconCell
          picture={accountPictures.cart}
          size={size}
          text={message("ODM69W")}
          onPress={() => navigation.navigate("Cart")}
        />
        <IconCell
          picture={accountPictures.delay_pay}
          size={size}
          text={strings("order_status_PENDING_PAYMENT")}
          onPress={toPay}
        />
        <IconCell
          picture={accountPictures.delay_ship}
          size={size}
          text={strings("order_status_PENDING_SHIPMENT")}
          onPress={() => gotoOrder(2, "PENDING_SHIPMENT")}
        />
        <IconCell
          picture={accountPictures.delay_receipt}
          size={size}
          text={strings("order_status_SHIPPED")}
          onPress={() => gotoOrder(3, "SHIPPED")}
        />
      </Pressable>
    </Panel>
  );
}

const styles = StyleSheet.create({ row: { flexDirection: "row", paddingHorizontal: 4 } });
