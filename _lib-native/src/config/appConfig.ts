/*
 * Holds the server addresses and broker settings in use, in one atom that can be read without
 * waiting. It starts from the default developer settings, because the stored ones arrive
 * asynchronously. Whoever is about to connect calls getAppConfigWithMqtt, which compares the
 * stored transport with the current one and replaces the configuration if they differ.
 */
import { atom } from "jotai";

import { cells } from "../cells/cells";
import { buildSettings } from "../platform/buildSettings";
import { defaultDevModeConfig, getDevModeConfig, type DevModeConfig } from "./devMode";
import {
  SYSTEM_URL_PRODUCTION_API_V3,
  SYSTEM_URL_PRODUCTION_API_V4,
  SYSTEM_URL_PRODUCTION_MQTT,
  SYSTEM_URL_PRODUCTION_MQTT_PORT,
  SYSTEM_URL_PRODUCTION_MQTT_WSS,
  SYSTEM_URL_PRODUCTION_MQTT_WSS_PORT,
  SYSTEM_URL_PRODUCTION_SHOP,
} from "./servers";

export interface AppConfig {
  serverUrl: string;
  apiV3Url: string;
  apiV4Url: string;
  mqttHost: string;
  mqttPort: number;
  mqttProtocol: "mqtts" | "wss";
  /** The certificate that the broker's must chain to; absent where nothing is pinned. */
  mqttCa?: string;
}

/**
 * Only the exact value "wss" picks the web socket broker. Anything else, such as "tcp" or a
 * missing field, gives mqtts, and only that branch carries a certificate.
 */
export function getAppConfigByConfig(devModeConfig: Partial<DevModeConfig>): AppConfig {
  const servers = {
    serverUrl: SYSTEM_URL_PRODUCTION_SHOP,
    apiV3Url: SYSTEM_URL_PRODUCTION_API_V3,
    apiV4Url: SYSTEM_URL_PRODUCTION_API_V4,
  };
  return devModeConfig.mqttConnectType === "wss"
    ? {
        ...servers,
        mqttHost: SYSTEM_URL_PRODUCTION_MQTT_WSS,
        mqttPort: SYSTEM_URL_PRODUCTION_MQTT_WSS_PORT,
        mqttProtocol: "wss",
      }
    : {
        ...servers,
        mqttHost: SYSTEM_URL_PRODUCTION_MQTT,
        mqttPort: SYSTEM_URL_PRODUCTION_MQTT_PORT,
        mqttProtocol: "mqtts",
        mqttCa: buildSettings.mqttCa,
      };
}

const appConfigAtom = atom<AppConfig>(getAppConfigByConfig(defaultDevModeConfig));

export const getAppConfig = () => cells.get(appConfigAtom);
/**
 * Replaces the whole record; nothing is merged with the one before.
 */
export const setAppConfig = (config: AppConfig) => cells.set(appConfigAtom, config);

/** The configuration for the next broker connection, with the transport chosen by then. */
export async function getAppConfigWithMqtt(): Promise<AppConfig> {
  const current = getAppConfig();
  const stored = await getDevModeConfig();
  // Returns the same object while the transport is unchanged. A stored "tcp" never equals a
  // protocol, so each call then builds a new mqtts configuration.
  if (stored.mqttConnectType === current.mqttProtocol) return current;
  const config = getAppConfigByConfig(stored);
  setAppConfig(config);
  return config;
}
