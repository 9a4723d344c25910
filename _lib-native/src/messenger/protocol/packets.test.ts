/*
 * Pins the packet format byte by byte, in both directions, against hex written by hand. The first
 * group encodes and decodes the same fields, the second feeds in bytes that the encoder would not
 * write itself: unknown fields, mixed list forms and broken input. A change to the generated code
 * that alters any of these bytes would break the exchange with the server.
 */
import {
  GroupConfigRequest,
  GroupMemberQueryRequest,
  GroupMemberQueryResponse,
  GroupQueryRequest,
  GroupQueryResponse,
  HistoryMemberMessageRequest,
  HistoryMemberMessageResponse,
  MaintainMomentPublishRequest,
  MomentActionRequest,
  MomentInfoRequest,
  MqttPacket,
  RecommendUserRequest,
  type MessageFns,
} from "./packets.generated";
import { decodePacket, encodePacket } from "./packetText";

const hex = (bytes: Uint8Array) => Buffer.from(bytes).toString("hex");
const bytes = (text: string) => Uint8Array.from(Buffer.from(text.replaceAll(" ", ""), "hex"));

/** The bytes that the chat server reads for some fields of a message. */
const on = <Message>(type: MessageFns<Message>, fields: object, wire: string) =>
  [wire.replaceAll(" ", ""), fields, () => type as MessageFns<unknown>] as const;

describe("on the wire", () => {
  // In the first case 4a is field 9 with a length, 0a says ten bytes follow, and 1005 inside is
  // field 2 with the value 5. In a packed list 300 takes two bytes, ac02: 44 + 2 * 128. A negative
  // id such as -1 takes ten.
  it.each([
    on(
      MqttPacket,
      { groupQueryRequest: { requestId: "r", memberId: "5", count: 10, deviceId: "d" } },
      "4a0a 0a0172 1005 200a 3a0164",
    ),
    on(MqttPacket, { deviceInfoResponse: {} }, "b20100"),
    on(MqttPacket, { recommendUserResponse: {} }, "b20200"),
    // A packed list is written when it is empty, too.
    on(GroupConfigRequest, { type: "l", groupId: "7" }, "1a016c 2200 2807"),
    on(GroupConfigRequest, { members: ["1", "300"], top: false }, "220301ac02 4800"),
    // Tracked fields are written with their defaults, the others are not.
    on(HistoryMemberMessageRequest, { memberId: "0", lastModifiedTime: "0" }, "2000"),
    on(GroupMemberQueryRequest, { groupId: "0" }, ""),
    on(GroupQueryRequest, { groupId: "0" }, "3000"),
    on(GroupMemberQueryResponse, { memberId: "1001", top: false }, "1a0431303031"),
    on(GroupQueryResponse, { top: false }, "6000"),
    on(MomentActionRequest, { canForward: false }, "5000"),
    on(MomentInfoRequest, { canForward: false, momentType: "" }, "1a00"),
    on(MaintainMomentPublishRequest, {}, ""),
    on(
      MaintainMomentPublishRequest,
      { videoPosition: "v", forwardMemberId: "1" },
      "82010176 b80101",
    ),
    on(RecommendUserRequest, { count: 0, deviceId: "" }, "2000"),
    on(HistoryMemberMessageResponse, { hasNext: false, memberId: "-1" }, "10ffffffffffffffffff01"),
  ])("%s", (wire, fields, typeOf) => {
    const type = typeOf();
    const message = type.fromPartial(fields);
    expect(hex(type.encode(message).finish())).toBe(wire);
    // `fromPartial` fills in the defaults, so this also shows that fields missing from the wire
    // come back with them.
    expect(type.decode(bytes(wire))).toEqual(message);
  });

  it("carries every 64-bit id unchanged", () => {
    // The two ends of the signed 64-bit range and an odd id beyond 2^53, which a JavaScript number
    // would round. Ids therefore stay strings.
    for (const memberId of ["9223372036854775807", "-9223372036854775808", "7000000000000100001"]) {
      const packet = MqttPacket.fromPartial({ groupQueryRequest: { memberId } });
      expect(decodePacket(encodePacket(packet)).groupQueryRequest?.memberId).toBe(memberId);
    }
  });
});

describe("reading", () => {
  // In the second case 48 is field 9 again, but as a plain number, so it is not read as the
  // request. In the last, a repeated message replaces the earlier one: `requestId` "r" is gone.
  it.each([
    ["skips fields it does not know", "ba0201ff b20100", { deviceInfoResponse: {} }],
    ["skips a field of another wire type", "4805 b20100", { deviceInfoResponse: {} }],
    ["ends at a key of value 0", "00 b20100", {}],
    [
      "keeps only the second of two",
      "4a060a0172 200a 4a0210054a021006",
      { groupQueryRequest: { memberId: "6" } },
    ],
  ])("%s", (_, wire, fields) => {
    expect(MqttPacket.decode(bytes(wire))).toEqual(MqttPacket.fromPartial(fields));
  });

  it("takes a packed list in every form", () => {
    // Here 2001 and 2004 are single entries of field 4 and 22020203 is a packed pair; the order on
    // the wire is kept.
    expect(GroupConfigRequest.decode(bytes("2001 22020203 2004")).members).toEqual([
      "1",
      "2",
      "3",
      "4",
    ]);
  });

  // In turn: ten bytes announced and three there, a length cut short, wire type 7, which does not
  // exist, and another length cut short.
  it.each(["4a0a0a0172", "4aff", "0f", "4a8080"])("refuses the malformed %s", (wire) => {
    expect(() => MqttPacket.decode(bytes(wire))).toThrow();
  });
});
