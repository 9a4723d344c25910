/*
 * Lists the member's message groups, each with a button to open it and one to delete it.
 * useOwnRows loads the rows through the legacy store, and its reload serves the deletion as well.
 * Pressing delete calls askRemoval; the request itself sits in the callback handed to useRemoval,
 * whose dialog is drawn beside the list.
 */
import { navigate, refreshWhenLost, strings } from "lib-native";
import { useEffect, useEffectEvent } from "react";
import { StyleSheet, View } from "react-native";
import { Text, useTheme, type MD3Theme } from "react-native-paper";

import { shopPictures } from "../../../../assets/shop";
import { OwnRows } from "../../../components/own-rows/OwnRows";
import { RowButton } from "../../../components/own-rows/RowButton";
import { useOwnRows } from "../../../components/own-rows/useOwnRows";
import { useRemoval } from "../../../components/own-rows/useRemoval";
import { messageDelete, messageList } from "../../../store/actions/message";
import { legacyStore } from "../../../store/legacyStore";
import { dispatchUserInfo } from "../../../store/actions/user";
import type { SiteMessageGroup } from "../../../store/memberRecords";

/** The shop's conversations with the member. */
export default function Message() {
  const list = useOwnRows(() => legacyStore.dispatch(messageList()));
  const [askRemoval, dialog, removing] = useRemoval(
    strings("public_action_messageTip"),
    async (group: SiteMessageGroup) => {
      const removal = legacyStore.dispatch(messageDelete({ messageGroupId: group.id }));
      // The request is handed over unawaited, together with list.reload, so that refreshWhenLost
      // can follow how it ends.
      const { code } = await refreshWhenLost(removal, list.reload);
      // The list reloads whatever code comes back, but only code 0 names the group to reload.
      // After a refusal it gets undefined, so no row is passed as removed.
      await list.reload(code === 0 ? group : undefined);
    },
  );

  // Nothing on this page waits for the user info, so its failure is swallowed here instead of
  // surfacing as an unhandled rejection.
  const start = useEffectEvent(() => {
    legacyStore.dispatch(dispatchUserInfo()).catch(() => undefined);
  });
  useEffect(() => start(), []);

  return (
    <>
      <OwnRows
        quiet
        list={list}
        emptyPicture={shopPictures.no_reviews}
        renderRow={(group) => (
          <Conversation group={group} removing={removing} onRemove={() => askRemoval(group)} />
        )}
      />
      {dialog}
    </>
  );
}

interface ConversationProps {
  group: SiteMessageGroup;
  /** This one or another. */
  removing: boolean;
  onRemove: () => void;
}

function Conversation({ group, removing, onRemove }: ConversationProps) {
  const { colors } = useTheme<MD3Theme>();
  // A group without any status record counts as new, just like one whose isRead is false.
  const isNew = !group.user2MessageStatus?.isRead;

  return (
    <>
      <Text style={{ color: colors.onSurfaceVariant }}>
        {strings("message_lastmodify")}:{group.lastModifiedDate}
      </Text>
      <Text variant={isNew ? "titleSmall" : "bodyMedium"}>
        {strings("message_new")}:{isNew ? strings("message_new") : "-"}
      </Text>
      <View style={styles.buttons}>
        <RowButton
          text={strings("public_action_view")}
          onPress={() => navigate("MessageViewPage", { messageGroupId: group.id })}
        />
        <RowButton text={strings("public_action_delete")} disabled={removing} onPress={onRemove} />
      </View>
    </>
  );
}

const styles = StyleSheet.create({
  buttons: { flexDirection: "row", justifyContent: "flex-end", gap: 8 },
});
