import { useQuery } from "@tanstack/react-query";
import {
  defaultQueryClient,
  flushCurrentUserLogin,
  getCurrentUserLogin,
  longCachedConfig,
} from "lib-native";

export const currentUserQueryKey = "currentUser";

/** Who is logged in, without the envelope around it. */
export const useCurrentUser = (enabled = true) =>
  useQuery({
    queryKey: [currentUserQueryKey],
    queryFn: getCurrentUserLogin,
    ...longCachedConfig,
    enabled,
  });

/** The second record is read from the first, which therefore has to be fresh before. */
export async function flushCurrentUser(): Promise<void> {
  await flushCurrentUserLogin();
  await defaultQueryClient.invalidateQueries({ queryKey: [currentUserQueryKey] });
}
