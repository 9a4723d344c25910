import { useMutation, useQuery } from "@tanstack/react-query";

import { message } from "../i18n/texts";
import { recordsOf } from "../json/parseJson";
import { usePagedList } from "../lists/usePagedList";
import { getNextPageNumber, type Paged } from "../query/paging";
import { defaultQueryClient } from "../query/queryClient";
import { refreshWhenLost } from "../query/refreshWhenLost";
import { tellWhenLost } from "../query/tellWhenLost";
import type { ApiEnvelope } from "../request/createHttpClient";
import { getUrl } from "../request/formEncoding";
import { httpGet, httpPost } from "../request/httpClient";
import { addToast } from "../toast/toast";
import { refreshCoins } from "./refreshCoins";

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
  tellWhenLost(
    httpPost<unknown>(rechargePath, { certificationUrl: url, ...about }),
    flushVelkoRechargeHistoryPage,
    message("2fIOxb"),
  );

export const useSaveVelkoRechargeCertificateUrl = () =>
  useMutation({ mutationFn: saveVelkoRechargeCertificateUrl });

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

export const flushVelkoRechargeHistoryPage = () =>
  defaultQueryClient.invalidateQueries({ queryKey: [historyPath] });

const giftPath = "/api/v2/member/velko/receive";

/** Whether the member may still collect the coins for newcomers. */
export const useCanReceiveNewUserRegister = () =>
  useQuery<ApiEnvelope<{ canReceive?: boolean } | null>>({ queryKey: [giftPath] });

export const flushCanReceiveNewUserRegister = () =>
  defaultQueryClient.invalidateQueries({ queryKey: [giftPath] });

export const receiveVelko = ({ memberId }: { memberId?: string }) =>
  httpPost<unknown>(giftPath, { memberId });

const refreshGift = () => {
  void flushCanReceiveNewUserRegister();
  void refreshCoins();
};

/** What follows stands here, so that it happens also when the page has been left. */
export const useReceiveVelko = () =>
  useMutation({
    mutationFn: (gift: { memberId?: string }) => refreshWhenLost(receiveVelko(gift), refreshGift),
    onSuccess({ code, message: text }) {
      addToast(code === 0 ? message("jTlrxI") : text || message("NRwfVI"));
      refreshGift();
    },
    onError: () => addToast(message("NRwfVI")),
  });
