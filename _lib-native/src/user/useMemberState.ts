import { NavigationContext } from "@react-navigation/native";
import { useContext, useEffect, useState, useSyncExternalStore } from "react";

import { isTypist, ownerNow, watchOwners, type Owner } from "./owner";

interface Typed<State> {
  owner: Owner;
  state: State;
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

  const isTheirs = useSyncExternalStore(watchOwners, () => isTypist(typed.owner));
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
