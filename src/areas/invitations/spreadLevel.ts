import { useQuery } from "@tanstack/react-query";
import { defaultQueryClient, type ApiEnvelope } from "lib-native";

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

const spreadLevelExchangeShowKey = "/api/spread/level/exchange/show";

export const useSpreadLevelExchangeShow = () =>
  useQuery<ApiEnvelope<SpreadLevelStatus | null | undefined>>({
    queryKey: [spreadLevelExchangeShowKey],
  });

export const flushSpreadLevelExchangeShow = () =>
  defaultQueryClient.invalidateQueries({ queryKey: [spreadLevelExchangeShowKey] });
