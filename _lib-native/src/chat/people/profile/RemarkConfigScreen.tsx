/*
 * Lets the member give a friend a name of their own. The field starts from the nickName in the
 * roster row, and saving sends the text unless it is empty. The screen stays open afterwards, with
 * a toast as the only sign of success.
 */
import { useRoute } from "@react-navigation/native";
import { useState } from "react";
import { StyleSheet } from "react-native";
import { TextInput } from "react-native-paper";

import { Button } from "../../../components/Button";
import { FormScroll } from "../../../components/FormScroll";
import { message } from "../../../i18n/texts";
import { updateFriendNikeName } from "../../../messenger/requests/relations";
import { useRosterItemByRosterId } from "../../../messenger/rosters/rosterQueries";
import { useOnePress } from "../../../press/useOnePress";
import { addToast } from "../../../toast/toast";
import { useLeaveWithMember } from "../../../user/useLeaveWithMember";
import { tellWhenOffline } from "../../tellWhenOffline";

/** What the member calls a friend. */
export function RemarkConfigScreen() {
  const { friendUserId } = (useRoute().params ?? {}) as { friendUserId?: string };
  const friend = useRosterItemByRosterId(friendUserId, "P", !!friendUserId).data;
  // Undefined until the first edit. Because ?? lets "" through, clearing the field really leaves
  // it empty and does not bring the stored name back.
  const [typed, setTyped] = useState<string>();
  useLeaveWithMember();
  const remark = typed ?? friend?.nickName ?? "";

  // Does nothing before the friend's row is loaded. The toast comes only if the request has left;
  // the typed text stays in the field in both cases.
  const [saveRemarkName] = useOnePress(async () => {
    if (!friend) return;
    if (await tellWhenOffline(updateFriendNikeName(friend, remark))) addToast(message("3xr18+"));
  });
  // The empty text is refused here, before the one-press guard, so a stored name can be replaced
  // on this screen but not removed.
  const clickUserInfo = () => {
    if (remark) void saveRemarkName();
    else addToast(message("8ykLSu"));
  };

  return (
    <FormScroll contentContainerStyle={styles.page}>
      <TextInput
        mode="outlined"
        multiline
        maxLength={20}
        label={message("4vOna7")}
        placeholder={message("8ykLSu")}
        accessibilityLabel={message("4vOna7")}
        value={remark}
        onChangeText={setTyped}
      />
      <Button mode="contained" icon="content-save" onPress={clickUserInfo}>
        {message("s7mFQb")}
      </Button>
    </FormScroll>
  );
}

export default RemarkConfigScreen;

const styles = StyleSheet.create({
  page: { padding: 16, gap: 16 },
});
