import { ownText } from "../i18n/ownTexts";
import { RequestFailure } from "../request/createHttpClient";
import { addUrgentToast } from "../toast/toast";
import { refreshWhenLost } from "./refreshWhenLost";

/** An HTTP error of this kind says that the server did not take the request. */
const isRefusal = (error: unknown) =>
  error instanceof RequestFailure && Math.floor((error.details.status ?? 0) / 100) === 4;

/**
 * For a write that moves money. Whoever pressed and got no reply may have paid all the same: what the
 * write would have changed is read anew, and the person reads which page to look into before pressing
 * again. `page` is that page's title.
 */
export async function tellWhenLost<Reply>(
  write: Promise<Reply>,
  refresh: () => unknown,
  page: string,
): Promise<Reply> {
  try {
    return await refreshWhenLost(write, refresh);
  } catch (error) {
    // The refreshes mostly get lost as well, and must not cover it.
    if (!isRefusal(error)) addUrgentToast(ownText("lookFirst").replace("{page}", () => page));
    throw error;
  }
}
