import Constants from "expo-constants";

/** What the build was made with; `app.config.ts` reads it from the environment. */
export interface BuildSettings {
  shopUrl: string;
  apiV3Url: string;
  apiV4Url: string;
  mqttHost: string;
  mqttPort: number;
  mqttWssHost: string;
  /** The one broker address that a browser can use, whatever transport is chosen. */
  mqttBrowserUrl: string;
  mqttCa: string;
  /** Stand before the member's chat id: where the phone listens, and where it sends. */
  mqttMessageTopic: string;
  mqttCommandTopic: string;
  lineCode: string;
  lineUrl: string;
  facebookUrl: string;
  facebookCode: string;
  crashReportUrl: string;
  storeApplicationId: string;
  nabriApplicationId: string;
  appStoreId: string;
  nabriAppStoreId: string;
  downloadPageUrl: string;
  /** Of the maker's own domain: nobody may have it in a nickname. */
  domainWord?: string;
  analytics: boolean;
  chatEditionScreens: boolean;
  /** A short that was filmed passes an edit step before it is published. */
  publishEditMode?: boolean;
}

export const buildSettings = Constants.expoConfig?.extra as BuildSettings;
