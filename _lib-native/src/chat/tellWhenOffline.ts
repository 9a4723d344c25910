import { message } from "../i18n/texts";
import { addToast } from "../toast/toast";

/** Whether a chat command has left; the person is told when it has not. */
export async function tellWhenOffline(sending: Promise<unknown>): Promise<boolean> {
  const hasLeft = (await sending) !== false;
  if (!hasLeft) addToast(message("QOPOxX"));
  return hasLeft;
}
