/*
 * Answers the app's requests about red packets: showing, paying, opening and giving back a packet,
 * and listing by year what a member sent or took. The handlers pass the work to one shared
 * RedPackets object, which holds the packets and moves the coins; a string coming back from it is
 * a refusal, to be sent on as it stands. The status of a packet is worked out anew for whoever
 * asks, so two members may see the same packet differently.
 */
import { forMembers, ok, refuse, type Handlers, type MemberRequest } from "../../handlers";
import type { World } from "../../world";
import { thaiTime } from "../credit/verifications";
import { say } from "../invitations/say";
import type { Packet, PacketType, RedPackets } from "./redPackets";

const DAY = 86_400_000;

const typeNames: Record<PacketType, [string, string]> = {
  RANDOM: ["ซองอั่งเปาสุ่มจำนวน", "拼手气红包"],
  NORMAL: ["ซองอั่งเปาธรรมดา", "普通红包"],
  EXCLUSIVE: ["ซองอั่งเปาเฉพาะบุคคล", "专属红包"],
  PERSONAL: ["ซองอั่งเปา", "红包"],
};

const statusNames = {
  PENDING: ["รอรับ", "待领取"],
  RECEIVED: ["รับแล้ว", "已领取"],
  RETURNED: ["ส่งคืนแล้ว", "已退还"],
  RECEIVED_ALL: ["รับหมดแล้ว", "已被领完"],
  OVERDUE_DAY: ["หมดอายุแล้ว", "已过期"],
  OVERDUE_MONTH: ["หมดอายุแล้ว", "已过期"],
} satisfies Record<string, [string, string]>;

/** What a packet is for one who looks at it. */
function statusOf(packet: Packet, viewer: string, now: number): keyof typeof statusNames {
  // The order of these tests matters. A share taken beats expiry: who took one of three shares
  // still reads RECEIVED after the other two have lapsed, while the rest of the group reads an
  // overdue status. Where the packet has a receiver, its sender reads RECEIVED, too, once the
  // receiver has opened it.
  const { state, taken, shares, receiver, at } = packet;
  if (state === "returned") return "RETURNED";
  if (taken.some(({ by }) => by === viewer || by === receiver)) return "RECEIVED";
  // Age runs from the granting: after 2 days it is OVERDUE_DAY, after 31 days OVERDUE_MONTH,
  // though both carry the same words.
  if (state === "overdue") return now - at > 30 * DAY ? "OVERDUE_MONTH" : "OVERDUE_DAY";
  return shares.length > 0 ? "PENDING" : "RECEIVED_ALL";
}

/**
 * Buddhist era, so 2024 becomes "2567". It stays text because the lists compare it with the query
 * by ===, and the year turns in the time zone of the process.
 */
const year = (time: number) => String(new Date(time).getFullYear() + 543);

