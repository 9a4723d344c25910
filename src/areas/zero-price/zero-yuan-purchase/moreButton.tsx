import { message, navigate, useActionMenu } from "lib-native";
import { Button } from "react-native-paper";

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
    <Button compact contentStyle={{ height: 44 }} onPress={open}>
      {message("RzpL6g")}
    </Button>
  );
}
