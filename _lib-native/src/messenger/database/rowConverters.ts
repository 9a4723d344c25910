/*
 * Translates between the server's packets and the rows of the database. Incoming records have
 * their ids brought to lower case and their times made dates, and fields that the server left out
 * stay undefined, which an upsert passes over. Requests to be friends or to join a group carry no
 * id of their own here, so those rows are made with a new one. The one way out is
 * `messageRealmToMessage`, which builds the request to send from a stored message.
 */
import { getChannelName, getChannelRosterId, getChannelType } from "../body/channelName";
import { getMessageBodyFromBody } from "../body/messageBody";
import type {
  GroupMemberQueryResponse,
  GroupQueryResponse,
  MemberMessageRequest,
  MemberMessageResponse,
  MemberRosterQueryResponse,
  MemberRosterResponse,
} from "../protocol/packets.generated";
import { toDate } from "./columns";
import { ADMIN_ROLE, OWNER_ROLE } from "./groupRoles";
import { isObjectId, newObjectId, toObjectId } from "./objectId";
import type { GroupMembership, Message, Roster, Subscription } from "./rows";

// Each throws where the record's id or time is none; such a record is left out by itself.

const text = (value: unknown) =>
  typeof value === "string" || typeof value === "number" ? String(value) : undefined;

/**
 * The row's id is the client id, so the server's copy of an own message meets the row that the
 * phone already stored. Text and kind are taken out of the body: a `T` of 12 is stored as "12",
 * one that is neither text nor number is left unset, and a missing `C` gives "".
 */
export function memberMessageResponseToMessageRealm(message: MemberMessageResponse): Message {
  const body = getMessageBodyFromBody(message.body);
  const id = toObjectId(message.clientId);
  return {
    id,
    // What comes from the server is delivered, whatever it calls the message.
    serverId: isObjectId(message.serverId) ? toObjectId(message.serverId) : id,
    createdTime: toDate(message.createdTime),
    channel: getChannelName(message.channelId, message.channelType),
    fromId: message.fromId,
    text: text(body?.T),
    body: message.body,
    contentType: text(body?.C) ?? "",
    // Only a deletion says something: the member's own may be on its way to the server.
    deleted: message.deleted || undefined,
  };
}

export function messageRealmToMessage(
  message: Pick<Message, "id" | "fromId" | "channel" | "body">,
): MemberMessageRequest {
  // Recipient and channel are the same chat id, taken back out of the channel name.
  const rosterId = getChannelRosterId(message.channel);
  return {
    clientId: message.id,
    fromId: message.fromId,
    toId: rosterId,
    channelId: rosterId,
    channelType: getChannelType(message.channel),
    body: message.body,
  };
}

/**
 * Without the count of new messages, so that an upsert leaves the count of a known chat alone and
 * a new row starts at its default of 0.
 */
type NewRoster = Omit<Roster, "newMessageCount">;

export const groupQueryResponseToRosterRealm = (group: GroupQueryResponse): NewRoster => ({
  id: toObjectId(group.id),
  rosterId: group.groupId,
  type: "G",
  status: group.subscribe,
  createdTime: toDate(group.createdTime),
  lastModifiedTime: toDate(group.lastModifiedTime),
  subject: group.subject,
  avatar: group.avatar,
  bulletin: group.bulletin,
  ownerId: group.ownerId,
  top: group.top,
  groupConfig: group.config,
});

export function rosterQueryResponseToRosterRealm(member: MemberRosterQueryResponse): NewRoster {
  // The three fields of the last message go in together or not at all. Spreading `false` adds
  // nothing, so a record without a usable id and time leaves the stored last message as it is.
  const hasMessage = isObjectId(member.lastMessageId) && member.lastMessageTime !== undefined;
  return {
    id: toObjectId(member.id),
    rosterId: member.rosterId,
    type: member.type,
    status: member.status,
    createdTime: toDate(member.createdTime),
    lastModifiedTime: toDate(member.lastModifiedTime),
    mobile: member.mobile,
    nick: member.nick,
    avatar: member.avatar,
    nickName: member.nickName,
    top: member.top,
    replied: member.replied,
    ...(hasMessage && {
      lastMessageId: toObjectId(member.lastMessageId!),
      lastMessageTime: toDate(member.lastMessageTime),
      lastMessage: member.lastMessage,
    }),
  };
}

/**
 * `result` is left out, which is what makes the request pending. Each call makes a new id, so
 * converting the same request twice gives two rows, not one.
 */
const pendingRequest = (rosterId: string, type: string, leaveMessage?: string): Subscription => ({
  id: newObjectId(),
  rosterId,
  type,
  leaveMessage,
  createdTime: new Date(),
});

export const memberRosterResponseToSubscriptionRealm = (
  event: MemberRosterResponse,
): Subscription => pendingRequest(event.memberId, "P", event.leaveMessage);

export const memberMessageResponseToSubscriptionRealm = (
  applicantId: string,
  leaveMessage?: string | number,
): Subscription => pendingRequest(applicantId, "P", text(leaveMessage));

/**
 * `rosterId` is stored as it comes, so the caller must already have joined the group's chat id and
 * the applicant's with "_".
 */
export const groupAuthMemberResponseToSubscriptionRealm = (
  _group: GroupQueryResponse,
  rosterId: string,
  leaveMessage: string,
): Subscription => pendingRequest(rosterId, "G", leaveMessage);

/**
 * Both role flags are always given as true or false. A member who is no longer admin thus has the
 * flag overwritten, where an undefined one would leave the old value standing.
 */
export const groupMemberQueryResponseToGroupMembersRealm = (
  member: GroupMemberQueryResponse,
): GroupMembership => ({
  id: toObjectId(member.id),
  groupId: member.groupId,
  memberId: member.memberId,
  createdTime: toDate(member.createdTime),
  lastModifiedTime: toDate(member.lastModifiedTime),
  subscribe: member.subscribe,
  groupNick: member.groupNick,
  inviter: member.inviter,
  isAdmin: member.role === ADMIN_ROLE,
  isOwner: member.role === OWNER_ROLE,
});
