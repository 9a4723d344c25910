/*
 * Registers a function that writes a member's past in the chat: one line of news, then red packets
 * in various states. The packets are real ones, granted, taken, returned or lapsed through
 * RedPackets with times in the past, and a chat line points to each by its id. The inner put does
 * both steps, so no packet lacks its line. Someone who doesn't know the town gets the news alone.
 */
import { SYSTEM } from "../../chat/records";
import type { PastLine } from "../../chat/settle";
import type { World } from "../../world";
import type { Packet, PacketType, RedPackets } from "./redPackets";

const MINUTE = 60_000;
/**
 * In minutes, whereas MINUTE is in milliseconds: 41 * DAY is 59,040 minutes, and becomes
 * milliseconds when put multiplies it by MINUTE.
 */
const DAY = 1440;

const news = [
  "Velko ของคุณ",
  "[[ยอดและเติมเงิน](/shorts/velko/index||/)]",
  "[[เงินปันผลรายเดือน](/screens/VelkoDividendScreen||/)]",
  "[[บันทึกช่วงนี้](/pages/user_points/history/history||/)]",
].join("\n");

/** What whoever opens the chat list for the first time finds there of coins and red packets. */
export function packetPast({ chat, clock }: World, packets: RedPackets): void {
  chat.pasts.push((me) => {
    // Numbers are places in the list of townspeople, which must be long enough for those used
    // below.
    const who = (place: "me" | number) => (place === "me" ? me : chat.people.town[place]!.chatId);
    const minutesAgo = chat.greeted(me, 3);
    const lines: PastLine[] = [{ minutesAgo, from: SYSTEM, to: me, type: "P", text: news }];
    if (!chat.knowsTown(me)) return lines;
    // The trip is the first of the member's groups that has all five; other people may be in it
    // too. If there is none, trip stays undefined and the group packets are sent as private lines.
    const travellers = [me, who(0), who(1), who(5), who(6)];
    const trip = chat.groups
      .of(me)
      .find((group) => travellers.every((traveller) => group.has(traveller)))?.groupId;

    const put = (
      minutesAgo: number,
      from: "me" | number,
      type: PacketType,
      [total, count]: [number, number],
      message: string,
      receiver?: string,
    ): Packet => {
      const groupId = type === "PERSONAL" ? undefined : trip;
      // The cover is the remainder of the age by 8, thus from 0 to 7: a packet 60 minutes old gets
      // 4, one of 70 gets 6.
      const packet = packets.grant({
        from: who(from),
        type,
        total,
        count,
        message,
        cover: minutesAgo % 8,
        receiver,
        groupId,
        at: clock.now() - minutesAgo * MINUTE,
      });
      // A text in place of a packet means that it was not granted. Throwing keeps a line without a
      // packet from getting into the past.
      if (typeof packet === "string") throw new Error(packet);
      const body = JSON.stringify({ C: "R", I: packet.id });
      // The group comes first, so the receiver of an exclusive packet gets it within the trip's
      // chat.
      const to = groupId ?? receiver ?? me;
      lines.push({ minutesAgo, from: packet.from, to, type: groupId ? "G" : "P", text: body });
      return packet;
    };

    // What came in one packet went out in the next: nobody is richer for it.
    const received = put(41 * DAY, 5, "PERSONAL", [300, 1], "ค่าข้าวเมื่อวาน", me);
    packets.take(received, me, received.at + MINUTE);
    const sent = put(40 * DAY, "me", "PERSONAL", [300, 1], "สุขสันต์วันเกิด", who(0));
    packets.take(sent, who(0), sent.at + MINUTE);
    const returned = put(39 * DAY, 5, "PERSONAL", [120, 1], "ค่ากาแฟนะ", me);
    packets.giveBack(returned, me, returned.at + MINUTE);

    put(60, 0, "PERSONAL", [888, 1], "ค่าขนมจ้า", me);
    // Among the messages of every kind.
    put(688, 4, "PERSONAL", [50, 1], "กาแฟแก้วต่อไปลุงเลี้ยง", me);
    // Two days old, and gone back by now.
    packets.lapse(put(2880, 2, "PERSONAL", [200, 1], "ขอบคุณที่ช่วยงานโรงเรียนค่ะ", me));
    const empty = put(280, 1, "RANDOM", [300, 3], "ค่าน้ำมันเหลือ แบ่งกัน");
    // Three takers for three shares leave nothing over.
    for (const friend of [0, 5, 6]) packets.take(empty, who(friend), empty.at + MINUTE);
    const open = put(80, 5, "RANDOM", [1000, 4], "ใครเร็วใครได้");
    // One of four shares is gone, so three can still be taken.
    packets.take(open, who(1), open.at + MINUTE);
    put(70, 0, "EXCLUSIVE", [500, 1], "ค่าที่พักของต้นจ้า", who(6));
    return lines;
  });
}
