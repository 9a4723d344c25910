import { SERVICE, SYSTEM } from "../../chat/records";
import type { World } from "../../world";
import { Purses } from "./purses";
import { MOST, randomShares } from "./shares";

const DAY = 86_400_000;

export type PacketType = "RANDOM" | "NORMAL" | "EXCLUSIVE" | "PERSONAL";

interface NewPacket {
  /** Chat id of who pays. */
  from: string;
  type: PacketType;
  total: number;
  count: number;
  message: string;
  cover: number;
  /** Whom it is for; missing where it is for whoever of the group comes first. */
  receiver?: string;
  /** Missing in a chat of two. */
  groupId?: string;
  /** For one from the past. */
  at?: number;
}

export interface Packet extends NewPacket {
  id: string;
  at: number;
  /** What nobody has taken yet. */
  shares: number[];
  taken: { by: string; amount: number; at: number }[];
  state: "open" | "returned" | "overdue";
  /** What has gone back to the sender. */
  refunded: number;
}

/** A refusal in the words that the member reads, or the packet. */
export type Outcome = Packet | string;

const types = ["RANDOM", "NORMAL", "EXCLUSIVE", "PERSONAL"];

/** All red packets of a world, and the coins in them. */
export class RedPackets {
  readonly purses: Purses;
  private readonly all = new Map<string, Packet>();

  constructor(private readonly world: World) {
    this.purses = new Purses(world);
  }

  find(id: unknown): Packet | undefined {
    return this.all.get(String(id));
  }

  sentBy(chatId: string): Packet[] {
    return [...this.all.values()].filter(({ from }) => from === chatId);
  }

  takenBy(chatId: string): Packet[] {
    return [...this.all.values()].filter(({ taken }) => taken.some(({ by }) => by === chatId));
  }

  /** Whether somebody belongs to the chat that the packet was put into. */
  isThere({ from, receiver, groupId }: Packet, chatId: string): boolean {
    if (groupId) return this.world.chat.groups.byId(groupId)?.has(chatId) === true;
    return chatId === from || chatId === receiver;
  }

  private faultOf({ from, type, total, count, receiver, groupId }: NewPacket): string | undefined {
    const isForOne = type === "EXCLUSIVE" || type === "PERSONAL";
    const isWhole = Number.isInteger(total) && Number.isInteger(count) && total > 0 && count > 0;
    if (!types.includes(type) || !isWhole || (isForOne && count !== 1))
      return "ข้อมูลซองอั่งเปาไม่ถูกต้อง";
    if (total < count) return "จำนวน Velko น้อยกว่าจำนวนซอง";
    if (type === "NORMAL" && total % count) return "ข้อมูลซองอั่งเปาไม่ถูกต้อง";
    if (total > count * MOST) return "ซองอั่งเปาแต่ละซองใส่ได้ไม่เกิน 10000 Velko";
    return this.mayReach(from, type, receiver, groupId) ? undefined : "คุณไม่ได้อยู่ในแชทนี้";
  }

  private mayReach(from: string, type: PacketType, receiver = "", groupId = ""): boolean {
    const { groups, relations } = this.world.chat;
    if (type === "PERSONAL") {
      const isHouse = [SYSTEM, SERVICE].includes(receiver);
      return !isHouse && receiver !== from && relations.mayWrite(from, receiver);
    }
    const group = groups.byId(groupId);
    if (!group?.has(from) || group.status !== "A") return false;
    return type !== "EXCLUSIVE" || (receiver !== from && group.has(receiver));
  }

