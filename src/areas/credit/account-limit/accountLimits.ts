import { useQuery } from "@tanstack/react-query";
import {
  defaultQueryClient,
  getNextPageNumber,
  httpGet,
  recordsOf,
  shortCachedConfig,
  usePagedList,
  type ApiEnvelope,
  type Paged,
} from "lib-native";

export const accountLimitQueryKey = "/api/v2/public/account/limit";

const doubleLimitKey = `${accountLimitQueryKey}/hasDoubleLimit`;
const recordsKey = `${accountLimitQueryKey}/limitRecords`;

export interface AccountLimitInfo {
  /** The member may have the limit doubled. */
  showActive?: boolean;
  /** Where the offer goes. */
  email?: string;
}

export interface AccountLimitChange {
  id: number | string;
  changeTypeText?: string;
  createdDateTh?: string;
  changeValue?: number | string;
}

/** The request names nobody; the id keeps the members of one phone apart. */
export const useAccountLimitInfo = (userId?: number | string) =>
  useQuery<ApiEnvelope<AccountLimitInfo | null | undefined>>({
    queryKey: [accountLimitQueryKey, userId],
    ...shortCachedConfig,
  });

/** For every member. */
export const flushUseAccountLimitInfo = () =>
  defaultQueryClient.invalidateQueries({ queryKey: [accountLimitQueryKey] });

/** Whether the limit has been doubled. */
export const useHasDoubleLimit = () =>
  useQuery<ApiEnvelope<boolean | null | undefined>>({ queryKey: [doubleLimitKey] });

export const flushUseHasDoubleLimit = () =>
  defaultQueryClient.invalidateQueries({ queryKey: [doubleLimitKey] });

/** Has the offer sent to the member's address. */
export const sendReceiveEmail = () => httpGet(`${accountLimitQueryKey}/email`);

/** How the limit has changed, newest first. */
export const useAccountLimitRecordPage = () =>
  usePagedList<AccountLimitChange>({
    queryKey: [recordsKey],
    firstPage: 0,
    load: async (page) => {
      const reply = await httpGet<Paged<AccountLimitChange> | null>(recordsKey, {
        params: { page },
      });
      return {
        items: recordsOf(reply.payload?.content),
        hasMore: getNextPageNumber(reply) !== undefined,
      };
    },
  });
