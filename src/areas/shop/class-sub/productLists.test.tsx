/*
 * Drives the drawn app through the category list, the search results and the filter, and checks
 * both what is on the screen and which requests left. Answers are prepared with `answerNext`
 * before the step that sends the request. `open` forgets earlier requests, so the first query a
 * test reads belongs to the list it has just opened.
 */
import { act, fireEvent, screen, userEvent, waitFor } from "@testing-library/react-native";
import { navigate } from "lib-native";

import { drawApp, openRoute } from "../../../../test/drawApp";
import { watchAnswers } from "../../../../test/watchAnswers";
import { answerNext, forgetRequests, logIn, release, sentRequests } from "../../../../test/world";

const category = "GET /api/public/product/category/300";
const search = "GET /api/public/product/search";

/**
 * Earlier requests have to be forgotten before `navigate`, or the list's own first request would
 * be lost with them.
 */
const open = async (...to: Parameters<typeof navigate>) => {
  await forgetRequests();
  await act(async () => navigate(...to));
  await screen.findByText("ยอดขาย");
};
const queries = async (kind: string) => (await sentRequests(kind)).map(({ query }) => query);
/**
 * First pages alone are counted, since every further page repeats the order of its list and would
 * show up as another sorting.
 */
const orders = async (kind: string) =>
  (await queries(kind)).filter(({ pageNumber }) => pageNumber === "1").map((q) => q.orderType);
/**
 * The event is fired at a price text and climbs to the list that has `onEndReached`, so at least
 * one product must be drawn.
 */
const scrollToEnd = () =>
  act(async () => void fireEvent(screen.getAllByText("ราคา:")[0]!, "endReached"));
const press = async (text: string) => {
  const label = await screen.findByText(text);
  await act(async () => void fireEvent.press(label));
};

// Traced: order "" offers PRICE_DESC, PRICE_DESC offers PRICE_ASC, and PRICE_ASC offers PRICE_DESC
// again. The label differs from the others while PRICE_ASC is shown.
test("the price label turns its order around, each time its reply has come", async () => {
  await drawApp();
  await open("ClassSub", { productCategoryId: 300 });
  expect((await queries(category))[0]).toEqual({
    orderType: "",
    pageNumber: "1",
    productCategoryId: "300",
  });

  await press("สูง-ต่ำ");
  // The label reads the same before and after the first reply, so the selected state is what tells
  // them apart. A second press before that reply would ask for PRICE_DESC again.
  await screen.findByRole("tab", { name: "สูง-ต่ำ", selected: true });
  await press("สูง-ต่ำ");
  await press("ต่ำ-สูง");
  await screen.findByText("สูง-ต่ำ");
  expect(await orders(category)).toEqual(["", "PRICE_DESC", "PRICE_ASC", "PRICE_DESC"]);
});

test("of two orders the one that was asked for last stays", async () => {
  await drawApp();
  await open("ClassSub", { productCategoryId: 300 });
  const answered = watchAnswers();
  await forgetRequests();
  // The first of the two sortings gets its reply held back, so that it arrives after the second
  // one.
  await answerNext({ request: category, held: true });
  await press("คะแนน");
  // The held request must have left before the next press, or the hold could fall on the wrong
  // one.
  await waitFor(async () => expect(await queries(category)).toHaveLength(1));
  await press("ยอดขาย");
  await screen.findByRole("tab", { name: "ยอดขาย", selected: true });
  // The late reply belongs to an older question than the one now shown, and `useProductList` drops
  // it for that.
  await release();
  await answered();
  screen.getByRole("tab", { name: "ยอดขาย", selected: true });
});

// The question number alone would not help here: a next page asked for during the sorting would
// carry the new number, yet build on the old items and order. `asking` keeps it from leaving.
test("the end of the old list, reached while a new order is on its way, does not bring it back", async () => {
  await drawApp();
  await open("CateSubPage", { keyword: "" });
  // A next page still on its way would take one of the delayed answers meant for the steps below.
  await waitFor(() => expect(screen.queryByText("Loading...")).toBeNull());
  const answered = watchAnswers();
  // The sorted first page takes 200 ms. A next page of the old list would come after it, at 500
  // ms, and show the old order again.
  await answerNext({ request: search, delay: 200 });
  await answerNext({ request: search, delay: 500 });
  await press("ยอดขาย");
  await scrollToEnd();
  await screen.findByRole("tab", { name: "ยอดขาย", selected: true });
  await answered();
  screen.getByRole("tab", { name: "ยอดขาย", selected: true });
});

