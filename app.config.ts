import { execFileSync } from "node:child_process";
import { existsSync, readFileSync } from "node:fs";
import { join } from "node:path";

import type { ExpoConfig } from "expo/config";

/** The addresses that `npm start` serves; a release build names its own. */
const localServices = "http://localhost";

function setting(name: string, fallback = ""): string {
  return process.env[name] ?? fallback;
}

/** That of the local chat broker, which may never have started on this machine yet. */
function brokerCertificate(): string {
  const services = join(__dirname, "local-services");
  const file = join(services, ".data/broker/certificate.pem");
  if (!existsSync(file)) {
    const make = 'import("./chat/certificate.ts").then((it) => it.localCertificate())';
    execFileSync(process.execPath, ["--import", "tsx", "--eval", make], { cwd: services });
  }
  return readFileSync(file, "utf8");
}

const applicationId = setting("LUMORA_APPLICATION_ID", "app.lumora");
const storeApplicationId = setting("LUMORA_STORE_APPLICATION_ID", "app.vandra");
const firebaseFile = process.env.LUMORA_FIREBASE_FILE;
const updatesUrl = process.env.LUMORA_UPDATES_URL;

/** A build for servers other than this machine's. */
const isRelease = Boolean(process.env.LUMORA_SHOP_URL);
const chatEditionScreens = setting("LUMORA_CHAT_EDITION_SCREENS", isRelease ? "" : "1") === "1";
/**
 * Only the page that films a short looks into the phone's library without the system's picker. Stores
 * restrict that, so a native project asks for it only when it is told to.
 */
const readsLibrary = process.env.LUMORA_CHAT_EDITION_SCREENS === "1";

const config: ExpoConfig = {
  // Under its icon the app bears the name that it gives itself on its pages.
  name: applicationId.startsWith(storeApplicationId) ? "Vandra" : "Lumora",
  slug: "lumora",
  version: "3.1.2",
  scheme: "lumora",
  orientation: "portrait",
  userInterfaceStyle: "automatic",
  icon: "./assets/app/icon.png",
  runtimeVersion: { policy: "appVersion" },
  android: {
    package: applicationId,
    versionCode: 542,
    // The login token must not travel to another phone with a backup.
    allowBackup: false,
    adaptiveIcon: {
      foregroundImage: "./assets/app/icon-foreground.png",
      backgroundColor: "#785A00",
    },
    permissions: [
      "CAMERA",
      "RECORD_AUDIO",
      "READ_CONTACTS",
      "ACCESS_COARSE_LOCATION",
      "ACCESS_FINE_LOCATION",
      "POST_NOTIFICATIONS",
      "VIBRATE",
    ],
    // Packages ask for these, and nothing here needs them.
    blockedPermissions: [
      "android.permission.SYSTEM_ALERT_WINDOW",
      "android.permission.WRITE_CONTACTS",
      "com.google.android.gms.permission.AD_ID",
      ...(readsLibrary ? [] : ["android.permission.READ_MEDIA_VISUAL_USER_SELECTED"]),
    ],
    ...(firebaseFile ? { googleServicesFile: firebaseFile } : {}),
  },
  web: { bundler: "metro", output: "single", favicon: "./assets/app/favicon.png" },
  // A bundle from the network is run only when it carries the signature of this certificate.
  ...(updatesUrl
    ? {
        updates: {
          url: updatesUrl,
          checkAutomatically: "ON_LOAD",
          codeSigningCertificate: setting("LUMORA_UPDATES_CERTIFICATE", "./certs/updates.pem"),
          codeSigningMetadata: { keyid: "main", alg: "rsa-v1_5-sha256" },
        },
      }
    : { updates: { enabled: false } }),
  plugins: [
    [
      "expo-splash-screen",
      {
        image: "./assets/app/splash.png",
        imageWidth: 200,
        backgroundColor: "#FFF8F2",
        dark: { image: "./assets/app/splash.png", backgroundColor: "#1E1B16" },
      },
    ],
    [
      "expo-notifications",
      { icon: "./assets/app/notification.png", color: "#785A00", defaultChannel: "default" },
    ],
    ["expo-secure-store", { configureAndroidBackup: true }],
    "expo-sqlite",
    "expo-localization",
    "expo-asset",
    "expo-font",
    ["expo-audio", { enableBackgroundPlayback: false }],
    "expo-video",
    "expo-image-picker",
    "expo-contacts",
    ["expo-media-library", { granularPermissions: readsLibrary ? ["photo", "video"] : [] }],
    "expo-location",
    "./plugins/linkQueries",
    "./plugins/writesOnce",
    "./plugins/releaseBuild",
    // A debug build allows it for itself, to reach this machine.
    ["expo-build-properties", { android: { usesCleartextTraffic: false } }],
    ...(firebaseFile ? ["@react-native-firebase/app"] : []),
  ],
  experiments: { reactCompiler: true },
  extra: {
    shopUrl: setting("LUMORA_SHOP_URL", `${localServices}:4600`),
    apiV3Url: setting("LUMORA_API_V3_URL", `${localServices}:4601`),
    apiV4Url: setting("LUMORA_API_V4_URL", `${localServices}:4602`),
    mqttHost: setting("LUMORA_MQTT_HOST", "localhost"),
    mqttPort: Number(setting("LUMORA_MQTT_PORT", "8443")),
    mqttWssHost: setting("LUMORA_MQTT_WSS_HOST", "localhost"),
    mqttBrowserUrl: setting("LUMORA_MQTT_BROWSER_URL", "ws://localhost:4603/mqtt"),
    mqttCa: process.env.LUMORA_MQTT_CA ?? brokerCertificate(),
    mqttMessageTopic: setting("LUMORA_MQTT_MESSAGE_TOPIC", "member/message/"),
    mqttCommandTopic: setting("LUMORA_MQTT_COMMAND_TOPIC", "member/command/"),
    lineCode: setting("LUMORA_LINE_CODE", "@lumora"),
    lineUrl: setting("LUMORA_LINE_URL", "https://line.me/R/ti/p/@lumora"),
    facebookUrl: setting("LUMORA_FACEBOOK_URL", "https://www.facebook.com/lumora.th"),
    facebookCode: setting("LUMORA_FACEBOOK_CODE", "Lumora Thailand"),
    crashReportUrl: setting("LUMORA_CRASH_REPORT_URL"),
    storeApplicationId,
    nabriApplicationId: setting("LUMORA_NABRI_APPLICATION_ID", "app.nabri"),
    appStoreId: setting("LUMORA_APP_STORE_ID", "0000000001"),
    nabriAppStoreId: setting("LUMORA_NABRI_APP_STORE_ID", "0000000002"),
    downloadPageUrl: setting("LUMORA_DOWNLOAD_PAGE_URL", "https://lumora.example/downloads/lumora"),
    domainWord: setting("LUMORA_DOMAIN_WORD"),
    analytics: Boolean(firebaseFile),
    chatEditionScreens,
    publishEditMode: setting("LUMORA_PUBLISH_EDIT_MODE") === "1",
  },
};

export default config;
