import { useNavigation } from "@react-navigation/native";
import { useQuery } from "@tanstack/react-query";
import { addToast, answerInTime, defaultQueryClient, longCachedConfig, ownText } from "lib-native";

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

/** So long a press waits to hear about its member. */
const patience = 10_000;

/** A refusal leaves an empty record, which tells nothing about anybody. */
const known = (info?: UserInfo) => (info && Object.keys(info).length > 0 ? info : undefined);

/** For a press that leads on by the member's record: waits for it, and says so where none comes. */
export function useAskUserInfo(enabled = true): () => Promise<UserInfo | undefined> {
  const navigation = useNavigation();
  const { data, isFetching, refetch } = useUserInfo(enabled);

  return async () => {
    const info = known(await answerInTime({ data: known(data), isFetching, refetch }, patience));
    if (!navigation.isFocused()) return undefined;
    if (!info) addToast(ownText("loadFailed"));
    return info;
  };
}
