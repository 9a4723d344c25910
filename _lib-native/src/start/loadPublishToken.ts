import { deviceInfoProxy } from "../config/edition";
import {
  askForNotifications,
  createNotificationChannel,
  fetchPushToken,
} from "../platform/notifications";
import { currentUserLoginQueryFn } from "../user/currentUser";

/** Start-up waits so long for the push service; what comes later is still reported. */
const patience = 2000;

async function timeoutPromise<Value>(
  producer: () => Promise<Value>,
  callback: (value: Value) => void,
  limit: number,
): Promise<void> {
  const result = producer().then(callback);
  const timeUp = new Promise<void>((resolve) => setTimeout(resolve, limit));
  await Promise.race([result, timeUp]);
  // Keeps a late failure from surfacing as an unhandled one.
  result.catch(() => undefined);
}

/** The server learns the token with the device record of the current-user request. */
function reportToken(token: string): void {
  deviceInfoProxy.pushToken = token;
  if (token) currentUserLoginQueryFn().catch(() => undefined);
}

/** Registers this phone for push notifications, where the person allows them. */
export async function loadPublishToken(): Promise<string | undefined> {
  try {
    if (!(await askForNotifications())) return undefined;
    await timeoutPromise(fetchPushToken, reportToken, patience);
  } catch {
    // The app works without notifications.
  }
  await createNotificationChannel().catch(() => undefined);
  return deviceInfoProxy.pushToken;
}
