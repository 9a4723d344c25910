/*
 * Reports a screen view to Firebase, whose module is loaded only where the build has analytics on.
 */
import { buildSettings } from "./buildSettings";

export async function logScreenView(screenName: string): Promise<void> {
  if (!buildSettings.analytics) return;
  const { getAnalytics, logEvent } = await import("@react-native-firebase/analytics");
  await logEvent(getAnalytics(), "screen_view", { screen_name: screenName });
}
