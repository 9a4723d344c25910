/*
 * Checks the front page in the drawn app: what a guest and a member with credit see, and how the
 * page gets by with broken or lost goods. Each test starts as a guest, and special answers are
 * prepared before the step that asks for them.
 */
import { act, fireEvent, screen, userEvent, waitFor } from "@testing-library/react-native";
import { flushCurrentUserLogin, goBack, keyValueStore, navigate, removeToken } from "lib-native";

import { drawApp, openRoute } from "../../../../test/drawApp";
import { watchAnswers } from "../../../../test/watchAnswers";
import { answerNext, forgetRequests, logIn, sentRequests } from "../../../../test/world";

const ads = "GET /api/public/adPosition";

const press = async (name: string | RegExp) => {
  const place = await screen.findByRole("button", { name });
  await act(async () => void fireEvent.press(place));
};

beforeEach(async () => {
  // The token goes before the user is flushed, or the member of the test before could be read
  // again. Requests are forgotten last, so that none sent by these steps is counted.
  await removeToken();
  await flushCurrentUserLogin();
  await forgetRequests();
  // The greeting of a first start would lie over everything.
  await keyValueStore.setItem("home_modal_openfirst", "home_modal_openfirst");
});

test("a guest sees prices and the way to an account, and finds goods by a word", async () => {
  await drawApp();
  await screen.findByText("Orvia Nova 12 Pro 5G");
  screen.getByText("24,990฿");
  screen.getByRole("button", { name: "การลงทะเบียน" });
  // Absence is checked after the goods have been found, as an empty page would pass too.
  expect(screen.queryByText(/งวด/)).toBeNull();
  expect(screen.queryByRole("button", { name: "เชิญเพื่อน" })).toBeNull();

  await userEvent.type(screen.getByPlaceholderText("สินค้าแนะนำ"), "หม้อ", { submitEditing: true });
  expect(openRoute()).toMatchObject({ name: "CateSubPage", params: { keyword: "หม้อ" } });
});

test("a login turns prices into instalments without another request", async () => {
  await drawApp();
  await screen.findByText("24,990฿");
  await waitFor(async () => {
    // Both ad positions are asked for even for a guest, which is why the login below needs no
    // request of its own. Sorting makes the order in which they left irrelevant.
    const asked = (await sentRequests(ads)).map(({ query }) => query.adPositionId);
    expect(asked.sort()).toEqual(["18", "20"]);
  });

  const answered = watchAnswers();
  // The ad of the start would lie over the page.
  await answerNext({ request: "GET /api/public/ad", reply: { code: 0, payload: null } });
  await act(() => logIn("0822222222", "lumora2"));
  await screen.findByText("1,082.9฿ × 24งวด");
  await answered();
  expect(screen.queryByText("24,990฿")).toBeNull();
  // Still the two from the start: the login redrew the page from the lists it already had.
  expect(await sentRequests(ads)).toHaveLength(2);

  await press("เชิญเพื่อน");
  await waitFor(() => expect(openRoute()?.name).toBe("ActivePage"));
  await act(async () => goBack());
  fireEvent.press(await screen.findByText("Orvia Nova 12 Pro 5G"));
  await waitFor(() => expect(openRoute()).toMatchObject({ params: { itemId: 1001 } }));
  expect(openRoute()?.name).toBe("ProductItem");
});

// A name that is an object cannot be drawn as text and makes React throw, whereas the null entries
// have to be passed over quietly.
test("a broken record takes neither its neighbours nor the way on with it", async () => {
  const good = { id: 7, name: "ชุดพิเศษ", products: [null, { id: 1, name: "หม้อหุงข้าว" }] };
  const goods = (...payload: unknown[]) =>
    answerNext({ request: "GET /api/public/productSets", reply: { code: 0, payload } });

  await goods(null, good, { id: 8, name: { th: "no text" } });
  // React reports the failed drawing through `console.error`; the mock keeps that out of the test
  // output until it is restored.
  const errors = jest.spyOn(console, "error").mockImplementation();
  await drawApp();
  await screen.findByRole("button", { name: "ลองอีกครั้ง" });
  screen.getByRole("tab", { name: "หมวดสินค้า" });

  // The second answer keeps its null set and null product, so the retry also shows that these do
  // no harm.
  await goods(null, good);
  await press("ลองอีกครั้ง");
  await screen.findByText("หม้อหุงข้าว");
  errors.mockRestore();
});

// Only the goods are lost here; that alone makes the page offer the retry, whatever the other
// lists brought.
test("a page whose goods did not come offers to try again", async () => {
  await answerNext({ request: "GET /api/public/productSets", loseReply: true });
  await drawApp();
  await press("ลองอีกครั้ง");
  await screen.findByText("Orvia Nova 12 Pro 5G");
  await act(async () => navigate("Root"));
});
