/*
 * Draws the shared first page under the title of the person tab.
 */
import { strings } from "lib-native";

import { FirstPage } from "../../components/FirstPage";

export default function MinePage() {
  return <FirstPage title={strings("tab_person")} />;
}
