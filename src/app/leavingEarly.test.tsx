/*
 * Checks that something sent once is not sent again by a person who leaves the page before the
 * answer and repeats the same steps. Each walk names a member, a way to a page, the steps there
 * and the request they end in. The one test below holds back the answer, goes home, returns, tries
 * again as far as the page allows, and then lets the answer through. The steps find their controls
 * by the labels read out, so a changed text breaks its walk.
 */
import { act, fireEvent, screen, waitFor } from "@testing-library/react-native";
import { addToast, cells, message, navigate, navigationRef, strings, toastAtom } from "lib-native";

import { drawApp, openRoute } from "../../test/drawApp";
import { takeTime } from "../../test/takeTime";
import { phoneMedia } from "../../test/phoneMedia";
import { answerNext, forgetRequests, logIn, release, sentRequests } from "../../test/world";
import { httpGet } from "../store/shopClient";
import type { ShopOrder } from "../store/orderRecords";

// Spies set during one walk must not reach the next.
afterEach(() => jest.restoreAllMocks());

async function open(route: string, params?: object): Promise<void> {
  await act(async () => navigationRef.navigate(...([route, params] as never)));
}

/**
 * The order's id is not known beforehand, so the server is asked for the member's first unpaid
 * one. That needs a login first, and a member with at least one such order.
 */
const cancelsOrder = async () => {
  const path = "/api/order/ordersList?status=PENDING_PAYMENT";
  const { payload } = await httpGet<{ page: { content: ShopOrder[] } }>(path);
  await open("OverViewPage", { id: payload.page.content[0]!.id });
};

/**
 * A walk needs either told or leadsTo: the test looks for the words if there are any and otherwise
 * compares the open route.
 */
interface Walk {
  member: [mobile: string, password?: string];
  /**
   * Runs twice in a test, the second time after a visit to the home tab, so it must not rely on
   * where it starts.
   */
  open: () => Promise<unknown>;
  /** What is pressed, a radio too, or typed, one after the other. */
  steps: (string | [label: string, text: string])[];
  request: string;
  /**
   * A function, because the table is built before any app is drawn; the words are looked up only
   * when they are compared.
   */
  told?: () => string;
  /** In place of words: whoever has come back to it goes on from there. */
  leadsTo?: string;
}

const walks: Record<string, Walk> = {
  "the daily check-in": {
    member: ["0822222222", "lumora2"],
    open: () => open("SigninPage"),
    steps: ["เช็คอิน"],
    request: "GET /api/memberSignin/toSign",
    told: () => message("FKKKZn"),
  },
  "a daily draw": {
    member: ["0851900002"],
    open: () => open("DailyDraw"),
    steps: ["ยืนยันจับรางวัล", "ยืนยัน"],
    request: "POST /api/v2/member/lottery/lottery-v5",
    told: () => "จับรางวัลได้",
  },
  "a transfer of coins": {
    member: ["0833333333", "lumora3"],
    open: () => open("TransferAccountsPage"),
    steps: [
      ["เบอร์โทรศัพท์ผู้รับ", "0811111111"],
      ["จำนวน Velko ที่ต้องการโอน", "1000"],
      "ส่ง",
      "ดำเนินการต่อ",
    ],
    request: "POST /api/member/point/transfer",
    told: () => strings("order_result_title"),
  },
  "commission for coins": {
    member: ["0852300001"],
    open: () => open("BonusRedemption"),
    steps: ["แลก Velko", ["ยอดเงินในบัญชี", "5"], "การยืนยัน"],
    request: "POST /api/member/reward_exchange",
    told: () => message("ByXU9u"),
  },
  "a member card for commission": {
    member: ["0851400001"],
    open: () => open("CardListPage"),
    steps: ["แลกด้วยโบนัสชวนเพื่อน", "ดำเนินการต่อ", "การยืนยัน"],
    request: "POST /api/card/exchange",
    told: () => message("ByXU9u"),
  },
  "a free member card": {
    member: ["0851400008"],
    open: () => open("ReceiveCard"),
    steps: ["รับเลย"],
    request: "POST /api/withdrawalCard/pickup",
    told: () => message("jTlrxI"),
  },
  "a card for all series": {
    member: ["0833333333", "lumora3"],
    open: () => open("VelkoConsumption"),
    steps: ["ซื้อบัตรสมาชิกเลย", "ยืนยัน"],
    request: "POST /api/v2/member/velko_consumption/buy_card",
    told: () => message("zRlexp"),
  },
  "an order": {
    member: ["0822222222", "lumora2"],
    open: async () => {
      await open("SettlePage", { skuId: 100301, quantity: 1, instalmentMethodId: 10030100 });
      // With what the first coupon takes off.
      await screen.findByText("2,508.4฿");
    },
    steps: ["สั่งซื้อ"],
    request: "POST /api/order/create",
    leadsTo: "SettleResultPage",
  },
  "the end of an order": {
    member: ["0851700001"],
    open: cancelsOrder,
    steps: ["ยกเลิกออเดอร์", "ยืนยัน"],
    request: "POST /api/order/cancel",
    told: () => message("eRkSfK"),
  },
  "the slip for a month's bill": {
    member: ["0851600002"],
    // The upload starts from a button in the list, so the way to it is a press as well. If that
    // button is gone the second time, the press rejects and the test carries on.
    open: async () => {
      await open("BillList");
      await press("ชำระเงินคืนเรียบร้อย อัพโหลดสลิปการโอน");
    },
    steps: ["อัลบั้ม", "ตกลง"],
    request: "POST /api/bill/paymentAuth",
    told: () => strings("credentials_have_been_uploaded"),
  },
  "papers for more credit": {
    member: ["0851400005"],
    open: () => open("AddMaterialsPage"),
    steps: [["E-mail", "kong@example.co.th"], "อัลบั้ม: เกียรติบัตร", "ส่ง"],
    request: "POST /api/member/upCreditApply",
    told: () => strings("limit_wait"),
  },
  "a gift coupon from a link": {
    member: ["0851900001"],
    open: () => open("WebSeriesReceiveCoupon", { channel: "new-dramas" }),
    steps: ["คูปอง"],
    request: "POST /api/v2/public/member/web_series_coupon/receive",
    told: () => "คุณได้รับคูปองดูซีรีส์แล้ว",
  },
};

