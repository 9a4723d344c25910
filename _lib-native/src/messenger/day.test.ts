/*
 * Plays long stretches of messenger use through the app's own functions, while `directChat` steers
 * the other side: who says what, which echoes get lost, and whether the broker can be reached.
 * What the app made of it is read from the open database. Nearly everything arrives
 * asynchronously, so a step waits with `until` for the state that the next one relies on. The
 * helpers share the variable `app`, which `restart` replaces in the middle of the first test.
 */
import { directChat } from "../../../test/chat";
import { putNetworkBack } from "../../../test/network";
import { quickenTime, until } from "../../../test/quickTime";
import { logIn } from "../../../test/world";

/** The app as it is after its start. */
function loadApp() {
  // Modules are required here rather than imported above, so that a call after `jest.resetModules`
  // yields fresh instances with none of the old module state.
  const engine = jest.requireActual<typeof import("./lifecycle/engine")>("./lifecycle/engine");
  const library = jest.requireActual<typeof import("lib-native")>("lib-native");
  return { ...library, ...engine };
}

/**
 * Read this anew at each use: a function taken from it before `restart` still belongs to the app
 * that has ended.
 */
let app = loadApp();

interface Account {
  id: string;
  nabriId: string;
  nabriPassword: string;
}

const ann = "7000000000000200001";
const pop = "7000000000000200002";

async function account(mobile: string, password: string): Promise<Account> {
  await logIn(mobile, password);
  return (await app.getCurrentUserLogin()) as unknown as Account;
}

const boot = ({ id, nabriId, nabriPassword }: Account) =>
  app.bootSystem(String(id), false, nabriId, nabriPassword);
const shut = ({ id }: Account) => app.shutSystem(String(id), false);

/**
 * Without an open database this is an empty list, so waits may poll it while a member is being
 * booted or shut down.
 */
const messages = () => app.databaseCallback((database) => database.find("Message")) ?? [];
const texts = () => messages().map(({ text }) => text);
const countOf = (text: string) => texts().filter((stored) => stored === text).length;
/**
 * A text counts as delivered once its row carries a `serverId`; a row that is merely stored does
 * not.
 */
const isDelivered = (text: string) =>
  messages().some((message) => message.text === text && message.serverId);
const isSynced = () =>
  app.databaseCallback((database) => database.get("LastSyncTime", "message")) !== undefined;
const unread = (rosterId: string) => app.queryRosterItemByRosterId(rosterId)?.newMessageCount;

const hear = (from: string, to: Account, text: string) =>
  directChat({ say: [{ from, to: to.nabriId, text }] });

/**
 * Needs a stored roster row for the recipient, and returns without waiting for delivery. Groups
 * are found only with type "G".
 */
function write(to: string, text: string, type?: string): void {
  const roster = app.queryRosterItemByRosterId(to, type)!;
  const row = app.chatMessageFromChatDialogMessage({ C: "T", T: text }, roster);
  app.executeSend(row, roster, row.channel, app.publish, false);
}

/** How often the phone has come to the broker; it reports its device each time. */
const connects = async () =>
  (await directChat()).filter(({ packet }) => packet.deviceInfoRequest).length;

/** The process ends without a word, and the app is started again. */
async function restart(): Promise<void> {
  // Client and database are closed directly, without `shutSystem`, so the app gets no chance to
  // tidy up. Timers go next, or those of the old app would fire beside the new one.
  await app.getMqttDataAtom().mqttClient?.close();
  await app.getRealmData().realm?.close();
  jest.clearAllTimers();
  jest.resetModules();
  // Jotai keeps its default store on the global object, which `resetModules` leaves alone; the new
  // app would otherwise start with the old one's cells.
  Reflect.deleteProperty(globalThis, "__JOTAI_DEFAULT_STORE__");
  app = loadApp();
  putNetworkBack();
}

beforeAll(quickenTime);
afterAll(() => jest.useRealTimers());

