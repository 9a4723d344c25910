import { Platform } from "react-native";

import { getAppConfig } from "../config/appConfig";
import { isRecord } from "../json/parseJson";
import { navigate } from "../navigation/navigationRef";
import { crashReporter } from "../platform/crashReporter";
import { addFailureToast, addRefusalToast, type Asked } from "../toast/toast";
import { encodeBody, encodeQuery, type FormRecord } from "./formEncoding";
import {
  dropRefusedToken,
  noteLoginAsked,
  readToken,
  storeLogin,
  storeToken,
  timesLoggedIn,
  timesLoginAsked,
  tokenGeneration,
} from "./loginToken";

/** Every answer of the application servers; `code` 0 is success, -2 means "not logged in". */
export interface ApiEnvelope<Payload = unknown> {
  code: number;
  message?: string;
  payload: Payload;
}

export interface RequestOptions {
  /** Show the generic text when the request fails on its way (default true). */
  showToast?: boolean;
  /** Leave the reply's code to the caller: no way to the login page, no toast. */
  status?: boolean;
  /** Its token is a new login's, and counts though the former one has been ended meanwhile. */
  logsIn?: boolean;
  headers?: Record<string, string>;
  params?: FormRecord;
  signal?: AbortSignal;
}

/** What a failed request tells; never headers, queries or bodies, which hold secrets. */
export class RequestFailure extends Error {
  constructor(
    message: string,
    readonly details: { status?: number; code?: string; method: string; path: string },
  ) {
    super(message);
    this.name = "RequestFailure";
  }
}

interface ClientSettings {
  baseUrl: (url: string) => string;
  language: () => string;
  failureText: () => string;
  /** Where an HTTP error with an envelope in its body is an answer like any other. */
  answersWithErrors: (url: string) => boolean;
  /** Where a refused bearer token is worthless from then on. */
  dropsRefusedToken: (url: string) => boolean;
}

type Body = FormRecord | FormData | string | undefined;

const isAbsolute = (url: string) => /^[a-z][a-z\d+.-]*:\/\//i.test(url);

const isUnder = (url: string, server: string) => url === server || url.startsWith(`${server}/`);

/** The token is the member's key; no other server than our own three may see it. */
function isOwnServer(url: string): boolean {
  const { serverUrl, apiV3Url, apiV4Url } = getAppConfig();
  return [serverUrl, apiV3Url, apiV4Url].some((server) => isUnder(url, server));
}

