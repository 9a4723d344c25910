import * as Application from "expo-application";

/** The phone's own id for this app: the same after an update or a new installation. */
export function readDeviceId(): string {
  return Application.getAndroidId();
}
