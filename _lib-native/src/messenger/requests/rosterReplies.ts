/*
 * Takes in the pages of people with which the server answers roster queries. Answers with the key
 * "mobile" or "blackList" go straight into their cells; others must belong to this device and are
 * written to the Roster table. Each page names the last id for the request of the next, and the
 * roster lists are flushed only once the last page is stored.
 */
import { log } from "../../log/log";
import { eachReadable } from "../connection/eachReadable";
import { getNabriId } from "../connection/mqttData";
import { isForThisDevice, ownDeviceRequest } from "../connection/ownRequest";
import type { Publish } from "../connection/publish";
import { databaseCallback } from "../database/databaseCallback";
import { rosterQueryResponseToRosterRealm } from "../database/rowConverters";
import type { Store } from "../database/store";
import type {
  MemberRosterQueryResponse,
  MemberRosterQueryResponses,
} from "../protocol/packets.generated";
import {
  flushFriendGroupList,
  flushRosterItem,
  flushRosterItemByRosterId,
  flushRosterItems,
  flushRosterList,
} from "../rosters/flushRosters";
import { queryRosterItemByRosterId } from "../rosters/rosterRows";
import { saveRoster, updatePerson } from "../rosters/saveRoster";
import { flushSubscriptionList } from "./flushSubscriptions";
import { rememberUnknown } from "./refreshRoster";
import { setBlackResult, setSearchResult } from "./rosterCells";

const PAGE = 10;

export function receivedRosterQueryResponses(
  reply: MemberRosterQueryResponses,
  publish: Publish,
): void {
  if (reply.queryKey === "mobile") return setSearchResult(reply);
  if (reply.queryKey === "blackList") return setBlackResult(reply);
  // From here on an answer changes stored rows, which those for the two cells above do not.
  if (!isForThisDevice(reply)) return;

  const hasNew = databaseCallback((database) =>
    savePeople(database, reply.memberRosterQueryResponse),
  );
  // A request is listed only once the row of its person is stored.
  if (hasNew) void flushSubscriptionList();

  if (reply.hasNext) {
    const { lastId } = reply;
    void publish({ memberRosterQueryRequest: { ...ownDeviceRequest(), count: PAGE, lastId } });
    return;
  }
  void flushRosterList();
  void flushFriendGroupList();
  if (reply.queryKey === "refresh" && reply.queryValue) afterRefresh(reply.queryValue);
  // Chats are called by what the phone had missed, too.
  else void flushRosterItems();
}

/** Writes a page of people, and tells whether there was a new one among them. */
function savePeople(database: Store, people: MemberRosterQueryResponse[]): boolean {
  let hasNew = false;
  database.write(() =>
    eachReadable(people, (person) => {
      // False means that no row matched, so the person is inserted and counts as new.
      if (updatePerson(database, person)) return;
      saveRoster(database, rosterQueryResponseToRosterRealm(person));
      hasNew = true;
    }),
  );
  return hasNew;
}

function afterRefresh(chatId: string): void {
  // The page is written by now, so an id still without a row got none from this answer.
  if (databaseCallback((database) => !database.exists("Roster", { rosterId: chatId }))) {
    rememberUnknown(chatId);
  }
  void flushRosterItemByRosterId(chatId);
  const row = queryRosterItemByRosterId(chatId);
  // For an id without a stored row this is a fresh record, whose new id matches no cached item.
  if (row) void flushRosterItem(row.id);
  log.info("roster-handler", `${getNabriId()}刷新用户${chatId}信息, 清除缓存`);
}
