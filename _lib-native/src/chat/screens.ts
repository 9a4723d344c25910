import { loadable } from "../guards/loadable";

// The index names these, and each loads when it is first drawn.
export const ChatScreen = loadable(() => import("./conversation/ChatScreen"));
export const NotFoundScreen = loadable(() => import("./conversation/NotFoundScreen"));
export const ChatList = loadable(() => import("./chat-list/ChatList"));
/** The chat edition's; this edition's own stands in `src/areas/chat/`. */
export const ChatListScreen = loadable(() => import("./chat-list/ChatListScreen"));
export const ChatListMenu = loadable(() => import("./chat-list/ChatListMenu"));
export const FavoriteScreen = loadable(() => import("./favorites/FavoriteScreen"));
export const VideoRecordComponent = loadable(() => import("./video/VideoRecordComponent"));
export const VideoUploadComponent = loadable(() => import("./video/VideoUploadComponent"));
export const GroupBusinessCardScreen = loadable(() => import("./kinds/GroupBusinessCardScreen"));
export const LinkShortsInfo = loadable(() => import("../shorts/LinkShortsInfo"));
export const TransferRosterScreen = loadable(() => import("./forward/TransferRosterScreen"));
