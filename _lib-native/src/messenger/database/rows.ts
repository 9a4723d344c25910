import type { ObjectId } from "./objectId";

/** A contact or a group of the member. */
export interface Roster {
  id: ObjectId;
  /** Chat id of the person or of the group. */
  rosterId: string;
  /** "P" person, "G" group. */
  type: string;
  /** "A" a friend, or a group the member belongs to; "B" black-listed; anything else neither. */
  status?: string;
  createdTime: Date;
  lastModifiedTime: Date;
  mobile?: string;
  nick?: string;
  avatar?: string;
  /** Pinned at the top of the chat list. */
  top?: boolean;
  subject?: string;
  bulletin?: string;
  ownerId?: string;
  remark?: string;
  birthday?: string;
  email?: string;
  /** A row that has one is listed in the chat list. */
  lastMessageId?: ObjectId;
  lastMessageTime?: Date;
  newMessageCount: number;
  /** Body text of the newest message. */
  lastMessage?: string;
  /** The name the member gave this contact. */
  nickName?: string;
  replied?: boolean;
  /** Settings of the group as JSON text. */
  groupConfig?: string;
}

/** A chat message, sent or received. */
export interface Message {
  /** The client id that the sending phone made. */
  id: ObjectId;
  /** Set from the server's copy; a row that has it is delivered. */
  serverId?: ObjectId;
  createdTime: Date;
  /** Channel name of the chat. */
  channel: string;
  fromId: string;
  text?: string;
  /** The message body as JSON text. */
  body: string;
  /** Kind letter of the body. */
  contentType: string;
  /** Send state of an own message. */
  status?: string;
  sendTime?: Date;
  deleted?: boolean;
}

export interface GroupMembership {
  id: ObjectId;
  groupId: string;
  memberId: string;
  createdTime: Date;
  lastModifiedTime: Date;
  /** "A" in the group, "N" removed or left. */
  subscribe: string;
  groupNick?: string;
  inviter?: string;
  isAdmin?: boolean;
  isOwner?: boolean;
}

/** A friend request or a request to join a group; pending while it has no `result`. */
export interface Subscription {
  id: ObjectId;
  /** The applicant's chat id; for a group, the group's chat id, "_" and the applicant's. */
  rosterId: string;
  /** "P" friend request, "G" request to join a group. */
  type: string;
  result?: string;
  leaveMessage?: string;
  createdTime: Date;
}

export interface LastSyncTime {
  /** The synced stream. */
  id: string;
  lastModifiedTime: Date;
}

/** A message that the member deleted: its copies are not taken in again. */
export interface Deletion {
  /** The message's id, "_" and its sender's; the id alone where the message was not stored. */
  id: string;
  /** Whether the broker has taken the delete command. */
  sent: boolean;
}

export interface RowTypes {
  Roster: Roster;
  Message: Message;
  GroupMembership: GroupMembership;
  Subscription: Subscription;
  LastSyncTime: LastSyncTime;
  Deletion: Deletion;
}
export type RowType = keyof RowTypes;
