/*
 * Plays whole stories of giving and receiving red packets in the drawn app, with a server that can
 * be told to delay or lose a reply. Each test starts with the same member logged in, the app drawn
 * and the list of requests emptied. It then acts as a member would and judges by three things: the
 * requests that arrived, the messages the phone sent, and what stands on the screen.
 */
import { act, fireEvent, screen, waitFor } from "@testing-library/react-native";

import { directChat } from "../../../test/chat";
import { drawApp, openRoute } from "../../../test/drawApp";
import { fill, press, pressTwice } from "../../../test/form";
import { answerNext, forgetRequests, logIn, say, sentRequests } from "../../../test/world";
import { nativeImages } from "../../../src/app/images";
import { setNativeImages } from "../images/nativeImages";
import { parseJson } from "../json/parseJson";
import { databaseCallback } from "../messenger/database/databaseCallback";
import { flushRosterItem } from "../messenger/rosters/flushRosters";
import { queryRosterByMobile } from "../messenger/rosters/rosterRows";
import { goBack, navigate } from "../navigation/navigationRef";
import { refreshCoins } from "./refreshCoins";

const ANN = "0891000001";
const UNCLE = "0891000005";
const amount = "Velko ต่อซอง";
const send = "ใส่ Velko ลงซองอั่งเปา";

/**
 * The friend's row may not be in the phone's database right after the login, so this waits for it.
 * The row has two ids: id is for navigation, rosterId for messages and requests.
 */
const rosterOf = async (mobile: string) => {
  await waitFor(() => expect(queryRosterByMobile(mobile)).toBeDefined());
  return queryRosterByMobile(mobile)!;
};
const grants = async () =>
  (await sentRequests("POST /api/chat/wallet/grant")).map(({ body }) => body);
/** Whatever a press has sent is with the server before this has come back. */
const thereAndBack = () => act(async () => void (await refreshCoins()));
/** What the phone has said about red packets. */
const said = async () =>
  (await directChat())
    .flatMap(({ packet }) => packet.memberMessageRequest ?? [])
    .map(({ toId, channelType, body }) => ({
      toId,
      channelType,
      ...parseJson<{ C?: string; I?: string; T?: string }>(body, {}),
    }))
    .filter(({ C }) => C === "R");

/**
 * Returns once the amount can be typed, which needs the balance to have arrived. Filling the form
 * earlier would meet a field that is not editable.
 */
async function openForm() {
  const friend = await rosterOf(ANN);
  await act(async () => navigate("GrantWallet", { id: friend.id }));
  await waitFor(() => expect(screen.getByLabelText(amount).props.editable).toBe(true));
  return friend;
}

/**
 * The press is fired on the greeting, and fireEvent passes it up to the nearest parent that
 * handles it, here the bubble.
 */
async function openPacket(greeting: string) {
  const bubble = await screen.findByText(greeting);
  await act(async () => fireEvent.press(bubble));
}

beforeAll(() => setNativeImages(nativeImages));

// The order matters: requests made by the login and the first drawing are forgotten last, so the
// counts in a test hold just its own.
beforeEach(async () => {
  await logIn("0822222222", "lumora2");
  await drawApp();
  await forgetRequests();
});

test("a member who taps twice and leaves early has paid once, and the friend gets the packet", async () => {
  const friend = await openForm();
  await fill({ [amount]: "500" });
  // said() reads everything the phone has said about red packets, so the test compares with the
  // count before its own press.
  const before = (await said()).length;
  // Half a second without a reply leaves time for the second tap and for leaving the screen while
  // the grant is still under way.
  await answerNext({ request: "POST /api/chat/wallet/grant", delay: 500 });
  await pressTwice(send);
  await act(async () => goBack());
  await waitFor(async () => expect(await said()).toHaveLength(before + 1));
  const [request, ...more] = await grants();
  // The first grant was taken off the list, so an empty rest means that the second tap sent
  // nothing.
  expect(more).toEqual([]);
  expect(request).toMatchObject({ walletType: "PERSONAL", exclusiveUserId: friend.rosterId });
  const announced = (await said()).at(-1)!;
  // The id must be digits from start to end, so an announcement with an empty id or the word
  // "undefined" fails here.
  expect(announced).toMatchObject({ toId: friend.rosterId, I: expect.stringMatching(/^\d+$/) });
  // T is JSON text inside a body that is JSON itself, so it has to be parsed a second time.
  // toEqual also fails on any further field that has a value.
  expect(JSON.parse(announced.T!)).toEqual({
    grantUserId: expect.any(String),
    walletType: "PERSONAL",
    walletTotal: 500,
    walletCount: 1,
    walletMessage: "ขอให้โชคดี ร่ำรวยเงินทอง",
    backgroundId: 0,
    exclusiveUserId: friend.rosterId,
  });
});

test("after a lost reply the member reads where to look, and cannot pay again by accident", async () => {
  await openForm();
  await fill({ [amount]: "100" });
  // The request does reach the server and just its reply is lost, so one grant is counted below
  // although the phone never heard of it.
  await answerNext({ request: "POST /api/chat/wallet/grant", loseReply: true });
  await press(send);
  await screen.findByText(/“ซองอั่งเปาที่มอบให้” ก่อนลองอีกครั้ง/);
  await screen.findByText("11400");
  await press(send);
  // Without this round trip the count could be taken before a second grant had arrived, and the
  // test would pass too early.
  await thereAndBack();
  expect(await grants()).toHaveLength(1);
  expect(openRoute()?.name).toBe("GrantWallet");
});

