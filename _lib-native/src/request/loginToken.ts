import { keyValueStore } from "../platform/keyValueStore";

export const TOKEN_KEY = "Authorization";

let generation = 0;

/**
 * The login that a request began under. A reply to an older one must not bring back the token of
 * somebody who has logged out since.
 */
export const tokenGeneration = () => generation;

/** To be called when a login or registration has succeeded. */
export function startTokenGeneration(): void {
  generation += 1;
}

export const readToken = () => keyValueStore.getItem(TOKEN_KEY);

export async function storeToken(token: string, begunUnder: number): Promise<void> {
  if (begunUnder === generation) await keyValueStore.setItem(TOKEN_KEY, token);
}

export async function removeToken(): Promise<void> {
  generation += 1;
  await keyValueStore.removeItem(TOKEN_KEY);
}
