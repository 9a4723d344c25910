/*
 * Tests the chat connection from opening to closing. Two tests log in to the test world and
 * connect through openMqtt, one puts a hand-made client into the shared connection state, and one
 * feeds encoded packets straight to receivePacket. Before each test the handlers are replaced by a
 * recorder, and after each the connection is closed, because both live in module-wide state that
 * would carry over.
 */
import { directChat } from "../../../../test/chat";
import { logIn, world } from "../../../../test/world";
import { setAppConfig, getAppConfig } from "../../config/appConfig";
import { logFile } from "../../platform/logFile";
import * as platform from "../../platform/mqttClient";
import { getCurrentUserLogin } from "../../user/currentUser";
import { encodePacket } from "../protocol/packetText";
import { MqttPacket } from "../protocol/packets.generated";
import { receivePacket } from "./dispatch";
import { setConnectionHandlers, type ConnectionHandlers } from "./handlers";
import { getMqttDataAtom, getNabriId, setMqttDataAtom } from "./mqttData";
import { closeMqtt, openMqtt } from "./openMqtt";
import { publish, sendPacket } from "./publish";
import { getReconnectAttempt, reconnectAfterLoss } from "./reconnect";
import { isSystemAccount } from "./systemAccount";

const calls: string[] = [];
/**
 * Answers to any handler name with a function that only notes the name and which argument was
 * `publish`, so a swapped argument order shows up in `calls`.
 */
const handlers = new Proxy({} as ConnectionHandlers, {
  get:
    (_, name: string) =>
    (...args: unknown[]) => {
      calls.push(`${name}(${args.map((arg) => (arg === publish ? "publish" : "reply")).join()})`);
    },
});

async function account(mobile: string, password: string) {
  await logIn(mobile, password);
  return (await getCurrentUserLogin()) as unknown as { nabriId: string; nabriPassword: string };
}

const kinds = async (from: string) =>
  (await directChat())
    .filter((sent) => sent.from === from)
    .map(({ packet }) => Object.keys(packet)[0]);

beforeEach(() => {
  calls.length = 0;
  setConnectionHandlers(handlers);
});
afterEach(closeMqtt);

test("one connection follows the member, and a failed set-up can be tried again", async () => {
  const mali = await account("0811111111", "lumora1");
  const somchai = await account("0822222222", "lumora2");

  // Fails before a client exists, which leaves the member's id in the state but no client; the
  // next open must start afresh instead of joining this one.
  jest.spyOn(platform, "createMqttClient").mockRejectedValueOnce(new Error("no memory"));
  await expect(openMqtt(mali.nabriId, mali.nabriPassword)).rejects.toThrow("no memory");

  // The second call joins the first and returns at once without an id; only the first yields the
  // client id.
  const [clientId] = await Promise.all([
    openMqtt(mali.nabriId, mali.nabriPassword),
    openMqtt(mali.nabriId, mali.nabriPassword),
  ]);
  const { mqttClient } = getMqttDataAtom();
  expect(await openMqtt(mali.nabriId, mali.nabriPassword)).toBe(clientId);
  expect(getMqttDataAtom().mqttClient).toBe(mqttClient);
  const asked = ["memberRosterQueryRequest", "groupQueryRequest", "deviceInfoRequest"];
  await sendPacket({ momentVelkoRequest: { requestId: "1", memberId: mali.nabriId } });
  // A single set of the three opening requests shows that the repeated opens made one connection.
  expect(await kinds(mali.nabriId)).toEqual([...asked, "momentVelkoRequest"]);

  await openMqtt(somchai.nabriId, somchai.nabriPassword);
  expect(getNabriId()).toBe(somchai.nabriId);
  // Switching members closed the first client, so it refuses to connect; the two history calls are
  // one for each member.
  await expect(mqttClient!.connect()).rejects.toBe("not connected");
  expect(calls.filter((call) => call.startsWith("enableHistoryMessage"))).toHaveLength(2);

  await closeMqtt();
  expect(getMqttDataAtom()).toEqual({});
  expect(await sendPacket({ deviceInfoRequest: { requestId: "", memberId: "1" } })).toBe(false);
});

