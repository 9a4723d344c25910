import type { PermissionAnswer } from "./permission";
import type { PhoneBookNumber } from "./phoneBook";
import { readVCards, type PhoneContact } from "./vCards";

/** A browser reads only the file that the person picks, which says yes by itself. */
export const readPhoneBookPermission = async (): Promise<PermissionAnswer> => "granted";
export const requestPhoneBookPermission = readPhoneBookPermission;

/** Everybody in a vCard file, as phones and mail programs write them; empty when they turn back. */
export async function pickContacts(): Promise<PhoneContact[]> {
  const input = document.createElement("input");
  input.type = "file";
  input.accept = ".vcf,text/vcard";
  const file = await new Promise<File | undefined>((resolve) => {
    input.onchange = () => resolve(input.files?.[0]);
    input.oncancel = () => resolve(undefined);
    input.click();
  });
  return file ? readVCards(await file.text()) : [];
}

/** The numbers in a vCard file; none where the browser lets no page ask for one, as after a reload. */
export async function readPhoneBook(): Promise<PhoneBookNumber[]> {
  if (!navigator.userActivation.isActive) return [];
  return (await pickContacts()).flatMap(({ name, numbers }, person) =>
    numbers.map((number, place) => ({ id: `${person}_${place}`, name, number })),
  );
}