function pathOf(url: string): string {
  return url.replace(/^[a-z][a-z\d+.-]*:\/\/[^/]*/i, "").replace(/[?#].*$/s, "");
}

function errorCode(error: unknown): string | undefined {
  return isRecord(error) && typeof error.code === "string" ? error.code : undefined;
}

export function createHttpClient(settings: ClientSettings) {
  async function send(method: string, url: string, body: Body, options: RequestOptions) {
    const query = options.params ? encodeQuery(options.params) : "";
    const address = isAbsolute(url)
      ? url
      : `${settings.baseUrl(url)}${url.startsWith("/") ? "" : "/"}${url}`;
    const token = isOwnServer(address) ? await readToken() : null;
    const isForm = typeof body === "object" && !(body instanceof FormData);
    const headers = new Headers(options.headers);
    if (token) headers.set("Authorization", token);
    headers.set("X-Language", settings.language());
    if (isForm) headers.set("Content-Type", "application/x-www-form-urlencoded");
    // The platform writes this header itself, with the boundary that only it knows.
    if (body instanceof FormData) headers.delete("Content-Type");
    const response = await fetch(
      query ? `${address}${address.includes("?") ? "&" : "?"}${query}` : address,
      {
        method,
        headers,
        body: isForm ? encodeBody(body) : (body as FormData | string | undefined),
        credentials: "include",
        // Browsers let an equal question wait for the first one's answer, 20 s long: "try again" must not.
        // For whatever is sent, it would only cost them another round trip.
        cache: Platform.OS === "web" && method === "GET" ? "no-store" : undefined,
        signal: options.signal,
      },
    );
    return { response, token };
  }

  /** Follows what a reply says; a fault on the way must not turn a taken order into a failure. */
  async function follow(
    url: string,
    response: Response,
    envelope: ApiEnvelope,
    { status, logsIn }: RequestOptions,
    begun: { generation: number; logins: number; timesAsked: number; asked: Asked },
  ) {
    const { generation, timesAsked } = begun;
    try {
      // Whoever has left or come since is neither asked who they are, nor told what was refused.
      if (!status && generation === tokenGeneration()) {
        if (envelope.code === -2) {
          // What a page asks for at once leads to the login page once: somebody may have turned back there.
          if (timesAsked === timesLoginAsked() && !url.includes("cart/get_current")) {
            noteLoginAsked();
            navigate("Login");
          }
        } else if (envelope.code !== 0 && !url.includes("getSigninReward")) {
          const { message } = envelope;
          const words = message && typeof message === "string" ? message : settings.failureText();
          addRefusalToast(words, begun.asked);
        }
      }
      const token = response.headers.get("authorization");
      if (token && logsIn) await storeLogin(token, begun.logins);
      else if (token) await storeToken(token, generation);
    } catch (error) {
      crashReporter.report(error, { area: "request" });
    }
  }

  async function request<Payload>(
    method: string,
    url: string,
    body?: Body,
    options: RequestOptions = {},
  ): Promise<ApiEnvelope<Payload>> {
    const asked = { method, at: Date.now() };
    const begun = {
      generation: tokenGeneration(),
      logins: timesLoggedIn(),
      timesAsked: timesLoginAsked(),
      asked,
    };
    let status: number | undefined;
    let cause: unknown;
    try {
      const { response, token } = await send(method, url, body, options);
      status = response.status;
      const reply: unknown = await response.json().catch(() => undefined);
      if (response.ok && isRecord(reply)) {
        const envelope = reply as unknown as ApiEnvelope<Payload>;
        await follow(url, response, envelope, options, begun);
        return envelope;
      }
      if (
        token &&
        status === 401 &&
        settings.dropsRefusedToken(url) &&
        response.headers.get("www-authenticate")?.includes("Bearer error=")
      ) {
        dropRefusedToken(token).catch((error) => crashReporter.report(error, { area: "request" }));
      }
      if (!response.ok && settings.answersWithErrors(url) && isRecord(reply) && "code" in reply) {
        return reply as unknown as ApiEnvelope<Payload>;
      }
    } catch (error) {
      cause = error;
    }
    const text = settings.failureText();
    // Who gave a request up needs no word about it, nor does anybody who has come since.
    const isHeard = !options.signal?.aborted && begun.generation === tokenGeneration();
    if ((options.showToast ?? true) && isHeard) addFailureToast(text, asked);
    throw new RequestFailure(text, { status, code: errorCode(cause), method, path: pathOf(url) });
  }

  return {
    httpGet: <Payload = unknown>(url: string, options?: RequestOptions) =>
      request<Payload>("GET", url, undefined, options),
    httpPost: <Payload = unknown>(url: string, body: Body = {}, options?: RequestOptions) =>
      request<Payload>("POST", url, body, options),
    httpPatch: <Payload = unknown>(url: string, body: Body = {}, options?: RequestOptions) =>
      request<Payload>("PATCH", url, body, options),
    httpPostJson: <Payload = unknown>(url: string, body: unknown, options: RequestOptions = {}) =>
      request<Payload>("POST", url, JSON.stringify(body), {
        ...options,
        headers: { ...options.headers, "content-type": "application/json" },
      }),
    httpDelete: <Payload = unknown>(url: string, options?: RequestOptions) =>
      request<Payload>("DELETE", url, undefined, options),
    upload: <Payload = unknown>(url: string, form: FormData, options?: RequestOptions) =>
      request<Payload>("POST", url, form, options),
    /** The whole reply with its raw body; codes and failures are the caller's. */
    async httpDownload(url: string, options: RequestOptions = {}) {
      const { response } = await send("GET", url, undefined, options);
      return { status: response.status, headers: response.headers, data: await response.blob() };
    },
  };
}
