/*
 * Settles the app's name and the server's address once, when the module loads.
 */
import { getAppConfig, isStoreBuild } from "lib-native";

export const isGooglePlay = isStoreBuild;
export const APP_NAME = isGooglePlay ? "Vandra" : "Lumora";
/**
 * One slash at the end is cut off, so that paths starting with a slash can follow.
 */
export const SERVER_URL = getAppConfig().serverUrl.replace(/\/$/, "");

export { FACEBOOK_CODE, FACEBOOK_URL, LINE_CODE, LINE_URL } from "lib-native";
