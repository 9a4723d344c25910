import { permissionAnswer, type PermissionAnswer } from "./permission";
import type { PhoneContact } from "./vCards";

const load = () => import("expo-contacts");

export async function readPhoneBookPermission(): Promise<PermissionAnswer> {
  return permissionAnswer(await (await load()).getPermissionsAsync());
}

export async function requestPhoneBookPermission(): Promise<PermissionAnswer> {
  return permissionAnswer(await (await load()).requestPermissionsAsync());
}

/** Lets the person choose somebody from the phone book; empty when they turn back. */
export async function pickContacts(): Promise<PhoneContact[]> {
  const { Contact } = await load();
  const contact = await Contact.presentPicker();
  if (!contact) return [];
  const [name, phones] = await Promise.all([contact.getFullName(), contact.getPhones()]);
  return [{ name, numbers: phones.flatMap(({ number }) => number || []) }];
}
