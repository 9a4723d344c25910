import { setMqttDataAtom } from "../_lib-native/src/messenger/connection/mqttData";
import { newObjectId } from "../_lib-native/src/messenger/database/objectId";
import { getRealmData } from "../_lib-native/src/messenger/database/realmHolder";
import type { Roster } from "../_lib-native/src/messenger/database/rows";
import type { Store } from "../_lib-native/src/messenger/database/store";
import { closeDatabase, openDatabase } from "../_lib-native/src/messenger/lifecycle/realmDatabase";
import type {
  MemberMessageResponse,
  MqttPacket,
} from "../_lib-native/src/messenger/protocol/packets.generated";

/** Chat id of the member whose phone this is. */
export const self = "1000";
export const friend = "2001";

/** What the engine has published, for tests of handlers, which send through what they are given. */
export const published: MqttPacket[] = [];
export const publish = async (packet: MqttPacket) => void published.push(packet);

/** Takes out what was published since the last look, by its kind. */
export const takePublished = <Kind extends keyof MqttPacket>(kind: Kind) =>
  published.splice(0).flatMap((packet) => packet[kind] ?? []) as NonNullable<MqttPacket[Kind]>[];

/** An empty database of the member's own, and nothing published. */
export async function openMessenger(): Promise<Store> {
  await closeDatabase("");
  setMqttDataAtom({ nabriId: self });
  published.length = 0;
  await openDatabase(`test-${newObjectId()}`);
  return getRealmData().realm!;
}

/** A friend or group in the chat book. */
export function befriend(database: Store, rosterId: string, more: Partial<Roster> = {}): string {
  const id = newObjectId();
  database.upsert("Roster", { id, rosterId, type: "P", status: "A", ...more });
  return id;
}

export const now = Date.now();

/** What the server tells of a friend's word. */
export const message = (more: Partial<MemberMessageResponse> = {}): MemberMessageResponse => ({
  serverId: newObjectId(),
  createdTime: String(now),
  clientId: newObjectId(),
  fromId: friend,
  toId: self,
  channelId: friend,
  channelType: "P",
  body: JSON.stringify({ C: "T", T: "hello" }),
  deleted: false,
  ...more,
});