test("publish never rejects, and a lost connection is tried ten times, each after twice the wait", async () => {
  jest.useFakeTimers({ doNotFake: ["nextTick", "queueMicrotask"] });
  jest.spyOn(Math, "random").mockReturnValue(0);
  const at: number[] = [];
  const start = Date.now();
  const connect = jest.fn(() => {
    at.push((Date.now() - start) / 1000);
    return Promise.reject("not connected");
  });
  const client = { connect, publish: connect, close: async () => undefined };
  const mqttClient = client as unknown as platform.MqttClient;
  setMqttDataAtom({ nabriId: "1", publishTopic: "t", mqttClient });

  await publish({ deviceInfoRequest: { requestId: "", memberId: "1" } });
  // The failed publish ran through the same mock and noted a time, which is not a reconnect
  // attempt.
  at.length = 0;
  await jest.advanceTimersByTimeAsync(3 * 3_600_000);
  // With the random part at 0 the waits are 4, 8, 16 up to 2048 seconds, so attempts fall at 4, 4
  // + 8 = 12, 12 + 16 = 28 and so on to 4092; the rest of the three hours adds none.
  expect(at).toEqual([4, 12, 28, 60, 124, 252, 508, 1020, 2044, 4092]);
  expect(getReconnectAttempt()).toBe(10);

  // A new loss counts from 0 again, so one attempt follows after 4 seconds; closing then cancels
  // the 8-second wait for the next.
  reconnectAfterLoss(mqttClient);
  await jest.advanceTimersByTimeAsync(4000);
  expect(at).toHaveLength(11);

  await closeMqtt();
  await jest.advanceTimersByTimeAsync(3 * 3_600_000);
  expect(at).toHaveLength(11);
  jest.useRealTimers();
});

test("each reply goes to its handler, the first of several alone, and a bad one to none", () => {
  const replies = [
    ["deviceInfoResponse", "enableDeviceInfo(publish,reply)"],
    ["groupQueryResponses", "receivedGroupQueryResponses(publish,reply)"],
    ["memberMessageResponses", "receivedMemberMessageResponses(reply,publish)"],
    ["memberRosterQueryResponses", "receivedRosterQueryResponses(reply,publish)"],
    ["memberRosterResponse", "receivedRosterResponses(reply,publish)"],
    ["historyMemberMessageResponse", "receivedHistoryMemberMessageResponses(reply,publish)"],
    ["queryMomentInfoResponse", "receivedQueryMementResponses(reply,publish)"],
    ["momentInfoResponse", "receivedMementInfoResponses(reply,publish)"],
    ["momentActionResponse", "receivedMementActionResponses(reply,publish)"],
    ["momentVelkoResponse", "receivedMementVelkoResponses(reply,publish)"],
    ["groupConfigResponse", "receiveGroupConfigResponse(publish,reply)"],
    ["groupMemberQueryResponses", "receiveGroupMemberQueryResponse(publish,reply)"],
    ["recommendUserResponse", "receivedRecommendUserResponse(publish,reply)"],
  ] as const;
  replies.forEach(([name], index) => {
    // Each round sends one reply together with all that follow it, thirteen at first and one at
    // the end; the earliest in the list must win.
    const later = replies.slice(index).map(([other]) => [other, {}]);
    receivePacket(encodePacket(MqttPacket.fromPartial(Object.fromEntries(later))));
    receivePacket("AAAA/w==");
    receivePacket("Sv8=");
    receivePacket(
      encodePacket(MqttPacket.fromPartial({ [name]: undefined, memberMessageRequest: {} })),
    );
  });
  expect(calls).toEqual(replies.map(([, call]) => call));
});

test("the log never holds the chat password", async () => {
  const { nabriId, nabriPassword } = await account("0811111111", "lumora1");
  const config = getAppConfig();
  // Leads to a port where connecting fails; openMqtt logs that and still resolves.
  setAppConfig({ ...config, mqttPort: Number(new URL(world.shopUrl).port) });
  await openMqtt(nabriId, nabriPassword);
  await new Promise((resolve) => setTimeout(resolve, 5));
  setAppConfig(config);
  const written = (logFile as unknown as { read: () => string }).read();
  // Shows that the failure was logged, without which the missing password would prove nothing.
  expect(written).toContain("Mqtt连接失败");
  expect(written).not.toContain(nabriPassword);
});

// Only the sign counts, so an id too long for an exact number still works; unset and empty become
// 0, and "x" becomes NaN, which is not below 0.
test.each([
  ["-1", true],
  ["-7000000000000100001", true],
  ["0", false],
  ["7", false],
  ["", false],
  [undefined, false],
  ["x", false],
])("whether %s is an account of the system", (chatId, expected) => {
  expect(isSystemAccount(chatId)).toBe(expected);
});
