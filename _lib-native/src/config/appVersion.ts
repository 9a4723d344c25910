/*
 * Keeps the running app's name and version in an atom for code outside React.
 */
import { atom } from "jotai";

import { cells } from "../cells/cells";

export interface AppVersion {
  name: string;
  version: string;
  dist: string;
  platform: string;
}

const appVersionAtom = atom<AppVersion>({ name: "", version: "", dist: "", platform: "" });

export const setAppVersion = (version: AppVersion) => cells.set(appVersionAtom, version);
export const getAppVersion = () => cells.get(appVersionAtom);
/**
 * Until setAppVersion has run the name is empty, so this and appIsNabri are both false.
 */
export const appIsLumora = () => getAppVersion().name === "lumora";
export const appIsNabri = () => getAppVersion().name === "nabri";
