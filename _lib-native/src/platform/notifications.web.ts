import type { PermissionAnswer } from "./permission";

/**
 * The push service reaches phones only. Asking a newcomer for a permission that brings nothing
 * would keep them before an empty page, so the browser answers "refused" without asking.
 */
export function showNotificationsWhileOpen(): void {}

export const readNotificationPermission = async (): Promise<PermissionAnswer> => "refused-for-good";
export const requestNotificationPermission = readNotificationPermission;

export async function askForNotifications(): Promise<boolean> {
  return false;
}

export async function fetchPushToken(): Promise<string> {
  return "";
}

export async function createNotificationChannel(): Promise<void> {}

export function onNotificationTap(): () => void {
  return () => undefined;
}
