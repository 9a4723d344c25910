import type { ReactNode } from "react";

import { cells } from "../cells/cells";
import { message } from "../i18n/texts";
import { navigationRef } from "../navigation/navigationRef";
import { actionMenuAtom, type MenuEntry } from "./actionMenuCell";

export type { MenuEntry } from "./actionMenuCell";

/**
 * Opens a sheet of actions at the bottom of the screen. Its last entry is "cancel", except where each
 * of the others changes nothing that matters.
 */
export const useActionMenu = () => openMenu;

function openMenu(entries: MenuEntry[], cancelIcon?: ReactNode, hasCancel = true): void {
  const cancel = { title: message("jxD+iQ"), icon: cancelIcon, run: () => undefined };
  cells.set(actionMenuAtom, {
    entries: hasCancel ? [...entries, cancel] : entries,
    place: navigationRef.getCurrentRoute(),
  });
}
