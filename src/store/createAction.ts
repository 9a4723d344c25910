import type { ApiEnvelope } from "lib-native";

import type { LegacyAction } from "./createSlice";
import { httpGet, httpPost } from "./shopClient";

export interface RequestSpec<Payload> {
  url: string;
  type: string;
  /** The query of a GET, the body of a POST. */
  payload?: object;
  method?: "GET" | "POST";
  /** Leave the reply's code to the screen. */
  status?: boolean;
  logsIn?: boolean;
  /** Turns the reply into what the store receives; the screen gets the reply itself. */
  cb?: (reply: ApiEnvelope<Payload>) => unknown;
}

export type RequestAction<Payload> = (
  dispatch: (action: LegacyAction) => unknown,
) => Promise<ApiEnvelope<Payload>>;

/** A request whose reply lands in the store before the screen that sent it goes on. */
export function createAction<Payload = unknown>(
  spec: RequestSpec<Payload>,
): RequestAction<Payload> {
  const { url, type, payload, method = "GET", status, logsIn, cb } = spec;
  return async (dispatch) => {
    const reply =
      method === "GET"
        ? await httpGet<Payload>(url, { status, params: payload })
        : await httpPost<Payload>(url, payload, { status, logsIn });
    dispatch({ type, payload: cb ? cb(reply) : reply });
    return reply;
  };
}
