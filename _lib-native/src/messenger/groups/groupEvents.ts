/*
 * Turns group events from the server into stored rows, refreshed queries and cells that the
 * screens follow. `receiveGroupConfigResponse` picks a handler by the event's letter and then
 * passes the same event to `tellOfGroup`, which may show a toast. Several handlers set the config
 * cell only when the event's `memberId` is the member's own, so that others' actions don't reach
 * the screens as if they were answers. Where the member list may have grown, the handler asks the
 * server for it, and the pages arrive separately.
 */
import { getNabriId } from "../connection/mqttData";
import type { Publish } from "../connection/publish";
import type { GroupConfigResponse, GroupQueryResponse } from "../protocol/packets.generated";
import { takeApplicants } from "../requests/applicants";
import {
  flushRosterItem,
  flushRosterItemByRosterId,
  flushRosterList,
} from "../rosters/flushRosters";
import { tellOfGroup, tellOfNewGroup } from "./broughtIn";
import { flushGroupMemberOne, flushGroupMembers } from "./flushGroups";
import { setGroupConfigData, setGroupInfoData } from "./groupCells";
import { publishGroupMemberQueryRequest } from "./groupQueries";
import {
  deleteRealmGroupMember,
  saveOrUpdateGroupsToRealm,
  updateRealmGroupMemberNick,
} from "./groupRows";

type EventHandler = (event: GroupConfigResponse, publish: Publish) => void;

/**
 * False for every id as long as the own id is not known.
 */
const isOwn = (chatId: string) => chatId === getNabriId();
const includesOwn = ({ members }: GroupConfigResponse) => members.some(isOwn);
const groupIdOf = (event: GroupConfigResponse) =>
  event.groupId ?? event.groupQueryResponse?.groupId ?? "";

/** Most events bring the group as it is after them; one that lacks it cannot be handled further. */
function groupOf(event: GroupConfigResponse): GroupQueryResponse {
  // Throwing ends the handler where it stands, and the toast after it is skipped too.
  if (!event.groupQueryResponse) throw new Error(`Event "${event.type}" came without its group.`);
  return event.groupQueryResponse;
}

const storeGroup = (event: GroupConfigResponse) => saveOrUpdateGroupsToRealm([groupOf(event)]);

/**
 * The same row is cached under two keys, its own id and its roster id, and both have to go stale
 * together.
 */
function flushGroupRow(event: GroupConfigResponse): void {
  void flushRosterItem(groupOf(event).id);
  void flushRosterItemByRosterId(groupIdOf(event), "G");
}

const askForMembers: EventHandler = (event, publish) =>
  void publishGroupMemberQueryRequest(publish, groupIdOf(event));

// In each handler the rows come first and the cell after them: the screens that follow the cell look
// for the rows.

const createGroupHandler: EventHandler = (event) => {
  // Unlike `groupOf`, this passes over an event without its group quietly: nothing is stored and
  // the cell stays as it was.
  if (!event.groupQueryResponse) return;
  storeGroup(event);
  setGroupConfigData(event);
  void flushRosterList();
};

const addGroupMemberHandler: EventHandler = (event, publish) => {
  const { authResult } = event;
  const isAdmitted = authResult === "agree_auto" || authResult === "agree_review";
  if (isAdmitted && includesOwn(event)) {
    storeGroup(event);
    flushGroupRow(event);
  }
  // After a review, the event matters to those listed in `members`; otherwise it matters to the
  // one whose action it was. If a friend adds the member with "agree_auto", `members` holds the
  // own id but `memberId` is the friend's, so the cell stays untouched and a toast tells of the
  // group instead.
  const concernsScreens =
    authResult === "agree_review"
      ? includesOwn(event)
      : (authResult === "agree_auto" || authResult === "pending_review") && isOwn(event.memberId);
  if (concernsScreens) setGroupConfigData(event);
  // A friend has invited the member: no screen waits for that.
  else if (isAdmitted && includesOwn(event)) tellOfNewGroup(event);
  askForMembers(event, publish);
};

