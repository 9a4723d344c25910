/*
 * Drives the HTTP client against a test server and checks what each reply leaves behind: the
 * stored token, the toast on show and the value or error that the caller gets. `answerNext` sets
 * up a reply before the request goes out, and `sentRequests` shows what arrived. Held or delayed
 * replies let a logout or another login overtake a request, which is where the rules about tokens
 * matter.
 */
import { waitFor } from "@testing-library/react-native";

import { answerNext, release, sentRequests, world } from "../../../test/world";
import { cells } from "../cells/cells";
import { keyValueStore } from "../platform/keyValueStore";
import { toastAtom } from "../toast/toast";
import { createHttpClient } from "./createHttpClient";
import { httpGet, httpPost, httpPostJson } from "./httpClient";
import { removeToken } from "./loginToken";

const shownToast = () => cells.get(toastAtom)[0];
const storedToken = () => keyValueStore.getItem("Authorization");
/**
 * With `logsIn` the reply's token is judged by the number of logins since the request began, not
 * by the token generation.
 */
const logIn = (password = "lumora1") =>
  httpPost(
    "/api/member/login",
    { mobile: "0811111111", username: "0811111111", password },
    { logsIn: true },
  );

// The toast list outlives a test, and `shownToast` reads its first entry.
beforeEach(() => cells.set(toastAtom, []));

test("a login stores the token that the server sends, and the next request carries it", async () => {
  await answerNext({
    request: "POST /api/member/login",
    reply: { code: 0 },
    headers: { authorization: "Bearer 1" },
  });
  expect((await logIn()).code).toBe(0);
  expect(await storedToken()).toBe("Bearer 1");

  await httpGet("/api/public/getCurrentUser");
  const [request] = await sentRequests("GET /api/public/getCurrentUser");
  expect(request?.headers).toMatchObject({ authorization: "Bearer 1", "x-language": "th_TH" });
});

test("of the replies that a logout has overtaken, only a new login's brings a token", async () => {
  await answerNext({
    request: "GET /api/slow",
    reply: { code: 0 },
    headers: { authorization: "Bearer old" },
    held: true,
  });
  const late = httpGet("/api/slow");
  // `httpGet` noted the generation before it first waited. This logout begins the next one, so the
  // late token no longer matches and is not stored.
  await removeToken();
  await release();
  await late;
  expect(await storedToken()).toBeNull();

  await answerNext({
    request: "POST /api/member/login",
    reply: { code: 0 },
    headers: { authorization: "Bearer new" },
    held: true,
  });
  const login = logIn();
  // The logout changes the generation but not the count of logins, so the token still counts and
  // is stored under a generation of its own.
  await removeToken();
  await release();
  await login;
  expect(await storedToken()).toBe("Bearer new");
});

test("a second press on the login brings no token once its member has logged out again", async () => {
  const login = "POST /api/member/login";
  const before = (await sentRequests(login)).length;
  await answerNext({ request: login, held: true });
  const late = logIn();
  // The first press must have arrived before the second goes out, so that the held reply falls to
  // it. `before` leaves aside any logins sent earlier.
  await waitFor(async () => expect(await sentRequests(login)).toHaveLength(before + 1));
  // This login raises the count by one. The held one began under the lower count, so its token is
  // ignored even after the logout.
  await logIn();
  expect(await storedToken()).not.toBeNull();
  await removeToken();
  await release();
  await late;
  expect(await storedToken()).toBeNull();
});

test("the token and the request's content go to the own servers only", async () => {
  await keyValueStore.setItem("Authorization", "Bearer 1");
  // Servers are compared by the text of their address, so the same machine under another host name
  // already counts as foreign.
  const elsewhere = world.shopUrl.replace("localhost", "127.0.0.1");
  await answerNext({ request: "GET /api/else", reply: { code: 0 } });
  await httpGet(`${elsewhere}/api/else`);
  expect((await sentRequests("GET /api/else"))[0]?.headers.authorization).toBeUndefined();
});

// The code is compared strictly with the number 0, which makes the text "0" a refusal. The reply
// itself comes back unchanged in each case; only the toast differs.
test.each([
  ["a refusal shows the server's words", "/api/a", { code: 5, message: "no" }, undefined, "no"],
  [
    "a refusal without words shows the generic ones",
    "/api/a",
    { code: 5 },
    undefined,
    "คำร้องผิดปกติ",
  ],
  ["a code that is text is a refusal", "/api/b", { code: "0", message: "text" }, undefined, "text"],
  ["a caller may answer itself", "/api/c", { code: 5, message: "no" }, { status: true }, undefined],
  [
    "the sign-in reward is silent",
    "/api/getSigninReward",
    { code: 5, message: "no" },
    undefined,
    undefined,
  ],
])("%s", async (_, path, reply, options, toast) => {
  await answerNext({ request: `GET ${path}`, reply });
  expect(await httpGet(path, options)).toEqual(reply);
  expect(shownToast()).toBe(toast);
});

