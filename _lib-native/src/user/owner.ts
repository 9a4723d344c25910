import { defaultQueryClient } from "../query/queryClient";
import { goOnAfter } from "../query/goOnAfter";
import { tokenGeneration } from "../request/loginToken";
import { currentUserKey, knownUnder, memberId } from "./currentUser";
import { heirOf, isGuests, memberUnder } from "./logins";

/**
 * Whoever has begun something. The app may learn late who is there: until then it is whoever the first
 * record under the same login will name.
 */
export interface Owner {
  login: number;
  member?: string;
}

/** Whose the record is, where it has come under this very login. */
function knownMember(): string | undefined {
  const member = knownUnder() === tokenGeneration() && memberId();
  return member ? String(member) : undefined;
}

export const ownerNow = (): Owner => ({ login: tokenGeneration(), member: knownMember() });

/**
 * Whether the owner is the one who is there, also where their login has merely run out. Not told while the
 * record of a newer login has yet to come.
 */
export function isHere({ login, member = memberUnder(login) }: Owner): boolean | undefined {
  const now = tokenGeneration();
  if (!member) return login === now;
  const known = knownMember();
  if (known) return known === member;
  if (memberUnder(now) === member) return true;
  return knownUnder() === now ? false : undefined;
}

export function watchOwners(listener: () => void): () => void {
  return defaultQueryClient.getQueryCache().subscribe(({ type, query }) => {
    // A page that begins to ask for the record tells of it while it is drawn.
    if (type === "updated" && query.queryKey[0] === currentUserKey[0]) listener();
  });
}

/** So long it may take until it is known who has logged in meanwhile. */
const patience = 60_000;

/** The same as soon as it is known; not told where it never is. */
export async function isStillHere(owner: Owner): Promise<boolean | undefined> {
  if (isHere(owner) === undefined) {
    let stop = () => {};
    const told = new Promise<void>((resolve) => {
      stop = watchOwners(() => isHere(owner) !== undefined && resolve());
    });
    await goOnAfter(patience, told);
    stop();
  }
  return isHere(owner);
}

/**
 * Tells from now on whether the member of this moment is there, and waits while that isn't known: nobody
 * else hears of what they began.
 */
export function stillMember(): () => Promise<boolean> {
  const owner = ownerNow();
  return async () => (await isStillHere(owner)) === true;
}

/** The same for who has typed something: without a login, it is whoever then logs in. */
export function isTypist(owner: Owner): boolean | undefined {
  const { login } = owner;
  if (owner.member || !isGuests(login)) return isHere(owner);
  const member = heirOf(login);
  return login === tokenGeneration() || (member ? isHere({ login, member }) : undefined);
}
