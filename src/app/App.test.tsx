/*
 * Draws the app against a test server and checks which tabs and screens its login, links, refused
 * requests and toasts lead to. Tests set up the server's side first (who is logged in, which
 * replies fail or are held back), then act through the app's own navigation and request functions.
 * They read the outcome from the navigation state, the drawn screen and the list of requests sent.
 * Replies must be queued before the request they are meant for.
 */
import { act, fireEvent, renderAsync, screen, waitFor } from "@testing-library/react-native";
import {
  addToast,
  cells,
  defaultQueryClient,
  flushCurrentUserLogin,
  goBack,
  navigate,
  navigatePath,
  navigationRef,
  removeToken,
  toastAtom,
  useJumpTo,
} from "lib-native";

import { Linking } from "react-native";

import { drawApp, openRoute } from "../../test/drawApp";
import { quickenTime, until } from "../../test/quickTime";
import { answerNext, forgetRequests, logIn, release, sentRequests } from "../../test/world";
import { httpGet } from "../../_lib-native/src/request/httpClient";
import { AppCommon } from "./AppCommon";

/**
 * The tabs' own state hangs on the first root route and is undefined until they are drawn; the
 * check then fails and waitFor tries again. Order counts as well as names.
 */
const expectTabs = (...names: string[]) =>
  waitFor(() => {
    const tabs = navigationRef.getRootState()?.routes[0]?.state;
    expect(tabs?.routes.map((route) => route.name)).toEqual(names);
  });

/**
 * Matches in part: a test names just the params it cares about, and others may be present.
 */
const expectRoute = (route: { name: string; params?: object }) =>
  waitFor(() => expect(openRoute()).toMatchObject(route));

test("the tabs follow who is logged in", async () => {
  await drawApp();
  await expectTabs("Home", "Category", "Cart", "Mine");

  await act(() => logIn("0822222222", "lumora2"));
  await expectTabs("Home", "Category", "Lumora", "Cart", "Mine");

  await act(() => logIn("0833333333", "lumora3"));
  // Here WebSeries stands in the place of Cart, so the count stays at five while the set changes.
  await expectTabs("Home", "Category", "Lumora", "WebSeries", "Mine");

  await act(async () => {
    await removeToken();
    await flushCurrentUserLogin();
  });
  await expectTabs("Home", "Category", "Cart", "Mine");
});

test("links lead to screens and tabs, and unknown ones to a page with a way home", async () => {
  await logIn("0833333333", "lumora3");
  await drawApp();
  // Called outside a component, so it works here just as long as it uses no React hooks inside.
  const jumpTo = useJumpTo();

  await act(async () => navigatePath("pages/lumora/lumora?needLogin=true"));
  await expectRoute({
    name: "Lumora",
    params: { screen: "LumoraScreen", params: { needLogin: "true" } },
  });

  await act(async () => jumpTo("lumora://pages/user-login-email/user-login-email"));
  await expectRoute({ name: "Login" });

  // Only a link that is tapped loads its series into the feed.
  await act(async () => navigatePath("/shorts/index?id=12&episode=3"));
  await expectRoute({ name: "WebSeries", params: { params: { id: "12", episode: "3" } } });
  await screen.findByTestId("film");
  const asked = async () =>
    (await sentRequests("GET /api/v2/public/shorts/item/recommend")).map(({ query }) => query);
  // The series of the link, 12, is absent: the feed has asked once, for whatever comes next.
  expect(await asked()).toEqual([{ direction: "next" }]);
  await act(async () => jumpTo("/shorts/index?id=9&episode=2"));
  await waitFor(async () =>
    expect(await asked()).toContainEqual({ id: "9", episode: "2", direction: "current" }),
  );

  await act(async () => jumpTo("no/such/page"));
  await expectRoute({ name: "NotFound" });
  fireEvent.press(await screen.findByText("Go to home screen!"));
  // One route left means that the way home also took the unknown page off the stack, so going back
  // cannot reach it.
  await waitFor(() => expect(navigationRef.getRootState()?.routes).toHaveLength(1));
  expect(openRoute()?.name).not.toBe("NotFound");
});