test("nothing is lost or doubled, and nobody reads another member's messages", async () => {
  const mali = await account("0811111111", "lumora1");
  const somchai = await account("0822222222", "lumora2");
  // Every text to or from the first member goes in here once, so the end of the test can demand
  // exactly one stored copy of each.
  const said: string[] = [];
  const note = (text: string) => {
    said.push(text);
    return text;
  };

  // The past arrives in pages, with the chats and requests that belong to it.
  await boot(mali);
  await until(isSynced);
  expect(countOf("ค่าน้ำมันหารกันคนละ 350 นะครับ")).toBe(1);
  expect(app.databaseCallback((database) => database.find("Subscription"))).toHaveLength(3);

  const before = unread(ann)!;
  await hear(ann, mali, note("ถึงไหนแล้ว"));
  await until(() => countOf("ถึงไหนแล้ว"));
  expect(unread(ann)).toBe(before + 1);

  // An echo that gets lost: the same message goes out again until the server has answered.
  await directChat({ loseEchoes: 1 });
  write(ann, note("ใกล้แล้ว"));
  await until(() => isDelivered("ใกล้แล้ว"));

  for (const tunnel of [1, 2, 3, 4, 5]) {
    // Counted before the cut, so that only a connection made after it can satisfy the wait below.
    const before = await connects();
    await directChat({ cut: true, reachable: false });
    await hear(pop, mali, note(`ในอุโมงค์ ${tunnel}`));
    write(pop, note(`ไม่ค่อยได้ยิน ${tunnel}`));
    await directChat({ reachable: true });
    await until(async () => (await connects()) > before);
    await until(() => countOf(`ในอุโมงค์ ${tunnel}`) && isDelivered(`ไม่ค่อยได้ยิน ${tunnel}`));
  }

  // The app dies between sending a message and hearing back.
  await directChat({ loseEchoes: 1 });
  write(ann, note("แบตจะหมดแล้ว"));
  // The restart must not come before the message has gone out, or this would test an unsent
  // message instead of an unanswered one.
  await until(async () =>
    (await directChat()).some(({ packet }) =>
      packet.memberMessageRequest?.body.includes("แบตจะหมดแล้ว"),
    ),
  );
  await restart();
  await hear(ann, mali, note("ชาร์จด้วยนะ"));
  await boot(mali);
  await until(() => countOf("ชาร์จด้วยนะ") && isDelivered("แบตจะหมดแล้ว"));

  // Another member takes the phone; what comes for the first one waits on the server.
  await boot(somchai);
  await until(isSynced);
  await hear(ann, mali, note("ฝากบอกมะลิด้วย"));
  await hear(ann, somchai, "ถึงสมชาย");
  await until(() => countOf("ถึงสมชาย"));
  for (const text of said) expect(countOf(text)).toBe(0);

  await directChat({ cut: true, reachable: false });
  // The promise is kept rather than awaited at once: with the broker out of reach, the database
  // must still close and the shutdown still finish.
  const shutting = shut(somchai);
  await until(() => !app.getRealmData().realm);
  await shutting;
  expect(app.getNabriId()).toBeUndefined();

  await directChat({ reachable: true });
  await boot(mali);
  await until(() => countOf("ฝากบอกมะลิด้วย"));
  // Comparing lists instead of counts makes a failure name the texts: one stored twice has a count
  // of 2 and shows up here, as does a missing one with 0.
  expect(said.filter((text) => countOf(text) !== 1)).toEqual([]);
  expect(said.filter((text) => !isDelivered(text))).toEqual([]);
  expect(countOf("ถึงสมชาย")).toBe(0);
  expect(new Set(messages().map(({ id }) => id)).size).toBe(messages().length);
}, 60_000);

test("friends are made, and groups are founded, joined and left", async () => {
  const mali = await account("0811111111", "lumora1");
  await boot(mali);
  await until(isSynced);
  const { publish } = app;
  const rosterOf = (rosterId: string, type?: string) =>
    app.queryRosterItemByRosterId(rosterId, type);
  // A null `result` selects the requests that nobody has answered yet, so an accepted one drops
  // out of the list.
  const requests = () =>
    app.getSubscriptionList(
      app.databaseCallback((database) => database.find("Subscription", { result: null })),
    );
  // Somebody without a stored membership gets a fresh record whose `subscribe` is empty, which
  // counts as not being in the group.
  const isIn = (groupId: string, memberId: string) =>
    app.queryGroupMemberOne(groupId, memberId)?.subscribe === "A";

  await until(() => requests().length === 3);
  const friend = requests().find(({ type }) => type === "P")!;
  const joiners = requests().filter(({ type }) => type === "G");
  await app.agreeSubscribeRoster(friend);
  for (const joiner of joiners) await app.agreeSubscriptionGroupMember(joiner);
  await until(() => rosterOf(friend.rosterId)?.status === "A");
  await until(() => joiners.every((joiner) => isIn(joiner.rosterId, joiner.groupMemberId!)));
  expect(requests()).toEqual([]);
  await until(() => countOf("ขอบคุณที่รับเป็นเพื่อนนะ 🎉"));

  void app.publishCreateGroupRequest(publish, "ปาร์ตี้", [ann, pop, mali.nabriId]);
  await until(() => app.getGroupConfigData().type === "a");
  const { groupId } = app.getGroupConfigData().groupQueryResponse!;
  expect(rosterOf(groupId, "G")).toMatchObject({ subject: "ปาร์ตี้", status: "A" });
  write(groupId, "ใครมาบ้าง", "G");
  await until(() => isDelivered("ใครมาบ้าง") && rosterOf(groupId, "G")?.newMessageCount === 2);

  void app.publishInviteGroupMemberRequest(publish, groupId, [friend.rosterId]);
  await until(() => isIn(groupId, friend.rosterId));
  void app.publishGroupDismiss(publish, groupId);
  // Dismissing keeps the roster row and turns its status from "A" to "N".
  await until(() => rosterOf(groupId, "G")?.status === "N");
}, 60_000);
