/*
 * Runs the whole app against a test server and follows a member's chats through sending, reading,
 * groups, logins and failures. Each test starts logged in, with the app drawn and the chat
 * connection reached. Events from outside come through the helpers that speak to the server, and
 * the checks read the screen, the page stack, the toasts and the stored rows. Since those events
 * arrive at their own time, nearly every step waits for its effect before the next one begins.
 */
import { act, fireEvent, screen, waitFor } from "@testing-library/react-native";
import Database from "better-sqlite3";

import { directChat } from "../../../test/chat";
import { drawApp, openRoute } from "../../../test/drawApp";
import { fill, press, pressTwice } from "../../../test/form";
import { watchAppState } from "../../../test/frontAndBack";
import { reachChat } from "../../../test/reachChat";
import { logIn, say } from "../../../test/world";
import { cells } from "../cells/cells";
import { getNabriId } from "../messenger/connection/mqttData";
import { sendPacket } from "../messenger/connection/publish";
import { databaseCallback } from "../messenger/database/databaseCallback";
import { hasHistory } from "../messenger/database/hasHistory";
import { getRealmData } from "../messenger/database/realmHolder";
import { publishGroupQuit } from "../messenger/groups/groupCommands";
import { chatAtom } from "../messenger/messages/chatWindow";
import { queryRosterItemByRosterId } from "../messenger/rosters/rosterRows";
import { goBack, navigate, navigationRef } from "../navigation/navigationRef";
import { httpGet } from "../request/httpClient";
import { toastAtom } from "../toast/toast";
import { flushCurrentUserLogin } from "../user/currentUser";
import { openChat } from "./openChat";

const ann = "7000000000000200001";
const mint = "7000000000000200006";
const field = "พิมพ์ข้อความที่ต้องการส่ง";

/**
 * The exclamation mark only quiets the compiler: before the row has arrived this is undefined,
 * which is why some callers still ask with "?.".
 */
const rowOf = (chatId: string) => queryRosterItemByRosterId(chatId)!;
/**
 * Names from the bottom of the stack to the top, so the last one is the page in front.
 */
const pages = () => navigationRef.getRootState()!.routes.map(({ name }) => name);
/**
 * All toasts as one string, so that a check can look for a part of any of them.
 */
const toasts = () => cells.get(toastAtom).join();
/**
 * What the server got from the app, as pairs of receiver and text. Packets without a member
 * message and those of channel type "D" are left out, and the text is the T of the JSON body.
 */
const texts = async () =>
  (await directChat()).flatMap(({ packet: { memberMessageRequest: sent } }) =>
    sent && sent.channelType !== "D" ? [[sent.toId, JSON.parse(sent.body).T]] : [],
  );
/**
 * Navigates with the id of the stored row, not with the chat's own id, and waits until the text
 * field is there.
 */
const open = async (chatId: string) => {
  await act(async () => navigate("Chat", { id: rowOf(chatId).id }));
  await screen.findByLabelText(field);
};
/**
 * Counts titles on covered pages, too. The query throws while nothing matches, and that is what
 * makes waitFor try again.
 */
const hasTitle = (title: string) =>
  waitFor(() => expect(screen.getAllByText(title, { includeHiddenElements: true })).toBeTruthy());

