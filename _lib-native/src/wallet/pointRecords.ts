import { useInfiniteQuery } from "@tanstack/react-query";

import { recordsOf } from "../json/parseJson";
import { getUrl } from "../request/formEncoding";
import { httpGet } from "../request/httpClient";
import { userPointRecordsQueryKey } from "./flushRedPackets";

/** One change of the member's coins, in the server's words. */
export interface PointLogRecord {
  pointSourceString?: string;
  createdTimeTh?: string;
  offsetPoint?: number | string;
}

export interface PointRecordPage {
  data: PointLogRecord[];
  nextPage: number;
  hasNext: boolean;
}

interface PointLog {
  page?: {
    content?: PointLogRecord[] | null;
    pageNumber?: number | string;
    totalPages?: number | string;
  } | null;
}

const FIRST_PAGE = 0;

export const getUserPointRecordList = (params: { pageNumber: number }) =>
  httpGet<PointLog | null>(getUrl("/api/member/point/logPage", params));

export async function userPointRecordsQueryFn({
  pageParam = FIRST_PAGE,
}: {
  pageParam?: number;
}): Promise<PointRecordPage> {
  const { payload } = await getUserPointRecordList({ pageNumber: pageParam });
  const page = payload?.page;
  return {
    data: recordsOf(page?.content),
    nextPage: pageParam + 1,
    // The numbers may arrive as text.
    hasNext: !!page?.content?.length && String(page?.pageNumber) !== String(page?.totalPages),
  };
}

/** It always offers a next page; whoever reads stops at one that says there is none. */
export const useUserPointRecords = () =>
  useInfiniteQuery({
    queryKey: [userPointRecordsQueryKey],
    initialPageParam: FIRST_PAGE,
    queryFn: ({ pageParam }) => userPointRecordsQueryFn({ pageParam }),
    getNextPageParam: (last: PointRecordPage) => last.nextPage,
    // A long log would ask for all its pages again.
    refetchInterval: false,
  });
