import { useMutation, useQuery } from "@tanstack/react-query";
import { defaultQueryClient, httpPost, type ApiEnvelope } from "lib-native";

export type SpreadLevel = "NOT_JOINED" | "NOT_QUALIFIED" | "QUALIFIED" | "RECEIVED";

/** How far the member is on the way to a reward for so many friends. */
export interface SpreadLevelStatus {
  /** Whether the member is to see anything of it. */
  qualified?: boolean;
  messageText?: string;
  buttonText?: string;
  status?: SpreadLevel;
  dialogMessageText?: string;
  dialogButtonText?: string;
}

export type SpreadLevelReply = ApiEnvelope<SpreadLevelStatus | null | undefined>;

const spreadLevelExchangeShowKey = "/api/spread/level/exchange/show";

export const useSpreadLevelExchangeShow = () =>
  useQuery<SpreadLevelReply>({ queryKey: [spreadLevelExchangeShowKey] });

export const flushSpreadLevelExchangeShow = () =>
  defaultQueryClient.invalidateQueries({ queryKey: [spreadLevelExchangeShowKey] });

const useExchangeWrite = (path: string) =>
  useMutation({ mutationFn: () => httpPost<SpreadLevelReply["payload"]>(path) });

/** Whoever calls these two refreshes what shows the level. */
export const useSpreadLevelExchangeJoinMutation = () =>
  useExchangeWrite("/api/spread/level/exchange/join");

export const useSpreadLevelExchangeReceiveMutation = () =>
  useExchangeWrite("/api/spread/level/exchange/receive");
