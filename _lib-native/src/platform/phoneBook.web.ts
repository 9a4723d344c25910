import type { PermissionAnswer } from "./permission";

/** A browser reads only the file that the person picks, which says yes by itself. */
export const readPhoneBookPermission = async (): Promise<PermissionAnswer> => "granted";
export const requestPhoneBookPermission = readPhoneBookPermission;
