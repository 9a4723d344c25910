/** What the library's index names of the chat engine. */

// Running it, and its connection
export { setChatConnected, useChatStatus } from "./connection/chatStatus";
export {
  getMqttDataAtom,
  getNabriId,
  mqttDataAtom,
  setMqttDataAtom,
  useNabriId,
} from "./connection/mqttData";
export { closeMqtt, openMqtt } from "./connection/openMqtt";
export { publish, type Publish } from "./connection/publish";
export { isSystemAccount } from "./connection/systemAccount";
export { DatabaseWrapper } from "./lifecycle/DatabaseWrapper";
export { RealmWrapper } from "./lifecycle/RealmWrapper";

// Its database on the phone
export { databaseCallback } from "./database/databaseCallback";
export { getRealmData, setRealmData, useRealm } from "./database/realmHolder";
export { messageRealmToMessage } from "./database/rowConverters";
export type { GroupMembership, Message, Roster, Subscription } from "./database/rows";
export {
  GroupMembersSchema,
  LastSyncTimeSchema,
  MessageSchema,
  RosterSchema,
  SubscriptionSchema,
} from "./database/schemas";
export type { Store } from "./database/store";

// People and the list of chats
export { rosterClearMessageCount } from "./rosters/chatInView";
export {
  flushAllRosterQuery,
  flushAllRosters,
  flushFriendGroupList,
  flushFriendGroupListQuery,
  flushmyJoinGroupList,
  flushmyJoinGroupListQuery,
  flushNewMessageCount,
  flushRecommendRoster,
  flushRosterFilterListQuery,
  flushRosterItem,
  flushRosterItemByRosterId,
  flushRosterList,
  flushRosters,
} from "./rosters/flushRosters";
export { queryMemberDetailInfo, recommendRosterSendSms } from "./rosters/memberRequests";
export {
  allRostersQueryKey,
  friendGroupListQueryKey,
  myJoinGroupListQueryKey,
  newMessageCountQueryKey,
  queryRosterFilterListQueryKey,
  rosterItemByRosterIdQueryKey,
  rosterItemQueryKey,
  rosterListQueryKey,
  rostersQueryKey,
} from "./rosters/rosterKeys";
export {
  newMessageCountFn,
  rosterItemByRosterIdQueryFn,
  rosterItemQueryFn,
  useAllRosters,
  useFriendGroupList,
  useMyJoinGroupList,
  useNewMessageCount,
  useRecommendRoster,
  useRosterFilterList,
  useRosterItem,
  useRosterItemByRosterId,
  useRosterList,
  useRosters,
} from "./rosters/rosterQueries";
export {
  existRosterByMobile,
  mapperNewRoster,
  queryRosterByMobile,
  queryRosterItemByRosterId,
  saveOrUpdateRosterInfo,
} from "./rosters/rosterRows";
export {
  getRosterQueryTitle,
  getRosterTitle,
  rosterToChatDialogUser,
  rosterToChatDialogUserWithId,
} from "./rosters/rosterTitle";

// Friend requests and blocked people
export {
  agreeSubscribeRoster,
  agreeSubscriptionGroupMember,
  refuseSubscribeRoster,
  refuseSubscriptionGroupMember,
} from "./requests/answers";
export { flushSubscriptionList } from "./requests/flushSubscriptions";
export { refreshRoster } from "./requests/refreshRoster";
export { receivedRosterResponses } from "./requests/relationEvents";
export {
  addBlack,
  delBlack,
  publishTopRoster,
  unSubscribeRoster,
  updateFriendNikeName,
  updateInformation,
} from "./requests/relations";
export { blackResultAtomInfo, getBlackResult, setBlackResult } from "./requests/rosterCells";
export { sendMessageStatus } from "./requests/sendMessageStatus";
export { getSubscriptionList, useSubscriptionList } from "./requests/subscriptionList";

// Recommended people
export {
  getRecommendUserData,
  getRecommendUserQueryData,
  publishRecommendUserRequest,
  recommendUserDataAtom,
  recommendUserInitQueryData,
  recommendUserInitQueryDataAtom,
  setRecommendUserData,
  setRecommendUserQueryData,
} from "./recommendations/recommendedUsers";

