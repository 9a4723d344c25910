import { NavigationContext } from "@react-navigation/native";
import { useContext, useEffect, useState, useSyncExternalStore } from "react";

import { defaultQueryClient } from "../query/queryClient";
import { goOnAfter } from "../query/goOnAfter";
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

/** Who was the first to log in after each time without a login; nobody yet. */
const heirs = new Map<number, string | undefined>();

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
  if (knownUnder === undefined) return;
  const member = memberId();
  if (!member) {
    if (!heirs.has(knownUnder)) heirs.set(knownUnder, undefined);
    return;
  }
  if (!members.has(knownUnder)) members.set(knownUnder, String(member));
  for (const [login, heir] of heirs) heirs.set(login, heir ?? String(member));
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
  return cache.subscribe(({ type, query }) => {
    // A page that begins to ask for the record tells of it while it is drawn.
    if (type === "updated" && query.queryKey[0] === currentUserKey[0]) listener();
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
    await goOnAfter(patience, told);
    stop();
  }
  return isHere(owner) === true;
}

/** Tells from now on whether the member of this moment is there: nobody else hears of what they began. */
export function stillMember(): () => boolean {
  const owner = ownerNow();
  return () => isHere(owner) === true;
}

interface Typed<State> {
  owner: Owner;
  state: State;
}

/** The same for what was typed: whoever has done so without a login is the one who then logs in. */
function isTypist(owner: Owner): boolean | undefined {
  const { login } = owner;
  if (owner.member || members.has(login) || !heirs.has(login)) return isHere(owner);
  const member = heirs.get(login);
  return login === tokenGeneration() || (member ? isHere({ login, member }) : undefined);
}

/** What was typed on each open page, by its name there. */
const pages = new WeakMap<object, Map<string, Typed<unknown>>>();

function notesOf(page: object): Map<string, Typed<unknown>> {
  const notes = pages.get(page) ?? new Map<string, Typed<unknown>>();
  pages.set(page, notes);
  return notes;
}

/**
 * Like `useState`, for what a member types or chooses on a page. It outlives a login that has merely run
 * out; after another one it is there again once the record names the same member, and nobody else finds
 * it. With a name it also outlives the part of the page that shows it, which may go while the data around
 * it is read again. The third value is true while it isn't known whose it is.
 */
export function useMemberState<State>(
  initial: State,
  name?: string,
): [state: State, change: (next: State | ((now: State) => State)) => void, isUnknown: boolean] {
  const page = useContext(NavigationContext);
  const begin = () => ({ owner: ownerNow(), state: initial });
  const [typed, setTyped] = useState<Typed<State>>(() => {
    const noted = name && page && notesOf(page).get(name);
    return noted ? (noted as Typed<State>) : begin();
  });
  useEffect(() => {
    if (name && page) notesOf(page).set(name, typed);
  }, [page, name, typed]);

  const isTheirs = useSyncExternalStore(watch, () => isTypist(typed.owner));
  if (isTheirs === false) setTyped(begin());
  const owner = isTheirs ? typed.owner : undefined;

  const change = (next: State | ((now: State) => State)) =>
    setTyped((newest) => {
      // An upload that one member has begun may end while another one types.
      if (owner && newest.owner !== owner) return newest;
      const isSame = !!owner || isTypist(newest.owner) === true;
      const now = isSame ? newest.state : initial;
      const state = next instanceof Function ? next(now) : next;
      // What changes nothing must not take the place of what may come back.
      return state === now ? newest : { owner: isSame ? newest.owner : ownerNow(), state };
    });

  return [isTheirs ? typed.state : initial, change, isTheirs === undefined];
}
