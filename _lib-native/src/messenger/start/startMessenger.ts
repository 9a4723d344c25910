/*
 * Registers the messenger's reply handlers, its clean-up for a leaving member and its shut-down
 * work with the modules that call them later. Control therefore runs backwards from here: the
 * connection and lifecycle code call functions they never import, and this is the place where both
 * sides meet.
 */
import { onMemberLeft } from "../../user/currentUser";
import { flushAllRedPackageQuery } from "../../wallet/flushRedPackets";
import { enableDeviceInfo } from "../connection/deviceInfo";
import { setConnectionHandlers } from "../connection/handlers";
import { flushAllGroupQuery } from "../groups/flushGroups";
import { receiveGroupConfigResponse } from "../groups/groupEvents";
import { receivedGroupQueryResponses, receiveGroupMemberQueryResponse } from "../groups/groupPages";
import { setShutDownFlushes } from "../lifecycle/shutDownFlushes";
import { leaveSystem } from "../lifecycle/system";
import {
  enableHistoryMessage,
  receivedHistoryMemberMessageResponses,
  receivedLiveMessages,
} from "../messages/historySync";
import {
  receivedMementActionResponses,
  receivedMementInfoResponses,
  receivedMementVelkoResponses,
  receivedQueryMementResponses,
} from "../moments/momentReplies";
import { receivedRecommendUserResponse } from "../recommendations/recommendedUsers";
import { flushAllSubscriptionQuery } from "../requests/flushSubscriptions";
import { refreshRoster } from "../requests/refreshRoster";
import { receivedRosterResponses } from "../requests/relationEvents";
import { receivedRosterQueryResponses } from "../requests/rosterReplies";
import { flushAllRosterQuery } from "../rosters/flushRosters";

/**
 * Joins the messenger's parts, before the first member's messenger opens. The handlers publish through
 * the connection that calls them, so neither can import the other.
 */
export function startMessenger(): void {
  // The keys are the names under which the connection looks up its handlers, so renaming an import
  // must leave its key alone. Live messages show this: their key differs from the function
  // `receivedLiveMessages`, while history replies have a handler of their own.
  setConnectionHandlers({
    enableDeviceInfo,
    receivedGroupQueryResponses,
    receivedMemberMessageResponses: receivedLiveMessages,
    receivedRosterQueryResponses,
    receivedRosterResponses,
    receivedHistoryMemberMessageResponses,
    receivedQueryMementResponses,
    receivedMementInfoResponses,
    receivedMementActionResponses,
    receivedMementVelkoResponses,
    receiveGroupConfigResponse,
    receiveGroupMemberQueryResponse,
    receivedRecommendUserResponse,
    enableHistoryMessage,
    refreshRoster,
  });
  // The function is handed over uncalled; it is meant for the moment a member leaves, not for
  // start-up.
  onMemberLeft(leaveSystem);
  // These too are passed as functions, so the lifecycle code needs no import from rosters,
  // requests, groups or the wallet.
  setShutDownFlushes([
    flushAllRosterQuery,
    flushAllSubscriptionQuery,
    flushAllGroupQuery,
    flushAllRedPackageQuery,
  ]);
}