const removeGroupMemberHandler: EventHandler = (event) => {
  const groupId = groupIdOf(event);
  // The group's own row is written only when the member is among those removed; for the others,
  // just the memberships change.
  if (includesOwn(event)) {
    storeGroup(event);
    flushGroupRow(event);
  }
  for (const memberId of event.members) {
    deleteRealmGroupMember(groupOf(event).groupId, memberId);
    void flushGroupMemberOne(groupId, getNabriId() ?? "");
  }
  // Set for the one who did the removing. A removed member learns of it through the stored row.
  if (isOwn(event.memberId)) setGroupConfigData(event);
  void flushGroupMembers(groupId);
};

const authGroupMemberHandler: EventHandler = (event, publish) => {
  // Only a pending review under the member's own id yields applicants; the member list is asked
  // for in any case.
  if (isOwn(event.memberId) && event.authResult === "pending_review") {
    takeApplicants(groupOf(event), event.members, publish);
  }
  askForMembers(event, publish);
};

const updateSubjectHandler: EventHandler = (event) => {
  storeGroup(event);
  if (isOwn(event.memberId)) setGroupConfigData(event);
  flushGroupRow(event);
  void flushRosterList();
};

/**
 * The cell is set whoever wrote the bulletin, unlike with a new subject.
 */
const updateBulletinHandler: EventHandler = (event) => {
  storeGroup(event);
  setGroupConfigData(event);
  void flushRosterItemByRosterId(groupIdOf(event), "G");
};

const updateNickHandler: EventHandler = (event) => {
  const groupId = groupIdOf(event);
  // Only the membership row changes, so this event may come without its group as long as it has a
  // `groupId`.
  updateRealmGroupMemberNick(groupId, event.memberId, event.groupNick);
  setGroupConfigData(event);
  void flushGroupMembers(groupId);
  void flushGroupMemberOne(groupId, event.memberId);
};

const groupDismissHandler: EventHandler = (event) => {
  storeGroup(event);
  setGroupConfigData(event);
  void flushRosterList();
  flushGroupRow(event);
  void flushGroupMemberOne(groupIdOf(event), event.memberId);
};

const groupQuitHandler: EventHandler = (event) => {
  const groupId = groupIdOf(event);
  storeGroup(event);
  flushGroupRow(event);
  deleteRealmGroupMember(groupId, event.memberId);
  // Everybody's member list is refreshed, but only the one who quit gets the event in the cell.
  if (isOwn(event.memberId)) setGroupConfigData(event);
  void flushGroupMemberOne(groupId, event.memberId);
  void flushGroupMembers(groupId);
};

const topGroupHandler: EventHandler = (event) => {
  storeGroup(event);
  void flushRosterList();
};

const updateGroupConfigHandler: EventHandler = (event) => {
  storeGroup(event);
  flushGroupRow(event);
};

const groupInfoHandler: EventHandler = (event) => {
  // Nothing is stored, since the member may merely be looking at the group. The number of people
  // travels in the event's `bulletin`, and the picture in `avatar`.
  const group = groupOf(event);
  setGroupInfoData({
    groupId: group.groupId,
    groupNick: group.avatar,
    subject: group.subject,
    numberPeople: event.bulletin,
    subscribe: group.subscribe,
    config: group.config,
  });
};

const handlers = new Map<string, EventHandler>([
  ["a", createGroupHandler],
  ["b", addGroupMemberHandler],
  ["c", removeGroupMemberHandler],
  ["d", authGroupMemberHandler],
  ["e", updateSubjectHandler],
  ["f", updateBulletinHandler],
  ["g", updateNickHandler],
  ["k", groupDismissHandler],
  ["l", groupQuitHandler],
  ["T", topGroupHandler],
  ["m", updateGroupConfigHandler],
  ["s", groupInfoHandler],
]);

/** Something has happened in a group; its letter says what. */
export function receiveGroupConfigResponse(publish: Publish, event: GroupConfigResponse): void {
  // An event with an unknown letter has no handler and changes no rows.
  handlers.get(event.type)?.(event, publish);
  // Has to come after the handler, because it compares the cell with this very event to see
  // whether a screen has already taken it.
  tellOfGroup(event);
}
