/*
 * Drives the transfer of coins through the whole app against a test server: the usual way, a lost
 * reply, a form left too early, a change of member, a changed fee and a link with false numbers.
 * The tests build on one another, for the balance lives on between them: 265000 falls to 260000,
 * 259000 and 258000. Their order therefore matters, and one that fails to send its coins upsets
 * those after it.
 */
import { act, screen, waitFor } from "@testing-library/react-native";
import { flushCurrentUserLogin, goBack, navigate, openPath } from "lib-native";

import { drawApp, openRoute } from "../../../../test/drawApp";
import { fill, press, pressTwice } from "../../../../test/form";
import { answerNext, forgetRequests, logIn, release, sentRequests } from "../../../../test/world";

const mobileField = "เบอร์โทรศัพท์ผู้รับ";
const amountField = "จำนวน Velko ที่ต้องการโอน";
/**
 * The bodies of the transfers sent since requests were last forgotten, so their number shows
 * whether coins went once, twice or not at all.
 */
const transfers = async () =>
  (await sentRequests("POST /api/member/point/transfer")).map(({ body }) => body);

beforeEach(async () => {
  await logIn("0833333333", "lumora3");
  await drawApp();
  await forgetRequests();
});

/** From the coin page, past the offer of the chat app. */
async function openForm(balance: number) {
  await act(async () => navigate("UserPointsPage"));
  await screen.findByText(`${balance} Velko`);
  await press("โอน Velko");
  await press("ไม่รับสิทธิ์ฟรีค่าธรรมเนียม");
  await screen.findByLabelText(amountField);
}

/**
 * The second button is pressed twice on purpose: a hasty double press must still send one
 * transfer.
 */
async function confirm() {
  await press("ส่ง");
  await pressTwice("ดำเนินการต่อ");
}

test("coins are transferred once, and nobody comes back to the filled form", async () => {
  await openForm(265_000);
  await fill({ [mobileField]: "0811111111", [amountField]: "5000" });
  // What arrives is the amount less the usual fee: 5000 - 300 = 4700.
  screen.getByText("4700");
  // The delay leaves the transfer under way while the second press comes.
  await answerNext({ request: "POST /api/member/point/transfer", delay: 300 });
  await confirm();
  await waitFor(() => expect(openRoute()?.name).toBe("PointSuccessPage"));
  expect(await transfers()).toEqual([{ targetMobile: "0811111111", transferPoint: "5000" }]);
  await act(async () => goBack());
  expect(openRoute()?.name).toBe("UserPointsPage");
  await screen.findByText("260000 Velko");
});

test("after a lost reply the coin page knows, and the member reads where to look", async () => {
  // The list is opened once beforehand so that its rows are already known to the app. Only then
  // can the later check tell whether old rows are shown again.
  await act(async () => navigate("UserPointList"));
  await screen.findByText("-5000 Velko");
  await act(async () => goBack());
  await openForm(260_000);
  await fill({ [mobileField]: "0811111111", [amountField]: "1000" });
  await answerNext({ request: "POST /api/member/point/transfer", loseReply: true });
  await confirm();
  await screen.findByText(/“บันทึก Velko” ก่อนลองอีกครั้ง/);
  // The transfer did reach the server although its reply was lost, so the balance below has fallen
  // by 1000 and no second attempt was made.
  expect(await transfers()).toHaveLength(1);
  await act(async () => goBack());
  await screen.findByText("259000 Velko");

  // Former rows would say that nothing was sent.
  await answerNext({ request: "GET /api/member/point/logPage", delay: 300 });
  await act(async () => navigate("UserPointList"));
  // The new list is still 300 ms away, so a row found now could only be a former one.
  expect(screen.queryByText("-5000 Velko")).toBeNull();
  await screen.findByText("-1000 Velko");
});

test("who leaves before the answer can fill the form anew, and hears that the coins have gone", async () => {
  const same = { [mobileField]: "0811111111", [amountField]: "1000" };
  await openForm(259_000);
  await fill(same);
  await answerNext({ request: "POST /api/member/point/transfer", held: true });
  await confirm();
  await act(async () => goBack());
  // The balance is still 259000, because the first transfer is held and has not been answered.
  await openForm(259_000);
  await fill(same);
  // The same amount to the same number is still under way, yet the form must take input: the whole
  // balance replaces the 1000.
  await press("ทั้งหมด");
  expect(screen.getByLabelText(amountField).props.value).toBe("259000");
  await act(async () => goBack());
  // Only now does the first transfer get its answer, with its form long gone; the message and the
  // new balance have to come all the same.
  await release();
  await screen.findByText("ทำการสำเร็จแล้ว");
  await screen.findByText("258000 Velko");
});

test("whoever logs in next finds no form with the balance of the former member", async () => {
  await openForm(258_000);
  // Another member than the one of the form. The flush then makes the app ask again who is logged
  // in.
  await logIn();
  await act(() => flushCurrentUserLogin());
  await waitFor(() => expect(openRoute()?.name).toBe("UserPointsPage"));
});

test("the form goes by what is due now, not by what the coin page has shown", async () => {
  await openForm(258_000);
  await fill({ [mobileField]: "0811111111", [amountField]: "1000" });
  screen.getByText("700");
  // Only the fee differs, 400 in place of 300, so of 1000 coins 600 arrive and not 700. The member
  // agreed to 700, so confirming must show the new sum and send nothing.
  const dearer = { code: 0, payload: { userPoint: { pointBalance: 258_000 }, transferFee: 400 } };
  await answerNext({ request: "GET /api/member/point/index", reply: dearer });
  await confirm();
  await screen.findByText("600");
  expect(await transfers()).toEqual([]);
});

test("a link cannot tell the form how many coins there are", async () => {
  const path = "pages/user_points/transfer_accounts/transfer_accounts";
  // The link claims 9000 coins and a fee of 1; the form has to show the 258000 of the account.
  await act(async () => openPath(`${path}?userPoint=9000&transferFee=1`));
  await screen.findByText("258000");
});