  /** Takes the coins out of the sender's purse and puts them into a packet. */
  grant(given: NewPacket): Outcome {
    const isForOne = given.type === "EXCLUSIVE" || given.type === "PERSONAL";
    const packet = {
      ...given,
      receiver: isForOne ? given.receiver : undefined,
      groupId: given.type === "PERSONAL" ? undefined : given.groupId,
    };
    const fault = this.faultOf(packet);
    if (fault) return fault;
    const { from, total, count, type } = packet;
    const { clock } = this.world;
    const { at = clock.now() } = packet;
    const isPaid = this.purses.of(from)?.book({
      amount: -total,
      kind: "RED_PACKET_SENT",
      reason: "ส่งซองอั่งเปา",
      about: this.mobileOf(packet.receiver, packet),
      at,
    });
    if (!isPaid) return "Velko คงเหลือไม่เพียงพอ";
    const shares =
      type === "RANDOM"
        ? randomShares(total, count)
        : Array.from({ length: count }, () => total / count);
    const id = String(9_000_001 + this.all.size);
    const added: Packet = { ...packet, id, at, shares, taken: [], state: "open", refunded: 0 };
    this.all.set(id, added);
    if (at + DAY > clock.now()) {
      clock.at(at + DAY, () => {
        if (!this.lapse(added)) return;
        this.announce(added, from, "ซองอั่งเปาหมดอายุ Velko ที่เหลือคืนให้ผู้ส่งแล้ว");
      });
    }
    return added;
  }

  /** Gives somebody the next share. */
  take(packet: Packet, by: string, at = this.world.clock.now()): Outcome {
    const { receiver, taken, state, shares } = packet;
    if (taken.some((receipt) => receipt.by === by)) return "คุณรับซองอั่งเปานี้แล้ว";
    if (receiver && receiver !== by) return "ซองอั่งเปานี้ไม่ใช่ของคุณ";
    if (state === "returned") return "ซองอั่งเปานี้ถูกส่งคืนแล้ว";
    if (state === "overdue") return "ซองอั่งเปานี้หมดอายุแล้ว";
    const amount = shares[0];
    if (amount === undefined) return "มาช้าไป ซองอั่งเปาถูกรับหมดแล้ว";
    if (!this.isThere(packet, by)) return "คุณไม่ได้อยู่ในแชทนี้";
    const income = {
      amount,
      kind: "RED_PACKET_RECEIVED",
      reason: "รับซองอั่งเปา",
      about: this.mobileOf(packet.from, packet),
      at,
    };
    if (!this.purses.of(by)?.book(income)) return "ไม่พบสมาชิก";
    shares.shift();
    taken.push({ by, amount, at });
    return packet;
  }

  /** Whoever it is for does not want it. */
  giveBack(packet: Packet, by: string, at?: number): Outcome {
    if (packet.receiver !== by) return "ซองอั่งเปานี้ไม่ใช่ของคุณ";
    if (packet.state === "returned") return "ซองอั่งเปานี้ถูกส่งคืนแล้ว";
    if (packet.state === "overdue") return "ซองอั่งเปานี้หมดอายุแล้ว";
    if (packet.shares.length === 0) return "คุณรับซองอั่งเปานี้แล้ว";
    this.refund(packet, "returned", "ซองอั่งเปาถูกส่งคืน", at);
    return packet;
  }

  /** After a day, what is left goes back. Says false where nothing is. */
  lapse(packet: Packet): boolean {
    if (packet.state !== "open" || packet.shares.length === 0) return false;
    this.refund(packet, "overdue", "ซองอั่งเปาหมดอายุ", packet.at + DAY);
    return true;
  }

  private refund(packet: Packet, state: Packet["state"], reason: string, at?: number): void {
    const amount = packet.shares.reduce((sum, share) => sum + share, 0);
    const back = { amount, kind: "RED_PACKET_BACK", reason, at };
    this.purses.of(packet.from)?.book(back);
    Object.assign(packet, { state, shares: [], refunded: amount });
  }

  /** Everybody in the chat hears what has become of the packet, and their bubbles read it anew. */
  announce({ id, from, receiver, groupId }: Packet, by: string, text: string): void {
    const { chat } = this.world;
    const other = by === from ? receiver : from;
    const body = JSON.stringify({ C: "S", T: text, I: id });
    if (groupId) chat.say(by, groupId, "G", body);
    else if (other) chat.say(by, other, "P", body);
  }

  /** People of a group need not know each other's numbers. */
  private mobileOf(chatId = "", { groupId }: NewPacket): string | undefined {
    return groupId ? undefined : this.world.chat.people.byChatId(chatId)?.mobile;
  }
}
