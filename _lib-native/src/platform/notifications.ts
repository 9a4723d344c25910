import * as Notifications from "expo-notifications";

import { permissionAnswer, type PermissionAnswer } from "./permission";

/** While the app is open a notification shows as an alert and counts, without a sound. */
export function showNotificationsWhileOpen(): void {
  Notifications.setNotificationHandler({
    handleNotification: async () => ({
      shouldShowBanner: true,
      shouldShowList: true,
      shouldPlaySound: false,
      shouldSetBadge: true,
    }),
  });
}

export async function readNotificationPermission(): Promise<PermissionAnswer> {
  return permissionAnswer(await Notifications.getPermissionsAsync());
}

export async function requestNotificationPermission(): Promise<PermissionAnswer> {
  return permissionAnswer(await Notifications.requestPermissionsAsync());
}

export async function askForNotifications(): Promise<boolean> {
  if ((await readNotificationPermission()) === "granted") return true;
  return (await requestNotificationPermission()) === "granted";
}

/** The address under which the push service reaches this phone. */
export async function fetchPushToken(): Promise<string> {
  return String((await Notifications.getDevicePushTokenAsync()).data ?? "");
}

export async function createNotificationChannel(): Promise<void> {
  await Notifications.setNotificationChannelAsync("default", {
    name: "default",
    importance: Notifications.AndroidImportance.MAX,
    vibrationPattern: [0, 250, 250, 250],
    lightColor: "#FFC107",
  });
}

type TapListener = (data: Record<string, unknown>) => void;

/**
 * Reports each notification that a person taps, once, the one that started the app included.
 * Returns the function that stops it.
 */
export function onNotificationTap(listener: TapListener): () => void {
  // The tap that started the app may arrive both ways.
  let last: string | undefined;
  const report = ({ notification }: Notifications.NotificationResponse) => {
    const { identifier, content } = notification.request;
    const tapped = `${identifier} ${notification.date}`;
    if (tapped === last) return;
    last = tapped;
    // The phone remembers it beyond a restart of the script, which must not follow it again.
    Notifications.clearLastNotificationResponse();
    listener(content.data ?? {});
  };
  const subscription = Notifications.addNotificationResponseReceivedListener(report);
  const earlier = Notifications.getLastNotificationResponse();
  if (earlier) report(earlier);
  return () => subscription.remove();
}
