import type { ApiEnvelope } from "../../../request/createHttpClient";
import { getUrl } from "../../../request/formEncoding";
import { httpGet } from "../../../request/httpClient";

/** Before the chat id of whoever posted them in the friends' circle. */
export const lastImagesKey = "lastImages";

export const lastImagesFn = async ({
  queryKey: [, toMemberId],
}: {
  queryKey: readonly unknown[];
}): Promise<Partial<ApiEnvelope<string[]>>> =>
  (await httpGet<string[]>(
    getUrl("/api/v3/member/friends-circle/moment_images", { toMemberId: String(toMemberId) }),
  )) ?? {};
