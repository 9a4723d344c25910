import { base64Decode, base64Encode } from "@bufbuild/protobuf/wire";

import { MqttPacket } from "./packets.generated";

/** The text in which a packet passes between the engine and the broker's client. */
export const encodePacket = (packet: MqttPacket): string =>
  base64Encode(MqttPacket.encode(packet).finish());

export const decodePacket = (text: string): MqttPacket => MqttPacket.decode(base64Decode(text));
