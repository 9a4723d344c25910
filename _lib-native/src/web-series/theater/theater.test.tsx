/*
 * Drives the theater through the whole app: each screen test logs in, navigates by route and
 * checks the film's label, the requests sent or the open route. Replies can be queued, held or
 * delayed, which puts a press at an exact point within a load. The last test stands apart and
 * checks the pure functions that arrange episode numbers.
 */
import { act, fireEvent, screen, waitFor } from "@testing-library/react-native";
import { BackHandler } from "react-native";

import { drawApp, openRoute } from "../../../../test/drawApp";
import { press } from "../../../../test/form";
import { watchAnswers } from "../../../../test/watchAnswers";
import { answerNext, forgetRequests, logIn, release, sentRequests } from "../../../../test/world";
import { goBack, navigate } from "../../navigation/navigationRef";
import { openBuyEpisodes } from "../feedCells";
import { recommendCurrent } from "../recommendCurrent";
import { offsetOf, rangesOf, rowsOf } from "../series/episodes";
import { flushWebSeriesAndWebisodes } from "../seriesData";
import { descriptionEpisodesBottomSheetClose } from "../theaterState";

const ITEM = "GET /api/v2/public/shorts/item";
const SERIES = "GET /api/v2/public/web_series/item";

/**
 * A string given to toMatch matches anywhere in the label, so "series=8" accepts whichever episode
 * is on.
 */
const plays = (address: string) =>
  waitFor(() => expect(screen.getByTestId("film").props.accessibilityLabel).toMatch(address));

/**
 * Forgets the requests after the app is drawn, so that the counts below hold just what the test
 * itself caused.
 */
async function begin() {
  await logIn("0833333333", "lumora3");
  await drawApp();
  await forgetRequests();
}

// Ending the film moves from episode 2 to 3 without a request, since the step is made in the
// shared item.
test("of two pages only the one in front loads, and back leads to the episode that was reached", async () => {
  await begin();
  await act(async () => navigate("WebSeriesPlayer", { id: "8", episode: 2 }));
  await plays("series=8&episode=2");
  await act(async () => fireEvent(screen.getByTestId("film"), "end"));
  await plays("series=8&episode=3");
  await act(async () => navigate("WebSeriesPlayer", { id: "1" }));
  await plays("short=1");
  await act(async () => goBack());
  await plays("series=8&episode=3");
  // Three loads: page 8, page 1 over it, and 8 again on return. A fourth would mean that the
  // covered page had asked as well.
  const asked = (await sentRequests(ITEM)).map(({ query }) => query.id);
  expect(asked).toEqual(["8", "1", "8"]);
});

// The reply is well-formed but carries id 99 for a request about 10, so it is the comparison of
// ids that fails, not the load.
test("an answer about something else is asked for once more, then given up", async () => {
  await begin();
  const reply = { code: 0, payload: { id: "99", original: "PERSON" } };
  await answerNext({ request: ITEM, reply });
  await answerNext({ request: ITEM, reply });
  await act(async () => navigate("WebSeriesPlayer", { id: "10" }));
  await screen.findByText("ไม่พบเนื้อหานี้");
  expect(await sentRequests(ITEM)).toHaveLength(2);
  await press("กลับ");
  expect(openRoute()?.name).not.toBe("WebSeriesPlayer");
});

// The order is the point here: the refresh is held open, the episode is pressed, the sheet is
// closed, and only then does the answer arrive.
test("a locked episode that was pressed right after a payment opens nothing once its sheet is closed", async () => {
  await begin();
  await act(async () => navigate("WebSeriesDetail", { id: "12" }));
  await screen.findByRole("button", { name: /^9 / });
  await act(async () => navigate("WebSeriesPlayer", { id: "12", episode: 1 }));
  await plays("series=12&episode=1");
  await press(/เลือกตอน/);
  const answered = watchAnswers();
  await answerNext({ request: SERIES, held: true });
  // Not awaited, because its answer is held until release.
  await act(async () => void flushWebSeriesAndWebisodes("12"));
  await press(/^9 /);
  act(descriptionEpisodesBottomSheetClose);
  await release();
  await answered();
  expect(screen.queryByText("ซื้อซีรีส์เรื่องนี้เลย")).toBeNull();
});

test("from its own page a series plays in the page's place, and unlocks there", async () => {
  await begin();
  await act(() => recommendCurrent("1"));
  // A film beneath may have asked for the ways to pay without being able to show them.
  await act(async () => openBuyEpisodes("12"));
  await act(async () => navigate("WebSeriesDetail", { id: "12" }));
  // The pattern needs a space after the 9, so it finds the button whose name goes on after the
  // number and not one called just "9".
  const locked = await screen.findByRole("button", { name: /^9 / });
  expect(screen.queryByText("ซื้อซีรีส์เรื่องนี้เลย")).toBeNull();
  await act(async () => fireEvent.press(locked));
  await screen.findByText("ซื้อซีรีส์เรื่องนี้เลย");
  // The card for everything opens this page's episodes, too.
  await press("ซื้อบัตรสมาชิกเลย");
  // The page still shows the lock when the episode is pressed.
  await answerNext({ request: SERIES, delay: 600 });
  await press("ยืนยัน");
  // The answer is still delayed at this point, so the press meets the old lock and has to end in
  // playback all the same.
  await press("9");
  await plays("series=12&episode=9");
  expect(openRoute()).toMatchObject({ name: "WebSeriesPlayer", params: { id: "12" } });
});

test("the back button closes what lies over the film before it leaves", async () => {
  await begin();
  // Set before the screen opens, so that the listeners it registers are caught.
  const listen = jest.spyOn(BackHandler, "addEventListener");
  await act(async () => navigate("WebSeriesPlayer", { id: "8", episode: 1 }));
  await plays("series=8");
  await press(/เลือกตอน/);
  await screen.findByText("1 - 6");
  // Mimics the platform: the newest listener is asked first, and the first one to return true ends
  // the search. That is why the sheet can close without the theater being left.
  const back = () =>
    act(async () => {
      const listeners = listen.mock.calls.map(([, listener]) => listener).reverse();
      listeners.some((listener) => (listener as () => boolean)());
    });
  await back();
  expect(screen.queryByText("1 - 6")).toBeNull();
  expect(openRoute()?.name).toBe("WebSeriesPlayer");
});

// Ranges hold 30 episodes and rows 6. With 95 the last range is 91-95, and 15 full rows plus one
// of 5 make 16. Zero episodes give no range but still one row, an empty one. Before episode 91 lie
// 15 rows, so the offset 675 comes to 45 for each.
test.each([
  [30, ["1-30"], 5],
  [31, ["1-30", "31-31"], 6],
  [95, ["1-30", "31-60", "61-90", "91-95"], 16],
  [0, [], 1],
])("%d episodes stand in their ranges and rows", (episodes, ranges, rows) => {
  expect(rangesOf(episodes).map((range) => range.join("-"))).toEqual(ranges);
  expect(rowsOf(episodes)).toHaveLength(rows);
  expect(rowsOf(episodes).flat()).toHaveLength(episodes);
  expect(offsetOf(91)).toBe(675);
});
