import { Pressable, StyleSheet, View } from "react-native";
import { Icon, IconButton, Portal, Text } from "react-native-paper";

import { ownText } from "../../i18n/ownTexts";
import { message } from "../../i18n/texts";
import { fullScreenWidthDp } from "../../media/fitImage";
import { useBackButton } from "../../navigation/useBackButton";
import type { WebSeriesComment } from "../seriesData";
import { useDeleteComment } from "./CommentDelete";
import { closeCommentActionPanel, closeCommentPortalVisible } from "./commentState";

/** What can be done with a comment that was pressed for long. */
export function CommentActionPanel({ item }: { item: WebSeriesComment }) {
  const [remove, isPending] = useDeleteComment(item);
  useBackButton(closeCommentActionPanel);
  return (
    <Portal>
      <View style={styles.layer}>
        <Pressable
          accessibilityLabel={ownText("close")}
          style={styles.backdrop}
          onPress={closeCommentActionPanel}
        />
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
    </Portal>
  );
}

const styles = StyleSheet.create({
  layer: { ...StyleSheet.absoluteFill, backgroundColor: "rgba(0, 0, 0, 0.5)" },
  backdrop: { flex: 1 },
  panel: { width: fullScreenWidthDp, height: 400, backgroundColor: "white" },
  close: { alignSelf: "flex-end" },
  entry: { flexDirection: "row", alignItems: "center", minHeight: 56, paddingHorizontal: 24 },
  label: { flex: 1, marginLeft: 16, color: "black" },
});
