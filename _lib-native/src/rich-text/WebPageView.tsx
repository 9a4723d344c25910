import { WebView } from "react-native-webview";

/** A whole page of the shop's server, which may lead anywhere. */
export default function WebPageView({ url }: { url: string }) {
  return <WebView source={{ uri: url }} originWhitelist={["*"]} startInLoadingState />;
}
