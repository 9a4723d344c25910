import {
  QueryClient,
  type InvalidateOptions,
  type InvalidateQueryFilters,
  type QueryFunctionContext,
  type QueryKey,
} from "@tanstack/react-query";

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

class FreshQueryClient extends QueryClient {
  /**
   * The answer to a first question that is still under way may be older than the change. The library
   * would keep it, and no later one would come.
   */
  override invalidateQueries<Key extends QueryKey = QueryKey>(
    filters?: InvalidateQueryFilters<Key>,
    options?: InvalidateOptions,
  ): Promise<void> {
    if (filters?.refetchType !== "none") {
      for (const query of this.getQueryCache().findAll({ ...filters, fetchStatus: "fetching" })) {
        const asksAgain = query.isActive() && !query.isDisabled();
        if (asksAgain && query.state.data === undefined) void query.cancel({ silent: true });
      }
    }
    return super.invalidateQueries(filters, options);
  }
}

export const defaultQueryClient = new FreshQueryClient({
  defaultOptions: {
    queries: { queryFn: (context) => httpGet(formatUrl(context)), ...longRefetchConfig },
    // What is begun offline fails at once; held back, it would be sent later, unasked.
    mutations: { networkMode: "always" },
  },
});
