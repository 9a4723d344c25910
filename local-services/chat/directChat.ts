import { MqttPacket } from "../../_lib-native/src/messenger/protocol/packets.generated";
import type { ChatServer } from "./chatServer";

/** What a test wants to happen in the chat. */
export interface Direction {
  /** Ends all connections, as a tunnel does. */
  cut?: boolean;
  /** Whether new connections come through from now on. */
  reachable?: boolean;
  /** So many of the next echoes get lost on the way. */
  loseEchoes?: number;
  /** Somebody speaks to a member ("P") or in a group ("G"). */
  say?: { from: string; to: string; type?: string; text: string }[];
  /** The chat ids of two who are friends from now on. */
  befriend?: [string, string];
  /** Any packet, as JSON, to a member. */
  send?: { to: string; packet: unknown }[];
}

/** Follows a test's directions, and tells which packets the phones have sent so far. */
export function directChat(chat: ChatServer, direction: Direction) {
  const { cut, reachable, loseEchoes, say = [], befriend, send = [] } = direction;
  if (reachable !== undefined) chat.broker.isReachable = reachable;
  if (cut) chat.broker.cut();
  if (loseEchoes !== undefined) chat.echoesToLose = loseEchoes;
  for (const { from, to, type = "P", text } of say) chat.say(from, to, type, text);
  if (befriend) chat.relations.befriend(...befriend);
  for (const { to, packet } of send) chat.send(to, MqttPacket.fromJSON(packet));
  return chat.received.map(({ from, packet }) => ({ from, packet: MqttPacket.toJSON(packet) }));
}
