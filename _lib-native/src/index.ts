/** The one door through which the app uses the library. */

// Texts and pictures
export { dateText } from "./i18n/dateText";
export { isZh, languageTag } from "./i18n/locale";
export { ownText } from "./i18n/ownTexts";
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
} from "./i18n/texts";
export {
  getImages,
  getNativeImages,
  setImageData,
  setNativeImages,
  type ImageEntry,
  type NativeImages,
} from "./images/nativeImages";

// Asking the servers
export { isRecord, parseJson, recordsOf } from "./json/parseJson";
export { getNextPageNumber, type Paged, type PageInfo } from "./query/paging";
export {
  defaultQueryClient,
  longCachedConfig,
  longRefetchConfig,
  shortCachedConfig,
  shortRefetchConfig,
} from "./query/queryClient";
export { readAnew } from "./query/readAnew";
export { waitForRefreshes } from "./query/waitForRefreshes";
export { refreshWhenLost } from "./query/refreshWhenLost";
export {
  createHttpClient,
  RequestFailure,
  type ApiEnvelope,
  type RequestOptions,
} from "./request/createHttpClient";
export { getUrl } from "./request/formEncoding";
export { failAfter } from "./request/failAfter";
export {
  httpDelete,
  httpDownload,
  httpGet,
  httpPatch,
  httpPost,
  httpPostJson,
  upload,
} from "./request/httpClient";
export {
  isTokenStored,
  removeToken,
  startTokenGeneration,
  takeLoginAskedAt,
  timesLoggedIn,
  tokenGeneration,
} from "./request/loginToken";
export { pathValue } from "./request/pathValue";

// What a press may do
export { useOnePress } from "./press/useOnePress";
export { tellAll } from "./press/tellAll";
export { useSeen } from "./press/useSeen";
export { useStillOpen } from "./press/useStillOpen";
export { useSending, useWrite, type Records, type Write } from "./press/useWrite";

// One visit of a page: its data, what a member pays by, and its return to the front
export { answerInTime } from "./visit/answerInTime";
export { useAskAnew } from "./visit/useAskAnew";
export { useBackOrNewDay } from "./visit/useBackOrNewDay";
export { useIsComing } from "./visit/useIsComing";
export { useNewLogin } from "./visit/useNewLogin";
export { retryAll, useRetry, type Retry } from "./visit/useRetry";
export { useReturn } from "./visit/useReturn";
export { useStateOf } from "./visit/useStateOf";
export { isSameSum, useOpenQuestion, useTerms, type PressTerms } from "./visit/useTerms";
export { useThisVisit } from "./visit/useThisVisit";
export { acceptedPayload, useVisitData } from "./visit/useVisitData";

// Money
export {
  accAdd,
  getPositiveValue,
  Multiply,
  Separateamount,
  Separateamounts,
} from "./money/amounts";
export { baht, exactBaht, plainBaht } from "./money/baht";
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

// Who is there
export * from "./config/memberGates";
export { AuthWrapper } from "./guards/AuthWrapper";
export { RequireLocation } from "./guards/RequireLocation";
export { RequireLogin } from "./guards/RequireLogin";
export { UnknownMember } from "./guards/UnknownMember";
export {
  askWhoIsThere,
  currentUserLoginQueryFn,
  flushCurrentUserLogin,
  forgetCurrentUser,
  forgetFormerMember,
  freshCurrentUser,
  getCurrentUserLogin,
  onMemberLeft,
  onNextMember,
  useCurrentUserLogin,
  type CurrentUser,
} from "./user/currentUser";
export { useMemberInfo } from "./user/memberInfo";
export { stillMember } from "./user/owner";
export { useLeaveWithMember } from "./user/useLeaveWithMember";
export { KeptOnPage, useMemberState } from "./user/useMemberState";

