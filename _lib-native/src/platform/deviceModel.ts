import { deviceName, modelName } from "expo-device";

/** How the phone's owner and its maker call it, where the phone tells. */
export const deviceModel = {
  deviceName: deviceName ?? undefined,
  modelName: modelName ?? undefined,
};
