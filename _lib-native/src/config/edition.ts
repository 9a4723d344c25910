import { application } from "../platform/application";
import { buildSettings } from "../platform/buildSettings";
import { readDeviceId } from "../platform/deviceId";

export const BUSINESS_LUMORA = "lumora";
export const BUSINESS_NABRI = "nabri";

/** This app is the main edition; the chat edition builds on the same library. */
export const isLumoraAPP = true;
export const isNabriAPP = !isLumoraAPP;

/**
 * Some screens belong to the chat edition and have no way in here. Local builds open them by link, so
 * that people and tests can; a release leaves them out.
 */
export const hasChatEditionScreens = buildSettings.chatEditionScreens;

export const isWeb = false;
export const isAndroid = true;
export const isIos = false;

export const isStoreBuild = application.id.startsWith(buildSettings.storeApplicationId);

export interface DeviceInfo {
  deviceId: string;
  business: string;
  platform: string;
  appVersion: string;
  jsVersion?: number;
  pushToken?: string;
}

/** Goes along with every current-user request; start-up and the push service add to it. */
export const deviceInfoProxy: DeviceInfo = {
  deviceId: readDeviceId(),
  business: isLumoraAPP ? BUSINESS_LUMORA : BUSINESS_NABRI,
  platform: isStoreBuild ? "googleplay" : "android",
  appVersion: application.version,
};

export const getDeviceInfo = () => deviceInfoProxy;
