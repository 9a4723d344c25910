import { NavigationContext } from "@react-navigation/native";
import { atom, useAtom, type PrimitiveAtom } from "jotai";
import { useContext, useState, useSyncExternalStore } from "react";

import { isTypist, ownerNow, watchOwners, type Owner } from "./owner";

interface Typed<State> {
  owner: Owner;
  state: State;
}

const blankCell = <State>(state: State) => atom<Typed<State>>({ owner: ownerNow(), state });

/**
 * What a part of a page keeps while it is away: the part may go while the data around it are read again.
 * Made once, beside the component that uses it, so that no two forms can meet in one.
 */
export class KeptOnPage<State> {
  private readonly pages = new WeakMap<object, PrimitiveAtom<Typed<State>>>();

  constructor(readonly blank: State) {}

  on(page: object | undefined): PrimitiveAtom<Typed<State>> {
    const cell = (page && this.pages.get(page)) ?? blankCell(this.blank);
    if (page) this.pages.set(page, cell);
    return cell;
  }
}

/**
 * Like `useState`, for what a member types or chooses on a page. It outlives a login that has merely run
 * out; after another one it is there again once the record names the same member, and nobody else finds
 * it. The third value is true while it isn't known whose it is.
 */
export function useMemberState<State>(
  initial: State | KeptOnPage<State>,
): [state: State, change: (next: State | ((now: State) => State)) => void, isUnknown: boolean] {
  const page = useContext(NavigationContext);
  const isKept = initial instanceof KeptOnPage;
  const blank = isKept ? initial.blank : initial;
  const [cell] = useState(() => (isKept ? initial.on(page) : blankCell(blank)));
  const [typed, setTyped] = useAtom(cell);

  const isTheirs = useSyncExternalStore(watchOwners, () => isTypist(typed.owner));
  if (isTheirs === false) setTyped({ owner: ownerNow(), state: blank });
  const owner = isTheirs ? typed.owner : undefined;

  const change = (next: State | ((now: State) => State)) =>
    setTyped((newest) => {
      // An upload that one member has begun may end while another one types.
      if (owner && newest.owner !== owner) return newest;
      const isSame = !!owner || isTypist(newest.owner) === true;
      const now = isSame ? newest.state : blank;
      const state = next instanceof Function ? next(now) : next;
      // What changes nothing must not take the place of what may come back.
      return state === now ? newest : { owner: isSame ? newest.owner : ownerNow(), state };
    });

  return [isTheirs ? typed.state : blank, change, isTheirs === undefined];
}