test("a friendship that has ended since costs nothing", async () => {
  const { id } = await openForm();
  await fill({ [amount]: "100" });
  // Just the row on the phone is changed, after the form was opened and filled. That no grant goes
  // out shows that the friendship is looked up again at the press.
  databaseCallback((database) => database.update("Roster", { id }, { status: "N" }));
  await press(send);
  await thereAndBack();
  expect(await grants()).toEqual([]);
  // The button is still good for when they are friends again.
  databaseCallback((database) => database.update("Roster", { id }, { status: "A" }));
  // Somebody may have read the friend's row in between, which empties the form.
  await act(async () => void (await flushRosterItem(id)));
  await fill({ [amount]: "100" });
  await press(send);
  // One grant proves that the press which was held back has not left the form locked.
  await waitFor(async () => expect(await grants()).toHaveLength(1));
});

test("nothing is typed before the balance is known, and what is typed stays when rows are read again", async () => {
  // Set before the form opens, so that its first request for the balance is the slow one and the
  // locked field can be seen.
  await answerNext({ request: "GET /api/public/user/point/getBalancePoint", delay: 1000 });
  const friend = await rosterOf(ANN);
  await act(async () => navigate("GrantWallet", { id: friend.id }));
  expect((await screen.findByLabelText(amount)).props.editable).toBe(false);
  await waitFor(() => expect(screen.getByLabelText(amount).props.editable).toBe(true));
  // Two letters before anything is drawn anew: the second is judged by what the first has left.
  await act(async () => {
    // All three changes run in one act, so nothing is drawn between them. What has to remain is
    // 2000, neither the 20000 before it nor the dot after it.
    fireEvent.changeText(screen.getByLabelText(amount), "20000");
    fireEvent.changeText(screen.getByLabelText(amount), "2000");
    fireEvent.changeText(screen.getByLabelText(amount), "2000.");
  });
  screen.getByText("Velko: 2000");
  // Reading the friend's row again must not empty an amount that has been typed, so the same text
  // is looked for once more.
  await act(() => flushRosterItem(friend.id));
  screen.getByText("Velko: 2000");
});

test("a login that has run out is no empty purse: it is asked for, and the form goes on after it", async () => {
  // The session ends before the form is opened, so the form meets the expired login when it asks
  // for the balance.
  await say("sign-out 0822222222");
  const friend = await rosterOf(ANN);
  await act(async () => navigate("GrantWallet", { id: friend.id }));
  await waitFor(() => expect(openRoute()?.name).toBe("Login"));
  // The form now lies beneath the login screen, and queries skip hidden elements unless told
  // otherwise.
  const field = () => screen.getByLabelText(amount, { includeHiddenElements: true });
  expect(field().props.editable).toBe(false);
  await act(async () => {
    // Login comes first, as the refresh reads the balances again and needs the new session for it.
    await logIn("0822222222", "lumora2");
    await refreshCoins();
  });
  await act(async () => goBack());
  await waitFor(() => expect(field().props.editable).toBe(true));
  // Any figure of five digits beginning with 1 will do, so the test does not depend on an exact
  // balance.
  await screen.findByText(/^1\d{4}$/);
});

test("a packet is opened once, its sender is told, and its records follow", async () => {
  const friend = await rosterOf(ANN);
  await act(async () => navigate("Chat", { id: friend.id }));
  await openPacket("ค่าขนมจ้า");
  // The slow reply keeps the receipt open while the packet is closed, opened again and pressed
  // once more.
  await answerNext({ request: "POST /api/chat/wallet/receive", delay: 500 });
  // The packet is read anew after it, with the notice to the sender, and for its records.
  for (const _ of [1, 2, 3]) {
    await answerNext({ request: "GET /api/chat/wallet/getChatWallet", delay: 1500 });
  }
  await pressTwice("รับ");
  // Closed and opened again, it is still being received.
  await act(async () => fireEvent.press(screen.getAllByRole("button", { name: "ปิด" })[0]!));
  await openPacket("ค่าขนมจ้า");
  expect(screen.getByRole("button", { name: "รับ", busy: true })).toBeDisabled();
  // The button is disabled by now, and this press must not add to the single request counted
  // below.
  await press("รับ");
  await waitFor(() => expect(openRoute()?.name).toBe("WalletReceiveList"));
  expect(await sentRequests("POST /api/chat/wallet/receive")).toHaveLength(1);
  const notice = { toId: friend.rosterId, channelType: "S", T: "receive" };
  await waitFor(async () => expect((await said()).at(-1)).toMatchObject(notice));

  // The bubble leads to the records from now on, also before it has heard from the server.
  await act(async () => goBack());
  await openPacket("ค่าขนมจ้า");
  // For the receiver, the status "RECEIVED" makes leadsToRecords true, so the bubble goes to the
  // records and the cover is not opened again.
  await waitFor(() => expect(openRoute()?.name).toBe("WalletReceiveList"));
  await screen.findByText("888 Velko");
});

test("a packet whose answer got lost closes, and its bubble tells that it is taken", async () => {
  const uncle = await rosterOf(UNCLE);
  await act(async () => navigate("Chat", { id: uncle.id }));
  await openPacket("กาแฟแก้วต่อไปลุงเลี้ยง");
  await answerNext({ request: "POST /api/chat/wallet/receive", loseReply: true });
  await press("รับ");
  await screen.findByText(/ก่อนลองอีกครั้ง/);
  // The cover must be gone, as its button would invite the member to take the packet a second
  // time.
  expect(screen.queryByRole("button", { name: "รับ" })).toBeNull();
  await screen.findByText("รับแล้ว");
});
