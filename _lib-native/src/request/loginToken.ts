import { crashReporter } from "../platform/crashReporter";
import { keyValueStore } from "../platform/keyValueStore";

const TOKEN_KEY = "Authorization";

let generation = 0;

/**
 * The login that a request began under. A reply to an older one must not bring back the token of
 * somebody who has logged out since.
 */
export const tokenGeneration = () => generation;

/** To be called when a login or registration has succeeded, and when the server has ended a login. */
export function startTokenGeneration(): number {
  generation += 1;
  return generation;
}

let loginAskedAt = Infinity;
let timesAsked = 0;

/** How often the server has led to the login page so far. */
export const timesLoginAsked = () => timesAsked;

/** The server wants a login. What it answers until then is not meant for who comes after it. */
export function noteLoginAsked(): void {
  timesAsked += 1;
  loginAskedAt = Math.min(loginAskedAt, Date.now());
}

/** After a login: when the server first asked for it. */
export function takeLoginAskedAt(): number {
  const askedAt = loginAskedAt;
  loginAskedAt = Infinity;
  return askedAt;
}

/** A token that the phone cannot decrypt any more is none: requests go on, and a login mends it. */
export async function readToken(): Promise<string | null> {
  try {
    return await keyValueStore.getItem(TOKEN_KEY);
  } catch (error) {
    crashReporter.report(error, { area: "token" });
    return null;
  }
}

let stored = true;

/** Whether the phone could keep the newest token. A login whose token is lost has brought nothing. */
export const isTokenStored = () => stored;

export async function storeToken(token: string, begunUnder: number): Promise<void> {
  if (begunUnder !== generation) return;
  stored = false;
  await keyValueStore.setItem(TOKEN_KEY, token);
  stored = true;
}

let logins = 0;

/** How many logins have brought a token so far. */
export const timesLoggedIn = () => logins;

/**
 * A new login counts, though the former one has been ended since it was sent. Of two that were under way
 * together the first one stays: whoever pressed twice may have logged out again by now.
 */
export async function storeLogin(token: string, loginsBefore: number): Promise<void> {
  if (loginsBefore !== logins) return;
  logins += 1;
  // A logout that is still being followed leaves it alone.
  await storeToken(token, startTokenGeneration());
}

/**
 * Takes the token off the phone. With the generation that a logout has begun, only while nobody has
 * logged in since; a login that is under way then still gets its own.
 */
export async function removeToken(ended = startTokenGeneration()): Promise<void> {
  if (ended === generation) await keyValueStore.removeItem(TOKEN_KEY);
}

/**
 * The server does not know this token. A newer one may have come since, and a login that is under
 * way keeps its own: nobody has logged out.
 */
export async function dropRefusedToken(refused: string): Promise<void> {
  if ((await readToken()) === refused) await keyValueStore.removeItem(TOKEN_KEY);
}
