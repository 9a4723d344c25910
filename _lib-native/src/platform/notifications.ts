import * as Notifications from "expo-notifications";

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

export async function askForNotifications(): Promise<boolean> {
  const known = await Notifications.getPermissionsAsync();
  if (known.status === "granted") return true;
  return (await Notifications.requestPermissionsAsync()).status === "granted";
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
  const seen = new Set<string>();
  const report = (response: Notifications.NotificationResponse | null) => {
    const request = response?.notification.request;
    if (!request || seen.has(request.identifier)) return;
    seen.add(request.identifier);
    listener(request.content.data ?? {});
  };
  const subscription = Notifications.addNotificationResponseReceivedListener(report);
  report(Notifications.getLastNotificationResponse());
  return () => subscription.remove();
}
