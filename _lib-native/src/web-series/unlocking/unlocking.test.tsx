/*
 * Drives the ways to unlock episodes through the drawn app with scripted replies, and checks both
 * what the screen says and which requests went out. Each test starts with begin, which logs a
 * member in, draws the app and then empties the request log, so that the counts cover the test's
 * own requests. answerNext prepares a late, lost or failed reply and therefore has to stand before
 * the step that sends the request.
 */
import { act, fireEvent, screen, waitFor } from "@testing-library/react-native";

import { drawApp, openRoute } from "../../../../test/drawApp";
import { answer, press } from "../../../../test/form";
import { answerNext, forgetRequests, logIn, sentRequests } from "../../../../test/world";
import { navigate } from "../../navigation/navigationRef";
import { defaultQueryClient } from "../../query/queryClient";
import { httpPost } from "../../request/httpClient";
import { removeToken } from "../../request/loginToken";
import { flushCurrentUserLogin } from "../../user/currentUser";
import { cells } from "../../cells/cells";
import {
  buyEpisodesAtom,
  closeBuyEpisodes,
  getCurrentBuyEpisodes,
  openBuyEpisodes,
} from "../feedCells";
import { setCurrentTheaterProps, theater } from "../theaterState";
import { clearMemberCardInfo } from "./membership";

/** The page under an open question. */
const beneath = { includeHiddenElements: true };

/**
 * The labels have to match the drawn texts in full, because a query with a plain string compares
 * the whole text.
 */
const BUY = "ซื้อซีรีส์เรื่องนี้เลย";
const BUY_CARD = "ซื้อบัตรสมาชิกเลย";
const USE_COUPON = "ใช้คูปองสิทธิพิเศษแลก";
/**
 * Method and path together are the form in which requests are prepared and counted; one test cuts
 * the method off to get the query key.
 */
const buyEpisode = "POST /api/v2/member/velko_consumption/buy_episode";
const buyCard = "POST /api/v2/member/velko_consumption/buy_card";
const eligibility = "GET /api/v2/public/web_series/episode_eligibility";

/** The theater at an episode that nobody may watch for nothing. */
async function watchLocked(id: string, offer = BUY) {
  // The episode is set before the screen opens, so that the player comes up at episode 7. No
  // button is pressed here: finding the offer also shows that the portal opened by itself.
  await act(async () => {
    await setCurrentTheaterProps(id, 7);
    navigate("WebSeriesPlayer", { id });
  });
  await screen.findByText(offer);
}

/**
 * The film may lie under a dialog or the portal, so hidden elements count as well.
 */
const isPlaying = (id: string, episode: number) =>
  waitFor(() =>
    expect(screen.getByTestId("film", beneath).props.accessibilityLabel).toMatch(
      `series=${id}&episode=${episode}`,
    ),
  );

/** With coins for one series and a coupon, or with all the coins that anybody could want. */
async function begin(who: "frugal" | "rich") {
  // The portal's state lives outside the drawn app and would carry over from the test before.
  act(closeBuyEpisodes);
  await (who === "frugal" ? logIn("0852100001", "lumora") : logIn("0833333333", "lumora3"));
  await drawApp();
  await forgetRequests();
}

test("a series is bought once, at the price that was read, and plays on", async () => {
  await begin("frugal");
  // Has to come before watchLocked, since opening the portal is what asks for the price.
  await answerNext({ request: eligibility, delay: 600 });
  await watchLocked("2");
  // The price is still on its way, and the press waits for it.
  await press(BUY);
  expect(screen.queryByText(/ยืนยันการซื้อหรือไม่/)).toBeNull();
  await screen.findByText(/จำนวน 9900 ยืนยัน/);

  await answerNext({ request: buyEpisode, delay: 500 });
  await answer("ยืนยัน", 2);
  // Neither is another way to pay open in the meantime.
  await press(BUY_CARD);
  expect(screen.queryByText(/การซื้อครั้งนี้จะหัก/)).toBeNull();
  await isPlaying("2", 7);
  expect(screen.queryByText(BUY)).toBeNull();
  // A single body means that the series was paid for once, and it carries the series' id without a
  // price.
  expect((await sentRequests(buyEpisode)).map(({ body }) => body)).toEqual([{ webSeriesId: "2" }]);

  // The next one costs more than is left; the refusal leaves the other ways open.
  await watchLocked("6");
  await screen.findByText("Velko คงเหลือที่ใช้ได้: 2100 Velko");
  await screen.findByText("ราคาซีรีส์เรื่องนี้: 9900 Velko");
  await press(BUY);
  await answer("ยืนยัน");
  await screen.findByText("Velko คงเหลือไม่เพียงพอ");
  await screen.findByText(BUY);
});

