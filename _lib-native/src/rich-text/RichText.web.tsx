/*
 * Shows a fragment of rich text in an iframe as tall as its content. Once the page has loaded, its
 * height is measured and watched, and clicks on links into the app are taken from the frame and
 * handed to the app's own navigation.
 */
import { createElement, useState, type SyntheticEvent } from "react";

import { ownText } from "../i18n/ownTexts";
import { useJumpTo } from "../navigation/jumpLinks";
import { ownScheme, richTextPage } from "./page";

/** The fragment in a frame of its own that may run no script. */
export default function RichText({ html }: { html: string }) {
  const jumpTo = useJumpTo();
  const [height, setHeight] = useState(1);

  const onLoad = ({ currentTarget }: SyntheticEvent<HTMLIFrameElement>) => {
    // The sandbox keeps the frame's origin, without which the page could not be read from here.
    const page = currentTarget.contentDocument;
    if (!page) return;
    const measure = () => setHeight(page.documentElement.offsetHeight);
    new ResizeObserver(measure).observe(page.documentElement);
    measure();
    page.addEventListener("click", (event) => {
      const link = (event.target as Element).closest("a")?.getAttribute("href");
      if (!link || !ownScheme.test(link)) return;
      event.preventDefault();
      jumpTo(link);
    });
  };

  return createElement("iframe", {
    title: ownText("details"),
    srcDoc: richTextPage(html),
    sandbox: "allow-same-origin allow-popups",
    scrolling: "no",
    style: { width: "100%", height, border: 0 },
    onLoad,
  });
}
