import { useQuery } from "@tanstack/react-query";

import { message } from "../i18n/texts";
import { recordsOf } from "../json/parseJson";
import { usePagedList } from "../lists/usePagedList";
import { useWrite, type Records } from "../press/useWrite";
import { getNextPageNumber, type Paged } from "../query/paging";
import { defaultQueryClient } from "../query/queryClient";
import type { ApiEnvelope } from "../request/createHttpClient";
import { getUrl } from "../request/formEncoding";
import { httpGet, httpPost } from "../request/httpClient";
import { addToast } from "../toast/toast";
import { coinRecords, refreshCoins } from "./refreshCoins";

/** The account to pay into, and what a baht buys. */
export interface VelkoRechargeInfo {
  bankLogo?: string;
  bankAccountNumber?: string;
  bankName?: string;
  companyName?: string;
  velkoRechargeRate?: number | string;
}

export interface VelkoRechargeRecord {
  id: number | string;
  createdTimeTh?: string;
  authStatus?: string;
  operateTimeTh?: string | null;
  refuseReason?: string | null;
  rechargeRate?: number | string;
  rechargeAmount?: number | string;
  rechargePoint?: number | string;
  certificationUrl?: string;
}

const rechargePath = "/api/v2/member/velko/recharge";
const historyPath = `${rechargePath}/history`;
const PAGE = 20;

export const useBankAndVelkoInfo = () =>
  useQuery<ApiEnvelope<VelkoRechargeInfo | null>>({ queryKey: [rechargePath] });

interface RechargeProof {
  url: string;
  business: string;
  platform: string;
  /** Where in the app the way here began. */
  position?: string;
}

/** Hands in the proof of a transfer. Nothing is credited before somebody has looked at it. */
export const saveVelkoRechargeCertificateUrl = ({ url, ...about }: RechargeProof) =>
  httpPost<unknown>(rechargePath, { certificationUrl: url, ...about });

export const useVelkoRechargeHistoryPage = () =>
  usePagedList<VelkoRechargeRecord>({
    queryKey: [historyPath],
    firstPage: 0,
    async load(pageNumber) {
      const reply = await httpGet<Paged<VelkoRechargeRecord> | null>(
        getUrl(historyPath, { size: PAGE, pageNumber }),
      );
      return {
        items: recordsOf(reply.payload?.content),
        hasMore: getNextPageNumber(reply) !== undefined,
      };
    },
  });

/** The log begins anew: nobody is to read there that no slip has come, just after the first. */
export const flushVelkoRechargeHistoryPage = () =>
  defaultQueryClient.resetQueries({ queryKey: [historyPath] });

export const rechargeRecords: Records = {
  title: () => message("2fIOxb"),
  forget: flushVelkoRechargeHistoryPage,
};

const giftPath = "/api/v2/member/velko/receive";

/** Whether the member may still collect the coins for newcomers. */
export const useCanReceiveNewUserRegister = () =>
  useQuery<ApiEnvelope<{ canReceive?: boolean } | null>>({ queryKey: [giftPath] });

export const flushCanReceiveNewUserRegister = () =>
  defaultQueryClient.invalidateQueries({ queryKey: [giftPath] });

export const receiveVelko = ({ memberId }: { memberId?: string }) =>
  httpPost<unknown>(giftPath, { memberId });

/** Collects the coins; they show in the log. */
export const useReceiveVelko = (memberId: string | undefined) =>
  useWrite(`coins for newcomer ${memberId}`, () => ({
    send: () => receiveVelko({ memberId }),
    changes: () => Promise.all([flushCanReceiveNewUserRegister(), refreshCoins()]),
    records: coinRecords,
    spent: () => undefined,
    done: () => message("jTlrxI"),
    refused: ({ message: text }) => addToast(text || message("NRwfVI")),
  }));