test("a link from another app returns to the screen that is open, and loads its series", async () => {
  const listen = jest.spyOn(Linking, "addEventListener");
  await logIn("0833333333", "lumora3");
  await drawApp();
  // Plays the phone's part by calling the newest "url" listener. The spy must be in place before
  // the app is drawn, or there is no listener to find.
  const open = (path: string) =>
    act(async () => {
      const [, listener] = listen.mock.calls.findLast(([type]) => type === "url")!;
      listener({ url: `lumora://${path}` });
    });

  await open("pages/help/help?id=1052");
  await open("pages/setting/setting");
  await open("pages/help/help?id=1052");
  await expectRoute({ name: "Help", params: { id: "1052" } });
  // The stack grows from the tabs to tabs, Help, Setting; the third link goes back to the Help
  // with the same id and drops Setting. Two routes remain, where pushing would have left four.
  expect(navigationRef.getRootState()?.routes).toHaveLength(2);

  // Drawing the app may have asked for the feed already; forgetting that lets the count below
  // stand for this link alone.
  await forgetRequests();
  await open("shorts/index?id=9&episode=2");
  await expectRoute({ name: "WebSeries" });
  await waitFor(async () =>
    expect(await sentRequests("GET /api/v2/public/shorts/item/recommend")).toHaveLength(1),
  );
});

test("a lost login opens the login page, except for the cart", async () => {
  await drawApp();
  await act(() => httpGet("/api/member/logout"));
  await expectRoute({ name: "Login" });

  // Leaves the login page first, or the last check could not tell whether the cart's refusal had
  // opened it.
  await act(async () => navigate("Root", { screen: "Home" }));
  await expectRoute({ name: "Home" });
  await answerNext({ request: "GET /api/cart/get_current", reply: { code: -2 } });
  await act(() => httpGet("/api/cart/get_current"));
  expect(openRoute()?.name).toBe("Home");
});

test.each([
  ["the login has ended", () => removeToken()],
  [
    "another reply has led to the login page, where somebody turned back",
    async () => {
      await httpGet("/api/member/logout");
      expect(openRoute()?.name).toBe("Login");
      goBack();
    },
  ],
])("a late refusal leads nobody to the login page once %s", async (_, meanwhile) => {
  await drawApp();
  await answerNext({ request: "GET /api/slow", reply: { code: -2 }, held: true });
  // Not awaited yet: the reply is held until release, so waiting here would never end.
  const late = httpGet("/api/slow");
  await act(meanwhile);
  await release();
  await act(() => late);
  await expectRoute({ name: "Home" });
});

// Clearing the cache after the login makes the start ask the server. The clock is replaced before
// drawing, so that the timer of AppInit runs on it; 10,000 ms then pass at once and the gate opens
// without an answer, with the tabs of a visitor. The released answer adds Lumora to them.
test("a server that does not tell who is there holds up the tabs for 10 s; its answer counts", async () => {
  await logIn("0822222222", "lumora2");
  defaultQueryClient.clear();
  await answerNext({ request: "GET /api/public/getCurrentUser", held: true });
  quickenTime();
  await renderAsync(<AppCommon />);
  await act(async () => jest.advanceTimersByTime(10_000));
  jest.useRealTimers();
  await expectTabs("Home", "Category", "Cart", "Mine");
  await release();
  await expectTabs("Home", "Category", "Lumora", "Cart", "Mine");
});

test("a member whom the start could not make out has their tabs as soon as the server tells", async () => {
  await logIn("0822222222", "lumora2");
  defaultQueryClient.clear();
  const request = "GET /api/public/getCurrentUser";
  await forgetRequests();
  // The start asks four times, and so do the tabs once they are there.
  for (let times = 0; times < 8; times++) await answerNext({ request, status: 500 });
  quickenTime();
  await renderAsync(<AppCommon />);
  // All eight queued failures are used up by now, so the next question gets the server's real
  // answer.
  await until(async () => (await sentRequests(request)).length === 8);
  // Takes the place of any toast the failures left, so the last check sees just what was added
  // afterwards.
  addToast("");
  await until(async () => {
    // An empty act lets React apply what has arrived before the tabs are counted; five means the
    // member's set, four a visitor's.
    await act(async () => undefined);
    // An offer of the front page may lie over them.
    return screen.queryAllByRole("tab", { hidden: true }).length === 5;
  });
  jest.useRealTimers();
  expect(cells.get(toastAtom).join("")).toBe("");
});

// Both toasts are added in one act, so the first must give way without having been closed.
test("a toast takes the place of the one before and can be closed", async () => {
  await drawApp();
  await act(async () => {
    addToast("first");
    addToast("second");
  });
  expect(screen.queryByText("first")).toBeNull();
  expect(screen.getByText("second")).toBeTruthy();
  fireEvent.press(screen.getByRole("button", { name: "ซ่อนข้อความแจ้ง" }));
  await waitFor(() => expect(screen.queryByText("second")).toBeNull());
});
