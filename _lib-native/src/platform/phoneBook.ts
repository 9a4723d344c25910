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

/** One number of somebody in the phone book. */
export interface PhoneBookNumber {
  id: string;
  name: string;
  number: string;
}

/** Every number in the phone book, in its own order. */
export async function readPhoneBook(): Promise<PhoneBookNumber[]> {
  const { Contact, ContactField } = await load();
  const people = await Contact.getAllDetails([ContactField.FULL_NAME, ContactField.PHONES]);
  return people.flatMap(({ id, fullName, phones }) =>
    (phones ?? []).map((phone) => ({
      id: `${id}_${phone.id}`,
      name: fullName ?? "",
      number: phone.number ?? "",
    })),
  );
}
