import { deviceInfoProxy, isAndroid, isIos } from "../config/edition";
import { buildSettings } from "../platform/buildSettings";
import { canOpenLink, openLink } from "../platform/openLink";

async function openPlayStore(applicationId: string, more = ""): Promise<void> {
  const page = `details?id=${applicationId}${more}`;
  if (await openLink(`market://${page}`)) return;
  await openLink(`https://play.google.com/store/apps/${page}`);
}

async function openAppStore(storeId: string): Promise<void> {
  const page = `apps.apple.com/app/id${storeId}`;
  try {
    const scheme = (await canOpenLink(`itms-apps://${page}`)) ? "itms-apps" : "https";
    await openLink(`${scheme}://${page}`);
  } catch {
    // The phone did not say what it can open.
  }
}

const openDownloadPage = () => void openLink(buildSettings.downloadPageUrl);

/** This app's newest version, for somebody who has the app. */
export function downloadLumoraBySelf(): void {
  if (isIos) void openAppStore(buildSettings.appStoreId);
  else if (isAndroid && deviceInfoProxy.platform === "googleplay")
    void openPlayStore(buildSettings.storeApplicationId);
  else openDownloadPage();
}

/** This app, for somebody who comes from the chat edition. */
export function downloadLumoraByOther(): void {
  if (isIos) void openAppStore(buildSettings.appStoreId);
  else if (isAndroid) void openPlayStore(buildSettings.storeApplicationId);
  else openDownloadPage();
}

export function downloadNabri(): void {
  if (isIos) void openAppStore(buildSettings.nabriAppStoreId);
  else if (isAndroid) void openPlayStore(buildSettings.nabriApplicationId);
}

/** Where the store takes a review of this app. */
export function openReviewPage(): void {
  const { appStoreId, storeApplicationId } = buildSettings;
  if (isIos) void openLink(`itms-apps://apps.apple.com/app/id${appStoreId}?action=write-review`);
  else void openPlayStore(storeApplicationId, "&reviewId=0");
}
