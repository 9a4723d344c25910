/*
 * Builds the HTTP client for the shop server and hands out its request functions, which share one
 * set of rules for address, language and failures.
 */
import { createHttpClient, strings, textLocale } from "lib-native";

import { SERVER_URL } from "../constants";

/** The page-style screens' client: everything goes to the shop server. */
export const { httpGet, httpPost, httpDelete, httpDownload, upload } = createHttpClient({
  baseUrl: () => SERVER_URL,
  // Every locale but "zh" asks for th_TH, so a further language needs its own case here.
  language: () => (textLocale === "zh" ? "zh_CN" : "th_TH"),
  failureText: () => strings("requestFalse"),
  // These are prefix tests: "/api/v2/x" matches, and so does any longer path that begins the same
  // way.
  answersWithErrors: (url) => url.startsWith("/api/v2") || url.startsWith("/api/member/authInfo"),
  dropsRefusedToken: () => false,
});

export const httpUrl = SERVER_URL;
