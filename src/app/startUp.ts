import {
  crashReporter,
  deleteMedia,
  deviceInfoProxy,
  fbInitSdk,
  forgetFormerMember,
  holdByKey,
  holdSplash,
  keyValueStore,
  navigationRef,
  onMemberLeft,
  onNextMember,
  setAppVersion,
  setImageData,
  setNativeImages,
  showNotificationsWhileOpen,
  updates,
  type RouteName,
} from "lib-native";
import { LogBox } from "react-native";

import { APP_DIST, APP_RELEASE, APP_SCHEME, APP_VERSION } from "./build";
import { keyedImages, nativeImages } from "./images";
import type { TabName } from "./tabs";

/** Warnings of the platform that concern neither the app nor its users. */
const knownWarnings = [
  "Setting a timer for a long period of time",
  "Must use physical device for Push Notifications",
  /Constants\.(deviceYearClass|platform\.ios\.model)/,
  /^Sentry Logger/,
];

/** The pages that never show a member's own affairs: categories, products, searches and help. */
const publicPages: (RouteName | TabName)[] = [
  "Category",
  "ClassSub",
  "CateSubPage",
  "ProductItem",
  "ItemPage",
  "Help",
];

function isPublicPageOpen(): boolean {
  const page = navigationRef.isReady() ? navigationRef.getCurrentRoute() : undefined;
  return publicPages.includes(page?.name as RouteName);
}

/** What every screen relies on, once a process; no step waits for the one before. */
export function startUp(): void {
  holdSplash();
  setAppVersion({
    name: APP_SCHEME,
    version: APP_VERSION,
    dist: APP_DIST,
    platform: "android",
  });
  deviceInfoProxy.jsVersion = Number(APP_DIST);
  void fbInitSdk();
  setNativeImages(nativeImages);
  setImageData(keyedImages);
  crashReporter.start({
    release: APP_RELEASE,
    dist: APP_DIST,
    mayShowScreen: isPublicPageOpen,
  });
  LogBox.ignoreLogs(knownWarnings);
  showNotificationsWhileOpen();
  holdByKey();
  updates.fetchForNextStart().catch(() => undefined);
  onMemberLeft(forgetFormerMember);
  // Papers, slips and faces that an earlier visit or another member has left.
  const clean = () => void deleteMedia();
  clean();
  onNextMember(clean);
  // Left behind by an older version.
  keyValueStore.removeItem("home_modal").catch(() => undefined);
}
