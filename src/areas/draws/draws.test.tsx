import { act, fireEvent, screen, waitFor } from "@testing-library/react-native";
import { defaultQueryClient, goBack, httpGet, navigate, navigationRef } from "lib-native";

import { drawApp, openRoute } from "../../../test/drawApp";
import { answer, fill, press, pressTwice } from "../../../test/form";
import { quickenTime, until } from "../../../test/quickTime";
import {
  answerNext,
  forgetRequests,
  lastSmsCode,
  logIn,
  release,
  say,
  sentRequests,
} from "../../../test/world";
import { legacyStore } from "../../store/legacyStore";

const amount = "ถอนเงิน";
const submit = "ยืนยันถอนเงิน";
const askForCode = "รหัสยืนยัน";
const smsCode = "กรุณาใส่รหัสยืนยัน";
const draws = async () =>
  (await sentRequests("POST /api/withdrawal/getWithdrawal")).map(({ body }) => body);
const onRoute = (name: string) => waitFor(() => expect(openRoute()?.name).toBe(name));
async function openDraw(mobile: string, password = "lumora") {
  await logIn(mobile, password);
  await drawApp();
  await act(async () => navigate("WithWithdrewPage"));
  await screen.findByText(/^วงเงินทั้งหมด:[23]0,000/);
}

beforeEach(forgetRequests);

test.each([
  ["WithApplyHistoryPage", "getWithdrawalDetails", "3000฿"],
  ["WithWithdrewPage", "getWithdrawalIndexPage", /^วงเงินทั้งหมด:20,000/],
] as const)(
  "%s is filled after a login; turning back there leads nowhere",
  async (page, path, text) => {
    await drawApp();
    await act(async () => navigate(page));
    await onRoute("Login");
    await waitFor(() => expect(defaultQueryClient.isFetching()).toBe(0));
    // The page hears of the last answer a moment later.
    await act(async () => new Promise((resolve) => setTimeout(resolve, 0)));
    await act(async () => goBack());
    await onRoute(page);
    expect(await sentRequests(`GET /api/withdrawal/${path}`)).toHaveLength(1);

    await act(async () => navigate("Login"));
    await logIn("0851500002", "lumora");
    await act(async () => goBack());
    await screen.findByText(text);
  },
);

test("a limit that could not be read can be asked for again", async () => {
  await logIn("0822222222", "lumora2");
  await drawApp();
  const request = "GET /api/withdrawal/getWithdrawalIndexPage";
  for (let tries = 0; tries < 4; tries++) await answerNext({ request, status: 500 });
  quickenTime();
  await act(async () => navigate("WithWithdrewPage"));
  await act(() => until(() => screen.queryByText("ลองอีกครั้ง")));
  jest.useRealTimers();
  await press("ลองอีกครั้ง");
  await screen.findByText("วงเงินทั้งหมด:30,000฿");
});

test("a hurried member corrects a bank card and draws once, to what the screen shows", async () => {
  await openDraw("0822222222", "lumora2");
  await press(/^ถอนเงิน$/);
  await onRoute("BankPageListPage");

  // The bank did not take the last transfer to this one.
  fireEvent.press(await screen.findByText("ธ.กสิกรไทย จำกัด(Kasikorn)"));
  await press("แก้ไขเลย");
  await screen.findByDisplayValue("7121234560");
  await press("ตกลง");
  await screen.findByText("ข้อมูลบัญชีไม่ถูกต้อง กรุณาตรวจสอบและแก้ไข");
  await fill({ เลขที่บัญชีธนาคาร: "7121234569" });
  await pressTwice("ตกลง");
  await screen.findByText("แก้ไขสำเร็จแล้ว");
  await onRoute("BankPageListPage");
  expect(await sentRequests("POST /api/withdrawal/updateWithdrawBankCard")).toHaveLength(1);
  await screen.findByText("xxxxxx4569");
  fireEvent.press(screen.getByText("ธ.กสิกรไทย จำกัด(Kasikorn)"));

  await screen.findByText("7121234569");
  await fill({ [amount]: "1200.555" });
  expect(screen.getByLabelText(amount).props.value).toBe("");
  await fill({ [amount]: "1200" });
  // 1200 at 1.5 % and 30, less 20 for the member card that is bought for 40.
  screen.getByText("฿1,132");
  await act(async () => fireEvent.press(screen.getByRole("checkbox")));
  screen.getByText("฿1,152");
  await press(submit);
  await pressTwice(askForCode);
  await screen.findByText("60s");
  expect(await sentRequests("POST /api/withdrawal/sendMessage")).toHaveLength(1);
  await press("ตกลง");
  // A toast asks for it, beside the field's own label.
  expect(screen.getAllByText(smsCode)).toHaveLength(2);
  await fill({ [smsCode]: await lastSmsCode("0822222222") });
  await pressTwice("ตกลง");

  await onRoute("WithSuccessPage");
  const [{ bankCardId, ...sent }] = (await draws()) as [Record<string, unknown>];
  expect(await draws()).toHaveLength(1);
  expect(sent).toEqual({
    captcha: await lastSmsCode("0822222222"),
    amount: "1200",
    phoneCaptchaId: expect.any(String),
    repaymentPeriod: "7",
    innerCard: "false",
    newCard: "newCard",
    rejectSource: "newApp",
  });
  const terms = await sentRequests("GET /api/withdrawal/getWithdrawalPage");
  expect(terms.at(-1)!.query.bankCardId).toBe(bankCardId);

  // Back at the form, the code is gone and the sheet is down.
  await act(async () => goBack());
  await onRoute("WithIndexPage");
  await press(submit);
  expect((await screen.findByLabelText(smsCode)).props.value).toBe("");

  await say("payout 0822222222");
  await act(async () => navigate("WithApplyHistoryPage"));
  await screen.findByText("1200฿");
  expect(screen.getAllByText("เงินออกแล้ว")).toHaveLength(2);
});

