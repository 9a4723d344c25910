/*
 * Renders FirstPage under the categories' title, with nothing of its own.
 */
import { strings } from "lib-native";

import { FirstPage } from "../../components/FirstPage";

export default function CatePage() {
  return <FirstPage title={strings("tab_cate")} />;
}
