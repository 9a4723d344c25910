import { atom } from "jotai";
import type { ReactNode } from "react";

import { navigationRef } from "../navigation/navigationRef";

export interface MenuEntry {
  title: string;
  icon?: ReactNode;
  destructive?: boolean;
  run: () => unknown;
}

export interface OpenMenu {
  entries: MenuEntry[];
  /** What the person looked at when the menu opened: it is about that alone. */
  place: ReturnType<typeof navigationRef.getCurrentRoute>;
}

export const actionMenuAtom = atom<OpenMenu>();

/** A link, a notice or a browser's back button may have led elsewhere meanwhile. */
export const isStillThere = ({ place }: OpenMenu) => navigationRef.getCurrentRoute() === place;
