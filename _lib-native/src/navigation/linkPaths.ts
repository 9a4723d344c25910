import { getActionFromState, getStateFromPath } from "@react-navigation/native";

import { isLumoraAPP } from "../config/edition";
import { whenIdle } from "../platform/whenIdle";
import { recommendCurrent } from "../web-series/recommendCurrent";
import { chatLinkTable } from "./chatLinkTable";
import { detour } from "./detour";
import type { LinkTable } from "./linkTable";
import { mainLinkTable } from "./mainLinkTable";
import { navigationRef } from "./navigationRef";

type StateParser = typeof getStateFromPath;
type ActionBuilder = typeof getActionFromState;

export const linkTable: LinkTable = isLumoraAPP ? mainLinkTable : chatLinkTable;

/** The path in the form that the link table knows. */
export function normalPath(path?: string | null): string {
  const full = !path ? "/" : path.startsWith("/") ? path : `/${path}`;
  return full === "/pages/home/home" ? "/" : full;
}

/**
 * Leads past tabs that whoever is there has not. The page that opens in place of one keeps the link, so
 * that it can be followed again.
 */
const getReachableState: StateParser = (path, options) => {
  const other = detour(path);
  const state = getStateFromPath(other ?? path, options);
  const page = state?.routes.at(-1);
  if (!other || !state || !page) return state;
  return { ...state, routes: [...state.routes.slice(0, -1), { ...page, path }] };
};

/**
 * Parses links that come from outside. A link to one short drama also loads it into the feed, whose
 * screen reads no parameters.
 */
export const getShortVideoStateFromPath: StateParser = (path, options) => {
  const [place = "", query] = path.split("?");
  // The phone hands over what stands behind "lumora://", which has no slash in front.
  if (normalPath(place) === "/shorts/index" && !detour(path)) {
    const values = new URLSearchParams(query);
    const id = values.get("id");
    if (id) {
      void recommendCurrent(id, values.get("episode") ?? undefined);
      return getStateFromPath(place, options);
    }
  }
  return getReachableState(path, options);
};

/** A link returns to the screen that it names where that is open already, as `navigate` does. */
export const getReturningAction: ActionBuilder = (state, options) => {
  const action = getActionFromState(state, options);
  return action?.type === "NAVIGATE"
    ? ({ ...action, payload: { ...action.payload, pop: true } } as typeof action)
    : action;
};

/** Follows a path at once; paths that name no route of the app change nothing. */
function follow(path: string, parse: StateParser): void {
  const options = linkTable as unknown as Parameters<StateParser>[1];
  const state = parse(path, options);
  const action = state && getReturningAction(state, options);
  if (action) navigationRef.dispatch(action as Parameters<typeof navigationRef.dispatch>[0]);
}

/** Opens a path that a person tapped inside the app. */
export function openPath(path: string): void {
  if (navigationRef.isReady()) follow(normalPath(path), getShortVideoStateFromPath);
}

/** Opens a path as soon as the navigation is there, however long that takes. */
export function navigatePath(path: string): void {
  if (navigationRef.isReady()) {
    follow(normalPath(path), getReachableState);
    return;
  }
  setTimeout(() => whenIdle(() => navigatePath(path)), 1000);
}
