import dayjs from "dayjs";
import { addToast, keyValueStore, strings } from "lib-native";

import { saveUserEmail } from "./email";

/** The address that was saved last from this phone, whoever did it. */
const contentKey = "email_update_content";
/** When that address was sent again. */
const dateKey = "email_update_date";

/** An unchanged address is sent once in so many seconds, and answered like any other. */
const pause = 30;

/** Saves the address and tells the person how it went. */
export async function saveEmail(email: string): Promise<void> {
  if (!email) {
    addToast(strings("limit_email_input"));
    return;
  }
  if ((await keyValueStore.getItem(contentKey)) !== email) {
    const { code } = await saveUserEmail({ email });
    if (code !== 0) return;
    await keyValueStore.setItem(contentKey, email);
    addToast(strings("withdraw_editbank_success"));
    return;
  }
  addToast(strings("withdraw_editbank_success"));
  const sent = await keyValueStore.getItem(dateKey);
  if (sent && dayjs().diff(dayjs(sent), "second") < pause) return;
  await keyValueStore.setItem(dateKey, dayjs().format("YYYY-MM-DD HH:mm:ss"));
  await saveUserEmail({ email });
}
