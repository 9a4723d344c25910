/*
 * Marks cached red packet data as out of date in the shared query client, so that queries in use
 * read it again at once and the others when they are next needed.
 */
import { defaultQueryClient } from "../query/queryClient";

export const getChatWalletQueryKey = "getChatWallet";
export const userPointRecordsQueryKey = "userPointRecordsQueryKey";

/** Has every bubble of one red packet read it again. */
export const flushUseChatWallet = (id: string) =>
  defaultQueryClient.invalidateQueries({ queryKey: [getChatWalletQueryKey, id] });

export async function flushAllRedPackageQuery(): Promise<void> {
  // Waits for the records in use to be read again before the packets in the chats are marked.
  await defaultQueryClient.invalidateQueries({ queryKey: [userPointRecordsQueryKey] });
  // A key matches by its beginning, so without an id this reaches each packet that
  // flushUseChatWallet would reach singly.
  await defaultQueryClient.invalidateQueries({ queryKey: [getChatWalletQueryKey] });
}
