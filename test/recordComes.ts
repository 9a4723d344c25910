import { defaultQueryClient } from "../_lib-native/src/query/queryClient";
import { tokenGeneration } from "../_lib-native/src/request/loginToken";
import { currentUserKey, recordUnder } from "../_lib-native/src/user/currentUser";

/** The record of who is there comes, and names a member or nobody; with another code, it is refused. */
export function recordComes(id?: number | string, code = 0): void {
  const record = recordUnder(tokenGeneration(), { code, payload: { id } });
  defaultQueryClient.setQueryData(currentUserKey, record);
}
