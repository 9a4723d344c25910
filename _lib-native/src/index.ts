/** The one door through which the app uses the library. */
export { AreaPickers } from "./addresses/AreaPickers";
export { DefaultMark } from "./addresses/DefaultMark";
export { formatMobile } from "./addresses/formatMobile";
export { ReceiveAddress } from "./addresses/ReceiveAddress";
export {
  addReceiverAddress,
  deleteReceiverAddress,
  flushReceiveAddressList,
  getArea,
  getDefaultReceiver,
  modifyDefaultAddress,
  useAddressesChanging,
  useReceiverAddressList,
  type AreaOption,
  type ReceiverAddress,
  type ReceiverFields,
} from "./addresses/receivers";
export { useAreaChoice } from "./addresses/useAreaChoice";
export * from "./analytics/registrationEvents";
export { cells } from "./cells/cells";
export { getAppConfig, getAppConfigWithMqtt, setAppConfig } from "./config/appConfig";
export { appIsLumora, appIsNabri, getAppVersion, setAppVersion } from "./config/appVersion";
export * from "./config/edition";
export * from "./config/memberGates";
export * from "./config/servers";
export { CustomerServiceChatBubble } from "./customer-service/CustomerServiceChatBubble";
export { CustomerServiceLineBubble } from "./customer-service/CustomerServiceLineBubble";
export { FloatServiceButtons } from "./customer-service/FloatServiceButtons";
export { ConfirmPortal, type ConfirmModal } from "./dialogs/ConfirmPortal";
export { DevModeButton } from "./developer/DevModeButton";
export { DevMode } from "./developer/DevModeScreen";
export { AuthWrapper } from "./guards/AuthWrapper";
export { Line } from "./guards/Line";
export { LoadingPage } from "./guards/LoadingPage";
export { RequireLocation } from "./guards/RequireLocation";
export { RequireLogin } from "./guards/RequireLogin";
export { Spinner } from "./guards/Spinner";
export { isZh, languageTag } from "./i18n/locale";
export {
  choseString,
  message,
  setTexts,
  sortTagList,
  strings,
  stringsOf,
  textLocale,
  type MessageId,
  type StringKey,
  type TextTables,
  type TextValues,
} from "./i18n/texts";
export {
  getImages,
  getNativeImages,
  setImageData,
  setNativeImages,
  type ImageEntry,
  type NativeImages,
} from "./images/nativeImages";
export { isRecord, parseJson } from "./json/parseJson";
export type { Attachment, PendingMediaItem, UploadParams } from "./media/attachment";
export {
  uploadAttachment,
  uploadPictureByBusiness,
  uploadVideoByBusiness,
  uploadVoice,
} from "./media/attachmentUploads";
export { DEFAULT_BLUR_HASH, DEFAULT_VIDEO_BLUR_HASH } from "./media/blurHash";
export { chooseImagesUpload, getAudioInfo, takePictureUpload, videoItem } from "./media/chatMedia";
export { chunkUpload } from "./media/chunkUpload";
export { convertUriToFile } from "./media/convertUriToFile";
export { downloadFile } from "./media/downloadFile";
export {
  getFileName,
  getFileType,
  getMimeType,
  UploadFileTypeFile,
  UploadFileTypeImage,
  UploadFileTypeMedia,
  type UploadFileType,
} from "./media/fileTypes";
export { uploadFile, uploadFileByBusiness, uploadPicture } from "./media/fileUploads";
export {
  fitImageWidth,
  fitImageWidthAndHeightMax,
  fitImageWidthAndHeightScreen,
  fullScreenHeightDp,
  fullScreenWidthDp,
  getScale,
} from "./media/fitImage";
export { ImageFullScreen } from "./media/ImageFullScreen";
export { ImageShow } from "./media/ImageShow";
export {
  getChooseImagesUploadAttachment,
  getChooseImagesUploadUrl,
  getChooseVideosUploadAttachment,
  getTakeImagesUploadAttachment,
  getTakePictureUploadUrl,
  getTakeVideosUploadAttachment,
} from "./media/pickAndUpload";
export { Poster } from "./media/Poster";
export { VideoImageShow } from "./media/VideoImageShow";
export { VideoPlay } from "./media/VideoPlay";
export { VideoRender } from "./media/VideoRender";
export { getChannelName, getChannelType } from "./messenger/body/channelName";
export {
  chatMessageToChatDialogMessage,
  getMessageBodyFromIMessage,
  useChatDialogMessages,
  type ChatDialogMessage,
} from "./messenger/body/chatDialog";
export { chatMessageFromChatDialogMessage } from "./messenger/body/chatMessage";
export { delMessageInfo } from "./messenger/body/deletions";
export { getFirstCompleteChar } from "./messenger/body/firstCompleteChar";
export * from "./messenger/body/kinds";
export { getLastMessageTitle } from "./messenger/body/lastMessageTitle";
export { getMessageBodyFromBody, type MessageBody } from "./messenger/body/messageBody";
export {
  convertDbMessageWithBody,
  getMessageBodyFromWithBody,
  type MessageWithBody,
} from "./messenger/body/messageWithBody";
export { receiveWalletSendMessage } from "./messenger/body/receiveWalletSendMessage";
export {
  getMqttDataAtom,
  getNabriId,
  mqttDataAtom,
  setMqttDataAtom,
  useNabriId,
} from "./messenger/connection/mqttData";
export { closeMqtt, openMqtt } from "./messenger/connection/openMqtt";
export { publish, type Publish } from "./messenger/connection/publish";
export { isSystemAccount } from "./messenger/connection/systemAccount";
export { databaseCallback } from "./messenger/database/databaseCallback";
export { newObjectId, type ObjectId } from "./messenger/database/objectId";
export { getRealmData, setRealmData, useRealm } from "./messenger/database/realmHolder";
export { messageRealmToMessage } from "./messenger/database/rowConverters";
export type { GroupMembership, Message, Roster, Subscription } from "./messenger/database/rows";
export {
  GroupMembersSchema,
  LastSyncTimeSchema,
  MessageSchema,
  RosterSchema,
  SubscriptionSchema,
} from "./messenger/database/schemas";
export type { Store } from "./messenger/database/store";
export {
  flushAllGroupQuery,
  flushGroupMemberOne,
  flushGroupMembers,
} from "./messenger/groups/flushGroups";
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
  type GroupInfo,
} from "./messenger/groups/groupCells";
export {
  publishCreateGroupRequest,
  publishGroupCommand,
  publishGroupConfig,
  publishGroupDismiss,
  publishGroupQuit,
  publishInviteGroupMemberRequest,
  publishRemoveGroupMemberRequest,
  publishTopGroup,
  publishUpdateGroupBulletin,
  publishUpdateGroupNick,
  publishUpdateGroupSubject,
} from "./messenger/groups/groupCommands";
export {
  queryGroupMemberOne,
  useGroupMemberOne,
  useGroupMembers,
} from "./messenger/groups/groupMembers";
export {
  publishGroupMemberQueryRequest,
  publishGroupQueryRequest,
} from "./messenger/groups/groupQueries";
export { readGroupSettings, type GroupSettings } from "./messenger/groups/groupSettings";
export { getQr, qrGenerate, type QrTarget, type QrType } from "./messenger/groups/qrKeys";
export { DatabaseWrapper } from "./messenger/lifecycle/DatabaseWrapper";
export { RealmWrapper } from "./messenger/lifecycle/RealmWrapper";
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
} from "./messenger/messages/chatWindow";
export { dateToDisplay } from "./messenger/messages/dateToDisplay";
export {
  chatFileMessageFromMessageAndMessageBody,
  delAllMessage,
  deleteMessages,
  delRemoteMessage,
  saveMessageToRealm,
} from "./messenger/messages/messageStorage";
export {
  publishMessageFromMessageBody,
  receivedMemberMessageResponses,
} from "./messenger/messages/receiveMessages";
export { addTempChatMessage, delTempChatMessage, uploadFailed } from "./messenger/messages/uploads";
export { getmomentVelkoInfo } from "./messenger/moments/getmomentVelkoInfo";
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
} from "./messenger/moments/momentCells";
export {
  getMomentVelko,
  momentVelkoAtomInfo,
  setMomentVelko,
} from "./messenger/moments/momentVelko";
export type {
  GroupConfigRequest,
  GroupConfigResponse,
  MemberRosterQueryResponse,
  MemberRosterQueryResponses,
  MqttPacket,
  RecommendUser,
  RecommendUserResponse,
} from "./messenger/protocol/packets.generated";
export {
  getRecommendUserData,
  getRecommendUserQueryData,
  publishRecommendUserRequest,
  recommendUserDataAtom,
  recommendUserInitQueryData,
  recommendUserInitQueryDataAtom,
  setRecommendUserData,
  setRecommendUserQueryData,
} from "./messenger/recommendations/recommendedUsers";
export {
  agreeSubscribeRoster,
  agreeSubscriptionGroupMember,
  refuseSubscribeRoster,
  refuseSubscriptionGroupMember,
} from "./messenger/requests/answers";
export { flushSubscriptionList } from "./messenger/requests/flushSubscriptions";
export { refreshRoster } from "./messenger/requests/refreshRoster";
export { receivedRosterResponses } from "./messenger/requests/relationEvents";
export {
  addBlack,
  delBlack,
  publishTopRoster,
  unSubscribeRoster,
  updateFriendNikeName,
  updateInformation,
} from "./messenger/requests/relations";
export {
  blackResultAtomInfo,
  getBlackResult,
  setBlackResult,
} from "./messenger/requests/rosterCells";
export { sendMessageStatus, type MessageTarget } from "./messenger/requests/sendMessageStatus";
export {
  getSubscriptionList,
  useSubscriptionList,
  type SubscriptionItem,
} from "./messenger/requests/subscriptionList";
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
} from "./messenger/rosters/flushRosters";
export {
  queryMemberDetailInfo,
  recommendRosterSendSms,
  type MemberRecord,
} from "./messenger/rosters/memberRequests";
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
} from "./messenger/rosters/rosterKeys";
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
} from "./messenger/rosters/rosterQueries";
export {
  existRosterByMobile,
  mapperNewRoster,
  queryRosterByMobile,
  queryRosterItemByRosterId,
  rosterClearMessageCount,
  saveOrUpdateRosterInfo,
} from "./messenger/rosters/rosterRows";
export {
  getRosterQueryTitle,
  getRosterTitle,
  rosterToChatDialogUser,
  rosterToChatDialogUserWithId,
} from "./messenger/rosters/rosterTitle";
export { executeSend, isTimedOut, onSend } from "./messenger/send/sendMessages";
export {
  SENDING,
  SENDSUCCESS,
  SENDTIMEOUT,
  UPLOADFAIL,
  UPLOADING,
  UPLOADSUCCESS,
} from "./messenger/send/sendStates";
export {
  findMessageById,
  updateFailureMessage,
  updateSendAgainMessage,
} from "./messenger/send/sentMessages";
export {
  executeUploadOrSend,
  sendAgainFailedMessage,
  sendUploadMessage,
} from "./messenger/send/sendUploads";
export {
  accAdd,
  getPositiveValue,
  Multiply,
  Separateamount,
  Separateamounts,
} from "./money/amounts";
export {
  addAmounts,
  compareAmounts,
  fixedAmount,
  isAmount,
  multiplyAmounts,
  roundAmount,
  subtractAmounts,
  type Amount,
} from "./money/decimal";
export { goDownLoadAppByVirtualLink, normalLink, toLink, useJumpTo } from "./navigation/jumpLinks";
export { navigatePath, normalPath, openPath } from "./navigation/linkPaths";
export { navigationLinkingOptions } from "./navigation/linkingOptions";
export {
  goBack,
  navigate,
  navigationRef,
  navigationReplace,
  type RouteName,
} from "./navigation/navigationRef";
export {
  downloadLumoraByOther,
  downloadLumoraBySelf,
  downloadNabri,
} from "./navigation/storePages";
export { getPermissionAsync } from "./permission/getPermissionAsync";
export { goToSettings } from "./permission/goToSettings";
export {
  RequireCameraPermissionScreen,
  RequireMicrophonePermissionScreen,
} from "./permission/RequireRecordingScreens";
export {
  useRequireCameraPermission,
  useRequireMicrophonePermission,
} from "./permission/useRecordingPermission";
export { ActionSheetPicker, type PickerItem } from "./pickers/ActionSheetPicker";
export { openPicker } from "./pickers/pickerSheets";
export { logScreenView } from "./platform/analytics";
export { showAlert } from "./platform/alert";
export { copyText } from "./platform/clipboard";
export { crashReporter } from "./platform/crashReporter";
export { keyValueStore } from "./platform/keyValueStore";
export { showNotificationsWhileOpen } from "./platform/notifications";
export { canOpenLink, openLink } from "./platform/openLink";
export {
  pickFromLibrary,
  requestCameraPermission,
  requestLibraryPermission,
  takeWithCamera,
  type PickedMedia,
} from "./platform/picker";
export { hideSplash, holdSplash } from "./platform/splash";
export { updates } from "./platform/updates";
export { getNextPageNumber, type Paged, type PageInfo } from "./query/paging";
export {
  defaultQueryClient,
  longCachedConfig,
  longRefetchConfig,
  shortCachedConfig,
  shortRefetchConfig,
} from "./query/queryClient";
export {
  createHttpClient,
  RequestFailure,
  type ApiEnvelope,
  type RequestOptions,
} from "./request/createHttpClient";
export { getUrl } from "./request/formEncoding";
export {
  httpDelete,
  httpDownload,
  httpGet,
  httpPatch,
  httpPost,
  httpPostJson,
  upload,
} from "./request/httpClient";
export { removeToken, startTokenGeneration, tokenGeneration } from "./request/loginToken";
export { pathValue } from "./request/pathValue";
export { WebViewHtml } from "./rich-text/WebViewHtml";
export { useAppLoading } from "./start/useAppLoading";
export {
  forceDarkMode,
  MORE_ICON,
  paperThemes,
  useNavigationTheme,
  usePaperTheme,
} from "./theme/theme";
export { addToast, addToastAtom, toastAtom, toastVisibleAtom } from "./toast/toast";
export { setChatConnected, useChatStatus } from "./toast/chatStatus";
export { Toasts } from "./toast/Toasts";
export { CodePushVersion } from "./update/CodePushVersion";
export {
  currentUserLoginQueryFn,
  flushCurrentUserLogin,
  forgetCurrentUser,
  forgetFormerMember,
  getCurrentUserLogin,
  onMemberLeft,
  useCurrentUserLogin,
  type CurrentUser,
} from "./user/currentUser";
export { useMemberInfo } from "./user/memberInfo";
export {
  flushAllRedPackageQuery,
  flushUseChatWallet,
  getChatWalletQueryKey,
  userPointRecordsQueryKey,
} from "./wallet/flushRedPackets";
export { flushPointBalanceQuery, pointBalanceKey } from "./wallet/pointBalance";
export { clearVelkoBalance, useVelkoBalance, type VelkoBalance } from "./wallet/velkoBalance";
export { ownText } from "./i18n/ownTexts";
export { PagedList } from "./lists/PagedList";
export { TryAgain } from "./lists/TryAgain";
export { usePagedList, type ListPage, type PagedItems } from "./lists/usePagedList";
export { useOnePress } from "./press/onePress";
export { useStillOpen } from "./press/useStillOpen";
export { refreshAll } from "./query/refreshAll";
export {
  ScrollView as ThemedScrollView,
  Text as ThemedText,
  View as ThemedView,
} from "./themed-view/ThemedViews";
export { useColorScheme, useThemeColor } from "./themed-view/useThemeColor";
