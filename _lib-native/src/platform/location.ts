/*
 * Reads or requests the foreground location permission and turns either reply into a
 * PermissionAnswer, so callers handle one form.
 */
import * as Location from "expo-location";

import { permissionAnswer, type PermissionAnswer } from "./permission";

export async function readLocationPermission(): Promise<PermissionAnswer> {
  return permissionAnswer(await Location.getForegroundPermissionsAsync());
}

export async function requestLocationPermission(): Promise<PermissionAnswer> {
  return permissionAnswer(await Location.requestForegroundPermissionsAsync());
}