test("no banner that comes late puts another bank card under the finger", async () => {
  await logIn("0822222222", "lumora2");
  await drawApp();
  await answerNext({ request: "GET /api/spread/level/exchange/show", held: true });
  const former = legacyStore.getState().withdraw.bankList;
  await act(async () => navigate("BankPageListPage", { pageType: "withdrawal" }));
  // The cards have come, the banner has not.
  await waitFor(() => expect(legacyStore.getState().withdraw.bankList).not.toBe(former));
  await act(async () => new Promise((resolve) => setTimeout(resolve, 0)));
  expect(screen.queryByText("ธ.กสิกรไทย จำกัด(Kasikorn)")).toBeNull();
  await release();
  await screen.findByText("ธ.กสิกรไทย จำกัด(Kasikorn)");
  screen.getByText(/^ชวนเพื่อนครบ 15 คน/);
});

test("coming back to the bank cards shows them as they are, also after a refusal or a form left early", async () => {
  const list = "GET /api/withdrawal/withdrawBankCardList_versionUpdate";
  await logIn("0851500007", "lumora");
  await drawApp();
  await answerNext({ request: list, reply: { code: 1, message: "" } });
  await act(async () => navigate("BankPageListPage", { pageType: "cashcollection" }));
  await waitFor(async () => expect(await sentRequests(list)).toHaveLength(1));
  await act(async () => navigate("WithdrawalLevelPage"));
  await act(async () => goBack());
  await screen.findByText("xxxxxx4567");

  await press("แก้ไข");
  await screen.findByDisplayValue("4051234567");
  await fill({ เลขที่บัญชีธนาคาร: "4051234569" });
  await answerNext({ request: "POST /api/withdrawal/updateWithdrawBankCard", delay: 700 });
  await press("ตกลง");
  await act(async () => goBack());
  await onRoute("BankPageListPage");
  await screen.findByText("xxxxxx4569");
});

test("after a lost reply the member reads where to look, and sees that the draw went through", async () => {
  await openDraw("0851500008");
  // There is something to read first; the next press goes on.
  await press(/^ถอนเงิน$/);
  await screen.findByText(/กรุณาชำระคืนให้ตรงเวลา/);
  await press("ยืนยัน");
  await waitFor(async () =>
    expect(await sentRequests("POST /api/withdrawal/saveIIntimacyRecord")).toHaveLength(1),
  );
  await press(/^ถอนเงิน$/);
  fireEvent.press(await screen.findByText("ธ.ไทยพาณิชย์(SCB)"));
  await screen.findByLabelText(amount);
  await press("ทั้งหมด");
  await press(submit);
  await press(askForCode);
  await screen.findByText("60s");
  await fill({ [smsCode]: await lastSmsCode("0851500008") });
  await answerNext({ request: "POST /api/withdrawal/getWithdrawal", loseReply: true });
  await press("ตกลง");
  await screen.findByText(/“บันทึกการสมัคร” ก่อนลองอีกครั้ง/);
  await act(async () => navigate("WithWithdrewPage"));
  await screen.findByText("20000฿");
  expect(await draws()).toHaveLength(1);
});

