/*
 * Draws the button at the end of a header and the modal list it opens, with one entry for each
 * route it is given. A table turns a route into its icon and title, and the route's name is also
 * what is handed to the navigation on a press. Whether the list is open is state of this component
 * alone, so a press on an entry has to close it as well as navigate.
 */
import Fontisto from "@expo/vector-icons/Fontisto";
import SimpleLineIcons from "@expo/vector-icons/SimpleLineIcons";
import { useState } from "react";
import { StyleSheet } from "react-native";
import { Appbar, Divider, Menu, useTheme, type MD3Theme } from "react-native-paper";
import { useSafeAreaInsets } from "react-native-safe-area-context";

import { ScreenModal } from "../../dialogs/ScreenModal";
import { ownText } from "../../i18n/ownTexts";
import { message, strings } from "../../i18n/texts";
import { navigate, type RouteName } from "../../navigation/navigationRef";
import { MORE_ICON } from "../../theme/theme";

/**
 * Each name is both a key of the table below and the page to navigate to. Adding one here without
 * an entry in the table does not compile.
 */
type MenuRoute =
  | "RoomGroup"
  | "ScanQrCode"
  | "FriendAuth"
  | "AddFriend"
  | "FriendGroup"
  | "Favorite"
  | "BlackList"
  | "Information";

/**
 * A string names an icon of the menu's own set. A function draws one from another font, with the
 * size and colour that the menu hands it.
 */
type Icon = string | ((props: { size: number; color: string }) => React.ReactNode);

/**
 * Titles are functions, so a text is looked up at each drawing and not once when the module loads.
 * The order of the keys is the order of the menu when no routes are given.
 */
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

/**
 * Added to the inset at the top so that the list begins beneath the header: an inset of 24 gives a
 * margin of 80.
 */
const HEADER_HEIGHT = 56;

/** What can be done beside chatting, behind the button of a chat list's header. */
export function ChatListMenu({ routes = Object.keys(entries) as MenuRoute[] }) {
  const [open, setOpen] = useState(false);
  const { colors } = useTheme<MD3Theme>();
  const { top } = useSafeAreaInsets();
  const close = () => setOpen(false);

  // With all eight routes the limit is min(6, 7) = 6, so places 0 to 5 get a divider and the last
  // two entries stand together. With six routes it is min(6, 5) = 5, and only the last has none
  // beneath it.
  return (
    <>
      <Appbar.Action
        icon={MORE_ICON}
        accessibilityLabel={ownText("moreActions")}
        onPress={() => setOpen(true)}
      />
      <ScreenModal
        visible={open}
        onDismiss={close}
        style={[styles.place, { marginTop: top + HEADER_HEIGHT }]}
        contentContainerStyle={[styles.menu, { backgroundColor: colors.elevation.level2 }]}
      >
        {routes.flatMap((route, place) => [
          <Menu.Item
            key={route}
            leadingIcon={entries[route].icon as never}
            title={entries[route].title()}
            // Some icons are letters of a font, which would be read out with the title.
            accessibilityLabel={entries[route].title()}
            onPress={() => {
              close();
              navigate(route as RouteName);
            }}
          />,
          place < Math.min(LAST_DIVIDED, routes.length - 1) && <Divider key={`${route} end`} />,
        ])}
      </ScreenModal>
    </>
  );
}

const styles = StyleSheet.create({
  place: { justifyContent: "flex-start", alignItems: "flex-end", paddingRight: 8 },
  menu: { borderRadius: 12, paddingVertical: 8, overflow: "hidden" },
});