// Moving between screens
export { isOnWayToCredit } from "./navigation/detour";
export { HeaderArrow } from "./navigation/HeaderArrow";
export { goDownLoadAppByVirtualLink, normalLink, toLink, useJumpTo } from "./navigation/jumpLinks";
export { navigationLinkingOptions } from "./navigation/linkingOptions";
export { navigatePath, normalPath, openPath } from "./navigation/linkPaths";
export {
  goBack,
  navigate,
  navigationRef,
  navigationReplace,
  type RouteName,
} from "./navigation/navigationRef";
export { openTab, tabOf } from "./navigation/openTab";
export {
  downloadLumoraByOther,
  downloadLumoraBySelf,
  downloadNabri,
  openReviewPage,
} from "./navigation/storePages";
export { useBackButton } from "./navigation/useBackButton";
export { useOwnPlace } from "./navigation/useOwnPlace";

// What screens are made of
export { ActionMenu } from "./dialogs/ActionMenu";
export { ConfirmPortal } from "./addresses/ConfirmPortal";
export { FullWindow } from "./dialogs/FullWindow";
export { Layer } from "./dialogs/Layer";
export { PagesBeneath } from "./dialogs/PagesBeneath";
export { QuestionDialog, type Question } from "./dialogs/QuestionDialog";
export { ScreenDialog } from "./dialogs/ScreenDialog";
export { ScreenLayer } from "./dialogs/ScreenLayer";
export { ScreenModal } from "./dialogs/ScreenModal";
export { ScreenPortal } from "./dialogs/ScreenPortal";
export { useActionMenu } from "./dialogs/useActionMenu";
export { useQuestion } from "./dialogs/useQuestion";
export { useRise } from "./dialogs/useRise";
export { BankAccountCard } from "./components/BankAccountCard";
export { Button } from "./components/Button";
export { ChoiceMark } from "./components/ChoiceMark";
export { CloseCircle } from "./components/CloseCircle";
export { FormScroll } from "./components/FormScroll";
export { useKeyboardOverlap } from "./components/useKeyboardOverlap";
export { Line } from "./components/Line";
export { LoadingPage } from "./components/LoadingPage";
export { CrashBoundary } from "./guards/CrashBoundary";
export { loadable } from "./guards/loadable";
export { ScreenBoundary } from "./guards/ScreenBoundary";
export { SearchBar } from "./components/SearchBar";
export { Spinner } from "./components/Spinner";
export { staysPressed } from "./components/staysPressed";
export { StandStill } from "./components/StandStill";
export { PagedList } from "./lists/PagedList";
export { PagedScroll } from "./lists/PagedScroll";
export { RadioRow } from "./components/RadioRow";
export { RestWhileCovered } from "./lists/RestWhileCovered";
export { TryAgain } from "./lists/TryAgain";
export { useFirstPageRefresh } from "./lists/useFirstPageRefresh";
export { usePagedList } from "./lists/usePagedList";
export { WholeList } from "./lists/WholeList";
export { ActionSheetPicker, type PickerItem } from "./pickers/ActionSheetPicker";
export { openPicker } from "./pickers/pickerSheets";
export { WebPage } from "./rich-text/WebPage";
export { HtmlWithin, WebViewHtml } from "./rich-text/WebViewHtml";
export {
  forceDarkMode,
  MORE_ICON,
  paperThemes,
  useNavigationTheme,
  usePaperTheme,
} from "./theme/theme";
export {
  ScrollView as ThemedScrollView,
  Text as ThemedText,
  View as ThemedView,
} from "./themed-view/ThemedViews";
export { useColorScheme, useThemeColor } from "./themed-view/useThemeColor";
export {
  addToast,
  addToastAtom,
  dropFormerToast,
  dropToasts,
  toastAtom,
  toastVisibleAtom,
} from "./toast/toast";
export { Toasts } from "./toast/Toasts";
export { useToastsAbove, useToastsAboveSheet } from "./toast/useToastsAbove";

