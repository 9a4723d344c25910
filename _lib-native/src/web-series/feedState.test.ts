/*
 * Checks the state behind the feed and the theater without drawing anything. Each test moves a
 * cell by the exported functions, then reads the cell and, where it matters, the requests that
 * were sent. The cases cover moving between episodes and items, failed loads, and a change of
 * member while an item is held or on its way. Steps within a test build on each other, so their
 * order matters.
 */
import { answerNext, forgetRequests, logIn, sentRequests } from "../../../test/world";
import { flushCurrentUserLogin, getCurrentUserLogin } from "../user/currentUser";
import { removeToken } from "../request/loginToken";
import { feed, recommendCurrent } from "./recommendCurrent";
import {
  flushRecommendProps,
  recommendNext,
  recommendNextShortsOrWebisode,
  recommendPrevious,
  syncRecommendWebShorts,
} from "./recommended";
import {
  flushTheaterProps,
  nextTheaterWebisode,
  previousTheaterWebisode,
  setCurrentTheaterProps,
  theater,
} from "./theaterState";
import { getWebSeriesPlayItem, isLocked, type WebShorts } from "./webShorts";

const RECOMMEND = "GET /api/v2/public/shorts/item/recommend";
const ITEM = "GET /api/v2/public/shorts/item";

test("the feed goes through episodes, then on to the next item, one load at a time", async () => {
  // A load that finds `loading` set returns without asking, so two calls send one request.
  await Promise.all([recommendNext(), recommendNext()]);
  expect((await sentRequests(RECOMMEND)).map(({ query }) => query)).toEqual([
    { direction: "next" },
  ]);
  expect(feed.read()).toMatchObject({ loading: false, data: { id: "2", lastWebisode: 1 } });

  await recommendNextShortsOrWebisode();
  await recommendNextShortsOrWebisode();
  // Two steps lead from episode 1 to 3, which is reached although it cannot be played.
  const locked = getWebSeriesPlayItem(feed.read().data);
  expect(locked).toMatchObject({ currentWebisodeIndex: 3, canPlay: false });
  // A report about another series than the one held changes nothing; the next one has the right id
  // and is taken over.
  syncRecommendWebShorts("4", 12);
  expect(feed.read().data?.lastWebisode).toBe(3);
  syncRecommendWebShorts("2", 12);
  await recommendNextShortsOrWebisode();
  expect(feed.read().data?.id).toBe("1");
  // The first step returns to "2". Nothing lies before that, so the second leaves it in place and
  // is no error.
  await recommendPrevious();
  await recommendPrevious();
  expect(feed.read()).toMatchObject({ isError: false, data: { id: "2" } });
});

test("only a failed move is an error; a failed reload keeps the item and asks again", async () => {
  // One failure only: the quiet reload below gets a proper answer and clears `outdated`.
  await answerNext({ request: ITEM, status: 500 });
  await flushRecommendProps();
  expect(feed.read()).toMatchObject({ loading: false, outdated: true, data: { id: "2" } });
  await feed.reload(true);
  expect(feed.read()).toMatchObject({ outdated: false, data: { id: "2" } });

  await answerNext({ request: RECOMMEND, reply: { code: 1, message: "" } });
  await recommendNext();
  // `toEqual` passes over keys that are undefined, but a leftover `outdated: false` would fail
  // here.
  expect(feed.read()).toEqual({ loading: false, isError: true, data: undefined });
  await answerNext({ request: RECOMMEND, status: 500 });
  await recommendCurrent("2", 1);
  // A failed jump to a given item empties the feed without calling it an error: `isError` may not
  // even be false here.
  expect(feed.read()).toEqual({ loading: false, data: undefined });

  await forgetRequests();
  // With no item there is no id to ask for, so nothing is sent.
  await flushRecommendProps();
  await flushTheaterProps();
  expect(await sentRequests(ITEM)).toEqual([]);
});

test("the theater stays within its series", async () => {
  await setCurrentTheaterProps("8", 5);
  // From episode 5 the first step reaches 6, the last one; the second has nowhere to go.
  await nextTheaterWebisode();
  await nextTheaterWebisode();
  expect(theater.read().data?.lastWebisode).toBe(6);
  await setCurrentTheaterProps("8", 1);
  await previousTheaterWebisode();
  expect(theater.read().data).toMatchObject({ lastWebisode: 1, lastPlaybackPosition: 0 });
  await answerNext({ request: ITEM, status: 500 });
  // Unlike a failed reload, a failed opening keeps no item.
  await setCurrentTheaterProps("8");
  expect(theater.read()).toMatchObject({ loading: false, isError: true, data: undefined });
});

test("what was open to a member is not to whoever comes next", async () => {
  await getCurrentUserLogin();
  await setCurrentTheaterProps("2", 1);
  await logIn("0852100001", "lumora");
  await getCurrentUserLogin();
  // The item itself stays, since it is not private; only the list of episodes is taken away until
  // it is asked for again.
  expect(theater.read()).toMatchObject({ outdated: true, data: { webisodeList: undefined } });

  // The answer to the last one's question arrives late.
  await answerNext({ request: ITEM, delay: 300 });
  // Not awaited yet: the member has to change while this request is under way. The answer then
  // loses its episodes before it is stored.
  const late = setCurrentTheaterProps("20", 4);
  await removeToken();
  await flushCurrentUserLogin();
  await getCurrentUserLogin();
  await late;
  expect(theater.read()).toMatchObject({ outdated: true, data: { webisodeList: undefined } });
  await theater.reload(true);
  expect(theater.read().data?.webisodeList).toHaveLength(2);
});

test("a private film goes with its maker; the first of all films keeps its question", async () => {
  await logIn("0811111111", "lumora1");
  await getCurrentUserLogin();
  // Steps on until the feed holds a private film, which this member may see.
  while (feed.read().data?.visiblePermission !== "PRIVATE") await recommendNext();
  await removeToken();
  await flushCurrentUserLogin();
  await getCurrentUserLogin();
  // A private film is dropped altogether, not just marked as outdated.
  expect(feed.read().data).toBeUndefined();

  // Nothing comes before it, and what is open here to the next member is still to be asked.
  await recommendNext();
  await logIn("0833333333", "lumora3");
  await getCurrentUserLogin();
  // The step back finds nothing, and must leave the `outdated` mark along with the item. If it
  // were lost, the new member would keep an item without its episodes.
  await recommendPrevious();
  expect(feed.read()).toMatchObject({ outdated: true, data: { id: "2" } });
});

/**
 * Episodes count from 1, so episode 3 is the entry without a film. Numbers outside the list, 0 and
 * 5 here, are locked, and so is an item without a list; an item that names no episode is not.
 */
const open = [{ videoUrl: "1" }, { videoUrl: "2" }, {}, { videoUrl: "4" }];
test.each<[WebShorts, boolean]>([
  [{ lastWebisode: 2, webisodeList: open }, false],
  [{ lastWebisode: 3, webisodeList: open }, true],
  [{ lastWebisode: 5, webisodeList: open }, true],
  [{ webisodeList: open }, false],
  [{ lastWebisode: 0, webisodeList: open }, true],
  [{ lastWebisode: 1 }, true],
])("%j is locked: %p", (item, locked) => expect(isLocked(item)).toBe(locked));