test("after a lost reply the member reads where to look, and sees what was bought after all", async () => {
  await begin("rich");
  await watchLocked("18");
  await screen.findByText("ราคาซีรีส์เรื่องนี้: 3900 Velko");
  await press(BUY);
  // The purchase takes effect although its reply never arrives, which is why the film can still
  // open below.
  await answerNext({ request: buyEpisode, loseReply: true });
  // The film may be open before the price is known anew.
  await answerNext({ request: eligibility, delay: 600 });
  await answer("ยืนยัน");
  await screen.findByText(/“ชื้อแล้ว” ก่อนลองอีกครั้ง/);
  await isPlaying("18", 7);
  // Hidden elements are included, as a portal that was merely covered would otherwise pass for a
  // closed one.
  await waitFor(() => expect(screen.queryByText(BUY_CARD, beneath)).toBeNull());
  // The lost reply must not make the app send the payment a second time.
  expect(await sentRequests(buyEpisode)).toHaveLength(1);
});

test("a coupon opens one series; without another the portal closes", async () => {
  await begin("frugal");
  await watchLocked("4");
  await press(USE_COUPON);
  await answer("ยืนยัน");
  await isPlaying("4", 7);
  await screen.findByText("แลกซีรีส์สำเร็จ ดูได้ทุกตอนแล้ว");
  await watchLocked("24");
  await press(USE_COUPON);
  const shown = jest.fn();
  // Listens to the state itself, because a portal that opened and closed again between two looks
  // at the screen would go unnoticed.
  const stop = cells.sub(buyEpisodesAtom, () => shown(getCurrentBuyEpisodes().visible));
  // Kept to be compared by identity: another object shows that the reload has come in.
  const film = theater.read().data;
  await answer("ยืนยัน");
  await screen.findByText("แลกไม่สำเร็จ");
  // The film is asked for anew; that it is still locked does not raise the portal again.
  await waitFor(() => expect(theater.read().data).not.toBe(film));
  // Lets waiting effects run before the listener is removed, so that a late reopening is still
  // recorded.
  await act(async () => undefined);
  stop();
  expect(shown).not.toHaveBeenCalledWith(true);
  expect(screen.queryByText(BUY)).toBeNull();
});

test("a series that was bought on another phone opens, in place of an offer to pay again", async () => {
  await begin("rich");
  await watchLocked("20");
  // An enabled button means that the unpaid terms have been read; only then does the purchase
  // behind the app's back make them stale.
  await screen.findByRole("button", { name: BUY, disabled: false });
  await httpPost("/api/v2/member/velko_consumption/buy_episode", { webSeriesId: "20" });
  await press(BUY);
  await isPlaying("20", 7);
  await waitFor(() => expect(screen.queryByText(BUY_CARD, beneath)).toBeNull());
  // This one request is the test's own httpPost; the press on the button found the series bought
  // and sent none.
  expect(await sentRequests(buyEpisode)).toHaveLength(1);
});

test("a reload that fails after the purchase keeps the series, and it is asked for again", async () => {
  await begin("rich");
  await watchLocked("22");
  await screen.findByText("ราคาซีรีส์เรื่องนี้: 6900 Velko");
  await press(BUY);
  // The failure is meant for the reload of the series that follows the payment, not for the
  // payment itself.
  await answerNext({ request: "GET /api/v2/public/shorts/item", status: 500 });
  await answer("ยืนยัน");
  await isPlaying("22", 7);
  // No failure of a reload takes the place of the word about the payment.
  screen.getByText("ซื้อสำเร็จ");
  // The series is still there and not marked outdated, so the failed reload was made good by
  // another.
  expect(theater.read()).toMatchObject({ outdated: false, data: { id: "22" } });
});

