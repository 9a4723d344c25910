/*
 * Carries out what people ask of a group, with one function for each request type. groupCommand
 * founds a group for type "a"; for other types it finds the group and picks the function from a
 * table, where wrappers ignore people without the needed role. The functions change the Group
 * first and then call tell, which attaches the group as each receiver now sees it. Where people
 * leave, the receivers are listed beforehand, or those people would miss the event. A request to
 * join may pass through askOwner before it reaches admit.
 */
import type {
  GroupConfigRequest,
  GroupConfigResponse,
} from "../../_lib-native/src/messenger/protocol/packets.generated";
import type { ChatServer } from "./chatServer";
import type { Group } from "./groups";

type Command = (chat: ChatServer, group: Group, from: string, request: GroupConfigRequest) => void;
type Event = Partial<Omit<GroupConfigResponse, "groupQueryResponse">>;

/** Tells people of an event, each with the group as it is for them now. */
function tell(chat: ChatServer, group: Group, people: Iterable<string>, event: Event): void {
  // The Set sends one packet to a person who is listed twice.
  for (const chatId of new Set(people)) {
    // Later entries win: the event replaces the defaults above it, and the record is built anew
    // for each receiver because role, subscribe and top differ.
    chat.send(chatId, {
      groupConfigResponse: {
        requestId: "",
        memberId: "0",
        type: "",
        members: [],
        groupId: group.groupId,
        ...event,
        groupQueryResponse: group.record(chatId),
      },
    });
  }
}

function admit(chat: ChatServer, group: Group, from: string, event: Event): void {
  const members = event.members ?? [];
  // Whoever joins by themselves has no inviter.
  const inviter = members.includes(from) ? undefined : from;
  // Admitting comes before tell, so group.present already includes the new members and they hear
  // of it too.
  for (const chatId of members) group.admit(chatId, inviter);
  tell(chat, group, group.present, { memberId: from, type: "b", ...event });
  const names = members.map((chatId) => chat.people.byChatId(chatId)?.nick).join(", ");
  chat.announce(group, `${names} เข้าร่วมกลุ่มแล้ว`);
}

/** Who wants to join waits for the owner; one who lives in this program says yes after a while. */
function askOwner(chat: ChatServer, group: Group, from: string, members: string[]): void {
  const pending = { type: "b", authResult: "pending_review", memberId: from, members };
  tell(chat, group, [from], pending);
  const { ownerId } = group;
  if (chat.people.byChatId(ownerId)?.answers) {
    // The owner is passed as the one who acts, so the members' inviter becomes the owner, not the
    // person who asked.
    chat.later(1500, () => admit(chat, group, ownerId, { members, authResult: "agree_review" }));
    return;
  }
  // The spread comes first so that type and memberId can be replaced: the applicant saw type "b"
  // under their own id, the owner gets "d" under theirs.
  tell(chat, group, [ownerId], { ...pending, type: "d", memberId: ownerId });
  chat.requestReview(group, members);
}

const leadersOnly =
  (command: Command): Command =>
  (chat, group, from, request) => {
    // Anyone else is ignored without a reply. isLedBy takes in both the owner and admins who are
    // still in the group.
    if (group.isLedBy(from)) command(chat, group, from, request);
  };

const membersOnly =
  (command: Command): Command =>
  (chat, group, from, request) => {
    if (group.has(from)) command(chat, group, from, request);
  };

/**
 * Call this after the change: the fields repeat the request, but the attached record shows the
 * group's current state.
 */
const tellAll: Command = (chat, group, from, { requestId, type, subject, groupNick, top }) =>
  tell(chat, group, group.present, { requestId, memberId: from, type, subject, groupNick, top });

