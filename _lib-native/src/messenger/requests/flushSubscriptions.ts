import { defaultQueryClient } from "../../query/queryClient";

/** The requests that wait for the member's answer. */
export const subscriptionQueryKey = "subscriptionQueryKey";

export const flushSubscriptionList = () =>
  defaultQueryClient.invalidateQueries({ queryKey: [subscriptionQueryKey] });

export async function flushAllSubscriptionQuery(): Promise<void> {
  await flushSubscriptionList();
}
