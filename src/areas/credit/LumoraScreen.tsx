/*
 * Shows the shared FirstPage under the title "My Credit".
 */
import { FirstPage } from "../../components/FirstPage";

export default function LumoraScreen() {
  return <FirstPage title="My Credit" />;
}