describe("a member's chats", () => {
  // The tests look up rows by chat id, so they must not begin before the rows of this member are
  // stored.
  beforeEach(async () => {
    await logIn("0822222222", "lumora2");
    await drawApp();
    await waitFor(() => expect(rowOf(mint)?.status).toBe("A"));
    await reachChat();
  });

  // A logout behind an open app would close the database in the middle of the next test.
  afterEach(() => screen.unmountAsync());

  // The draft for Ann must not show up in the next chat, and a refused text must stay in the field
  // for another try.
  test("a text goes to the chat on the screen, and to nobody black-listed", async () => {
    await open(ann);
    await fill({ [field]: "a draft for Ann" });
    await open(mint);
    expect(screen.getByLabelText(field).props.value).toBe("");

    // Writes the status straight into the database, behind the back of the chat that is already
    // open. The press on send therefore has to look at the stored row and not at the one the page
    // was drawn with.
    const setStatus = (status: string) =>
      databaseCallback((database) => database.update("Roster", { rosterId: mint }, { status }));
    await fill({ [field]: "hello Mint" });
    setStatus("B");
    await press("ส่ง");
    expect(toasts()).toContain("บัญชีดำ");
    expect(screen.getByLabelText(field).props.value).toBe("hello Mint");
    expect(await texts()).toEqual([]);

    setStatus("A");
    // Two quick presses must leave exactly one message at the server.
    await pressTwice("ส่ง");
    await screen.findByText("hello Mint");
    await waitFor(async () => expect(await texts()).toEqual([[mint, "hello Mint"]]));
    expect(screen.getByLabelText(field).props.value).toBe("");
  });

  test("what comes into a chat is read while the member looks at it, and not before", async () => {
    const sendAway = watchAppState();
    const unread = () => rowOf(ann).newMessageCount;
    // Waits for the message to be stored before it looks at the count. Otherwise an expected 0
    // would already hold before the message had come, and the check would prove nothing.
    const hear = async (text: string, count: number) => {
      await directChat({ say: [{ from: ann, to: getNabriId()!, text }] });
      await waitFor(() =>
        expect(databaseCallback((database) => database.exists("Message", { text }))).toBe(true),
      );
      await waitFor(() => expect(unread()).toBe(count));
    };
    // The last days' messages count as new whenever they come.
    await waitFor(() => expect(hasHistory()).toBe(true));
    await act(async () => navigate("ChatList"));
    await open(ann);
    await hear("in front", 0);
    await act(async () => navigate("Cart"));
    // The chat is still mounted beneath the cart but not in front, so the message counts as new
    // until the member goes back.
    await hear("beneath the cart", 1);
    await act(async () => goBack());
    await waitFor(() => expect(unread()).toBe(0));
    // The same with the app in the background: the count rises to 1 there and falls to 0 on
    // return, without any navigation.
    await sendAway(() => hear("in the background", 1));
    await waitFor(() => expect(unread()).toBe(0));

    await act(async () => navigate("Cart"));
    await hear("never seen", 1);
    await act(async () => navigate("ChatList"));
    // Nobody has looked at the chat since the last message, so the count goes on from 1 to 2.
    await hear("in the list", 2);
  });

  test("a chat that is opened again from a page above it shows its messages", async () => {
    // Until the past has arrived, each page of it would load the chat anew.
    await waitFor(() => expect(hasHistory()).toBe(true));
    await open(ann);
    await waitFor(() => expect(cells.get(chatAtom).data.length).toBeGreaterThan(0));
    await act(async () => navigate("ChatFriendInfo", { friendUserId: ann }));
    await waitFor(() => expect(openRoute()?.name).toBe("ChatFriendInfo"));
    // The chat is already in the stack beneath the friend's page. Opening it from there must bring
    // it to the front with its messages loaded, not empty.
    await act(async () => openChat(rowOf(ann)));
    expect(openRoute()?.name).toBe("Chat");
    await waitFor(() => expect(cells.get(chatAtom).data.length).toBeGreaterThan(0));
  });

  test("two quick taps on the arrow leave the chat alone", async () => {
    await act(async () => navigate("ChatList"));
    await open(ann);
    // If the second tap went back as well, it would leave the list, too.
    await pressTwice("ย้อนกลับ");
    expect(openRoute()?.name).toBe("ChatList");
  });

  test("a friend's new group opens its chat from the list, and its end closes that", async () => {
    await act(async () => navigate("ChatList"));
    // The server founds a group with this member in it. With the list in front, its chat opens by
    // itself.
    await say("group 0822222222 Picnic");
    await waitFor(() => expect(openRoute()?.name).toBe("Chat"));
    await hasTitle("Picnic");
    await say("dismiss 0822222222");
    await waitFor(() => expect(openRoute()?.name).toBe("ChatList"));
    expect(toasts()).toContain("กลุ่มนี้ถูกยุบแล้ว");
  });

  test("groups that others found and dismiss take no page and no word away", async () => {
    await act(async () => navigate("ChatList"));
    await say("group 0822222222 Picnic");
    await waitFor(() => expect(openRoute()?.name).toBe("Chat"));
    await act(async () => navigate("Cart"));
    // With the cart in front, the second group is only announced by a toast, and no page is opened
    // or replaced.
    await say("group 0822222222 Party");
    await waitFor(() => expect(toasts()).toContain("“Party”"));
    expect(pages().slice(-3)).toEqual(["ChatList", "Chat", "Cart"]);

    // The chat beneath the cart is that of the first group.
    await say("dismiss 0822222222");
    await waitFor(() => expect(toasts()).toContain("กลุ่มนี้ถูกยุบแล้ว"));
    expect(pages().slice(-3)).toEqual(["ChatList", "Chat", "Cart"]);
    // The first dismissal left the chat in the stack, so it ended the other group. This one ends
    // the group whose chat lies beneath the cart, and only that page is taken out.
    await say("dismiss 0822222222");
    await waitFor(() => expect(pages().slice(-2)).toEqual(["ChatList", "Cart"]));

    await act(async () => goBack());
    // An open menu holds a new group back as well, although the list is the page beneath it.
    await press("เมนูเพิ่มเติม");
    await say("group 0822222222 Dinner");
    await waitFor(() => expect(toasts()).toContain("“Dinner”"));
    expect(openRoute()?.name).toBe("ChatList");

    await open(ann);
    await fill({ [field]: "dear Ann" });
    await say("group 0822222222 Trip");
    await waitFor(() => expect(toasts()).toContain("“Trip”"));
    // The toasts still hold the same sentence from the earlier dismissals, which would satisfy the
    // next wait at once.
    await act(async () => cells.set(toastAtom, []));
    await say("dismiss 0822222222");
    await waitFor(() => expect(toasts()).toContain("กลุ่มนี้ถูกยุบแล้ว"));
    // Neither the founding nor the end of another group may touch the chat being written in.
    expect(screen.getByLabelText(field).props.value).toBe("dear Ann");
  });

  test("whoever logs in next sees nothing of a member's chats; whoever logs in again goes on", async () => {
    await act(async () => navigate("ChatList"));
    await open(ann);
    await fill({ [field]: "dear Ann" });
    await act(async () => navigate("Login"));
    // The same member again: the chat beneath the login page survives together with its draft.
    await act(() => logIn("0822222222", "lumora2"));
    await act(async () => goBack());
    expect(screen.getByLabelText(field).props.value).toBe("dear Ann");

    // Kept from before the change of member, to tell later whether the old database was replaced
    // and whether anybody still asks it.
    const database = getRealmData().realm!;
    const rowOfAnn = rowOf(ann);
    const find = jest.spyOn(database, "find");
    await act(async () => navigate("Login"));
    await act(() => logIn());
    // Another member has logged in, so the chat page is gone from beneath the login page.
    expect(pages().slice(-2)).toEqual(["ChatList", "Login"]);
    expect(getRealmData().realm).not.toBe(database);
    const shown = (text: string) => screen.queryByText(text, { includeHiddenElements: true });
    // Covered pages are searched as well. Neither the earlier member's friend nor the notice of an
    // empty list may stand there.
    expect([shown(rowOfAnn.nick!), shown("ไม่มีข้อมูล")]).toEqual([null, null]);
    // Only what is asked from the way back onwards counts; earlier queries were the first member's
    // own.
    find.mockClear();
    await act(async () => goBack());
    await waitFor(() => expect(getRealmData().realm).toBeDefined());
    expect(find).not.toHaveBeenCalled();
  });

  test("a chat waits with what is typed for a login that has run out, and closes without one", async () => {
    await act(async () => navigate("ChatList"));
    await open(ann);
    // Settles the question of who is logged in at once, instead of at the app's own time.
    const know = () => act(() => flushCurrentUserLogin());
    // What else is asked for may lead to the login page before anybody knows who is there.
    const refuse = () => act(async () => void (await httpGet("/api/member/point/logs")));
    // Ends the session at the server and then lets the app find out through the given answers, in
    // their order. Whichever comes first, the login page must end up above the chat.
    const runOut = async (...answers: (() => Promise<void>)[]) => {
      await say("sign-out 0822222222");
      for (const answer of answers) await answer();
      await waitFor(() => expect(pages().slice(-3)).toEqual(["ChatList", "Chat", "Login"]));
    };
    await fill({ [field]: "dear Ann" });
    await runOut(know);
    // While the login is missing, the chat page stays in the stack but its field is not drawn,
    // even as a hidden element.
    expect(screen.queryByLabelText(field, { includeHiddenElements: true })).toBeNull();
    await act(() => logIn("0822222222", "lumora2"));
    await act(async () => goBack());
    expect((await screen.findByLabelText(field)).props.value).toBe("dear Ann");

    // Three orders in which the app can learn of it: by asking who is there, by a refused request
    // before that, or by the refused request alone. Going back without a login must close the chat
    // each time; the login after it prepares the next round.
    for (const answers of [[know], [refuse, know], [refuse]]) {
      await runOut(...answers);
      await act(async () => goBack());
      await waitFor(() => expect(pages().at(-1)).toBe("ChatList"));
      await act(() => logIn("0822222222", "lumora2"));
      await waitFor(() => expect(rowOf(ann)).toBeDefined());
      await open(ann);
    }
  });

  test("the chat of a group that was quit closes beneath the page that is read by then", async () => {
    await act(async () => navigate("ChatList"));
    await say("group 0822222222 Trip");
    await waitFor(() => expect(openRoute()?.name).toBe("Chat"));
    // The route carries the id of the stored row, while quitting needs the group's own id. It is
    // looked up now, as long as the group is still there.
    const { id } = openRoute()!.params as { id: string };
    const group = databaseCallback((database) => database.get("Roster", id))!;
    await act(async () => navigate("Information"));
    await act(() => publishGroupQuit(sendPacket, group.rosterId));
    await waitFor(() => expect(pages()).not.toContain("Chat"));
    expect(openRoute()?.name).toBe("Information");
  });

  test("what is half written stays when the chats' stored file fails", async () => {
    await open(ann);
    await fill({ [field]: "dear Ann" });
    const file = getRealmData().realm!;
    // Only the next statement fails; whatever is prepared after it works again, so the app can
    // recover.
    jest.spyOn(Database.prototype, "prepare").mockImplementationOnce(() => {
      throw new Error("disk I/O error");
    });
    expect(() => file.count("Roster", { avatar: "none" })).toThrow("disk");
    // Waits until the database is neither the failed one nor missing, which means that a new one
    // has taken its place.
    await waitFor(() => expect([file, undefined]).not.toContain(getRealmData().realm));
    expect((await screen.findByLabelText(field)).props.value).toBe("dear Ann");
  });

  test("without a connection nobody is told that somebody was black-listed", async () => {
    await open(mint);
    // Cuts the connection and keeps it from coming back before the request is made.
    await directChat({ cut: true, reachable: false });
    await press("เมนูเพิ่มเติม");
    // Found only once the sheet's entry has taken a press, so it also tells the loop when to stop.
    const confirm = () => screen.queryByRole("button", { name: "ยืนยัน" });
    await waitFor(() => {
      // A sheet takes no press while it still rises.
      const entry = screen.queryByText("เพิ่มในแบล็คลิส");
      if (entry) fireEvent.press(entry);
      expect(confirm()).not.toBeNull();
    });
    fireEvent.press(confirm()!);
    await waitFor(() => expect(toasts()).toContain("คำร้องผิดปกติ"));
    // Makes the server reachable again, which would otherwise last beyond this test.
    await directChat({ reachable: true });
  });
});
