/*
 * Describes the table of each row type: the kind of its columns, which may be unset, what fills a
 * missing one and which indexes it has. The mapped types tie each description to its interface in
 * `rows`, so a field added there without a column here does not compile. `schemas` gathers them by
 * name.
 */
import { newObjectId } from "./objectId";
import type { RowType, RowTypes } from "./rows";

export type ColumnKind = "objectId" | "text" | "date" | "boolean" | "integer";

export interface Column {
  kind: ColumnKind;
  optional?: true;
  /** Fills the column of a new row that comes without it. */
  default?: () => unknown;
}

/**
 * Date is asked for first, and whatever is no date, boolean or number counts as a string. An
 * `ObjectId` is a plain string to the compiler, so it cannot tell "text" from "objectId": that
 * choice has to be made with care.
 */
type KindOf<Value> = Value extends Date
  ? "date"
  : Value extends boolean
    ? "boolean"
    : Value extends number
      ? "integer"
      : "text" | "objectId";

/**
 * `-?` demands a column even for an optional field, and `optional` must be true exactly where the
 * field may be undefined.
 */
export interface Schema<Name extends RowType = RowType> {
  name: Name;
  columns: {
    [Field in keyof RowTypes[Name]]-?: Column & {
      kind: KindOf<NonNullable<RowTypes[Name][Field]>>;
    } & (undefined extends RowTypes[Name][Field] ? { optional: true } : { optional?: undefined });
  };
  /** Columns that queries select by, beside the primary key `id`. */
  indexes: (keyof RowTypes[Name] & string)[][];
}

/**
 * `as const` keeps each kind a literal; widened to string, it would not fit `ColumnKind`.
 */
const objectId = { kind: "objectId" } as const;
const text = { kind: "text" } as const;
const date = { kind: "date" } as const;
const optionalId = { kind: "objectId", optional: true } as const;
const optionalText = { kind: "text", optional: true } as const;
const optionalDate = { kind: "date", optional: true } as const;
const optionalFlag = { kind: "boolean", optional: true } as const;
/**
 * A function, so that each row gets the time of its own insertion and not that of loading the
 * module.
 */
const now = () => new Date();

/**
 * `rosterId` and `type` have neither a default nor `optional`, so a new row cannot do without
 * them.
 */
export const RosterSchema: Schema<"Roster"> = {
  name: "Roster",
  columns: {
    id: { kind: "objectId", default: newObjectId },
    rosterId: text,
    type: text,
    status: optionalText,
    createdTime: { kind: "date", default: now },
    lastModifiedTime: { kind: "date", default: now },
    mobile: optionalText,
    nick: optionalText,
    avatar: optionalText,
    top: optionalFlag,
    subject: optionalText,
    bulletin: optionalText,
    ownerId: optionalText,
    remark: optionalText,
    birthday: optionalText,
    email: optionalText,
    lastMessageId: optionalId,
    lastMessageTime: optionalDate,
    newMessageCount: { kind: "integer", default: () => 0 },
    lastMessage: optionalText,
    nickName: optionalText,
    replied: optionalFlag,
    groupConfig: optionalText,
  },
  indexes: [["rosterId", "type"], ["mobile"], ["nick"]],
};

/**
 * The id has no default, since it comes with the message. Ids begin with their second, so the
 * index on channel and id gives one chat's messages roughly in order of time.
 */
export const MessageSchema: Schema<"Message"> = {
  name: "Message",
  columns: {
    id: objectId,
    serverId: optionalId,
    createdTime: date,
    channel: text,
    fromId: text,
    text: optionalText,
    body: text,
    contentType: text,
    status: optionalText,
    sendTime: optionalDate,
    deleted: optionalFlag,
  },
  indexes: [["channel", "id"]],
};

export const GroupMembersSchema: Schema<"GroupMembership"> = {
  name: "GroupMembership",
  columns: {
    id: objectId,
    groupId: text,
    memberId: text,
    createdTime: date,
    lastModifiedTime: date,
    subscribe: text,
    groupNick: optionalText,
    inviter: optionalText,
    isAdmin: optionalFlag,
    isOwner: optionalFlag,
  },
  indexes: [["groupId", "memberId"]],
};

export const SubscriptionSchema: Schema<"Subscription"> = {
  name: "Subscription",
  columns: {
    id: { kind: "objectId", default: newObjectId },
    rosterId: text,
    type: text,
    result: optionalText,
    leaveMessage: optionalText,
    createdTime: date,
  },
  indexes: [["rosterId"]],
};

/**
 * The id names a stream and is therefore text, not an object id. Lookups go by the primary key, so
 * no index is needed.
 */
export const LastSyncTimeSchema: Schema<"LastSyncTime"> = {
  name: "LastSyncTime",
  columns: { id: text, lastModifiedTime: date },
  indexes: [],
};

export const DeletionSchema: Schema<"Deletion"> = {
  name: "Deletion",
  columns: { id: text, sent: { kind: "boolean" } },
  indexes: [],
};

/**
 * The mapped type demands an entry for every row type and refuses a schema that stands under
 * another's name.
 */
export const schemas: { [Name in RowType]: Schema<Name> } = {
  Roster: RosterSchema,
  Message: MessageSchema,
  GroupMembership: GroupMembersSchema,
  Subscription: SubscriptionSchema,
  LastSyncTime: LastSyncTimeSchema,
  Deletion: DeletionSchema,
};
