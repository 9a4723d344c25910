/*
 * Renders FirstPage under the cart's title, with nothing of its own.
 */
import { strings } from "lib-native";

import { FirstPage } from "../../components/FirstPage";

export default function CartPage() {
  return <FirstPage title={strings("cart_title")} />;
}
