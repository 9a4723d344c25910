import { QueryClient, type QueryFunctionContext } from "@tanstack/react-query";

import { isRecord } from "../json/parseJson";
import { encodeQuery } from "../request/formEncoding";
import { httpGet } from "../request/httpClient";
import { pathValue } from "../request/pathValue";

const minute = 60_000;

export const shortCachedConfig = { staleTime: 5 * minute };
export const longCachedConfig = { staleTime: 30 * minute };
export const shortRefetchConfig = { refetchInterval: 5 * minute };
export const longRefetchConfig = { refetchInterval: 30 * minute };

/**
 * The address that a query key names: a path whose `{0}`, `{1}`, … are filled from the elements
 * behind it, and a last record as the query.
 */
export function formatUrl({ queryKey }: Pick<QueryFunctionContext, "queryKey">): string {
  const [template, ...values] = queryKey;
  const path = String(template).replace(/\{(\d+)\}/g, (placeholder, position: string) =>
    Number(position) < values.length ? pathValue(values[Number(position)]) : placeholder,
  );
  const last = values.at(-1);
  if (!isRecord(last) || Object.keys(last).length === 0) return path;
  return `${path}${path.includes("?") ? "&" : "?"}${encodeQuery(last)}`;
}

export const defaultQueryClient = new QueryClient({
  defaultOptions: {
    queries: { queryFn: (context) => httpGet(formatUrl(context)), ...longRefetchConfig },
    // What is begun offline fails at once; held back, it would be sent later, unasked.
    mutations: { networkMode: "always" },
  },
});
