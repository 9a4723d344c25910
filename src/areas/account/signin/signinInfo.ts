import { useQuery } from "@tanstack/react-query";
import {
  defaultQueryClient,
  httpGet,
  refreshAll,
  refreshCoins,
  refreshWhenLost,
  type ApiEnvelope,
} from "lib-native";

export interface SigninInfo {
  signToday?: boolean;
  /** In a row. */
  signDays?: number;
  /** What tomorrow's check-in earns. */
  nextSignPoints?: number;
  /** What today's has earned. */
  signPoints?: number;
  /** Whether the member is verified. */
  authStatus?: boolean;
}

const signinInfoKey = "/api/memberSignin/getSignDays";

export const useSigninInfo = () =>
  useQuery<ApiEnvelope<SigninInfo | null | undefined>>({ queryKey: [signinInfoKey] });

const refreshSignin = () =>
  refreshAll(defaultQueryClient.invalidateQueries({ queryKey: [signinInfoKey] }), refreshCoins());

/** Checks in for today; once it says true, the page knows of it and the coins are counted anew. */
export async function goSignin(): Promise<boolean> {
  const { code } = await refreshWhenLost(httpGet("/api/memberSignin/toSign"), refreshSignin);
  if (code !== 0) return false;
  await refreshSignin();
  return true;
}
