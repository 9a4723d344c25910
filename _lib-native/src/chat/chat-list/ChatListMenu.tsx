import Fontisto from "@expo/vector-icons/Fontisto";
import SimpleLineIcons from "@expo/vector-icons/SimpleLineIcons";
import { useState } from "react";
import { Appbar, Divider, Menu } from "react-native-paper";

import { message, strings } from "../../i18n/texts";
import { navigate, type RouteName } from "../../navigation/navigationRef";
import { MORE_ICON } from "../../theme/theme";

type MenuRoute =
  | "RoomGroup"
  | "ScanQrCode"
  | "FriendAuth"
  | "AddFriend"
  | "FriendGroup"
  | "Favorite"
  | "BlackList"
  | "Information";

type Icon = string | ((props: { size: number; color: string }) => React.ReactNode);

const entries: Record<MenuRoute, { icon: Icon; title: () => string }> = {
  RoomGroup: { icon: "account-multiple", title: () => message("DXvNwa") },
  ScanQrCode: { icon: "qrcode-scan", title: () => message("pAatOM") },
  FriendAuth: {
    icon: (props) => <SimpleLineIcons name="people" {...props} />,
    title: () => message("Pwdj8A"),
  },
  AddFriend: { icon: "plus", title: () => message("IgYZef") },
  FriendGroup: { icon: "account-details-outline", title: () => message("hUo1ME") },
  Favorite: {
    icon: (props) => <Fontisto name="favorite" {...props} />,
    title: () => message("2D/3ml"),
  },
  BlackList: { icon: "block-helper", title: () => message("EKXquv") },
  Information: { icon: "cog-outline", title: () => strings("chat_setting") },
};

/** The last two entries belong together. */
const LAST_DIVIDED = 6;

/** What can be done beside chatting, behind the button of a chat list's header. */
export function ChatListMenu({ routes = Object.keys(entries) as MenuRoute[] }) {
  const [open, setOpen] = useState<boolean>();
  const close = () => setOpen(false);
  const button = (
    <Appbar.Action
      icon={MORE_ICON}
      accessibilityLabel={message("rEZGD7")}
      onPress={() => setOpen(true)}
    />
  );

  // A closed menu takes the focus to its button, which nobody has touched yet.
  if (open === undefined) return button;
  return (
    <Menu visible={open} onDismiss={close} anchorPosition="bottom" anchor={button}>
      {routes.flatMap((route, place) => [
        <Menu.Item
          key={route}
          leadingIcon={entries[route].icon as never}
          title={entries[route].title()}
          onPress={() => {
            close();
            navigate(route as RouteName);
          }}
        />,
        place < Math.min(LAST_DIVIDED, routes.length - 1) && <Divider key={`${route} end`} />,
      ])}
    </Menu>
  );
}

export default ChatListMenu;
