/*
 * Drives the withdrawal page inside the whole app, with server replies that can be held back,
 * replaced or lost. The server's state carries over from test to test: the balance goes from 868
 * to 667.5 and then to 167.5, and the sent withdrawals add up. The tests therefore need their
 * order, and a changed amount in one moves the numbers in the later ones.
 */
import { act, fireEvent, screen, waitFor } from "@testing-library/react-native";
import { goBack, httpGet, navigate, openPath } from "lib-native";

import { drawApp, openRoute } from "../../../../test/drawApp";
import { fill, press, pressTwice } from "../../../../test/form";
import { answerNext, lastSmsCode, logIn, release, sentRequests } from "../../../../test/world";

const mobile = "0822222222";
const amountField = "รับรางวัล";
const withdrawals = async () =>
  (await sentRequests("POST /api/member/cashCollectionWithdrawal")).map(({ body }) => body);
const card = async () => {
  const { payload } = await httpGet<{ withdrawBankCardList: { id: number }[] }>(
    "/api/withdrawal/withdrawBankCardList_versionUpdate",
  );
  return payload.withdrawBankCardList[0]!.id;
};

beforeEach(async () => {
  await logIn(mobile, "lumora2");
  await drawApp();
});

const openForm = async (balance: number) => {
  const bankCardId = await card();
  await act(async () => navigate("CashcollectionWithIndexPage", { bankCardId }));
  await screen.findByText(`ยอดเงินในบัญชี ${balance}`);
  return bankCardId;
};

/** Up to the confirmation of the code in the SMS. */
const prepare = async (amount: string) => {
  await fill({ [amountField]: amount });
  await press("ตกลง");
  await pressTwice("รหัสยืนยัน");
  await screen.findByText("60s");
  await fill({ กรุณาใส่รหัสยืนยัน: await lastSmsCode(mobile) });
};
/**
 * The form and the sheet both have a button of this name; the sheet is drawn later, so its button
 * is the last. Both presses fall into one act, and still only one withdrawal may go out.
 */
const confirm = () =>
  act(async () => {
    const button = screen.getAllByRole("button", { name: "ตกลง" }).at(-1)!;
    fireEvent.press(button);
    fireEvent.press(button);
  });

test("an amount is withdrawn once, at the fee that is shown, and the form begins anew beneath what follows", async () => {
  const bankCardId = await openForm(868);
  await fill({ [amountField]: "900" });
  await screen.findByText("จำนวนเงินสูงสุด 868฿");
  await press("ตกลง");
  await screen.findByText("กรุณากรอกจำนวนเงินให้ถูกต้อง");
  // What the sheet speaks of stays in the field until it opens.
  await fill({ [amountField]: "300" });
  // The account's reply is held back, so the press on the button for the whole balance falls into
  // the wait. It must not replace the 300.
  await answerNext({ request: "GET /api/member/cashcollectionInfo", held: true });
  await press("ตกลง");
  await press("ทั้งหมด");
  await release();
  await screen.findByLabelText("กรุณาใส่รหัสยืนยัน");
  screen.getByDisplayValue("300", { hidden: true });
  await press("ปิด");
  await prepare("200.5");
  // The code button was pressed twice, yet one message was asked for.
  expect(await sentRequests("POST /api/withdrawal/sendMessage")).toHaveLength(1);
  await confirm();
  await waitFor(() => expect(openRoute()?.name).toBe("WithSuccessPage"));
  const [sent, ...more] = await withdrawals();
  expect(more).toEqual([]);
  expect(sent).toMatchObject({ applicationAmount: "200.5", bankCardId: String(bankCardId) });

  await act(async () => goBack());
  // 868 − 200.5 = 667.5.
  await screen.findByText("ยอดเงินในบัญชี 667.5");
  expect(screen.getByLabelText("กรุณาใส่รหัสยืนยัน", { hidden: true }).props.value).toBe("");

  const account = "/api/member/cashcollectionInfo";
  const { payload } = await httpGet<object>(account);
  await press("ตกลง");
  await fill({ กรุณาใส่รหัสยืนยัน: "123456" });
  // The fee rises after the sheet has opened, so the reading made on confirming finds other terms
  // and no second withdrawal is sent. Setting this reply before the sheet opens would spend it on
  // the opening instead.
  const dearer = { code: 0, payload: { ...payload, shareWithdrawFeeAmount: 90 } };
  await answerNext({ request: `GET ${account}`, reply: dearer });
  await confirm();
  await screen.findByText(/^ยอดเงินเปลี่ยนไป/);
  expect(await withdrawals()).toHaveLength(1);
});

test("after a lost reply the balance is read anew, and the person reads where to look", async () => {
  await openForm(667.5);
  await prepare("500");
  // The server books the withdrawal although its reply is lost: 667.5 − 500 = 167.5.
  await answerNext({ request: "POST /api/member/cashCollectionWithdrawal", loseReply: true });
  await confirm();
  await screen.findByText(/“บันทึกการถอนเงินโบนัส” ก่อนลองอีกครั้ง/);
  await screen.findByText("ยอดเงินในบัญชี 167.5", { hidden: true });
  // One of the two comes from the test before.
  expect(await withdrawals()).toHaveLength(2);
});

test("a link chooses no account to pay to", async () => {
  await act(async () =>
    openPath("pages/cashcollection/with-index/index?bankCardId=501&bankNo=9999999999"),
  );
  await waitFor(() => expect(openRoute()?.name).toBe("CashcollectionPage"));
  expect(screen.queryByText("9999999999")).toBeNull();
});

// Logging in as another member while the form is open must lead away from it, since the card shown
// belongs to the former one.
test("whoever comes next is not paid to the former member's account", async () => {
  await openForm(167.5);
  await act(() => logIn());
  await waitFor(() => expect(openRoute()?.name).toBe("CashcollectionPage"));
});
