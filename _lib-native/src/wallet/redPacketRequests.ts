import { useQuery } from "@tanstack/react-query";

import { message } from "../i18n/texts";
import type { Records } from "../press/useWrite";
import { defaultQueryClient } from "../query/queryClient";
import { getUrl } from "../request/formEncoding";
import { httpGet, httpPost } from "../request/httpClient";
import { flushUseChatWallet, getChatWalletQueryKey } from "./flushRedPackets";
import { refreshCoins } from "./refreshCoins";

type Id = number | string;

/**
 * "RANDOM" and "NORMAL" are for whoever of a group comes first, "EXCLUSIVE" for one of its members,
 * "PERSONAL" for a friend.
 */
export type WalletType = "RANDOM" | "NORMAL" | "EXCLUSIVE" | "PERSONAL";

/** One receipt of a red packet. */
export interface ChatWalletRecord {
  receiveUserId?: Id;
  receivedAmount?: number;
  receivedDateTime?: string;
}

/** A red packet as the server describes it to the member who asks. */
export interface ChatWalletPayload {
  id?: Id;
  grantUserId?: Id;
  walletType?: string;
  walletTypeString?: string;
  walletTotal?: number;
  walletCount?: number;
  walletMessage?: string;
  backgroundId?: number;
  exclusiveUserId?: Id | null;
  mucId?: Id | null;
  groupId?: Id | null;
  userStatus?: string;
  userStatusString?: string;
  receivedCount?: number;
  receivedTotal?: number;
  returnedCount?: number;
  canReturned?: boolean;
  overdueRefunded?: boolean;
  records?: ChatWalletRecord[] | null;
}

/** What the bubbles know of a red packet; an empty record where it cannot be read. */
export interface ChatWallet {
  walletId?: string;
  grantUserId?: string;
  walletType?: string;
  walletTypeString?: string;
  walletTotal?: number;
  walletCount?: number;
  walletMessage?: string;
  coverId?: number;
  /** Empty, and so nobody's id, where the packet is for whoever comes first. */
  exclusiveUserId?: string;
  mucId?: Id | null;
  status?: string;
  statusString?: string;
}

export interface GrantWalletRequest {
  grantUserId?: string;
  walletType: string;
  walletTotal: number;
  walletCount: number;
  walletMessage: string;
  backgroundId: number;
  exclusiveUserId?: string;
  mucId?: string;
}

export interface GrantWalletItem {
  walletTypeString?: string;
  walletTotal?: number;
  walletCount?: number;
  receivedCount?: number;
  grantDateTime?: string;
}

export interface ReceiveWalletItem {
  grantUserId?: Id;
  walletTypeString?: string;
  receivedAmount?: number;
  receivedDateTime?: string;
}

const path = "/api/chat/wallet";

/** An absent id is the empty text, never the word "undefined". */
export const idText = (id: Id | null | undefined) => String(id ?? "");

export const getChatWallet = (chatWalletId: Id, withRecords = false) =>
  httpGet<ChatWalletPayload | null>(getUrl(`${path}/getChatWallet`, { chatWalletId, withRecords }));

export async function getChatWalletQueryFn({
  queryKey: [, chatWalletId],
}: {
  queryKey: readonly unknown[];
}): Promise<ChatWallet> {
  const { code, payload } = await httpGet<ChatWalletPayload | null>(
    getUrl(`${path}/getChatWallet`, { chatWalletId }),
  );
  if (code !== 0 || !payload) return {};
  return {
    walletId: idText(payload.id),
    grantUserId: idText(payload.grantUserId),
    walletType: payload.walletType,
    walletTypeString: payload.walletTypeString,
    walletTotal: payload.walletTotal,
    walletCount: payload.walletCount,
    walletMessage: payload.walletMessage,
    coverId: payload.backgroundId,
    exclusiveUserId: idText(payload.exclusiveUserId),
    mucId: payload.mucId,
    status: payload.userStatus,
    statusString: payload.userStatusString,
  };
}

export const useChatWallet = (id: string | undefined, enabled = true) =>
  useQuery({ queryKey: [getChatWalletQueryKey, id], queryFn: getChatWalletQueryFn, enabled });

/** The packets of one year, which the server counts from the Buddha's death. */
interface YearOf {
  annual: string;
}

export const getGrantWalletList = (params: YearOf) =>
  httpGet<GrantWalletItem[] | null>(getUrl(`${path}/grantList`, params));

export const getReceiveWalletList = (params: YearOf) =>
  httpGet<ReceiveWalletItem[] | null>(getUrl(`${path}/receiveList`, params));

/** Takes the coins from the member; the packet still has to be announced in its chat. */
export const grantWallet = (request: GrantWalletRequest) =>
  httpPost<{ id?: Id } | null>(`${path}/grant`, request);

export const receiveWallet = ({ id }: { id: Id }) => httpPost<unknown>(`${path}/receive`, { id });

export const returnedWallet = ({ id }: { id: Id }) => httpPost<unknown>(`${path}/returned`, { id });

/** Until its bubbles have read a packet anew, they must not offer what the member has just taken or sent back. */
export const notePacket = (id: string, status: "RECEIVED" | "RETURNED") =>
  defaultQueryClient.setQueryData<ChatWallet>(
    [getChatWalletQueryKey, id],
    (packet) => packet && { ...packet, status, statusString: undefined },
  );

/** The packet's bubbles first: they are what the member is looking at. */
export const refreshPacket = (id: Id) =>
  Promise.all([flushUseChatWallet(String(id)), refreshCoins()]);

// These lists are read at each visit.
export const grantedPackets: Records = { title: () => message("M59AFm"), forget: () => undefined };
export const receivedPackets: Records = { title: () => message("ZeiaOn"), forget: () => undefined };