test.each([
  ["fee", { systemServiceAmount: 900 }],
  ["price of the member card bought along", { cardBuyAmount: 90 }],
])("a draw leaves at the %s that its sheet has named, or not at all", async (_, change) => {
  await logIn("0851500007", "lumora");
  await drawApp();
  const [{ id }] = (
    await httpGet<{ withdrawBankCardList: [{ id: number }] }>(
      "/api/withdrawal/withdrawBankCardList_versionUpdate",
    )
  ).payload.withdrawBankCardList;
  await act(async () => navigate("WithIndexPage", { bankCardId: id }));
  await screen.findByLabelText(amount);
  await fill({ [amount]: "1000" });

  const page = "/api/withdrawal/getWithdrawalPage";
  const { payload } = await httpGet<object>(`${page}?bankCardId=${id}&newCard=newCard`);
  const dearer = { code: 0, payload: { ...payload, ...change } };
  await answerNext({ request: `GET ${page}`, reply: dearer });
  await press(submit);
  await fill({ [smsCode]: "123456" });
  await answer("ตกลง");
  await screen.findByText(/^ยอดเงินเปลี่ยนไป/);
  expect(await draws()).toEqual([]);
  expect(screen.getByLabelText(amount).props.value).toBe("1000");
});

test("a late answer does not call the member back, and a link without a card starts the draw anew", async () => {
  await logIn("0851500007", "lumora");
  await drawApp();
  await act(async () => navigate("WithIndexPage", { bankCardId: "NaN" }));
  await onRoute("WithWithdrewPage");
  await waitFor(async () =>
    expect(await sentRequests("POST /api/withdrawal/modifyReminder")).toHaveLength(1),
  );
  await press("การยืนยัน");
  await screen.findByText("20,000");
  const check = "/api/withdrawal/getUserInfo";
  await answerNext({ request: `GET ${check}`, delay: 300 });
  await press(/^ถอนเงิน$/);
  await act(async () => navigate("WithdrawalLevelPage"));
  await screen.findByText(/แพลตฟอร์มจะคำนวณตามระดับของสมาชิก/);
  await waitFor(async () => expect(await sentRequests(`GET ${check}`)).toHaveLength(1));
  // The page's answer comes before one that is asked for later and takes longer.
  await answerNext({ request: `GET ${check}`, delay: 600 });
  await act(async () => void (await httpGet(check)));
  expect(openRoute()?.name).toBe("WithdrawalLevelPage");
  // What this member is reminded of was shown and told of once, though telling asks for it anew.
  expect(await sentRequests("POST /api/withdrawal/modifyReminder")).toHaveLength(1);
});

test.each(["BankPageAddBankPage", "BankPageChangeBankPage"] as const)(
  "on %s, the next member finds nothing of the account that the former one was typing",
  async (page) => {
    await logIn("0851500007", "lumora");
    await drawApp();
    await act(async () => navigate(page, { pageType: "withdrawal" }));
    await screen.findByText("ศิริ มีบัตร");
    const number = "เลขที่บัญชีธนาคาร";
    await fill({ [number]: "1234567890" });
    await act(async () => navigate("WithdrawalLevelPage"));
    await act(() => logIn("0851500008", "lumora"));
    await act(async () => goBack());
    await screen.findByText("ชาลี ชวนเพื่อน");
    expect(screen.getByLabelText(number).props.value).toBe("");
  },
);

test.each([
  ["0851500001", /บิลเกินกำหนดชำระ/, "BillList"],
  ["0851500002", /บิลเกินกำหนดชำระ/, "WithRepaymentPage"],
  ["0851500003", /สลิปการโอนของคุณอยู่ระหว่าง/, undefined],
  ["0851500004", /กำลังดำเนินการอยู่/, undefined],
  ["0851500005", /เอกสารเพิ่มเติม/, "AddMaterialsPage"],
  ["0851500006", /ยังไม่เปิดให้บริการ/, undefined],
])("%s hears why there is no draw now", async (mobile, text, target) => {
  await openDraw(mobile);
  await press(/^ถอนเงิน$/);
  await screen.findByText(text);
  const dispatch = jest.spyOn(navigationRef, "dispatch");
  await press("ยกเลิก");
  await waitFor(() => expect(screen.queryAllByText(text)).toHaveLength(0));
  expect(dispatch.mock.calls).toEqual(
    target
      ? [[expect.objectContaining({ payload: expect.objectContaining({ name: target }) })]]
      : [],
  );
});
