/*
 * Turns a roster row and the member's role into the list of entries for a chat's menu. The row's
 * type decides between two separate lists, one for a person and one for a group. Each entry
 * carries a `run` that navigates, shows a toast, calls back or publishes a command, so nothing
 * happens while the list is built. Group entries that depend on the role are first written as
 * `false` and then filtered out.
 */
import AntDesign from "@expo/vector-icons/AntDesign";
import Ionicons from "@expo/vector-icons/Ionicons";
import MaterialCommunityIcons from "@expo/vector-icons/MaterialCommunityIcons";
import MaterialIcons from "@expo/vector-icons/MaterialIcons";
import SimpleLineIcons from "@expo/vector-icons/SimpleLineIcons";
import { useTheme } from "react-native-paper";

import type { MenuEntry } from "../../dialogs/useActionMenu";
import { message } from "../../i18n/texts";
import { useNabriId } from "../../messenger/connection/mqttData";
import { sendPacket } from "../../messenger/connection/publish";
import type { Roster } from "../../messenger/database/rows";
import { publishGroupDismiss, publishGroupQuit } from "../../messenger/groups/groupCommands";
import { navigate } from "../../navigation/navigationRef";
import { addToast } from "../../toast/toast";
import type { MembersView } from "../groups/GroupMembers";
import { tellWhenOffline } from "../tellWhenOffline";
import type { ChatRole } from "./chatRole";

/** What the menu of a chat offers: things about a person, or what the member's role in a group allows. */
export function useChatActions(
  roster: Roster,
  role: ChatRole | undefined,
  askToBlackList: () => void,
): MenuEntry[] {
  const { colors } = useTheme();
  const ownId = useNabriId();
  const { rosterId: id, type, status } = roster;
  const color = colors.onSurface;
  // Called while the list is built, it returns the handler that opens `GroupMembers` later. The
  // three member entries differ in nothing but the view they pass.
  const openMembers = (kind: MembersView) => () => navigate("GroupMembers", { id, type: kind });

  // A person's chat returns here, so `role` has no effect on it.
  if (type === "P") {
    return [
      {
        title: message("MnNq+u"),
        icon: <MaterialCommunityIcons name="block-helper" size={20} color={colors.error} />,
        destructive: true,
        run: askToBlackList,
      },
      {
        title: message("gp1UAu"),
        icon: <MaterialCommunityIcons name="account-edit-outline" size={24} color={color} />,
        // The order of the checks matters: the member's own row leads to their own page whatever
        // its status. For others a remark needs status "A"; with any other status a toast stands
        // in for the page.
        run: () => {
          if (id === ownId) navigate("Information");
          else if (status === "A") navigate("RemarkConfig", { friendUserId: id });
          else addToast(message("K4ajHN"));
        },
      },
      {
        title: message("3zuWgA"),
        icon: <AntDesign name="idcard" size={20} color={color} />,
        run: () => navigate("GroupRoster", { id, type: "P" }),
      },
    ];
  }

  // A condition that fails leaves `false` in its place, which keeps the order of the rest. A
  // "member" ends up with four entries and an "owner" with all six.
  const entries: (MenuEntry | false)[] = [
    {
      title: message("flJD55"),
      icon: <MaterialIcons name="miscellaneous-services" size={24} color={color} />,
      run: () => navigate("GroupChatConfig", { id, role }),
    },
    {
      title: message("EuZjyt"),
      icon: <SimpleLineIcons name="people" size={24} color={color} />,
      run: openMembers("viewGroupMember"),
    },
    {
      title: message("fDf3eA"),
      icon: <AntDesign name="usergroup-add" size={24} color={color} />,
      run: openMembers("addGroupMember"),
    },
    role !== "member" && {
      title: message("lBlOiL"),
      icon: <AntDesign name="usergroup-delete" size={24} color={color} />,
      run: openMembers("removeGroupMember"),
    },
    {
      title: message("NK+wgu"),
      icon: <Ionicons name="exit-outline" size={24} color={color} />,
      run: () => tellWhenOffline(publishGroupQuit(sendPacket, id)),
    },
    role === "owner" && {
      title: message("0G66Vx"),
      icon: <AntDesign name="delete" size={24} color={colors.error} />,
      destructive: true,
      run: () => tellWhenOffline(publishGroupDismiss(sendPacket, id)),
    },
  ];
  // The comparison also narrows the type: without the `false` values the array is a plain
  // `MenuEntry[]`.
  return entries.filter((entry) => entry !== false);
}
