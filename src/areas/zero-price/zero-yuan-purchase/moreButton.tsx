/*
 * Draws a compact button that opens a menu of two entries, one leading to the campaign's rules,
 * the other to the order history.
 */
import { Button, message, navigate, useActionMenu } from "lib-native";

/** In the header of the campaign's page. */
export const moreButton = () => <MoreButton />;

function MoreButton() {
  const openMenu = useActionMenu();

  const open = () =>
    openMenu([
      { title: message("L+wAXH"), run: () => navigate("ZeroYuanPurchaseRules") },
      { title: message("rcVeqJ"), run: () => navigate("OrderHistory") },
    ]);

  return (
    <Button compact onPress={open}>
      {message("RzpL6g")}
    </Button>
  );
}
