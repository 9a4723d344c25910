/*
 * Shows a panel at the bottom of the screen from which a comment can be deleted. It keeps no state
 * of its own: useDeleteComment supplies the action and whether it is running, and the closing
 * functions come from the shared comment state. A press on the dark ground or the close button
 * closes, while a press on the entry starts the deletion.
 */
import { Pressable, StyleSheet, View } from "react-native";
import { Icon, IconButton, Text } from "react-native-paper";

import { Ground } from "../../dialogs/Layer";
import { ScreenPortal } from "../../dialogs/ScreenPortal";
import { ownText } from "../../i18n/ownTexts";
import { message } from "../../i18n/texts";
import { fullScreenWidthDp } from "../../media/fitImage";
import type { WebSeriesComment } from "../seriesData";
import { useDeleteComment } from "./CommentDelete";
import { closeCommentActionPanel, closeCommentPortalVisible } from "./commentState";

/** What can be done with a comment that was pressed for long. */
export function CommentActionPanel({ item }: { item: WebSeriesComment }) {
  // The entry is disabled while isPending is true, so a second press cannot start another
  // deletion. The panel does not look at the outcome of remove().
  const [remove, isPending] = useDeleteComment(item);
  return (
    <ScreenPortal onClose={closeCommentActionPanel}>
      <Ground color="rgba(0, 0, 0, 0.5)" onPress={closeCommentActionPanel} />
      <View pointerEvents="box-none" style={styles.layer}>
        <View style={styles.panel}>
          <IconButton
            icon="close-circle"
            size={30}
            iconColor="#4D4639"
            accessibilityLabel={ownText("close")}
            style={styles.close}
            onPress={closeCommentPortalVisible}
          />
          <Pressable
            accessibilityRole="button"
            disabled={isPending}
            style={styles.entry}
            onPress={() => void remove()}
          >
            <Icon source="delete" size={24} color="#4D4639" />
            <Text variant="bodyLarge" style={styles.label}>
              {message("tGxdbR")}
            </Text>
            <Icon source="chevron-right" size={24} color="#4D4639" />
          </Pressable>
        </View>
      </View>
    </ScreenPortal>
  );
}

/**
 * The layer fills the screen and pushes the panel to its lower edge. With pointerEvents "box-none"
 * it takes no presses itself, so those above the panel reach the ground behind it and close it.
 */
const styles = StyleSheet.create({
  layer: { flex: 1, justifyContent: "flex-end" },
  panel: { width: fullScreenWidthDp, height: 400, backgroundColor: "white" },
  close: { alignSelf: "flex-end" },
  entry: { flexDirection: "row", alignItems: "center", minHeight: 56, paddingHorizontal: 24 },
  label: { flex: 1, marginLeft: 16, color: "black" },
});
