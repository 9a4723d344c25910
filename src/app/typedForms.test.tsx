/*
 * Checks with eight forms that typed text survives a login that has run out, but never shows to
 * another member. Each case types a number, ends the session at the server, logs the same member
 * in again and expects the text back. Then a different member logs in and must not find it.
 */
import { act, fireEvent, screen, waitFor } from "@testing-library/react-native";
import { flushCurrentUserLogin, goBack, navigate, type RouteName } from "lib-native";

import { drawApp, openRoute } from "../../test/drawApp";
import { press } from "../../test/form";
import { watchAnswers } from "../../test/watchAnswers";
import { answerNext, forgetRequests, logIn, release, say, sentRequests } from "../../test/world";
import type { ShopOrder } from "../store/orderRecords";
import { httpGet } from "../store/shopClient";

const record = "GET /api/public/getCurrentUser";
const account = "เลขที่บัญชีธนาคาร";
const typed = "1234567890";
/**
 * Looks at hidden elements too, since a form beneath the login page would otherwise count as gone.
 */
const isThere = () =>
  screen.queryAllByDisplayValue(typed, { includeHiddenElements: true }).length > 0;

const open = (page: RouteName, params?: object) => act(async () => navigate(page, params));

/**
 * A review needs an order, so the first received one is fetched. This works only after the login.
 */
async function openReview() {
  const path = "/api/order/ordersList?status=RECEIVED";
  const { payload } = await httpGet<{ page: { content: ShopOrder[] } }>(path);
  await open("ProductReviewsPage", { orderId: payload.page.content[0]!.id });
}

async function openAddressBook() {
  await open("AddressPage");
  await press(/เพิ่มที่อยู่ใหม่/);
}

// Where staysInView is false, the test claims nothing about the moment just after the session has
// ended.
test.each<[what: string, staysInView: boolean, field: string, openForm: () => Promise<unknown>]>([
  ["an e-mail", true, "E-mail", () => open("EmailScreen")],
  ["a question", true, "เนื้อหา", () => open("ConsulAddPage", { itemId: 1002 })],
  ["an address", true, "ผู้รับสินค้า", () => open("AddReceiverPage")],
  ["an address in the book", false, "ผู้รับสินค้า", openAddressBook],
  ["a password", true, "รหัสผ่านปัจจุบัน", () => open("ModifyPasswordPage")],
  ["a review", false, "เนื้อหา", openReview],
  ["a bank account", false, account, () => open("BankPageAddBankPage", {})],
  ["a changed bank account", false, account, () => open("BankPageChangeBankPage", { id: 1 })],
])(
  "%s outlives a login that has run out, and nobody else finds it",
  async (_, staysInView, field, openForm) => {
    const mobile = "0851700001";
    await logIn(mobile, "lumora");
    await drawApp();
    await openForm();
    const page = openRoute()?.name;
    const [first] = await screen.findAllByLabelText(field);
    await act(async () => fireEvent.changeText(first!, typed));

    // The record is read anew, and names nobody.
    await say(`sign-out ${mobile}`);
    // Makes the app notice the ended session; until then it still holds the former record.
    await act(() => flushCurrentUserLogin());
    if (staysInView) expect(isThere()).toBe(true);
    await open("Login");

    await forgetRequests();
    // Held back, so that the time between the login and the answer that names the member can be
    // looked at.
    await answerNext({ request: record, held: true });
    // Not awaited yet, because the next checks must run while the login is under way.
    const login = logIn(mobile, "lumora");
    await waitFor(async () => expect(await sentRequests(record)).toHaveLength(1));
    // Until the record arrives the newcomer could be anybody, so even the rightful owner's text
    // stays hidden.
    await waitFor(() => expect(isThere()).toBe(false));
    await release();
    await act(() => login);
    await act(async () => goBack());
    // The form was left open beneath the login page, so going back must reach the same route.
    expect(openRoute()?.name).toBe(page);
    await waitFor(() => expect(isThere()).toBe(true));

    await open("Login");
    await act(() => logIn("0811111111", "lumora1"));
    // A form that waits for its data shows nothing either.
    const answered = watchAnswers();
    await act(async () => goBack());
    await answered();
    await waitFor(() => expect(isThere()).toBe(false));
  },
);
