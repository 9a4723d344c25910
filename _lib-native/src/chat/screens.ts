/*
 * Hands out the chat edition's screens as lazy components: `loadable` gets a function that calls
 * `import()`, so nothing behind it is fetched while the index itself is read. `ChatListMenu` is
 * the exception and is exported directly. The loader reads a module's `default`, so a component
 * that is only a named export is first wrapped in an object with that key. An ordinary import of
 * one of these screens elsewhere in the startup path would pull its code in early again.
 */
import { loadable } from "../guards/loadable";

/**
 * There from the start: a header lies outside its screen, where no page stands in for a script that is
 * still on its way, and the whole app would wait for it.
 */
export { ChatListMenu } from "./chat-list/ChatListMenu";

// The index names these, and each loads when it is first drawn.
export const ChatScreen = loadable(() => import("./conversation/ChatScreen"));
/**
 * This module lies outside the chat folder and is loaded by the same rule.
 */
export const NotFoundScreen = loadable(() => import("../components/NotFoundScreen"));
export const ChatList = loadable(() => import("./chat-list/ChatList"));
/** The chat edition's; this edition's own stands in `src/areas/chat/`. */
export const ChatListScreen = loadable(() => import("./chat-list/ChatListScreen"));
export const FavoriteScreen = loadable(() => import("./favorites/FavoriteScreen"));
/**
 * Relies on the default export that stands beside the named one in that module; the same goes for
 * `VideoUploadComponent`.
 */
export const VideoRecordComponent = loadable(() => import("./video/VideoRecordComponent"));
export const VideoUploadComponent = loadable(() => import("./video/VideoUploadComponent"));
export const GroupBusinessCardScreen = loadable(() => import("./kinds/GroupBusinessCardScreen"));
export const LinkShortsInfo = loadable(() => import("../shorts/LinkShortsInfo"));
export const TransferRosterScreen = loadable(() => import("./forward/TransferRosterScreen"));
export const GroupRosters = loadable(() => import("./forward/GroupRosters"));
export const AddFriendScreen = loadable(() => import("./people/add/AddFriendScreen"));
export const ContactListScreen = loadable(() => import("./people/add/ContactListScreen"));
export const ChatFriendInfoScreen = loadable(
  () => import("./people/friend-info/ChatFriendInfoScreen"),
);
export const FriendAuthScreen = loadable(() => import("./people/requests/FriendAuthScreen"));
export const BlackListScreen = loadable(() => import("./people/BlackListScreen"));
export const InformationScreen = loadable(() => import("./people/profile/InformationScreen"));
export const RemarkConfigScreen = loadable(() => import("./people/profile/RemarkConfigScreen"));
export const FriendGroupScreen = loadable(() => import("./people/contacts-book/FriendGroupScreen"));
export const CreateGroupScreen = loadable(() => import("./groups/CreateGroupScreen"));
/**
 * Shares its module with `CreateGroupScreen`. The path is the same, so the module is evaluated
 * once, whichever of the two is drawn first.
 */
export const CreateGroup = loadable(() =>
  import("./groups/CreateGroupScreen").then((module) => ({ default: module.CreateGroup })),
);
export const GroupChatConfigScreen = loadable(() => import("./groups/GroupChatConfigScreen"));
export const GroupConfigScreen = loadable(() => import("./groups/GroupConfigScreen"));
/**
 * The part without its screen, taken from the screen's module by name. Renaming `GroupConfig`
 * there has to be followed here.
 */
export const GroupConfig = loadable(() =>
  import("./groups/GroupConfigScreen").then((module) => ({ default: module.GroupConfig })),
);
export const GroupConfigPropertyScreen = loadable(
  () => import("./groups/GroupConfigPropertyScreen"),
);
export const GroupConfigProperty = loadable(() =>
  import("./groups/GroupConfigPropertyScreen").then((module) => ({
    default: module.GroupConfigProperty,
  })),
);
export const GroupMembers = loadable(() => import("./groups/GroupMembers"));
export const ExposeScreen = loadable(() => import("./expose/ExposeScreen"));
export const ScanQrCodeScreen = loadable(() => import("./qr/ScanQrCodeScreen"));
export const QrCodeScreen = loadable(() => import("./qr/QrCodeScreen"));
export const QrScreen = loadable(() => import("./qr/QrScreen"));
/**
 * `Qr` and `QrScreen` are separate lazy components, although one module serves both.
 */
export const Qr = loadable(() =>
  import("./qr/QrScreen").then((module) => ({ default: module.Qr })),
);
export const JumpProcessingScreen = loadable(() => import("./qr/JumpProcessingScreen"));
export const JumpProcessing = loadable(() =>
  import("./qr/JumpProcessingScreen").then((module) => ({ default: module.JumpProcessing })),
);
