import { activateKeepAwakeAsync, deactivateKeepAwake } from "expo-keep-awake";

const FILM = "film";

/** Keeps the screen from going dark while somebody watches. Not every browser can. */
export function keepAwake(awake: boolean): void {
  const change = async () =>
    awake ? await activateKeepAwakeAsync(FILM) : await deactivateKeepAwake(FILM);
  change().catch(() => undefined);
}
