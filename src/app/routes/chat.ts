/*
 * Maps chat route names to screens that lib-native exports and that are handed over directly,
 * apart from ChatList, whose module is imported on demand. Callers navigate by the key, which is
 * not always the component's name: RoomGroup opens CreateGroupScreen and TransferUser opens
 * TransferRosterScreen. Three routes build an id from their params, so that different people or
 * groups get separate pages.
 */
import {
  AddFriendScreen,
  BlackListScreen,
  ChatFriendInfoScreen,
  ChatListMenu,
  ChatScreen,
  ContactListScreen,
  CreateGroupScreen,
  ExposeScreen,
  FavoriteScreen,
  FriendAuthScreen,
  FriendGroupScreen,
  GroupChatConfigScreen,
  GroupConfigPropertyScreen,
  GroupConfigScreen,
  GroupMembers,
  GroupRosters,
  InformationScreen,
  JumpProcessingScreen,
  loadable,
  message,
  QrCodeScreen,
  QrScreen,
  RemarkConfigScreen,
  ScanQrCodeScreen,
  strings,
  TransferRosterScreen,
  type ExposeOption,
  type GroupText,
  type MembersView,
  type TransferOption,
} from "lib-native";
import { createElement } from "react";

import type { RouteTable } from "./route";

// Every `id` below is a chat id, but for that of a chat.
declare global {
  namespace ReactNavigation {
    // Where a type allows undefined, the params argument may be left out; the others need an
    // object even when its fields are optional, as in ChatFriendInfo.
    interface RootParamList {
      /** The id of the chat's row in the chat book. There is one such screen; it follows its params. */
      Chat: { id?: string } | undefined;
      ChatList: undefined;
      Favorite: undefined;
      AddFriend: undefined;
      ContactList: undefined;
      ChatFriendInfo: { friendUserId?: string };
      RemarkConfig: { friendUserId?: string };
      FriendAuth: undefined;
      Information: undefined;
      BlackList: undefined;
      FriendGroup: undefined;
      RoomGroup: undefined;
      GroupChatConfig: { id?: string; role?: string };
      GroupConfig: { id?: string; type: GroupText };
      GroupConfigProperty: { id?: string; role?: string };
      GroupMembers: { id?: string; type: MembersView };
      /** The person or group whose card is sent. */
      GroupRoster: { id?: string; type: "P" | "G" };
      /** Messages to send on; whoever opens it names them. */
      TransferUser: { option: TransferOption };
      Expose: { option?: ExposeOption } | undefined;
      ScanQrCode: undefined;
      /**
       * GroupRoster is also a key in the table below but PersonalCode is not, so jumpScreen cannot
       * be passed to navigate as it stands.
       */
      QrCode: { id?: string; jumpScreen: "GroupRoster" | "PersonalCode" };
      Qr: { qrId?: string } | undefined;
      JumpProcessing:
        { business?: string; parameterId?: string; expirationDate?: string } | undefined;
    }
  }
}

/**
 * The satisfies check covers each entry yet keeps the exact keys in the type, which an annotation
 * of RouteTable would widen to any string. It does not compare the keys with the param list above,
 * so a new route has to be added to both.
 */
export const chatRoutes = {
  // Its title is that of the chat.
  Chat: { screen: ChatScreen },
  ChatList: {
    screen: loadable(() => import("../../areas/chat/ChatListScreen")),
    // The menu in the header is built with createElement because a .ts file cannot hold JSX.
    title: () => message("kKqrll"),
    options: { headerRight: () => createElement(ChatListMenu) },
  },
  Favorite: { screen: FavoriteScreen, title: () => message("2D/3ml") },
  AddFriend: { screen: AddFriendScreen, title: () => strings("chat_add_friend") },
  ContactList: { screen: ContactListScreen, title: () => message("hUo1ME") },
  ChatFriendInfo: {
    screen: ChatFriendInfoScreen,
    title: () => "",
    // Friends "a1" and "b2" get pages of their own. The param's name is not checked against the
    // type above, so rename both together.
    getId: ({ params }) => String(params?.friendUserId),
  },
  RemarkConfig: {
    screen: RemarkConfigScreen,
    title: () => message("gp1UAu"),
    getId: ({ params }) => String(params?.friendUserId),
  },
  FriendAuth: { screen: FriendAuthScreen, title: () => message("Pwdj8A") },
  Information: { screen: InformationScreen, title: () => strings("chat_personal_settings") },
  BlackList: { screen: BlackListScreen, title: () => strings("chat_blockList_list") },
  FriendGroup: { screen: FriendGroupScreen, title: () => strings("chat_books") },
  RoomGroup: { screen: CreateGroupScreen, title: () => message("0v1/pe") },
  GroupChatConfig: { screen: GroupChatConfigScreen, title: () => message("jtITvx") },
  GroupConfig: { screen: GroupConfigScreen, title: () => message("Ai3cFs") },
  GroupConfigProperty: { screen: GroupConfigPropertyScreen, title: () => message("64gyl8") },
  GroupMembers: { screen: GroupMembers, title: () => message("Ai3cFs") },
  GroupRoster: {
    screen: GroupRosters,
    title: () => message("2ZmHJY"),
    // The type is part of the id so that a person and a group with the same chat id stay apart: "P
    // 12" and "G 12" are two pages.
    getId: ({ params }) => `${String(params?.type)} ${String(params?.id)}`,
  },
  // Its title tells whether one chat may be chosen or several.
  TransferUser: { screen: TransferRosterScreen },
  Expose: { screen: ExposeScreen, title: () => message("6kNR/H") },
  ScanQrCode: { screen: ScanQrCodeScreen, title: () => message("pAatOM") },
  QrCode: { screen: QrCodeScreen, title: () => message("YSHObh") },
  Qr: { screen: QrScreen, title: () => message("QWyuMU") },
  JumpProcessing: { screen: JumpProcessingScreen, title: () => message("XpNdFk") },
} satisfies RouteTable;