const commands: Record<string, Command> = {
  b(chat, group, from, { members }) {
    const joinsAlone = members.length === 1 && members[0] === from;
    // An outsider may bring in nobody but themselves; somebody in the group may bring in others.
    if (!group.has(from) && !joinsAlone) return;
    // With maxMember 200 and 199 present, one more makes 200 and passes, while two make 201 and
    // the whole request is refused.
    const isFull = group.present.length + members.length > group.settings.maxMember;
    if (isFull || group.status !== "A") {
      tell(chat, group, [from], {
        memberId: from,
        type: "b",
        members,
        authResult: "refuse_review",
      });
    } else if (group.settings.needApprove && !group.isLedBy(from)) {
      askOwner(chat, group, from, members);
    } else admit(chat, group, from, { members, authResult: "agree_auto" });
  },
  c: leadersOnly((chat, group, from, { members }) => {
    // Taken before the removal, so those who are removed are told as well.
    const people = group.present;
    for (const chatId of members) group.change(chatId, { subscribe: "N" });
    tell(chat, group, people, { memberId: from, type: "c", members });
  }),
  d: leadersOnly((chat, group, from, { members, authResult }) => {
    if (authResult === "agree") admit(chat, group, from, { members, authResult: "agree_review" });
    else {
      // The refusal has type "b", like the request it answers, and goes to the applicants alone.
      const refusal = { memberId: from, type: "b", members, authResult: "refuse_review" };
      tell(chat, group, members, refusal);
    }
  }),
  e: membersOnly((chat, group, from, request) => {
    // When modifySubject is on, renaming is left to leaders; when it is off, every member may do
    // it.
    if (group.settings.modifySubject && !group.isLedBy(from)) return;
    group.subject = request.subject ?? group.subject;
    tellAll(chat, group, from, request);
  }),
  f: leadersOnly((chat, group, from, request) => {
    // A missing bulletin clears the old one, whereas a missing subject in "e" leaves the old
    // subject in place.
    group.bulletin = request.bulletin ?? "";
    tellAll(chat, group, from, request);
  }),
  g: membersOnly((chat, group, from, request) => {
    group.change(from, { groupNick: request.groupNick });
    tellAll(chat, group, from, request);
  }),
  k(chat, group, from, { type }) {
    // Stricter than leadersOnly: an admin cannot end the group.
    if (from !== group.ownerId) return;
    const people = group.present;
    group.status = "D";
    for (const chatId of people) group.change(chatId, { subscribe: "N" });
    tell(chat, group, people, { memberId: from, type });
  },
  l: membersOnly((chat, group, from, { type }) => {
    // Listed before leaving, so the phone of the one who leaves gets the event too.
    const people = group.present;
    group.change(from, { subscribe: "N" });
    tell(chat, group, people, { memberId: from, type });
  }),
  m: leadersOnly((chat, group, from, request) => {
    // Settings are merged: {"needApprove":true} changes that one and leaves maxMember as it was.
    Object.assign(group.settings, JSON.parse(request.config ?? "{}"));
    tellAll(chat, group, from, request);
  }),
  s(chat, group, from, { requestId, type }) {
    // The number of members travels in this field.
    const bulletin = String(group.present.length);
    tell(chat, group, [from], { requestId, memberId: from, type, bulletin });
  },
  T: membersOnly((chat, group, from, { requestId, type, top }) => {
    // This belongs to one member's view of the group, so nobody else is told.
    group.change(from, { top });
    tell(chat, group, [from], { requestId, memberId: from, type, top });
  }),
};

export function groupCommand(chat: ChatServer, from: string, request: GroupConfigRequest): void {
  if (request.type === "a") {
    // An empty subject also gets the default name, which ?? would not do.
    const group = chat.groups.found(from, request.subject || "กลุ่มใหม่");
    // The founder is already in as owner; admitting them again would record them as their own
    // inviter.
    for (const chatId of request.members) if (chatId !== from) group.admit(chatId, from);
    tell(chat, group, group.present, { ...request, memberId: from, groupId: group.groupId });
    chat.announce(group, "สร้างกลุ่มแล้ว เริ่มคุยกันได้เลย");
    return;
  }
  const group = chat.groups.byId(request.groupId);
  if (group) commands[request.type]?.(chat, group, from, request);
}