// Groups
export { flushAllGroupQuery, flushGroupMemberOne, flushGroupMembers } from "./groups/flushGroups";
export {
  getGroupConfigData,
  getGroupInfoData,
  getGroupJoinResData,
  getGroupMemberQueryData,
  groupConfigDataAtom,
  groupConfigInitData,
  groupInfoDataAtom,
  groupJoinResDataAtom,
  groupMemberQueryDataAtom,
  groupMemberQueryInitData,
  setGroupConfigData,
  setGroupInfoData,
  setGroupJoinResData,
  setGroupMemberQueryData,
} from "./groups/groupCells";
export {
  publishCreateGroupRequest,
  publishGroupConfig,
  publishGroupDismiss,
  publishGroupQuit,
  publishInviteGroupMemberRequest,
  publishRemoveGroupMemberRequest,
  publishTopGroup,
  publishUpdateGroupBulletin,
  publishUpdateGroupNick,
  publishUpdateGroupSubject,
} from "./groups/groupCommands";
export { queryGroupMemberOne, useGroupMemberOne, useGroupMembers } from "./groups/groupMembers";
export { publishGroupMemberQueryRequest, publishGroupQueryRequest } from "./groups/groupQueries";
export type { GroupSettings } from "./groups/groupSettings";
export { getQr, qrGenerate } from "./groups/qrKeys";

// Messages of a chat
export {
  chatAtom,
  chatChannelAtom,
  fetchPreviousChat,
  flushChatMessages,
  refreshChat,
  setChat,
  setChatInitial,
  tempChatAtom,
  useAllMessages,
} from "./messages/chatWindow";
export { dateToDisplay } from "./messages/dateToDisplay";
export {
  chatFileMessageFromMessageAndMessageBody,
  delAllMessage,
  deleteMessages,
  delRemoteMessage,
  saveMessageToRealm,
} from "./messages/messageStorage";
export {
  publishMessageFromMessageBody,
  receivedMemberMessageResponses,
} from "./messages/receiveMessages";
export { addTempChatMessage, delTempChatMessage, uploadFailed } from "./messages/uploads";

// What a message says
export { getChannelName, getChannelType } from "./body/channelName";
export {
  chatMessageToChatDialogMessage,
  getMessageBodyFromIMessage,
  useChatDialogMessages,
} from "./body/chatDialog";
export { chatMessageFromChatDialogMessage } from "./body/chatMessage";
export { delMessageInfo } from "./body/deletions";
export { getFirstCompleteChar } from "./body/firstCompleteChar";
export * from "./body/kinds";
export { getLastMessageTitle } from "./body/lastMessageTitle";
export { getMessageBodyFromBody, type MessageBody } from "./body/messageBody";
export {
  convertDbMessageWithBody,
  getMessageBodyFromWithBody,
  type MessageWithBody,
} from "./body/messageWithBody";
export { receiveWalletSendMessage } from "./body/receiveWalletSendMessage";

// Sending
export { executeSend, onSend } from "./send/sendMessages";
export {
  SENDING,
  SENDSUCCESS,
  SENDTIMEOUT,
  UPLOADFAIL,
  UPLOADING,
  UPLOADSUCCESS,
} from "./send/sendStates";
export { executeUploadOrSend, sendAgainFailedMessage, sendUploadMessage } from "./send/sendUploads";
export { findMessageById, updateFailureMessage, updateSendAgainMessage } from "./send/sentMessages";

// Moments
export { getmomentVelkoInfo } from "./moments/getmomentVelkoInfo";
export {
  getQueryDetailMoment,
  getQueryMoment,
  getQueryMomentFlag,
  getQueryMomentImage,
  getQuerySelfMoment,
  queryDetailMomentAtomInfo,
  queryMomentAtomInfo,
  queryMomentFlagAtomInfo,
  queryMomentImageAtomInfo,
  querySelfMomentAtomInfo,
  setQueryDetailMoment,
  setQueryMoment,
  setQueryMomentFlag,
  setQueryMomentImage,
  setQuerySelfMoment,
  type MomentListInfo,
} from "./moments/momentCells";
export { getMomentVelko, momentVelkoAtomInfo, setMomentVelko } from "./moments/momentVelko";

// On the wire
export type {
  GroupConfigRequest,
  GroupConfigResponse,
  MemberRosterQueryResponse,
  MemberRosterQueryResponses,
  MqttPacket,
  RecommendUser,
  RecommendUserResponse,
} from "./protocol/packets.generated";
