/*
 * Drives the whole app through the feed of films: what the end of a film does, a doubled press,
 * the theater opened over the feed, and a server that keeps failing. The tests share one path: log
 * in, draw the app, drop the requests sent so far, put a known item in the feed, then compare what
 * is on screen with what was sent. The last test needs no app and checks only the drag distance.
 */
import { act, fireEvent, screen, waitFor } from "@testing-library/react-native";

import { drawApp, openRoute } from "../../../../test/drawApp";
import { told } from "../../../../test/film";
import { press, pressTwice } from "../../../../test/form";
import { quickenTime, until } from "../../../../test/quickTime";
import { answerNext, forgetRequests, logIn, sentRequests } from "../../../../test/world";
import { goBack, navigate } from "../../navigation/navigationRef";
import { keepAwake } from "../../platform/keepAwake";
import { defaultQueryClient } from "../../query/queryClient";
import { directionOf } from "../player/filmGestures";
import { recommendCurrent } from "../recommendCurrent";

const RECOMMEND = "GET /api/v2/public/shorts/item/recommend";
const HISTORY = "POST /api/v2/public/web-series/history/insert";
const VIEWS = "POST /api/v2/public/web-series/videoViews/update";

const film = () => screen.findByTestId("film");
/**
 * Waits for the film before ending it, as the screen may still be drawing it. `findByTestId` also
 * fails if it finds two films, so each call checks that there is just one.
 */
const end = async () => {
  const shown = await film();
  await act(async () => fireEvent(shown, "end"));
};
/**
 * The address matches in part: "series=2&episode=" accepts whichever episode of that series is on.
 */
const plays = (address: string) =>
  waitFor(() => expect(screen.getByTestId("film").props.accessibilityLabel).toMatch(address));

/** Whatever has been sent to be noted has arrived. */
const answered = () => waitFor(() => expect(defaultQueryClient.isMutating()).toBe(0));

const openFeed = () => act(async () => navigate("Root", { screen: "WebSeries" }));

async function begin() {
  await logIn("0833333333", "lumora3");
  await drawApp();
  // What login and the first drawing have sent must not count in the tests below.
  await forgetRequests();
}

test("an episode that ends is noted once and makes room for the next; a short repeats", async () => {
  await begin();
  await openFeed();
  await plays("series=2&episode=");
  // Starts at episode 1 whatever the feed opened with, so that the two endings below are those of
  // episodes 1 and 2.
  await act(() => recommendCurrent("2", 1));
  await forgetRequests();
  await end();
  await plays("series=2&episode=2");
  await end();
  // The third one is locked.
  await waitFor(() => expect(screen.queryByTestId("film")).toBeNull());
  await answered();
  const records = await sentRequests(HISTORY);
  // The two records may arrive in either order, hence the sorting.
  expect(records.map(({ body }) => [body.playEpisode, body.playCompleted]).sort()).toEqual([
    ["1", "true"],
    ["2", "true"],
  ]);
  expect(await sentRequests(VIEWS)).toHaveLength(2);

  await act(() => recommendCurrent("1", 1));
  await plays("short=1");
  await forgetRequests();
  // `told` is shared with the mocked film, so it is emptied in place.
  told.length = 0;
  await end();
  await waitFor(() => expect(told).toEqual(["rewind", "play"]));
  await end();
  // Each ending adds "rewind" and "play", which makes four after the second.
  await waitFor(() => expect(told).toHaveLength(4));
  await answered();
  // The short ended twice but counts as one view, and the feed was not asked for another item.
  expect(await sentRequests(VIEWS)).toHaveLength(1);
  expect(await sentRequests(RECOMMEND)).toEqual([]);
});

test("two taps before anything is drawn anew like a film once", async () => {
  await begin();
  await act(() => recommendCurrent("8", 1));
  await openFeed();
  await pressTwice(/^ถูกใจ/);
  const button = () => screen.getByRole("button", { name: /^ถูกใจ/ });
  await waitFor(() => expect(button().props.accessibilityState.selected).toBe(true));
  await answered();
  // A second press that got through would send a second request.
  expect(await sentRequests("POST /api/v2/member/web_series/statistics/like")).toHaveLength(1);
});

test("under the theater the feed is silent, and comes back at the theater's episode", async () => {
  await begin();
  await act(() => recommendCurrent("8", 1));
  await openFeed();
  await press(/เลือกตอน/);
  await waitFor(() => expect(openRoute()?.name).toBe("WebSeriesPlayer"));
  // This ends the theater's film, which moves on from episode 1 to 2.
  await end();
  await plays("series=8&episode=2");
  expect(jest.mocked(keepAwake).mock.calls.at(-1)).toEqual([true]);
  await press("ย้อนกลับ");
  await plays("series=8&episode=2");
  await waitFor(() => expect(openRoute()?.name).toBe("WebSeries"));
});

test("a server that fails is asked again at once, then after pauses, while somebody looks", async () => {
  await begin();
  quickenTime();
  const { feed } = await import("../recommendCurrent");
  // Without `data` the feed has nothing to show, which is what makes it ask.
  feed.write({ loading: false, isError: false });
  await answerNext({ request: RECOMMEND, status: 500, always: true });
  await openFeed();
  const count = async () => (await sentRequests(RECOMMEND)).length;
  // Waiting moves the clock, too: on a slow machine another pause may end meanwhile.
  const asked = (times: number) => until(async () => (await count()) >= times);
  await asked(2);
  await until(() => screen.queryByText("ไม่พบเนื้อหานี้"));
  await act(async () => jest.advanceTimersByTime(1000));
  await asked(3);
  await act(async () => navigate("WebSeriesTheater"));
  // Counted after the theater has covered the feed, so that earlier requests do not matter.
  const before = await count();
  // The longest pause is 30 s, so a feed that still asked would have done so within this minute.
  await act(async () => jest.advanceTimersByTime(60_000));
  expect(feed.read().loading).toBe(false);
  expect(await count()).toBe(before);
  await act(async () => goBack());
  await asked(before + 1);
  jest.useRealTimers();
});

// The limit itself is not enough: 50 points either way stay put, 51 move, and the sign tells where
// to.
test.each([
  [-51, "next"],
  [-50, undefined],
  [50, undefined],
  [51, "previous"],
])("a drag of %d points leads to %s", (offset, direction) => {
  expect(directionOf(offset)).toBe(direction);
});