test("an error page becomes the generic text, and tells nothing of the request's content", async () => {
  // Outside `/api/v2` the envelope of an HTTP error is not read, so neither its code 9 nor its "x"
  // reaches anybody.
  await answerNext({
    request: "POST /api/member/login",
    status: 500,
    reply: { code: 9, message: "x" },
  });
  const failure = await logIn("secret").catch((error: unknown) => error);
  expect(shownToast()).toBe("คำร้องผิดปกติ");
  expect(failure).toMatchObject({
    message: "คำร้องผิดปกติ",
    details: { status: 500, method: "POST", path: "/api/member/login" },
  });
  expect(JSON.stringify(failure)).not.toContain("secret");
});

test("newer paths answer with errors, and a refused bearer token is dropped", async () => {
  await keyValueStore.setItem("Authorization", "Bearer 1");
  const refusal = {
    status: 401,
    headers: {
      "www-authenticate": 'Bearer error="invalid_token"',
      "content-type": "application/json",
    },
    reply: { code: 401, message: "expired" },
  };
  await answerNext({ request: "GET /api/v2/a", ...refusal });
  expect(await httpGet("/api/v2/a")).toEqual(refusal.reply);
  // Only successful HTTP replies are followed for toasts; this envelope goes to the caller without
  // one.
  expect(shownToast()).toBeUndefined();
  // The request does not wait for the token to be dropped, so it may still be there when the reply
  // is returned.
  await waitFor(async () => expect(await storedToken()).toBeNull());
});

test("a late refusal of the former token leaves a new login alone", async () => {
  await keyValueStore.setItem("Authorization", "Bearer 1");
  const refusal = {
    status: 401,
    headers: { "www-authenticate": 'Bearer error="invalid_token"' },
    reply: { code: 401 },
  };
  await answerNext({ request: "GET /api/v2/first", ...refusal });
  // All three requests set out with "Bearer 1". The first refusal drops it, the login brings
  // "Bearer 2" after 150 ms, and this refusal comes at 300 ms. It names a token that is no longer
  // the stored one, so nothing is removed.
  await answerNext({ request: "GET /api/v2/late", ...refusal, delay: 300 });
  await answerNext({
    request: "POST /api/member/login",
    reply: { code: 0 },
    headers: { authorization: "Bearer 2" },
    delay: 150,
  });
  await Promise.all([httpGet("/api/v2/first"), httpGet("/api/v2/late"), logIn()]);
  // Nobody awaits the dropping of a token; the pause gives a wrong removal time to show.
  await new Promise((resolve) => setTimeout(resolve, 50));
  expect(await storedToken()).toBe("Bearer 2");
});

test("a token that cannot be read keeps nobody from the shop", async () => {
  // The read failure is reported and counts as having no token, so the request goes out without
  // one.
  jest.spyOn(keyValueStore, "getItem").mockRejectedValue(new Error("no key"));
  await answerNext({ request: "GET /api/public/home", reply: { code: 0 } });
  expect(await httpGet("/api/public/home")).toEqual({ code: 0 });
});

test("paths choose the server, and bodies their form", async () => {
  await answerNext({ request: "POST /api/v3/a", reply: { code: 0 } });
  await answerNext({ request: "POST /api/v4/a", reply: { code: 0 } });
  // An array repeats its name, null is sent as an empty field and undefined is left out.
  await httpPost("/api/v3/a", { id: [1, 2], mode: null, gone: undefined, text: "ก &" });
  // The missing leading slash is added, and the path still chooses its server.
  await httpPostJson("api/v4/a", { id: [1] });
  const [form, json] = [
    ...(await sentRequests("POST /api/v3/a")),
    ...(await sentRequests("POST /api/v4/a")),
  ];
  expect(form?.headers.host).toBe(new URL(world.apiV3Url).host);
  expect(form?.body).toEqual({ id: ["1", "2"], mode: "", text: "ก &" });
  expect(json?.headers.host).toBe(new URL(world.apiV4Url).host);
  expect(json?.body).toEqual({ id: [1] });
});

test("a fault while following a reply leaves the reply as it is", async () => {
  const { httpPost: post } = createHttpClient({
    baseUrl: () => world.shopUrl,
    language: () => "th_TH",
    failureText: () => "failed",
    answersWithErrors: () => false,
    dropsRefusedToken: () => false,
  });
  // The reply carries a token, so storing it fails after the order was taken. The fault is caught
  // and reported, and the caller still gets the envelope.
  jest.spyOn(keyValueStore, "setItem").mockRejectedValue(new Error("disk full"));
  await answerNext({
    request: "POST /api/order",
    reply: { code: 0, payload: 7 },
    headers: { authorization: "t" },
  });
  expect(await post("/api/order")).toEqual({ code: 0, payload: 7 });
});
