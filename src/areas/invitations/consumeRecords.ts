/*
 * Reads the member's uses of commission page by page for an infinite list. The query function
 * turns a server reply into a `ConsumeLogPage`, and its `nextPage` becomes the next request's
 * `pageParam`, counted from 0. Both the query and the helpers that refresh or reset it go by one
 * key.
 */
import { useInfiniteQuery } from "@tanstack/react-query";
import {
  defaultQueryClient,
  getUrl,
  httpGet,
  message,
  readAnew,
  recordsOf,
  type Records,
} from "lib-native";

/** One use of commission, as the server words it. */
export interface ConsumeLog {
  amount?: number | string;
  consumeTypeString?: string;
  createdDateStr?: string;
}

interface ConsumeLogs {
  content?: ConsumeLog[] | null;
  pageable?: { pageNumber?: number | string };
  totalPages?: number | string;
}

export interface ConsumeLogPage {
  data: ConsumeLog[];
  nextPage: number;
  hasNext: boolean;
}

export const consumeRecordsQueryKey = "consumeRecordsQueryKey";

export async function consumeRecordsQueryFn({ pageParam = 0 }): Promise<ConsumeLogPage> {
  const { payload } = await httpGet<ConsumeLogs | null>(
    getUrl("/api/v2/member/spread/exchange/consumeLogs", { pageNumber: pageParam }),
  );
  const list = payload?.content;
  // Pages count from 0, so of 3 pages number 2 is the last: 2 === 3 - 1. Missing numbers become
  // NaN, which equals nothing; then only an empty list ends the paging.
  const isLast = Number(payload?.pageable?.pageNumber) === Number(payload?.totalPages) - 1;
  return { data: recordsOf(list), nextPage: pageParam + 1, hasNext: !!list?.length && !isLast };
}

/** The pages themselves tell where the list ends; the query would go on asking. */
export const useExchangeConsumeRecords = () =>
  useInfiniteQuery({
    queryKey: [consumeRecordsQueryKey],
    queryFn: consumeRecordsQueryFn,
    initialPageParam: 0,
    getNextPageParam: ({ nextPage }: ConsumeLogPage) => nextPage,
  });

export const flushExchangeConsumeRecords = () => readAnew(consumeRecordsQueryKey);

/** Tells whether an exchange of commission has arrived. */
export const exchangeRecords: Records = {
  title: () => message("PchGE0"),
  forget: () => defaultQueryClient.resetQueries({ queryKey: [consumeRecordsQueryKey] }),
};