// Pictures, videos and files
export type { Attachment, PendingMediaItem, UploadParams } from "./media/attachment";
export {
  attachmentSize,
  uploadAttachment,
  uploadPictureByBusiness,
  uploadVideoByBusiness,
  uploadVoice,
} from "./media/attachmentUploads";
export { DEFAULT_BLUR_HASH, DEFAULT_VIDEO_BLUR_HASH } from "./media/blurHash";
export { chooseImagesUpload, getAudioInfo, takePictureUpload } from "./media/chatMedia";
export { chunkUpload } from "./media/chunkUpload";
export { convertUriToFile } from "./media/convertUriToFile";
export { forgetFile, whileSent } from "./media/forgetFile";
export { useShownFiles } from "./media/useShownFiles";
export { downloadFile } from "./media/downloadFile";
export {
  getFileName,
  getFileType,
  getMimeType,
  UploadFileTypeFile,
  UploadFileTypeImage,
  UploadFileTypeMedia,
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
export { playSound, stopSound, toggleSound, useSound } from "./media/soundPlayer";
export { Poster } from "./media/Poster";
export { VideoImageShow } from "./media/VideoImageShow";
export { VideoPlay } from "./media/VideoPlay";
export { VideoRender } from "./media/VideoRender";

// Addresses
export { AreaPickers } from "./addresses/AreaPickers";
export { DefaultMark } from "./addresses/DefaultMark";
export { formatMobile } from "./addresses/formatMobile";
export { houseFirst } from "./addresses/placeText";
export { ReceiveAddress } from "./addresses/ReceiveAddress";
export {
  addReceiverAddress,
  deleteReceiverAddress,
  flushReceiveAddressList,
  getArea,
  getDefaultReceiver,
  modifyDefaultAddress,
  receiverIn,
  useAddressesChanging,
  useReceiverAddressList,
  type AreaOption,
  type ReceiverAddress,
  type ReceiverFields,
} from "./addresses/receivers";
export { blankAddress, useAreaChoice } from "./addresses/useAreaChoice";

// Coins and red packets
export {
  flushAllRedPackageQuery,
  flushUseChatWallet,
  getChatWalletQueryKey,
  userPointRecordsQueryKey,
} from "./wallet/flushRedPackets";
export {
  flushPointBalanceQuery,
  getPointBalance,
  pointBalanceKey,
  usePointBalance,
  type PointBalance,
} from "./wallet/pointBalance";
export {
  getUserPointRecordList,
  userPointRecordsQueryFn,
  useUserPointRecords,
} from "./wallet/pointRecords";
export {
  getChatWallet,
  getChatWalletQueryFn,
  getGrantWalletList,
  getReceiveWalletList,
  grantWallet,
  receiveWallet,
  returnedWallet,
  useChatWallet,
} from "./wallet/redPacketRequests";
export { coinRecords, pointIndexKey, refreshCoins } from "./wallet/refreshCoins";
export {
  GrantListScreen,
  GrantScreen,
  ReceiveListScreen,
  UserPointListScreen,
  VelkoHistoryScreen,
  VelkoPage,
  VelkoReceive,
  VelkoReceiveScreen,
  VelkoRechargeScreen,
  VelkoScreen,
  WalletReceiveListScreen,
} from "./wallet/screens";
export { seriesCouponRecords } from "./web-series/unlocking/seriesCoupons";
export { clearVelkoBalance, useVelkoBalance, type VelkoBalance } from "./wallet/velkoBalance";

// Short dramas and members' shorts
export {
  EpisodePurchaseHistory,
  EpisodePurchaseHistoryScreen,
  ShortMineScreen,
  ShortPersonalScreen,
  ToHelp,
  VelkoConsumptionHistoryScreen,
  VelkoConsumptionPage,
  VelkoConsumptionScreen,
  WebSeriesCoupon,
  WebSeriesCouponScreen,
  WebSeriesDetailScreen,
  WebSeriesFavoriteScreen,
  WebSeriesInteraction,
  WebSeriesPlayHistory,
  WebSeriesPlayHistoryScreen,
  WebSeriesPlayScreen,
  WebSeriesScreen,
  WebSeriesTheaterScreen,
} from "./web-series/screens";

export { ShortEditScreen, ShortPublishPageScreen, ShortPublishScreen } from "./shorts/screens";

// Customer service
export { CustomerServiceChatBubble } from "./customer-service/CustomerServiceChatBubble";
export { CustomerServiceLineBubble } from "./customer-service/CustomerServiceLineBubble";
export { FloatServiceButtons } from "./customer-service/FloatServiceButtons";
export { useServiceRoom } from "./customer-service/useServiceRoom";

// The phone
export { LiveCamera } from "./camera/LiveCamera";
export { useCameraCheck } from "./camera/useCameraCheck";
export { getPermissionAsync } from "./permission/getPermissionAsync";
export { goToSettings } from "./permission/goToSettings";
export {
  RequireCameraPermissionScreen,
  RequireMicrophonePermissionScreen,
} from "./permission/RequireRecordingScreens";
export type { Permission } from "./permission/usePermission";
export {
  useRequireCameraPermission,
  useRequireMicrophonePermission,
} from "./permission/useRecordingPermission";
export { logScreenView } from "./platform/analytics";
export type { CameraHandle, Take } from "./platform/camera";
export { copyText, readClipboard } from "./platform/clipboard";
export { crashReporter } from "./platform/crashReporter";
export { fileSize } from "./platform/fileSize";
export { deleteMedia } from "./platform/localFiles";
export { writeJpeg } from "./platform/imageManipulator";
export { holdByKey } from "./platform/holdByKey";
export { keyValueStore } from "./platform/keyValueStore";
export { launchLink } from "./platform/launchLink";
export { showNotificationsWhileOpen } from "./platform/notifications";
export { canOpenLink, openLink } from "./platform/openLink";
export { pickContacts, requestPhoneBookPermission } from "./platform/phoneBook";
export { onePicture, type PictureSource } from "./media/onePicture";
export { requestCameraPermission, type PickedMedia } from "./platform/picker";
export { hideSplash, holdSplash } from "./platform/splash";
export { updates } from "./platform/updates";

// The app itself: its edition, servers, start, updates
export * from "./analytics/registrationEvents";
export { cells } from "./cells/cells";
export { getAppConfig, getAppConfigWithMqtt, setAppConfig } from "./config/appConfig";
export { appIsLumora, appIsNabri, getAppVersion, setAppVersion } from "./config/appVersion";
export * from "./config/edition";
export * from "./config/servers";
export { DevModeButton } from "./developer/DevModeButton";
export { DevMode } from "./developer/DevModeScreen";
export { useAppLoading } from "./start/useAppLoading";
export { CodePushVersion } from "./update/CodePushVersion";

// Chats
export {
  deleteFavoritePost,
  favoriteListQueryFn,
  favoriteListQueryKey,
  favoritePost,
} from "./chat/favorites/favoriteRequests";
export {
  AddFriendScreen,
  BlackListScreen,
  ChatFriendInfoScreen,
  ChatList,
  ChatListMenu,
  ChatListScreen,
  ChatScreen,
  ContactListScreen,
  CreateGroup,
  CreateGroupScreen,
  ExposeScreen,
  FavoriteScreen,
  FriendAuthScreen,
  FriendGroupScreen,
  GroupBusinessCardScreen,
  GroupChatConfigScreen,
  GroupConfig,
  GroupConfigProperty,
  GroupConfigPropertyScreen,
  GroupConfigScreen,
  GroupMembers,
  GroupRosters,
  InformationScreen,
  JumpProcessing,
  JumpProcessingScreen,
  LinkShortsInfo,
  NotFoundScreen,
  Qr,
  QrCodeScreen,
  QrScreen,
  RemarkConfigScreen,
  ScanQrCodeScreen,
  TransferRosterScreen,
  VideoRecordComponent,
  VideoUploadComponent,
} from "./chat/screens";
export type { ExposeOption } from "./chat/expose/exposeRequests";
export type { TransferOption } from "./chat/forward/forwarding";
export type { GroupText } from "./chat/groups/GroupConfigScreen";
export type { MembersView } from "./chat/groups/GroupMembers";
export { ROSTER_MAX_USERS } from "./chat/people/friendCap";
export { useShortsCoverInfo, type ShortsCoverInfo } from "./shorts/useShortsCoverInfo";

// The chat engine
export * from "./messenger";
