import type { MqttPacket } from "../_lib-native/src/messenger/protocol/packets.generated";
import type { Direction } from "../local-services/chat/directChat";
import { world } from "./world";

export interface SentPacket {
  from: string;
  packet: MqttPacket;
}

/** Tells the chat server what is to happen, and gives the packets that the app has sent so far. */
export async function directChat(direction: Direction = {}): Promise<SentPacket[]> {
  const reply = await fetch(`${process.env.LUMORA_TEST_SERVICES}/${world.id}/chat`, {
    method: "POST",
    headers: { "Content-Type": "application/json" },
    body: JSON.stringify(direction),
  });
  return (await reply.json()) as SentPacket[];
}
