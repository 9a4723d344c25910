/*
 * Tests the favourites from three sides: the paged list as a hook, the screen in the whole app,
 * and the plain functions behind forwarding and the picture grid. The first two log in and work
 * against the test world's answers, so their counts and texts rest on its data. The last two need
 * neither a login nor a drawn app.
 */
import { act, fireEvent, renderHook, screen, waitFor } from "@testing-library/react-native";
import { QueryClientProvider } from "@tanstack/react-query";
import type { ReactNode } from "react";

import { drawApp, openRoute } from "../../../../test/drawApp";
import { answerNext, logIn, sentRequests } from "../../../../test/world";
import { navigate } from "../../navigation/navigationRef";
import { defaultQueryClient } from "../../query/queryClient";
import { favoriteMessages } from "./favoriteMessages";
import { deleteFavoritePost, type Favorite } from "./favoriteRequests";
import { tileSize } from "./momentGrid";
import { useFavorites } from "./useFavorites";

const wrapper = ({ children }: { children: ReactNode }) => (
  <QueryClientProvider client={defaultQueryClient}>{children}</QueryClientProvider>
);

test("the list grows to its end, also after a refresh, and a failed refresh costs nothing", async () => {
  const path = "/api/v2/member/favorite/newSystemPage";
  await logIn("0822222222", "lumora2");
  const { result } = renderHook(useFavorites, { wrapper });
  const shown = () => result.current.pages.flatMap(({ data }) => data).length;
  // Each step waits until the count is right and nothing loads, since loadMore does nothing while
  // a page is on its way. The last call fetches an empty page, which leaves the count as it is but
  // sets isEnd.
  const toTheEnd = async (expected: number[]) => {
    for (const count of expected) {
      await waitFor(() => expect([shown(), result.current.loading]).toEqual([count, false]));
      await act(async () => result.current.loadMore());
    }
    await waitFor(() => expect(result.current.isEnd).toBe(true));
  };
  await toTheEnd([10, 20, 23]);

  // Only the next request fails, so this refresh gets the 500 and the one after it succeeds.
  await answerNext({ request: `GET ${path}`, status: 500 });
  await act(() => result.current.refresh());
  expect([shown(), result.current.refreshing]).toEqual([23, false]);

  await deleteFavoritePost(result.current.pages[0]!.data[1]!.id);
  await act(() => result.current.refresh());
  // A good refresh leaves the first page alone, and the list has to grow again from there.
  expect([shown(), result.current.isEnd]).toEqual([10, false]);
  await toTheEnd([10, 20, 22]);
  const asked = (await sentRequests(`GET ${path}`)).map(({ query }) => query.pageNumber);
  // Four pages to the first end, one failed refresh, one good refresh, then three more pages. The
  // good refresh asks for page 0 only, not for all pages shown.
  expect(asked).toEqual(["0", "1", "2", "3", "0", "0", "1", "2", "3"]);
});

test("a favourite opens whole, and is forwarded or deleted by a long press", async () => {
  await logIn("0822222222", "lumora2");
  await drawApp();
  await act(async () => navigate("Favorite"));
  // The dots at the end mark the shortened text of the row; the ending looked for after the press
  // appears only in the whole text.
  const text = await screen.findByText(/^สูตรต้มข่าไก่.*\.\.\.$/);
  fireEvent.press(text);
  await screen.findByText(/โรยผักชี$/);
  fireEvent.press(screen.getByRole("button", { name: "ย้อนกลับ" }));
  fireEvent(screen.getByText(/^สูตรต้มข่าไก่/), "longPress");
  // waitFor runs this again and again, so the entry is pressed anew until the row has gone.
  await waitFor(() => {
    // A sheet takes no press while it still rises.
    const entry = screen.queryByText("ลบ");
    if (entry) fireEvent.press(entry);
    expect(screen.queryByText(/^สูตรต้มข่าไก่/)).toBeNull();
  });
  expect(openRoute()?.name).toBe("Favorite");
});

const favourite = (more: Partial<Favorite>): Favorite => ({
  id: 1,
  favoriteSource: "MOMENT",
  favoriteType: "IMAGE",
  ...more,
});

// Bodies follow from the fields that are filled: the post is of type IMAGE, yet its video goes
// along as a second message. Both messages then carry video, and the voice's "4" becomes the
// number 4.
test.each<[string, Partial<Favorite>, object[]]>([
  ["a text", { favoriteType: "TEXT", textContent: "hi" }, [{ C: "T", T: "hi" }]],
  [
    "a post",
    { textContent: "hi", imagesUrls: ["a", "b"], videoPosition: "v" },
    [
      { C: "P", P: "a,b", T: "hi", video: "v" },
      { C: "V", V: "v", T: "hi", video: "v" },
    ],
  ],
  [
    "a voice",
    { favoriteType: "AUDIO", audioPosition: "a", textContent: "4" },
    [{ C: "A", A: "a", L: 4 }],
  ],
  ["an empty one", { favoriteType: "TEXT" }, []],
])("%s goes on as messages", (_, more, expected) => {
  const messages = favoriteMessages(favourite(more));
  expect(messages).toHaveLength(expected.length);
  expect(messages).toMatchObject(expected);
});

test("the pictures of a post fit beside each other", () => {
  // At 375 wide, 315 are left to share. One picture gets 157 + 10 = 167, two get 157 - 20 = 137,
  // and three get 105 - 15 = 90.
  const sizes = [0, 1, 2, 3, 4, 9, 10].map((count) => tileSize(count, 375));
  expect(sizes.map(({ width, height }) => `${width}x${height}`)).toEqual([
    "0x0",
    "167x167",
    "137x137",
    "90x90",
    "137x147",
    "90x90",
    "0x0",
  ]);
});
