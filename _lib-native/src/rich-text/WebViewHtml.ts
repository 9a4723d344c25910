import { lazy } from "react";

/** Rich text from the server; the browser engine behind it loads with the first of them. */
export const WebViewHtml = lazy(() => import("./RichText"));
