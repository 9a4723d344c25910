/*
 * Binds the general HTTP client to the app's servers, language and failure text, and hands out its
 * methods.
 */
import { getAppConfig } from "../config/appConfig";
import { isZh } from "../i18n/locale";
import { message } from "../i18n/texts";
import { createHttpClient } from "./createHttpClient";

const isApiV2 = (url: string) => url.startsWith("/api/v2");

/** Chooses the server by the path; the page-style screens have a client of their own. */
export const { httpGet, httpPost, httpPatch, httpPostJson, httpDelete, upload, httpDownload } =
  createHttpClient({
    baseUrl(url) {
      const { serverUrl, apiV3Url, apiV4Url } = getAppConfig();
      // The leading slash is optional, but the one behind the version is required, so `/api/v30/a`
      // goes to `serverUrl`.
      if (/^\/?api\/v3\//.test(url)) return apiV3Url;
      if (/^\/?api\/v4\//.test(url)) return apiV4Url;
      return serverUrl;
    },
    language: () => (isZh ? "zh_CN" : "th_TH"),
    failureText: () => message("QOPOxX"),
    answersWithErrors: isApiV2,
    dropsRefusedToken: isApiV2,
  });
