/** The first member whose record has come under each login. */
const members = new Map<number, string>();

/** Where the server has said that nobody was logged in. */
const guests = new Set<number>();

/**
 * For whoever asks who is there: an answer tells whose the login is that the question was sent under. Forms
 * and writes go by it that begin long afterwards.
 */
export function noteMember(login: number, id: number | string | undefined): void {
  if (!id) guests.add(login);
  else if (!members.has(login)) members.set(login, String(id));
}

export const memberUnder = (login: number) => members.get(login);

/** Whether it was a time without a login. */
export const isGuests = (login: number) => guests.has(login) && !members.has(login);

/** Who was the first to log in after that time; nobody yet. */
export function heirOf(guest: number): string | undefined {
  const next = Math.min(...[...members.keys()].filter((login) => login > guest));
  return members.get(next);
}
