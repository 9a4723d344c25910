/*
 * Sets the contract between the connection and the code that acts on the server's packets, and
 * keeps the one set of handlers in a module variable. setConnectionHandlers must run before the
 * first packet arrives, since connectionHandlers throws until then. Dispatch fetches the set
 * through it for each packet.
 */
import type {
  DeviceInfoResponse,
  GroupConfigResponse,
  GroupMemberQueryResponses,
  GroupQueryResponses,
  HistoryMemberMessageResponse,
  MemberMessageResponses,
  MemberRosterQueryResponses,
  MemberRosterResponse,
  MomentActionResponse,
  MomentInfoResponse,
  MomentVelkoResponse,
  QueryMomentInfoResponse,
  RecommendUserResponse,
} from "../protocol/packets.generated";
import type { Publish } from "./publish";

/**
 * The two argument orders in use. A handler must be declared with the one that dispatch calls it
 * with.
 */
type PublishFirst<Reply> = (publish: Publish, reply: Reply) => unknown;
type ReplyFirst<Reply> = (reply: Reply, publish: Publish) => unknown;

/** What the rest of the engine does with the server's packets, and what it asks at every connect. */
export interface ConnectionHandlers {
  enableDeviceInfo: PublishFirst<DeviceInfoResponse>;
  receivedGroupQueryResponses: PublishFirst<GroupQueryResponses>;
  receivedMemberMessageResponses: ReplyFirst<MemberMessageResponses>;
  receivedRosterQueryResponses: ReplyFirst<MemberRosterQueryResponses>;
  receivedRosterResponses: ReplyFirst<MemberRosterResponse>;
  receivedHistoryMemberMessageResponses: ReplyFirst<HistoryMemberMessageResponse>;
  receivedQueryMementResponses: ReplyFirst<QueryMomentInfoResponse>;
  receivedMementInfoResponses: ReplyFirst<MomentInfoResponse>;
  receivedMementActionResponses: ReplyFirst<MomentActionResponse>;
  receivedMementVelkoResponses: ReplyFirst<MomentVelkoResponse>;
  receiveGroupConfigResponse: PublishFirst<GroupConfigResponse>;
  receiveGroupMemberQueryResponse: PublishFirst<GroupMemberQueryResponses>;
  receivedRecommendUserResponse: PublishFirst<RecommendUserResponse>;
  /**
   * Takes no reply, because no packet triggers it; dispatch calls neither this nor
   * `refreshRoster`.
   */
  enableHistoryMessage: (publish: Publish) => unknown;
  refreshRoster: (chatId: string | undefined, publish: Publish) => unknown;
}

let handlers: ConnectionHandlers | undefined;

/** Handed over at start, because the handlers themselves publish through the connection. */
export const setConnectionHandlers = (all: ConnectionHandlers) => void (handlers = all);

/**
 * Throws instead of giving undefined, so callers need no check of their own.
 */
export function connectionHandlers(): ConnectionHandlers {
  if (!handlers) throw new Error("The messenger has not been started.");
  return handlers;
}
