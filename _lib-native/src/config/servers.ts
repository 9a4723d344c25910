/*
 * Turns the build settings into the constants that the rest of the app imports. They are worked
 * out once, when the module loads.
 */
import { buildSettings } from "../platform/buildSettings";

/**
 * Takes off one slash at the end, so that paths beginning with a slash can be appended:
 * "host/api/" becomes "host/api", while "host//" keeps one.
 */
const withoutSlash = (address: string) => address.replace(/\/$/, "");

export const SYSTEM_URL_PRODUCTION_SHOP = withoutSlash(buildSettings.shopUrl);
export const SYSTEM_URL_PRODUCTION_API_V3 = withoutSlash(buildSettings.apiV3Url);
export const SYSTEM_URL_PRODUCTION_API_V4 = withoutSlash(buildSettings.apiV4Url);
export const SYSTEM_URL_PRODUCTION_MQTT = buildSettings.mqttHost;
export const SYSTEM_URL_PRODUCTION_MQTT_PORT = buildSettings.mqttPort;
export const SYSTEM_URL_PRODUCTION_MQTT_WSS = buildSettings.mqttWssHost;
/**
 * The usual port for TLS on the web, fixed here, whereas the mqtts port comes from the build
 * settings.
 */
export const SYSTEM_URL_PRODUCTION_MQTT_WSS_PORT = 443;

export const GROUP_PER_QUERY = 10;
export const GROUP_MEMBER_PER_QUERY = 10;

export const LINE_CODE = buildSettings.lineCode;
export const LINE_URL = buildSettings.lineUrl;
export const FACEBOOK_URL = buildSettings.facebookUrl;
export const FACEBOOK_CODE = buildSettings.facebookCode;

/** A word that no nickname may hold; empty where there is none. */
export const reservedDomainWord = buildSettings.domainWord ?? "";
