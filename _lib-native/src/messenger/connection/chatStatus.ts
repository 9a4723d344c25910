import { atom, useAtomValue } from "jotai";

import { cells } from "../../cells/cells";
import { application } from "../../platform/application";

const chatStatusAtom = atom("");
const isTestBuild = /(debug|preview)$/.test(application.id);

/** Test builds show beside a chat's title whether the broker is reached. */
export function setChatConnected(connected: boolean): void {
  if (isTestBuild) cells.set(chatStatusAtom, connected ? "🛜" : "📴");
}

export const useChatStatus = () => useAtomValue(chatStatusAtom);
