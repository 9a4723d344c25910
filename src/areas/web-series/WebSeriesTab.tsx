/*
 * Shows the shared FirstPage under a title looked up by message id.
 */
import { message } from "lib-native";

import { FirstPage } from "../../components/FirstPage";

export default function WebSeriesTab() {
  return <FirstPage title={message("2XDH6t")} />;
}