/**
 * Takes the last match in the tree, which matters when a dialog repeats the name of a button on
 * the page beneath it. Disabled buttons do not count.
 */
const enabled = (name: string) => screen.queryAllByRole("button", { name, disabled: false }).at(-1);

/** For what a press begins, such as the upload of a picture. */
const moment = () => act(async () => new Promise<void>((resolve) => setTimeout(resolve, 300)));

/**
 * Waits until the button can be pressed, and rejects with its name if it never can. The pause
 * afterwards lets the next step meet what this press has brought about.
 */
async function press(name: string): Promise<void> {
  const button = await waitFor(() => {
    const found = enabled(name);
    if (!found) throw new Error(`No button ${name}`);
    return found;
  });
  await act(async () => void fireEvent.press(button));
  await moment();
}

/**
 * Finds a button even when it is disabled, unlike enabled. This lets tryAgain tell a page that has
 * not drawn its controls yet from one that refuses a press.
 */
const control = (step: Walk["steps"][number]) =>
  typeof step === "string"
    ? screen.queryAllByRole("button", { name: step }).at(-1)
    : screen.queryByLabelText(step[0]);
/** What lies over some pages until the first one has its answer. */
const cover = () => screen.queryByTestId("exchanging");

/** Goes as far as the page lets somebody who has begun the same before. */
async function tryAgain(steps: Walk["steps"]): Promise<void> {
  // Until the page shows its first control or the cover, a missing button would say nothing about
  // whether the page lets anybody go on.
  await waitFor(() => expect(control(steps[0]!) ?? cover()).toBeTruthy());
  for (const step of steps) {
    if (cover()) return;
    // A page that waits may ask no question, however long one looks for its answers.
    await waitFor(() => expect(control(step)).toBeTruthy(), { timeout: 3000 }).catch(
      () => undefined,
    );
    if (typeof step !== "string") {
      await act(async () => fireEvent.changeText(control(step)!, step[1]));
    } else {
      const button = enabled(step);
      // Not being able to press is a good end here, since a page may prevent the second request in
      // just this way.
      if (!button) return;
      await act(async () => void fireEvent.press(button));
      await moment();
    }
  }
}

// The password falls back to one that several members share; the walk's own open stays in the
// rest, apart from the helper of that name.
test.each(Object.entries(walks))(
  "%s leaves once, also from a page that is opened anew, and whoever has left hears of it",
  async (_, { member: [mobile, password = "lumora"], steps, request, told, leadsTo, ...walk }) => {
    // Ready for the walks that take a picture from the album.
    phoneMedia.picked = [{ uri: "file:///photos/slip.jpg", width: 800, height: 1200 }];
    await logIn(mobile, password);
    await drawApp();
    // Drops what the login and the first draw have sent, so that the counts below belong to the
    // walk.
    await forgetRequests();
    takeTime();
    await walk.open();
    // Set before the steps, so that the request finds its answer held back and is still under way
    // when the person leaves.
    await answerNext({ request, held: true });
    // The one before may have brought the same words.
    await act(async () => addToast("-"));
    for (const step of steps) {
      if (typeof step === "string") await press(step);
      else {
        const field = await screen.findByLabelText(step[0]);
        await act(async () => fireEvent.changeText(field, step[1]));
      }
    }
    // From here on the request has been sent but not answered, which is the state to leave the
    // page in.
    await waitFor(async () => expect(await sentRequests(request)).toHaveLength(1));

    await act(async () => navigate("Root", { screen: "Home" }));
    // The way in may be closed while the first request is under way. That is no failure, and
    // tryAgain then works with whatever page is open.
    await walk.open().catch(() => undefined);
    await tryAgain(steps);
    await release();
    // The toasts are joined into one text, so others beside the expected one do no harm.
    await waitFor(() => {
      if (told) expect(cells.get(toastAtom).join()).toContain(told());
      else expect(openRoute()?.name).toBe(leadsTo);
    });
    // Counted again after the answer, because a request sent by the second attempt would make it
    // two.
    expect(await sentRequests(request)).toHaveLength(1);
  },
);
