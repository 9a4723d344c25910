/*
 * Renders FirstPage under the home tab's title, with nothing of its own.
 */
import { strings } from "lib-native";

import { FirstPage } from "../../components/FirstPage";

export default function HomePage() {
  return <FirstPage title={strings("tab_home")} />;
}
