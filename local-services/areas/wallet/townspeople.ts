import type { World } from "../../world";
import type { Packet, RedPackets } from "./redPackets";

/** So long people leave a packet in a group alone: its sender may want a share, too. */
const GROUP_WAITS = 6000;

/** Who gives every packet back, and who never looks into the chat; the others open what is theirs. */
const RETURNS = 1;
const NEVER_OPENS = 2;
/** She answers a packet with one of her own. */
const GIVES_BACK = 0;

/** What people who live in this program do with red packets. */
export function townspeople({ chat, words }: World, packets: RedPackets): void {
  const { town } = chat.people;
  const seen = new Set<string>();

  const nick = (chatId: string) => chat.people.byChatId(chatId)?.nick ?? "";

  const open = (packet: Packet, by: string) => {
    if (typeof packets.take(packet, by) === "string") return;
    packets.announce(packet, by, `${nick(by)} รับซองอั่งเปาแล้ว`);
  };

  /** Puts a packet of somebody's own into a chat. */
  const give = (from: string, to: string, groupId?: string) => {
    const packet = packets.grant({
      from,
      type: groupId ? "RANDOM" : "PERSONAL",
      total: groupId ? 500 : 188,
      count: groupId ? 3 : 1,
      message: "ขอให้โชคดี ร่ำรวยเงินทอง",
      cover: 2,
      receiver: groupId ? undefined : to,
      groupId,
    });
    if (typeof packet === "string") throw new Error(packet);
    const body = JSON.stringify({ C: "R", I: packet.id });
    chat.say(from, groupId ?? to, groupId ? "G" : "P", body);
    if (groupId) chat.later(GROUP_WAITS, () => grab(packet));
  };

  /** One after the other, until nothing is left. */
  const grab = (packet: Packet) => {
    const present = chat.groups.byId(packet.groupId)?.present ?? [];
    const next = town.find(
      ({ chatId }) =>
        present.includes(chatId) &&
        chatId !== packet.from &&
        !packet.taken.some(({ by }) => by === chatId),
    );
    if (!next || packet.shares.length === 0) return;
    open(packet, next.chatId);
    chat.later(1000, () => grab(packet));
  };

  // Nobody opens what has not been put into the chat.
  chat.onRedPacket = (from, to, channelType, id) => {
    const packet = packets.find(id);
    const { receiver, groupId } = packet ?? {};
    if (packet?.from !== from || (channelType === "G" ? groupId : receiver) !== to) return;
    if (seen.has(packet.id)) return;
    seen.add(packet.id);
    if (!receiver) return chat.later(GROUP_WAITS, () => grab(packet));
    const place = town.findIndex(({ chatId }) => chatId === receiver);
    if (place < 0 || place === NEVER_OPENS) return;
    chat.later(1500, () => {
      if (place === RETURNS) {
        if (typeof packets.giveBack(packet, receiver) === "string") return;
        packets.announce(packet, receiver, `${nick(receiver)} ส่งคืนซองอั่งเปาแล้ว`);
        return;
      }
      open(packet, receiver);
      if (place === GIVES_BACK && !groupId) chat.later(1500, () => give(receiver, from));
    });
  };

  words.add(
    "packet",
    'a friend sends the member a red packet, "packet group" one to a group',
    ({ member, rest }) => {
      const me = member.nabriId;
      const friend = town.find(({ chatId }) => chat.relations.mayWrite(chatId, me));
      if (!friend) throw new Error("The member has no friends yet.");
      const group = chat.groups
        .of(me)
        .find((each) => each.has(me) && each.has(friend.chatId) && each.status === "A");
      if (rest[0] === "group" && !group) throw new Error("They have no group in common.");
      give(friend.chatId, me, rest[0] === "group" ? group?.groupId : undefined);
      return `${friend.nick} has sent ${member.mobile} a red packet`;
    },
  );
}
