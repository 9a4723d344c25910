import { useState } from "react";
import { WebView, type WebViewMessageEvent } from "react-native-webview";

import { useJumpTo } from "../navigation/jumpLinks";
import { ownScheme, richTextPage } from "./page";

const viewport = "width=device-width, initial-scale=1.0, maximum-scale=1.0, user-scalable=no";

/** Fixes the scale and reports the content's height, again whenever a picture has arrived. */
const script = `
  const meta = document.createElement("meta");
  meta.name = "viewport";
  meta.content = "${viewport}";
  document.head.append(meta);
  const report = () => ReactNativeWebView.postMessage(String(document.documentElement.offsetHeight));
  new ResizeObserver(report).observe(document.documentElement);
  report();
  true;`;

/** Rich text from the server, as tall as its content; the screen around it scrolls. */
export default function RichText({ html }: { html: string }) {
  const jumpTo = useJumpTo();
  const [height, setHeight] = useState(1);

  const onMessage = ({ nativeEvent }: WebViewMessageEvent) => {
    const reported = Number(nativeEvent.data);
    if (reported > 0) setHeight(reported);
  };

  return (
    <WebView
      style={{ height, opacity: 0.99 }}
      source={{ html: richTextPage(html), baseUrl: "" }}
      originWhitelist={["*"]}
      startInLoadingState
      allowsInlineMediaPlayback
      scrollEnabled={false}
      injectedJavaScript={script}
      onMessage={onMessage}
      onShouldStartLoadWithRequest={({ url }) => {
        if (!ownScheme.test(url)) return true;
        jumpTo(url);
        return false;
      }}
    />
  );
}
