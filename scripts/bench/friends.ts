/*
 * Fills a phone's chat with invented friends and one message from each, all sent through
 * `world.chat`. `sendFriends` goes first: it answers a roster request that the phone has already
 * made, and returns the friends that `sendMessages` writes for. Both send through `inBatches`, so
 * 1,200 friends would go out as 500, 500 and 200.
 */
import type { Phone } from "../../e2e/phone";
import { newObjectId } from "../../local-services/chat/records";

const BATCH = 500;

/**
 * Ids this large are beyond what a JavaScript number holds exactly. The sum is done in BigInt, or
 * neighbouring friends would end up with the same id.
 */
const friend = (number: number) => ({
  id: newObjectId(),
  rosterId: String(7_100_000_000_000_000_000n + BigInt(number)),
  type: "P",
  status: "A",
  createdTime: "1",
  lastModifiedTime: "1",
  mobile: `09${String(number).padStart(8, "0")}`,
  nick: `Friend ${number}`,
});

type Friend = ReturnType<typeof friend>;

const inBatches = (friends: Friend[], send: (batch: Friend[]) => void) => {
  for (let first = 0; first < friends.length; first += BATCH) {
    send(friends.slice(first, first + BATCH));
  }
};

/** So many friends, as the broker tells the phone of them. */
export function sendFriends({ world }: Phone, memberId: string, count: number): Friend[] {
  // Throws if the phone has not asked for its roster yet.
  const { deviceId } = world.chat.received.flatMap(
    ({ packet }) => packet.memberRosterQueryRequest ?? [],
  )[0]!;
  const friends = Array.from({ length: count }, (_, number) => friend(number));
  inBatches(friends, (memberRosterQueryResponse) =>
    world.chat.send(memberId, {
      memberRosterQueryResponses: {
        requestId: newObjectId(),
        memberId,
        deviceId,
        hasNext: false,
        memberRosterQueryResponse,
      },
    }),
  );
  return friends;
}

/** One message from each of them, which brings them into the list of chats. */
export function sendMessages({ world }: Phone, memberId: string, friends: Friend[]): void {
  const begin = Date.now();
  // Runs on across batches, so every message is a millisecond later than the one before and the
  // last friend's is the newest.
  let sent = 0;
  inBatches(friends, (batch) => {
    const memberMessageResponse = batch.map(({ rosterId }) => ({
      serverId: newObjectId(),
      clientId: newObjectId(),
      createdTime: String(begin + ++sent),
      fromId: rosterId,
      toId: memberId,
      channelId: rosterId,
      channelType: "P",
      body: JSON.stringify({ C: "T", T: "สวัสดีค่ะ" }),
      deleted: false,
    }));
    world.chat.send(memberId, { memberMessageResponses: { memberMessageResponse } });
  });
}
