import { useState, useSyncExternalStore } from "react";

import { defaultQueryClient } from "../query/queryClient";
import { waitAtMost } from "../query/waitAtMost";
import { tokenGeneration } from "../request/loginToken";
import { currentUserKey, memberId } from "./currentUser";

/**
 * Whoever has begun something. The app may learn late who is there: until then it is whoever the first
 * record under the same login will name.
 */
export interface Owner {
  login: number;
  member?: string;
}

/** The first member whose record has come under each login. */
const members = new Map<number, string>();

/** The logins that the newest question for the record was sent under, and the newest answer. */
let askedUnder: number | undefined;
let knownUnder: number | undefined;

const cache = defaultQueryClient.getQueryCache();

cache.subscribe((event) => {
  if (event.type !== "updated" || event.query.queryKey[0] !== currentUserKey[0]) return;
  const { action } = event;
  if (action.type === "fetch") askedUnder = tokenGeneration();
  if (action.type !== "success") return;
  knownUnder = action.manual ? tokenGeneration() : askedUnder;
  const member = memberId();
  if (member && knownUnder !== undefined && !members.has(knownUnder)) {
    members.set(knownUnder, String(member));
  }
});

/** Whose the record is, where it has come under this very login. */
function knownMember(): string | undefined {
  const member = knownUnder === tokenGeneration() && memberId();
  return member ? String(member) : undefined;
}

export const ownerNow = (): Owner => ({ login: tokenGeneration(), member: knownMember() });

/**
 * Whether the owner is the one who is there, also where their login has merely run out. Not told while the
 * record of a newer login has yet to come.
 */
export function isHere({ login, member = members.get(login) }: Owner): boolean | undefined {
  const now = tokenGeneration();
  if (!member) return login === now;
  const known = knownMember();
  if (known) return known === member;
  if (members.get(now) === member) return true;
  return knownUnder === now ? false : undefined;
}

function watch(listener: () => void): () => void {
  return cache.subscribe(({ query }) => {
    if (query.queryKey[0] === currentUserKey[0]) listener();
  });
}

/** So long a write waits to hear whether its member is the one who has logged in meanwhile. */
const patience = 10_000;

export async function isStillHere(owner: Owner): Promise<boolean> {
  if (isHere(owner) === undefined) {
    let stop = () => {};
    const told = new Promise<void>((resolve) => {
      stop = watch(() => isHere(owner) !== undefined && resolve());
    });
    await waitAtMost(patience, told);
    stop();
  }
  return isHere(owner) === true;
}

/** Tells from now on whether the member of this moment is there: nobody else hears of what they began. */
export function stillMember(): () => boolean {
  const owner = ownerNow();
  return () => isHere(owner) === true;
}

/**
 * Like `useState`, for what a member types or chooses on a page. It outlives a login that has merely run
 * out; after another one it is there again once the record names the same member, and nobody else finds
 * it. The third value is true while that isn't known.
 */
export function useMemberState<State>(
  initial: State,
): [state: State, change: (next: State | ((now: State) => State)) => void, isUnknown: boolean] {
  const [kept, setKept] = useState(() => ({ owner: ownerNow(), state: initial }));
  const isTheirs = useSyncExternalStore(watch, () => isHere(kept.owner));

  const change = (next: State | ((now: State) => State)) =>
    setKept((newest) => {
      const isSame = isHere(newest.owner) === true;
      const now = isSame ? newest.state : initial;
      const state = next instanceof Function ? next(now) : next;
      // What a late answer leaves as it is must not take the place of what may come back.
      return state === now ? newest : { owner: isSame ? newest.owner : ownerNow(), state };
    });

  return [isTheirs ? kept.state : initial, change, isTheirs === undefined];
}
