/*
 * Lets a member write a comment or an answer and follows up on the server's reply. What is being
 * answered is read from the shared cell when the input is first drawn and goes with the request,
 * so a late reply is still matched with its own target. follow() then closes the input if it is
 * still about the same target, and either shows the member's own comment, reports a refusal or
 * adds the answer to its thread.
 */
import { useState } from "react";
import { KeyboardAvoidingView, StyleSheet, TextInput, View } from "react-native";
import { IconButton, Text, ThemeProvider } from "react-native-paper";

import { cells } from "../../cells/cells";
import { Button } from "../../components/Button";
import { Ground } from "../../dialogs/Layer";
import { ScreenPortal } from "../../dialogs/ScreenPortal";
import { ownText } from "../../i18n/ownTexts";
import { message } from "../../i18n/texts";
import type { ApiEnvelope } from "../../request/createHttpClient";
import { paperThemes } from "../../theme/theme";
import { addToast } from "../../toast/toast";
import { useToastsAbove } from "../../toast/useToastsAbove";
import { useMemberState } from "../../user/useMemberState";
import { useAddWebSeriesComment, type WebSeriesComment } from "../seriesData";
import {
  addCommentVisibleAtom,
  closeAddComment,
  setAddCommentVisibleData,
  setWebSeriesReplyPageInfoAddReply,
  showOwnComment,
  type ReplyToData,
} from "./commentState";

/** The server needs a moment before an answer stands in its thread for everybody. */
const REPLY_SHOWS = 1000;

/** Leaves the input alone when it answers somebody else by now. */
const isStillAbout = (replyToData: ReplyToData) =>
  cells.get(addCommentVisibleAtom).replyToData === replyToData;

/**
 * Runs when the reply arrives, by which time the input may be closed or opened for somebody else.
 * The target is therefore passed in and not read from the cell again.
 */
function follow(
  reply: ApiEnvelope<WebSeriesComment | null>,
  replyToData: ReplyToData,
  showReply: boolean,
): void {
  const { code, payload } = reply;
  // With any other code nothing happens at all, so the input stays open with its text.
  if (code !== 0 && code !== -1) return;
  // A comment of its own has no pid or the pid "0". A payload with pid "57" counts as an answer,
  // and one without a payload does not.
  const isAnswer = code === 0 && !!payload?.pid && payload.pid !== "0";
  if (isStillAbout(replyToData)) {
    if (isAnswer && showReply) {
      // The target stays in the cell next to success, so whoever watches the cell still knows
      // which comment was answered.
      setAddCommentVisibleData({ replyToData, visible: false, success: true });
    } else closeAddComment();
  }
  // A refusal has closed the input above, so its reason is shown as a toast, with a text of ours
  // where the server gives none.
  if (code === -1) addToast(reply.message || message("BiwxYY"));
  else if (!isAnswer) void showOwnComment();
  else {
    const { id = "", pid } = replyToData;
    // Threads are one level deep. Answering comment "12" with pid "0" gives thread "12", and so
    // does answering its reply "15" with pid "12".
    const thread = !pid || pid === "0" ? id : pid;
    const webSeriesId = String(replyToData.webSeriesId ?? "");
    // The timer is not tied to the component, so the answer is still added when the input has gone
    // by then.
    setTimeout(
      () => setWebSeriesReplyPageInfoAddReply({ webSeriesId, id: thread, data: reply }),
      REPLY_SHOWS,
    );
  }
}

/** Where a comment is written, above everything else. `showReply` opens the thread afterwards. */
export function CommentAdd({ showReply }: { showReply: boolean }) {
  const [content, setContent] = useMemberState("");
  // The initializer runs just at the first drawing. If the cell changes later, the text being
  // typed keeps its target, and isStillAbout can compare that very object with the current one.
  const [{ replyToData = {} }] = useState(() => cells.get(addCommentVisibleAtom));
  const { mutateAsync } = useAddWebSeriesComment();

  const send = () => {
    // Target and text are taken at the moment of sending, so typing on while the request runs does
    // not change it.
    const { id, pid, commenter, webSeriesId, episode } = replyToData;
    mutateAsync({ id, pid, commenter, webSeriesId, content, episode }).then(
      (reply) => follow(reply, replyToData, showReply),
      // The text stays, to be sent again.
      () => undefined,
    );
  };

  return (
    <ScreenPortal onClose={closeAddComment}>
      <ThemeProvider theme={paperThemes.light}>
        <KeyboardAvoidingView behavior="height" style={styles.layer}>
          <Ground color="rgba(0, 0, 0, 0.5)" onPress={closeAddComment} />
          <View {...useToastsAbove()} style={styles.sheet}>
            {replyToData.commenter ? <Text>@{replyToData.commenter}</Text> : null}
            <TextInput
              autoFocus
              multiline={false}
              returnKeyType="send"
              submitBehavior="submit"
              placeholder={message("3UPNUq")}
              placeholderTextColor="#7b7466"
              style={styles.input}
              value={content}
              onChangeText={setContent}
              onSubmitEditing={send}
            />
            <View style={styles.buttons}>
              <Button mode="contained" onPress={send}>
                {message("yFzc9v")}
              </Button>
              <IconButton
                icon="close"
                accessibilityLabel={ownText("close")}
                onPress={closeAddComment}
              />
            </View>
          </View>
        </KeyboardAvoidingView>
      </ThemeProvider>
    </ScreenPortal>
  );
}

/**
 * The sheet sits at the lower edge of the layer. Its colours are fixed and light, in keeping with
 * the light theme that is forced around it.
 */
const styles = StyleSheet.create({
  layer: { ...StyleSheet.absoluteFill, justifyContent: "flex-end" },
  sheet: { padding: 16, paddingBottom: 8, backgroundColor: "white", gap: 4 },
  input: {
    minHeight: 44,
    paddingHorizontal: 12,
    borderRadius: 8,
    fontSize: 16,
    color: "black",
    backgroundColor: "#f2efe9",
  },
  buttons: { flexDirection: "row", alignItems: "center", justifyContent: "flex-end" },
});
