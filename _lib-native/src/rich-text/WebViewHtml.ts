import { loadable } from "../guards/loadable";

/** Rich text from the server; the browser engine behind it loads with the first of them. */
export const WebViewHtml = loadable(() => import("./RichText"));

/** The same in a page that stands already: its place stays empty until then. */
export const HtmlWithin = loadable(
  () => import("./RichText"),
  () => null,
);
