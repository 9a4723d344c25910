import { permissionAnswer, type PermissionAnswer } from "./permission";

const load = () => import("expo-contacts");

export async function readPhoneBookPermission(): Promise<PermissionAnswer> {
  return permissionAnswer(await (await load()).getPermissionsAsync());
}

export async function requestPhoneBookPermission(): Promise<PermissionAnswer> {
  return permissionAnswer(await (await load()).requestPermissionsAsync());
}
