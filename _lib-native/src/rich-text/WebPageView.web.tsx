import { createElement } from "react";

import { ownText } from "../i18n/ownTexts";

/** Our own page shares nothing with others: only a frame without their cookies may show one. */
export default function WebPageView({ url }: { url: string }) {
  return createElement("iframe", {
    title: ownText("details"),
    src: url,
    credentialless: "",
    sandbox: "allow-forms allow-popups allow-same-origin allow-scripts",
    style: { flex: 1, width: "100%", border: 0 },
  });
}
