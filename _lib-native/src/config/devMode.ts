/*
 * Keeps the developer settings in one stored atom, shared by screens through the hook and by other
 * code through the plain functions.
 */
import { useAtom } from "jotai";
import { atomWithStorage } from "jotai/utils";

import { cells } from "../cells/cells";
import { createJSONStorage } from "./createJSONStorage";

export interface DevModeConfig {
  mqttConnectType: string;
  logEnabled: boolean;
}

export const DEV_INFO_KEY = "config:dev-info";

export const defaultDevModeConfig: DevModeConfig = { mqttConnectType: "mqtts", logEnabled: false };

/**
 * With getOnInit the first value is a promise of the stored record, not the default.
 */
export const devModeConfigAtom = atomWithStorage<DevModeConfig>(
  DEV_INFO_KEY,
  defaultDevModeConfig,
  createJSONStorage<DevModeConfig>(),
  { getOnInit: true },
);

export async function getDevModeConfig(): Promise<DevModeConfig> {
  return cells.get(devModeConfigAtom);
}

export function saveDevModeConfigLogEnabled(logEnabled: boolean): void {
  // Awaiting the previous record first keeps its mqttConnectType.
  void cells.set(devModeConfigAtom, async (config) => ({ ...(await config), logEnabled }));
}

/**
 * Suspends the calling component until the stored record has been read.
 */
export function useDevModeConfig() {
  return useAtom(devModeConfigAtom);
}
