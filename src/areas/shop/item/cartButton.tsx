import { message, navigate } from "lib-native";
import { IconButton } from "react-native-paper";

/** In the header of every product page. */
export const cartButton = () => (
  <IconButton icon="cart" accessibilityLabel={message("ODM69W")} onPress={() => navigate("Cart")} />
);
