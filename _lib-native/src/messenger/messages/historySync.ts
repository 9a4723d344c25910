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
} from "../protocol/packets.generated";
import { flushRosterList } from "../rosters/flushRosters";
import { receivedMemberMessageResponses } from "./receiveMessages";
import { forgetGap, isSyncWhole } from "./syncGaps";

export const HISTORY_MESSAGE_COUNT_PER_QUERY = 7;
const PAGE = 10;
const PAGE_DELAY = 500;

let nextPage: ReturnType<typeof setTimeout> | undefined;
let asked: string | undefined;
/**
 * The newest message that the server has told of, by the server's clock: by the phone's own, which may
 * be ahead, the next sync would pass over what comes until then.
 */
let newest = 0;
/** Questions of former connections: what came since is not in their answers. */
const outdated = new Set<string>();

function ask(request: HistoryMemberMessageRequest, publish: Publish): void {
  asked = request.requestId;
  void publish({ historyMemberMessageRequest: request });
}

/** Asks for all messages since the last sync that was whole. */
export function enableHistoryMessage(publish: Publish): void {
  clearTimeout(nextPage);
  if (asked) outdated.add(asked);
  forgetGap();
  const since = databaseCallback(
    (database) => database.get(LastSyncTimeSchema.name, HISTORY)?.lastModifiedTime.getTime() ?? 0,
  );
  if (since === undefined) return;
  newest = since;
  const countDay = HISTORY_MESSAGE_COUNT_PER_QUERY;
  ask({ ...ownDeviceRequest(), countDay, lastModifiedTime: String(since), count: PAGE }, publish);
}

export function receivedHistoryMemberMessageResponses(
  reply: HistoryMemberMessageResponse,
  publish: Publish,
): void {
  if (!isForThisDevice(reply)) return;
  const isOutdated = outdated.has(reply.requestId);
  if (!isOutdated) {
    newest = Math.max(
      newest,
      ...reply.memberMessageResponse.map(({ createdTime }) => Number(createdTime) || 0),
    );
  }
  try {
    if (reply.memberMessageResponse.length) receivedMemberMessageResponses(reply, publish);
    if (!reply.hasNext && !isOutdated && isSyncWhole()) {
      const lastModifiedTime = Math.min(newest, Date.now());
      const isFirst = !hasHistory();
      databaseCallback((database) =>
        database.upsert(LastSyncTimeSchema.name, { id: HISTORY, lastModifiedTime }),
      );
      // A chat list that is still empty can say so now.
      if (isFirst) void flushRosterList();
    }
  } catch {
    // The page is noted as a gap; the ones behind it are still worth having.
  }
  if (reply.hasNext && !isOutdated) askForNextPage(reply, publish);
}

function askForNextPage(reply: HistoryMemberMessageResponse, publish: Publish): void {
  const { memberId, count, lastId, lastModifiedTime, deviceId } = reply;
  const member = getNabriId();
  clearTimeout(nextPage);
  nextPage = setTimeout(() => {
    // Another member may have taken the phone meanwhile.
    if (getNabriId() !== member) return;
    const requestId = newObjectId();
    ask({ requestId, memberId, count, lastId, lastModifiedTime, deviceId }, publish);
  }, PAGE_DELAY);
}