/** Red packets as the app asks for them. */
export function packetRequests({ clock }: World, packets: RedPackets): Handlers {
  const typeOf = (request: MemberRequest, { type }: Packet) => say(request, ...typeNames[type]);
  const notFound = () => refuse(1, "ไม่พบซองอั่งเปานี้");

  const describe = (request: MemberRequest, packet: Packet) => {
    const { taken, state, receiver } = packet;
    const viewer = request.member.nabriId;
    const status = statusOf(packet, viewer, clock.now());
    return {
      id: packet.id,
      grantUserId: packet.from,
      walletType: packet.type,
      walletTypeString: typeOf(request, packet),
      walletTotal: packet.total,
      walletCount: packet.count,
      walletMessage: packet.message,
      backgroundId: packet.cover,
      exclusiveUserId: receiver,
      mucId: packet.groupId,
      groupId: packet.groupId,
      userStatus: status,
      userStatusString: say(request, ...statusNames[status]),
      receivedCount: taken.length,
      receivedTotal: taken.reduce((sum, { amount }) => sum + amount, 0),
      returnedCount: state === "returned" ? packet.count : 0,
      canReturned: status === "PENDING" && receiver === viewer,
      overdueRefunded: state === "overdue",
    };
  };

  /** Finds the packet that a member asks to open or to give back, and lets its chat hear of it. */
  const change = (run: "take" | "giveBack", told: string) =>
    forMembers((request) => {
      const packet = packets.find(request.body.id);
      if (!packet) return notFound();
      const { nabriId, nickName } = request.member;
      const outcome = packets[run](packet, nabriId);
      if (typeof outcome === "string") return refuse(1, outcome);
      // Reached only when the change went through, so a refused second try puts nothing into the
      // chat.
      packets.announce(packet, nabriId, `${nickName} ${told}`);
      return ok(describe(request, packet));
    });

  return {
    "GET /api/chat/wallet/getChatWallet": forMembers((request) => {
      const packet = packets.find(request.query.chatWalletId);
      // An outsider gets the same answer as for an id that does not exist.
      if (!packet || !packets.isThere(packet, request.member.nabriId)) return notFound();
      const records = packet.taken.map(({ by, amount, at }) => ({
        receiveUserId: by,
        receivedAmount: amount,
        receivedDateTime: thaiTime(at),
      }));
      return ok({
        ...describe(request, packet),
        ...(request.query.withRecords === "true" && { records }),
      });
    }),

    "POST /api/chat/wallet/grant": forMembers(({ member, body }) => {
      // The conversions here check nothing; grant does. A missing total becomes NaN and is refused
      // there, as is an unknown type despite the cast. Empty receiver or group fields become
      // undefined, which is how a packet says that it has none.
      const outcome = packets.grant({
        // Whoever is logged in pays, whatever the request says.
        from: member.nabriId,
        type: String(body.walletType) as PacketType,
        total: Number(body.walletTotal),
        count: Number(body.walletCount),
        message: String(body.walletMessage ?? "").slice(0, 40),
        cover: Number(body.backgroundId) || 0,
        receiver: body.exclusiveUserId ? String(body.exclusiveUserId) : undefined,
        groupId: body.mucId ? String(body.mucId) : undefined,
      });
      return typeof outcome === "string" ? refuse(1, outcome) : ok({ id: outcome.id });
    }),

    "POST /api/chat/wallet/receive": change("take", "รับซองอั่งเปาแล้ว"),
    "POST /api/chat/wallet/returned": change("giveBack", "ส่งคืนซองอั่งเปาแล้ว"),

    "GET /api/chat/wallet/grantList": forMembers((request) =>
      ok(
        packets
          .sentBy(request.member.nabriId)
          .filter(({ at }) => year(at) === request.query.annual)
          .sort((one, other) => other.at - one.at)
          .map((packet) => ({
            walletTypeString: typeOf(request, packet),
            walletTotal: packet.total,
            walletCount: packet.count,
            receivedCount: packet.taken.length,
            grantDateTime: thaiTime(packet.at),
          })),
      ),
    ),

    "GET /api/chat/wallet/receiveList": forMembers((request) => {
      const me = request.member.nabriId;
      // takenBy returns only packets with a receipt of this member, so the find cannot miss. The
      // year and the order go by the receipt: a packet sent on 31 December and opened on 1 January
      // belongs to the new year here, but to the old one in grantList.
      return ok(
        packets
          .takenBy(me)
          .map((packet) => ({ packet, receipt: packet.taken.find(({ by }) => by === me)! }))
          .filter(({ receipt }) => year(receipt.at) === request.query.annual)
          .sort((one, other) => other.receipt.at - one.receipt.at)
          .map(({ packet, receipt }) => ({
            grantUserId: packet.from,
            walletTypeString: typeOf(request, packet),
            receivedAmount: receipt.amount,
            receivedDateTime: thaiTime(receipt.at),
          })),
      );
    }),
  };
}
