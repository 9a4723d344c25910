/*
 * Asks for a few words and sends them with the short's id, to make a copy among the member's own
 * works. Whether the dialog is open lies outside it, in the flag behind `setShortsForward`, so
 * closing means clearing that flag. The reply may come after the dialog has closed or the feed has
 * moved on; therefore each step that follows it first checks what is still on show.
 */
import { Image } from "expo-image";
import { useEffect } from "react";
import { KeyboardAvoidingView, StyleSheet, TextInput, View } from "react-native";
import { IconButton, Text } from "react-native-paper";
import { useSafeAreaInsets } from "react-native-safe-area-context";

import { Button } from "../../components/Button";
import { Ground } from "../../dialogs/Layer";
import { ScreenPortal } from "../../dialogs/ScreenPortal";
import { ownText } from "../../i18n/ownTexts";
import { message } from "../../i18n/texts";
import { blurPlaceholder, DEFAULT_VIDEO_BLUR_HASH } from "../../media/blurHash";
import { useStillOpen } from "../../press/useStillOpen";
import { useWrite } from "../../press/useWrite";
import { addToast } from "../../toast/toast";
import { useMemberState } from "../../user/useMemberState";
import { feed, recommendCurrent } from "../../web-series/recommendCurrent";
import type { WebShorts } from "../../web-series/webShorts";
import { setShortsForward } from "../capture";
import { forwardShort, ownWorks, refreshPersonalShortsPageInfo } from "../shortsServices";

interface ShortsForwardProps {
  webShorts: WebShorts;
  playLocation: "recommend" | "theater";
}

/**
 * `useShortActions` watches this flag and drops `isForwarding` when it falls, which unmounts the
 * dialog.
 */
const close = () => void setShortsForward(false);

/** What waits among films is too pale for the white card. */
const waitingOnWhite = { colors: { surfaceDisabled: "#E9E5DC", onSurfaceDisabled: "#7A7568" } };

/** Takes somebody's short over into the member's own works, with a few words. */
export function ShortsForward({ webShorts, playLocation }: ShortsForwardProps) {
  // A failed send does not clear the words here, so they can be sent again.
  const [description, setDescription] = useMemberState("");
  const { bottom } = useSafeAreaInsets();
  // Tells this opening of the dialog from a later one, even for the same short.
  const isStillOpen = useStillOpen();
  // Without its screen there is no dialog.
  useEffect(() => close, []);
  // By the time of the reply another short's dialog may be open.
  const closeOwn = () => isStillOpen() && close();

  // The name carries the short's id: if the dialog is closed and opened again while a send is
  // under way, the new one also finds `sending` true.
  const [submit, sending] = useWrite(`forward of short ${webShorts.id}`, () => ({
    send: () => forwardShort({ originalId: webShorts.id, description }),
    changes: refreshPersonalShortsPageInfo,
    records: ownWorks,
    spent: closeOwn,
    // Ids are compared as strings, since they may come as numbers or as text.
    done: ({ payload }) => {
      // Whoever has swiped on meanwhile goes on watching.
      const isOnShow =
        playLocation === "recommend" && String(feed.read().data?.id) === String(webShorts.id);
      // A null payload, or a permission such as "PRIVATE", leaves the feed on the film it has.
      if (isOnShow && payload?.visiblePermission === "ALL") {
        // This is the id of the new copy, not of the short it was made from.
        void recommendCurrent(String(payload.id));
      }
      // The text returned here is shown as the toast.
      return message("4pyLcZ");
    },
    refused: (reply) => {
      // After the login, the words are still there.
      if (reply.code === -2) return;
      // A refusal that arrives after the dialog was closed and opened again leaves the new one
      // standing, but its toast is still shown.
      closeOwn();
      // With `||` an empty message from the server gives way to the general one too.
      addToast(reply.message || message("P2RsqN"));
    },
  }));

  // The keyboard's send key and the button share one `submit`; the ground, the cross and the
  // screen's own closing share one `close`.
  return (
    <ScreenPortal onClose={close}>
      <KeyboardAvoidingView behavior="height" style={styles.window}>
        <Ground color="rgba(0, 0, 0, 0.5)" onPress={close} />
        <View style={[styles.card, { paddingBottom: 16 + bottom }]}>
          <View style={styles.row}>
            <Text style={styles.title}>{message("H8WEoK")}</Text>
            <IconButton
              icon="close"
              size={24}
              mode="contained"
              containerColor="#eee"
              iconColor="black"
              style={styles.close}
              accessibilityLabel={ownText("close")}
              onPress={close}
            />
          </View>
          <View style={[styles.row, styles.words]}>
            <TextInput
              value={description}
              onChangeText={setDescription}
              placeholder={message("zCPnGE")}
              accessibilityLabel={message("zCPnGE")}
              placeholderTextColor="#767676"
              autoFocus
              returnKeyType="send"
              submitBehavior="submit"
              style={styles.input}
              onSubmitEditing={() => void submit()}
            />
            <Image
              source={webShorts.coverUrl ? { uri: webShorts.coverUrl } : null}
              placeholder={blurPlaceholder(
                webShorts.coverBlurHash || DEFAULT_VIDEO_BLUR_HASH,
                DEFAULT_VIDEO_BLUR_HASH,
              )}
              contentFit="cover"
              style={styles.cover}
            />
          </View>
          <Button
            mode="contained"
            loading={sending}
            disabled={sending}
            theme={waitingOnWhite}
            onPress={() => void submit()}
          >
            {message("XrWvpw")}
          </Button>
        </View>
      </KeyboardAvoidingView>
    </ScreenPortal>
  );
}

/**
 * The card's bottom padding is set while drawing, because it depends on the phone: an inset of 34
 * makes it 50.
 */
const styles = StyleSheet.create({
  window: { flex: 1, justifyContent: "flex-end" },
  card: {
    paddingHorizontal: 16,
    paddingTop: 8,
    borderTopLeftRadius: 16,
    borderTopRightRadius: 16,
    backgroundColor: "white",
  },
  row: { flexDirection: "row", alignItems: "center", justifyContent: "space-between" },
  title: { fontSize: 17, lineHeight: 26, fontWeight: "bold", color: "black" },
  close: { marginRight: 0 },
  words: { height: 100 },
  input: {
    width: "72%",
    height: 80,
    paddingHorizontal: 12,
    borderRadius: 8,
    backgroundColor: "#f2f2f2",
    // Browsers frame what has the focus, and here nothing else could have it.
    outlineStyle: "solid",
    outlineWidth: 0,
    fontSize: 16,
    color: "black",
  },
  cover: { width: 80, height: 80, borderRadius: 6 },
});
