import { loadable } from "../guards/loadable";

/** A web page in place of a screen; the browser engine behind it loads with the first of them. */
export const WebPage = loadable(() => import("./WebPageView"));
