import type { Order } from "../local-services/world";

interface WorldAddress {
  id: string;
  shopUrl: string;
  apiV3Url: string;
  apiV4Url: string;
  mqttPort: number;
  mqttBrowserUrl: string;
  mqttCa: string;
}

export interface SentRequest {
  method: string;
  path: string;
  query: Record<string, string | string[]>;
  body: Record<string, unknown>;
  files: { field: string; name: string; type: string; size: number }[];
  headers: Record<string, string>;
}

/**
 * The servers that belong to this test file. What one test orders or deletes is so for the next ones, too: a
 * new test may take a member of its own.
 */
export const world = (globalThis as unknown as { __world: WorldAddress }).__world;

async function ask<Answer = SentRequest[]>(subject: string, body?: object): Promise<Answer> {
  const reply = await fetch(`${process.env.LUMORA_TEST_SERVICES}/${world.id}/${subject}`, {
    method: body ? "POST" : "GET",
    headers: { "Content-Type": "application/json" },
    body: body && JSON.stringify(body),
  });
  return (await reply.json()) as Answer;
}

/** What the app has sent so far; of one kind, such as "POST /api/member/login", where one is named. */
export async function sentRequests(kind?: string): Promise<SentRequest[]> {
  const all = await ask("requests");
  return kind ? all.filter(({ method, path }) => `${method} ${path}` === kind) : all;
}

/** Tells the servers what the next request of a kind is to meet. */
export const answerNext = (next: Order) => ask("orders", next);

/** The servers go on with what was held back by an order. */
export const release = () => ask("release", {});

/** Makes happen what takes people or time, as in the terminal of `npm start`; fails if nothing does. */
export async function say(line: string): Promise<string> {
  const { said, failure } = await ask<{ said?: string; failure?: string }>("say", { line });
  if (failure !== undefined) throw new Error(failure);
  return said ?? "";
}

export const forgetRequests = () => ask("forget", {});

/** The code in the last SMS to this number. */
export async function lastSmsCode(mobile: string): Promise<string> {
  const sent = await ask<{ mobile: string; code: string }[]>("sms");
  return sent.filter((sms) => sms.mobile === mobile).at(-1)?.code ?? "";
}

/** What the picture of this captcha id shows, once it has been loaded. */
export const pictureText = async (id: string) =>
  (await ask<Record<string, string>>("pictures"))[id];

/** Logs a seeded member in, as the login page would. */
export async function logIn(username = "0811111111", password = "lumora1"): Promise<void> {
  const { httpPost, flushCurrentUserLogin } =
    jest.requireActual<typeof import("lib-native")>("lib-native");
  await httpPost("/api/member/login", { username, password }, { logsIn: true });
  await flushCurrentUserLogin();
}
