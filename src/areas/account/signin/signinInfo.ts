import { useQuery } from "@tanstack/react-query";
import { defaultQueryClient, httpGet, type ApiEnvelope } from "lib-native";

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

export const refreshSigninInfo = () =>
  defaultQueryClient.invalidateQueries({ queryKey: [signinInfoKey] });

/** Checks in for today. */
export const toSign = () => httpGet("/api/memberSignin/toSign");
