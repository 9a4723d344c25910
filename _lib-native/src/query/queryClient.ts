import {
  QueryCache,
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

/** So long a read may take before whoever asks for the same begins a new one, and before a press does. */
const patience = { visitor: 30_000, press: 10_000 };

/**
 * An answer may never come. The library lets everybody who asks later wait for the same one; here a read
 * that takes too long gives way to a new one, and who waits for it gets the new answer.
 */
class ImpatientQueryCache extends QueryCache {
  override add(query: Parameters<QueryCache["add"]>[0]): void {
    let begun = 0;
    const fetch = query.fetch.bind(query);
    query.fetch = (options, how) => {
      const limit = how?.cancelRefetch ? patience.press : patience.visitor;
      if (query.state.fetchStatus === "idle") begun = Date.now();
      else if (query.state.fetchStatus === "fetching" && Date.now() - begun >= limit) {
        begun = Date.now();
        void query.cancel({ silent: true });
      }
      return fetch(options, how);
    };
    super.add(query);
  }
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
  queryCache: new ImpatientQueryCache(),
  defaultOptions: {
    queries: { queryFn: (context) => httpGet(formatUrl(context)), ...longRefetchConfig },
    // What is begun offline fails at once; held back, it would be sent later, unasked.
    mutations: { networkMode: "always" },
  },
});
