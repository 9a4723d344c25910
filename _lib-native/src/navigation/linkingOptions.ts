import { getPathFromState, type LinkingOptions } from "@react-navigation/native";

import { deviceInfoProxy, isLumoraAPP } from "../config/edition";
import { chatLinkTable } from "./chatLinkTable";
import { getReturningAction, getShortVideoStateFromPath } from "./linkPaths";
import type { LinkScreens, LinkTable } from "./linkTable";
import { mainLinkTable } from "./mainLinkTable";

type Options = LinkingOptions<ReactNavigation.RootParamList>;

const tabPath = (screens: LinkScreens | undefined, tab: string) => {
  const entry = screens?.[tab];
  return typeof entry === "object" ? Object.values(entry.screens)[0] : undefined;
};

/**
 * The address that a browser shows: the link of the open screen, so that a reload leads back to it.
 * Screens that no link names show the start page's address.
 */
const addressOf =
  (table: LinkTable): Options["getPathFromState"] =>
  (state, options) => {
    const route = state.routes[state.index ?? state.routes.length - 1];
    if (!route) return "/";
    const entry = Object.hasOwn(table.screens, route.name) ? table.screens[route.name] : undefined;
    if (typeof entry === "string") return getPathFromState({ routes: [route] } as never, options);
    const tabs = route.state;
    const tab = tabs?.routes[tabs.index ?? 0]?.name;
    const path = tab && typeof entry === "object" ? tabPath(entry.screens, tab) : undefined;
    return typeof path === "string" ? `/${path}` : "/";
  };

const optionsFor = (table: LinkTable): Options => ({
  prefixes: [`${deviceInfoProxy.business}://`],
  getStateFromPath: getShortVideoStateFromPath,
  getActionFromState: getReturningAction,
  getPathFromState: addressOf(table),
  config: table as unknown as Options["config"],
});

export const mainLinkingOptions = optionsFor(mainLinkTable);
export const chatLinkingOptions = optionsFor(chatLinkTable);

/** The link table in force, as the navigation container takes it. */
export const navigationLinkingOptions: Options = isLumoraAPP
  ? mainLinkingOptions
  : chatLinkingOptions;
