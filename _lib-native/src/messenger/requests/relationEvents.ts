/*
 * Reacts to relation events from the server by type. Most of them only trigger a query for the
 * current record, whose answer then updates the rows; a friend request is stored at once, and a
 * pin is written straight to the roster row. Types without a case are ignored.
 */
import { log } from "../../log/log";
import { getNabriId } from "../connection/mqttData";
import type { Publish } from "../connection/publish";
import { databaseCallback } from "../database/databaseCallback";
import { memberRosterResponseToSubscriptionRealm } from "../database/rowConverters";
import type { MemberRosterResponse } from "../protocol/packets.generated";
import { flushRosterList } from "../rosters/flushRosters";
import { flushSubscriptionList } from "./flushSubscriptions";
import { savePendingRequest } from "./pendingRequests";
import { refreshBlackList, refreshRoster } from "./refreshRoster";
import { setRosterSubscribe } from "./rosterCells";

const tag = "roster-change-handler";

/** Something has changed between the member and somebody else. */
export function receivedRosterResponses(event: MemberRosterResponse, publish: Publish): void {
  // An event with a message goes to the cell and no further: even a `subscribeRoster` is then not
  // stored as a request.
  if (event.message) return setRosterSubscribe(event);
  const { type, memberId, friendId } = event;
  const self = getNabriId();
  switch (type) {
    case "subscribeRoster":
      // The member's own request comes back as an event as well and must not wait for the member's
      // own answer.
      if (memberId !== self) friendRequest(event, publish);
      return;
    case "agreeSubscribeRoster":
    case "refuseSubscribeRoster":
    case "unSubscribeRoster":
    case "updateFriendNikeName":
      log.info(
        tag,
        `${type}, 刷新对方的信息, loginId=${self}, 申请Id=${friendId}, 被申请Id=${memberId}`,
      );
      // Either side may have acted, so the id that is not the member's own is looked up.
      return refreshRoster(memberId === self ? friendId : memberId, publish);
    case "addBlack":
    case "delBlack":
      refreshBlackList(friendId, publish);
      return refreshRoster(friendId, publish);
    case "T":
      // An absent `top` leaves the row as it is, while false takes the pin away.
      if (memberId === self && event.top !== undefined) pinned(friendId, event.top);
  }
}

function friendRequest(event: MemberRosterResponse, publish: Publish): void {
  const { memberId } = event;
  const self = getNabriId();
  log.info(tag, `${self}收到${memberId}的添加好友申请`);
  databaseCallback((database) => {
    const pending = database.find("Subscription", { rosterId: memberId, result: null });
    log.debug(tag, `获取申请表中${memberId}的记录`, JSON.stringify(pending));
    // False means that an earlier request of this person still waits, so a repeated event neither
    // asks for the person nor refreshes the list again.
    if (!savePendingRequest(database, memberRosterResponseToSubscriptionRealm(event))) return;
    refreshRoster(memberId, publish);
    void flushSubscriptionList();
    log.info(tag, `刷新用户${memberId}申请${self}好友的记录`);
  });
}

function pinned(friendId: string, top: boolean): void {
  databaseCallback((database) =>
    database.update("Roster", { rosterId: friendId, type: "P" }, { top }),
  );
  void flushRosterList();
}
