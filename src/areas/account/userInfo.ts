import { useQuery } from "@tanstack/react-query";
import { defaultQueryClient, longCachedConfig } from "lib-native";

import { httpGet } from "../../store/shopClient";
import type { UserInfo } from "../../store/userRecords";

export const userInfoQueryKey = "userInfo";

export const userInfoQueryFn = async (): Promise<UserInfo> =>
  (await httpGet<UserInfo | null>("/api/public/personal")).payload || {};

export const useUserInfo = (enabled = true) =>
  useQuery({
    queryKey: [userInfoQueryKey],
    queryFn: userInfoQueryFn,
    ...longCachedConfig,
    enabled,
  });

export const flushUserInfoQuery = () =>
  defaultQueryClient.invalidateQueries({ queryKey: [userInfoQueryKey] });
