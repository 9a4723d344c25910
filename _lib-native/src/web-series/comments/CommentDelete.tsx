/*
 * Puts a trash can beside a comment and asks in a dialog before the comment is removed. Pressing
 * the can only opens the dialog; the request goes out from the second button, through the hook
 * that holds the removal and its pending state. Once the request has settled, the query pages of
 * answers or of comments are marked stale, and the dialog closes whether or not the removal
 * succeeded.
 */
import { useState } from "react";
import { Pressable, StyleSheet } from "react-native";
import { Dialog, Icon, Text, ThemeProvider } from "react-native-paper";

import { Button } from "../../components/Button";
import { ScreenDialog } from "../../dialogs/ScreenDialog";
import { message } from "../../i18n/texts";
import { paperThemes } from "../../theme/theme";
import { useRemoveWebSeriesComment, type WebSeriesComment } from "../seriesData";
import { clearWebSeriesCommentPageInfo, clearWebSeriesReplyPageInfo } from "./commentState";

/** Deletes a comment or an answer; the list that it stood in is read anew, whatever came of it. */
export function useDeleteComment({ id, pid, webSeriesId, episode }: WebSeriesComment) {
  const { mutateAsync, isPending } = useRemoveWebSeriesComment();
  const remove = async () => {
    // The rejection is swallowed so that the refresh below still runs and the returned promise
    // resolves. The dialog closes in its `then`, which a rejection would skip.
    await mutateAsync({ id, webSeriesId, episode }).catch(() => undefined);
    // A missing, empty or "0" pid marks a comment that begins a thread. So id "8" with pid "3"
    // refreshes the answers, and id "3" with pid "0" the comments.
    const isAnswer = !!id && !!pid && pid !== "0";
    // Not awaited, so the dialog does not stay open while the list loads again.
    void (isAnswer ? clearWebSeriesReplyPageInfo() : clearWebSeriesCommentPageInfo());
  };
  return [remove, isPending] as const;
}

export function CommentDelete({ item }: { item: WebSeriesComment }) {
  const [asking, setAsking] = useState(false);
  const [remove, isPending] = useDeleteComment(item);
  const close = () => setAsking(false);

  return (
    <>
      <Pressable
        accessibilityRole="button"
        accessibilityLabel={message("tGxdbR")}
        hitSlop={{ left: 20, right: 20, top: 10, bottom: 10 }}
        onPress={() => setAsking(true)}
      >
        <Icon source="trash-can-outline" size={22} color="darkred" />
      </Pressable>
      <ThemeProvider theme={paperThemes.light}>
        <ScreenDialog visible={asking} onDismiss={close} style={styles.dialog}>
          <Dialog.Title style={styles.text}>{message("5tNImB")}</Dialog.Title>
          <Dialog.Content>
            <Text style={styles.text}>{message("kfuwdZ")}</Text>
          </Dialog.Content>
          <Dialog.Actions>
            <Button textColor="#785A00" onPress={close}>
              {message("jxD+iQ")}
            </Button>
            <Button
              textColor="#785A00"
              disabled={isPending}
              onPress={() => void remove().then(close)}
            >
              {message("7HDCCc")}
            </Button>
          </Dialog.Actions>
        </ScreenDialog>
      </ThemeProvider>
    </>
  );
}

const styles = StyleSheet.create({
  dialog: { backgroundColor: "white" },
  text: { color: "black" },
});
