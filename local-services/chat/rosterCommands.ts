/*
 * Carries out what members do to their friendships and answers queries about their chat book. A
 * command goes through the table by its type, changes the relations and is then told to those
 * concerned. People with answers react by themselves after a delay, with memberId and friendId
 * swapped because they are now the ones who act.
 */
import type {
  MemberRosterQueryRequest,
  MemberRosterRequest,
} from "../../_lib-native/src/messenger/protocol/packets.generated";
import type { ChatServer } from "./chatServer";
import { pageOf } from "./records";

/** Both sides hear of what happens between them. */
function tellBoth(chat: ChatServer, event: MemberRosterRequest): void {
  // The set sends one copy when both ids are the same.
  for (const chatId of new Set([event.memberId, event.friendId])) {
    const times = { createdTime: String(Date.now()), lastModifiedTime: String(Date.now()) };
    chat.send(chatId, { memberRosterResponse: { ...event, ...times } });
  }
}

function befriend(chat: ChatServer, event: MemberRosterRequest): void {
  chat.relations.befriend(event.memberId, event.friendId);
  tellBoth(chat, event);
}

const commands: Record<string, (chat: ChatServer, request: MemberRosterRequest) => void> = {
  subscribeRoster(chat, request) {
    const { memberId, friendId } = request;
    const friend = chat.people.byChatId(friendId);
    // The asker gets no sign of it when the other is unknown or has black-listed them.
    if (!friend || chat.relations.get(friendId, memberId)?.status === "B") return;
    if (friend.manner === "has black-listed everybody") return;
    tellBoth(chat, request);
    // Nobody answers by program here, so the request waits for the other's own decision.
    if (!friend.answers) return chat.requestFriendship(memberId, friendId, request.leaveMessage);
    // The asker has seen the request go out, and nothing follows.
    if (friend.manner === "keeps silent") return;
    chat.later(1500, () => {
      if (friend.manner === "refuses") {
        const refusal = { memberId: friendId, friendId: memberId, type: "refuseSubscribeRoster" };
        return tellBoth(chat, { requestId: "", ...refusal });
      }
      const type = "agreeSubscribeRoster";
      // Friendship comes before the greeting: mayWrite wants "A" on both sides.
      befriend(chat, { requestId: "", memberId: friendId, friendId: memberId, type });
      chat.say(friendId, memberId, "P", "เราเป็นเพื่อนกันแล้ว มาคุยกันเถอะ 😊");
    });
  },
  agreeSubscribeRoster(chat, request) {
    befriend(chat, request);
    const { memberId, friendId } = request;
    if (chat.people.byChatId(friendId)?.answers) {
      chat.later(1000, () => chat.say(friendId, memberId, "P", "ขอบคุณที่รับเป็นเพื่อนนะ 🎉"));
    } else {
      // Whoever has asked hears of it, and both have the other among their chats.
      chat.say(memberId, friendId, "P", JSON.stringify({ C: "S", T: "เป็นเพื่อนกันแล้ว คุยกันได้เลย" }));
    }
  },
  refuseSubscribeRoster: tellBoth,
  // The entries stay with "N" instead of being deleted, so a query for everybody still tells
  // phones that the friendship is over.
  unSubscribeRoster(chat, request) {
    chat.relations.set(request.memberId, request.friendId, { status: "N" });
    chat.relations.set(request.friendId, request.memberId, { status: "N" });
    tellBoth(chat, request);
  },
  addBlack(chat, request) {
    chat.relations.blackList(request.memberId, request.friendId);
    tellBoth(chat, request);
  },
  delBlack(chat, request) {
    // Whoever was a friend before the black list is one again, as blackList kept the "A".
    chat.relations.forgive(request.memberId, request.friendId);
    tellBoth(chat, request);
  },
  updateFriendNikeName(chat, request) {
    // Belongs to this member's entry alone; the friend's own nick stays.
    chat.relations.set(request.memberId, request.friendId, { nickName: request.nikeName });
    tellBoth(chat, request);
  },
  H(chat, request) {
    chat.people.rename(request.memberId, request.nikeName, request.avatar);
    tellBoth(chat, request);
  },
  T(chat, request) {
    chat.relations.set(request.memberId, request.friendId, { top: request.top });
    // Only the member hears of it, as the other's entry is untouched.
    chat.send(request.memberId, {
      memberRosterResponse: { ...request, createdTime: "0", lastModifiedTime: "0" },
    });
  },
};

/**
 * The sender's id is put in last and so replaces any memberId in the packet. Unknown types do
 * nothing.
 */
export const rosterCommand = (chat: ChatServer, from: string, request: MemberRosterRequest) =>
  commands[request.type ?? ""]?.(chat, { ...request, memberId: from });

export function rosterQuery(
  chat: ChatServer,
  from: string,
  request: MemberRosterQueryRequest,
): void {
  const { requestId, queryKey, queryValue, deviceId, count, lastId } = request;
  // An unknown person gives an empty list.
  const found =
    queryKey === "refresh"
      ? [chat.relations.record(from, queryValue ?? "") ?? []].flat()
      : chat.relations.records(from, queryKey === "blackList" ? "B" : undefined);
  // Only a query without a key is paged. With 25 entries and a count of 10, the first page ends
  // with the tenth id; sent back as lastId, it starts the next page at the eleventh.
  const { page, ...more } = queryKey
    ? { page: found, hasNext: false }
    : pageOf(found, ({ id }) => id, lastId, count);
  chat.send(from, {
    memberRosterQueryResponses: {
      requestId,
      memberId: from,
      queryKey,
      queryValue,
      deviceId,
      count,
      ...more,
      memberRosterQueryResponse: page,
    },
  });
}
