/** The first member whose record has come under each login. */
export const members = new Map<number, string>();

/** Who was the first to log in after each time without a login; nobody yet. */
export const heirs = new Map<number, string | undefined>();

/**
 * For whoever asks who is there: an answer tells whose the login is that the question was sent under. Forms
 * and writes go by it that begin long afterwards.
 */
export function noteMember(login: number, id: number | string | undefined): void {
  if (!id) {
    if (!heirs.has(login)) heirs.set(login, undefined);
    return;
  }
  const member = String(id);
  if (!members.has(login)) members.set(login, member);
  for (const [guest, heir] of heirs) {
    // A late answer may still be about who was there before.
    if (guest <= login) heirs.set(guest, heir ?? member);
  }
}
