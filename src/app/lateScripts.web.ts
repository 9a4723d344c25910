// Sets up how scripts are loaded.
import "expo";

import { whenIdle } from "lib-native";

type LoadScript = (address: string) => Promise<void>;

interface Scripts {
  __loadBundleAsync?: LoadScript;
  /** Left by `plugins/lateScripts.js`; the development server has one script for everything. */
  lumoraLateScripts?: { shared: string; alone: string[] };
}

const scripts = globalThis as Scripts;
const { __loadBundleAsync: load, lumoraLateScripts: late } = scripts;

if (load && late) {
  // A page's script defines only its own modules; they run once what they share is there, too.
  scripts.__loadBundleAsync = async (address) => {
    const needed = late.alone.includes(address) ? [address] : [late.shared, address];
    await Promise.all(needed.map(load));
  };
}

/** The goods of the first page come first. */
const patience = 2000;

/** Brings what the other pages share, so that the first one of them opens as fast as the next. */
export function loadSharedScripts(): void {
  if (!load || !late) return;
  setTimeout(() => whenIdle(() => void load(late.shared).catch(() => undefined)), patience);
}