// The header's field and the lists share their cells, so the word goes out with the request that
// the sort tab sends, without a submit.
test("what is typed in the header goes along unsubmitted, and is gone in the next list", async () => {
  await drawApp();
  await open("ClassSub", { productCategoryId: 300 });
  await userEvent.type(screen.getByPlaceholderText("สินค้าแนะนำ"), "Lanta");
  await press("ยอดขาย");
  await screen.findByRole("tab", { name: "ยอดขาย", selected: true });
  expect(await queries(category)).toContainEqual(expect.objectContaining({ keyword: "Lanta" }));

  await act(async () => navigate("Root"));
  await open("ClassSub", { productCategoryId: 400 });
  const [first] = await queries("GET /api/public/product/category/400");
  // The property itself has to be missing; an empty keyword would fail as well.
  expect(first).not.toHaveProperty("keyword");
});

test("the results grow to the last page; a lost page is offered again", async () => {
  await drawApp();
  await answerNext({
    request: search,
    reply: { code: 0, payload: { content: [], totalPages: 0 } },
  });
  await open("CateSubPage", { keyword: "" });
  await screen.findByText("ไม่พบสินค้าที่ค้นหา");
  // With 0 pages in the reply, page 1 is already past the end and no second request follows. The
  // empty keyword is left out of the query.
  expect(await queries(search)).toEqual([{ pageNumber: "1" }]);

  const pages = async () => (await queries(search)).map(({ pageNumber }) => Number(pageNumber));
  await act(async () => navigate("Root"));
  // The usual answer is queued for page 1, so that the lost reply falls on page 2.
  await answerNext({ request: search });
  await answerNext({ request: search, loseReply: true });
  await open("CateSubPage", { keyword: "Novik" });
  // The first page is no longer than the window, so the list goes on by itself.
  await press("ลองอีกครั้ง");
  await waitFor(() => expect(screen.queryByText(/ลองอีกครั้ง|Loading/)).toBeNull());
  await scrollToEnd();
  await waitFor(() => expect(screen.queryByText("Loading...")).toBeNull());
  await scrollToEnd();
  // Page 2 stands twice, once lost and once retried; after page 3 the end of the list asks for
  // nothing more.
  expect(await pages()).toEqual([1, 2, 2, 3]);
});

describe("the filter", () => {
  const openFilter = async () => {
    await open("ClassSub", { productCategoryId: 300, keyword: "Lanta" });
    await press("คัดกรอง");
  };

  test("knows down payments only with credit, and searches the whole shop", async () => {
    await drawApp();
    await openFilter();
    // The guest's filter is checked first; the login then happens with the filter still open, and
    // the entry has to appear in it.
    expect(screen.queryByText("เงินดาวน์")).toBeNull();

    await act(() => logIn("0822222222", "lumora2"));
    await press("เงินดาวน์");
    await press("ตกลง");
    expect(openRoute()).toMatchObject({
      name: "CateSubPage",
      params: { keyword: "Lanta", searchPriceType: "DOWNPAYMENT" },
    });
    // No category is among the parameters, although the filter was opened from category 300.
    await waitFor(async () =>
      expect((await queries(search))[0]).toEqual({
        keyword: "Lanta",
        searchPriceType: "DOWNPAYMENT",
        pageNumber: "1",
      }),
    );
  });

  // Clearing sends both prices as empty text, whereas the untouched filter in the test above
  // leaves them out.
  test("passes empty prices on after it was cleared", async () => {
    await drawApp();
    await openFilter();
    await press("ลบทิ้งทั้งหมด");
    await press("ตกลง");
    await waitFor(async () =>
      expect((await queries(search))[0]).toEqual({
        keyword: "Lanta",
        searchPriceType: "PRICE",
        startPrice: "",
        endPrice: "",
        pageNumber: "1",
      }),
    );
  });
});
