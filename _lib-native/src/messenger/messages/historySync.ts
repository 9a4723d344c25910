import { getNabriId } from "../connection/mqttData";
import { isForThisDevice, ownDeviceRequest } from "../connection/ownRequest";
import type { Publish } from "../connection/publish";
import { databaseCallback } from "../database/databaseCallback";
import { hasHistory, HISTORY } from "../database/hasHistory";
import { newObjectId } from "../database/objectId";
import { LastSyncTimeSchema } from "../database/schemas";
import type {
  HistoryMemberMessageRequest,
  HistoryMemberMessageResponse,
  MemberMessageResponse,
  MemberMessageResponses,
} from "../protocol/packets.generated";
import { flushRosterList } from "../rosters/flushRosters";
import { receivedMemberMessageResponses } from "./receiveMessages";
import { forgetGap, isSyncWhole } from "./syncGaps";
import { syncedTimeOf } from "./syncedTime";

export const HISTORY_MESSAGE_COUNT_PER_QUERY = 7;
const PAGE = 10;
const PAGE_DELAY = 500;
/** So many messages that come by themselves make the phone ask whether one of them is missing. */
const LIVE_MESSAGES_PER_SYNC = 50;
/** An answer that takes longer got lost, and the sync with it. */
const ANSWER_LIMIT = 60_000;

let nextPage: ReturnType<typeof setTimeout> | undefined;
let asked: string | undefined;
/** Absent once the last page has come. */
let askedAt: number | undefined;
/**
 * The newest message that the server has told of, by the server's clock: by the phone's own, which may
 * be ahead, the next sync would pass over what comes until then.
 */
let newest = 0;
/** Where the pages of this sync have led to. */
const places = new Set<string>();
/** Questions of former syncs: what came since is not in their answers. */
const outdated = new Set<string>();
let liveMessages = 0;

const timeOf = ({ createdTime }: MemberMessageResponse) => Number(createdTime) || 0;

function ask(request: HistoryMemberMessageRequest, publish: Publish): void {
  asked = request.requestId;
  askedAt = performance.now();
  void publish({ historyMemberMessageRequest: request });
}

const isUnderWay = () => askedAt !== undefined && performance.now() - askedAt < ANSWER_LIMIT;

/**
 * Asks for all messages since the last sync that was whole. Only such a one moves that time: messages
 * that came by themselves, or before a cut, tell nothing about those between them.
 */
export function enableHistoryMessage(publish: Publish): void {
  clearTimeout(nextPage);
  if (asked) outdated.add(asked);
  askedAt = undefined;
  places.clear();
  liveMessages = 0;
  forgetGap();
  const since = databaseCallback((database) => {
    newest = database.get(LastSyncTimeSchema.name, HISTORY)?.lastModifiedTime.getTime() ?? 0;
    const time = syncedTimeOf(database);
    time.begin();
    return Math.max(newest, time.until);
  });
  if (since === undefined) return;
  const countDay = HISTORY_MESSAGE_COUNT_PER_QUERY;
  ask({ ...ownDeviceRequest(), countDay, lastModifiedTime: String(since), count: PAGE }, publish);
}

/** Takes in what comes by itself. One sync after the other keeps what the next one must ask for short. */
export function receivedLiveMessages(reply: MemberMessageResponses, publish: Publish): void {
  receivedMemberMessageResponses(reply, publish);
  liveMessages += reply.memberMessageResponse.length;
  databaseCallback((database) =>
    syncedTimeOf(database).hear(reply.memberMessageResponse.map(timeOf)),
  );
  if (liveMessages >= LIVE_MESSAGES_PER_SYNC && !isUnderWay()) enableHistoryMessage(publish);
}

export function receivedHistoryMemberMessageResponses(
  reply: HistoryMemberMessageResponse,
  publish: Publish,
): void {
  if (!isForThisDevice(reply)) return;
  const isOutdated = outdated.has(reply.requestId);
  if (!isOutdated) {
    newest = Math.max(newest, ...reply.memberMessageResponse.map(timeOf));
    if (!reply.hasNext) askedAt = undefined;
  }
  let isKnown = false;
  try {
    if (reply.memberMessageResponse.length) {
      isKnown = receivedMemberMessageResponses(reply, publish);
    }
    if (!reply.hasNext && !isOutdated && isSyncWhole()) {
      const lastModifiedTime = Math.min(newest, Date.now());
      const isFirst = !hasHistory();
      databaseCallback((database) => {
        database.upsert(LastSyncTimeSchema.name, { id: HISTORY, lastModifiedTime });
        syncedTimeOf(database).end();
      });
      // A chat list that is still empty can say so now.
      if (isFirst) void flushRosterList();
    }
  } catch {
    // The page is noted as a gap; the ones behind it are still worth having.
  }
  if (reply.hasNext && !isOutdated) askForNextPage(reply, publish, isKnown);
}

function askForNextPage(
  reply: HistoryMemberMessageResponse,
  publish: Publish,
  isKnown: boolean,
): void {
  const { memberId, count, lastId, lastModifiedTime, deviceId } = reply;
  const member = getNabriId();
  const place = `${lastId} ${lastModifiedTime}`;
  const isNewPlace = !places.has(place);
  places.add(place);
  clearTimeout(nextPage);
  nextPage = setTimeout(
    () => {
      // Another member may have taken the phone meanwhile.
      if (getNabriId() !== member) return;
      const requestId = newObjectId();
      ask({ requestId, memberId, count, lastId, lastModifiedTime, deviceId }, publish);
    },
    // What the phone has had long before must not keep the news behind it waiting.
    isKnown && isNewPlace ? 0 : PAGE_DELAY,
  );
}