test("a guest reads the price and is led to the login page, without a request", async () => {
  await begin("rich");
  // begin has logged a member in, so the token is removed and the user read anew before the series
  // opens.
  await act(async () => {
    await removeToken();
    await flushCurrentUserLogin();
  });
  await watchLocked("6");
  await screen.findByText("ราคาซีรีส์เรื่องนี้: 9900 Velko");
  await press(BUY);
  await answer("ยืนยัน");
  await waitFor(() => expect(openRoute()?.name).toBe("Login"));
  expect(await sentRequests(buyEpisode)).toEqual([]);
});

test("a price that got lost when it was read anew is asked for again, not paid", async () => {
  await begin("rich");
  await watchLocked("6");
  await screen.findByText("ราคาซีรีส์เรื่องนี้: 9900 Velko");
  // Closing and reopening makes the portal read the price again, although it has already been
  // shown once.
  act(closeBuyEpisodes);
  await waitFor(() => expect(screen.queryByText(BUY, beneath)).toBeNull());
  // Without this the query could repeat the lost request by itself and get the price, and the
  // button to try again would not come. The bare path is enough, as defaults apply to each key
  // that begins with it.
  defaultQueryClient.setQueryDefaults([eligibility.replace("GET ", "")], { retry: false });
  await answerNext({ request: eligibility, loseReply: true });
  await act(async () => openBuyEpisodes("6"));
  await screen.findByRole("button", { name: "ลองอีกครั้ง" });
  expect(screen.queryByText(BUY)).toBeNull();
  await press("ลองอีกครั้ง");
  await screen.findByRole("button", { name: BUY, disabled: false });
  await press(BUY);
  await screen.findByText(/จำนวน 9900 ยืนยัน/);
});

test("the dialog buys the card it names, whatever is on offer by then", async () => {
  const info = "GET /api/v2/public/web_series/membership_info";
  await begin("rich");
  await answerNext({ request: info, delay: 600 });
  await act(async () => navigate("VelkoConsumption"));
  // The cards are still on their way, and the press waits for them.
  await press(BUY_CARD);
  // Any amount will do, since no card has been chosen yet and the first one is taken.
  await screen.findByText(/การซื้อครั้งนี้จะหัก \d+ Velko/);
  await answer("ยกเลิก");
  const month = await screen.findByRole("radio", { name: "30 วัน" });
  // Another card that is taken while the price is on its way is the one to buy.
  await answerNext({ request: info, delay: 600 });
  await press(BUY_CARD);
  await act(async () => fireEvent.press(month));
  await screen.findByText(/การซื้อครั้งนี้จะหัก 7920 Velko/);
  // Differs from the month card in name and price. If the dialog followed the new list, it would
  // no longer say 7920, and MONTH would not be what is bought.
  const other = { name: "DAY", days: 1, deductVelko: 900 };
  await answerNext({ request: info, reply: { code: 0, payload: { memberCardTypeList: [other] } } });
  await act(clearMemberCardInfo);
  await screen.findByText("1 วัน", beneath);
  await screen.findByText(/การซื้อครั้งนี้จะหัก 7920 Velko/);
  await answer("ยืนยัน");
  await waitFor(async () =>
    expect((await sentRequests(buyCard)).map(({ body }) => body)).toEqual([
      { memberCardType: "MONTH" },
    ]),
  );
});

test("a series without a price offers the card alone, and no 0 Velko", async () => {
  await begin("frugal");
  // Answers each reading without a payload, so that no later one can bring a price.
  await answerNext({ request: eligibility, reply: { code: 7 }, always: true });
  // The card's button is the sign to wait for here, because this series has no price of its own to
  // offer.
  await watchLocked("6", BUY_CARD);
  await screen.findByRole("button", { name: BUY_CARD, disabled: false });
  expect(screen.queryByText(/ราคาซีรีส์เรื่องนี้/)).toBeNull();
});
