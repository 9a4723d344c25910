import MaterialCommunityIcons from "@expo/vector-icons/MaterialCommunityIcons";
import { useNavigation } from "@react-navigation/native";
import { useEffect, useLayoutEffect, useRef, useState } from "react";
import { IconButton, useTheme } from "react-native-paper";

import { useActionMenu } from "../../dialogs/useActionMenu";
import { ownText } from "../../i18n/ownTexts";
import { message } from "../../i18n/texts";
import { useConnections } from "../../messenger/connection/connections";
import { useNabriId } from "../../messenger/connection/mqttData";
import { publish } from "../../messenger/connection/publish";
import { isSystemAccount } from "../../messenger/connection/systemAccount";
import type { Roster } from "../../messenger/database/rows";
import { useGroupMemberOne } from "../../messenger/groups/groupMembers";
import { publishGroupMemberQueryRequest } from "../../messenger/groups/groupQueries";
import { addBlack } from "../../messenger/requests/relations";
import { getRosterTitle } from "../../messenger/rosters/rosterTitle";
import { navigate } from "../../navigation/navigationRef";
import { useOwnPlace } from "../../navigation/useOwnPlace";
import { MORE_ICON } from "../../theme/theme";
import { useChatStatus } from "../../messenger/connection/chatStatus";
import { addToast } from "../../toast/toast";
import { ConfirmDialog } from "../ConfirmDialog";
import { useGroupEvents } from "../groupEvents";
import { tellWhenOffline } from "../tellWhenOffline";
import { chatRole } from "./chatRole";
import { useChatActions } from "./useChatActions";

/** The header of a chat with its menu, and what becomes of the chat when its group ends. */
export function ChatNavigation({ roster }: { roster: Roster }) {
  const { rosterId, type, status } = roster;
  const isGroup = type === "G";
  const navigation = useNavigation();
  const { leave, giveTo } = useOwnPlace();
  const { colors } = useTheme();
  const ownId = useNabriId();
  const membership = useGroupMemberOne(rosterId, ownId, isGroup && !!ownId).data;
  const sign = useChatStatus();
  const [asksToBlackList, setAsksToBlackList] = useState(false);
  const role = chatRole(roster, ownId, membership);
  const actions = useChatActions(roster, role, () => setAsksToBlackList(true));
  const openMenu = useActionMenu();
  const title = getRosterTitle(roster) + sign;

  const onPress = () => {
    if (isGroup && status !== "A") addToast(message("/bgHPY"));
    else {
      openMenu(actions, <MaterialCommunityIcons name="close" size={24} color={colors.onSurface} />);
    }
  };
  // The header is drawn anew for its title alone; its button finds the menu as it is by then.
  const pressMore = useRef(onPress);
  useEffect(() => {
    pressMore.current = onPress;
  });
  useLayoutEffect(() => {
    navigation.setOptions({
      title,
      headerRight: () => (
        <IconButton
          icon={MORE_ICON}
          accessibilityLabel={ownText("moreActions")}
          onPress={() => pressMore.current()}
        />
      ),
    });
  }, [navigation, title]);
  // The next member on this phone comes back to a chat that is not theirs: its name is not either.
  useLayoutEffect(
    () => () => navigation.setOptions({ title: "", headerRight: undefined }),
    [navigation],
  );

  const connections = useConnections();
  useEffect(() => {
    if (isGroup) void publishGroupMemberQueryRequest(publish, rosterId);
  }, [isGroup, rosterId, connections]);

  useGroupEvents((event, isLate) => {
    // An event from before this chat was opened ends none: its own chat has been left already.
    if (isLate || !isGroup || event.groupQueryResponse.groupId !== rosterId) return undefined;
    if (event.type === "l" && event.memberId === ownId) return leave;
    if (event.type !== "k") return undefined;
    return () => {
      const isListOpen = navigation.getState()?.routes.some(({ name }) => name === "ChatList");
      // Beneath another page the chat goes without a sign: the member is busy there.
      if (!navigation.isFocused()) leave();
      else if (isListOpen) navigate("ChatList");
      else giveTo("ChatList");
    };
  });

  const close = () => setAsksToBlackList(false);
  const blackList = async () => {
    close();
    if (isSystemAccount(rosterId)) addToast(message("/fCn+V"));
    else if (status === "B") addToast(message("olCoGX"));
    else if (await tellWhenOffline(addBlack(roster))) addToast(message("IsoVhe"));
  };

  return (
    <ConfirmDialog
      visible={asksToBlackList}
      text={message("ZSffsG")}
      onClose={close}
      onConfirm={blackList}
    />
  );
}
