/*
 * Shows the comments as a sheet over the player, with their count, the list and a button for
 * writing. The sheet keeps no state of its own: the input opens through the shared atom, and
 * closing resets the portal, the action panel and the input together. The backdrop, the close
 * button, the portal's own close and unmounting all go through that one function.
 */
import { useEffect } from "react";
import { StyleSheet, View } from "react-native";
import { IconButton, Text, ThemeProvider } from "react-native-paper";

import { Button } from "../../components/Button";
import { Ground } from "../../dialogs/Layer";
import { ScreenPortal } from "../../dialogs/ScreenPortal";
import { ownText } from "../../i18n/ownTexts";
import { message } from "../../i18n/texts";
import { paperThemes } from "../../theme/theme";
import { useToastsAbove } from "../../toast/useToastsAbove";
import { useShortsStatisticsAndCreatorAndFollow } from "../seriesData";
import { CommentAdd } from "./CommentAdd";
import { CommentList } from "./CommentList";
import {
  closeCommentPortalVisible,
  setAddCommentVisibleData,
  useAddCommentVisibleData,
} from "./commentState";
import { useActOrToast } from "./useActOrToast";

interface CommentPortalProps {
  webSeriesId: string;
  episode?: number;
}

/** What people say about the episode that is on. It goes with its screen. */
export function CommentPortal({ webSeriesId, episode }: CommentPortalProps) {
  const { visible } = useAddCommentVisibleData();
  // Without an episode the count is taken from episode 1, while the list below is asked with the
  // episode left undefined.
  const statistics = useShortsStatisticsAndCreatorAndFollow(webSeriesId, episode ?? 1);
  const forMembers = useActOrToast();
  // The effect does nothing on mounting; it returns the close function as its cleanup. The atoms
  // outlive the component, so without this the next player would find the portal still open and
  // the video still looping.
  useEffect(() => closeCommentPortalVisible, []);

  // The target has neither id nor pid, which makes this a new comment and not an answer, so no
  // thread opens when it is taken. `success` is set back to false, or a thread opened by an
  // earlier answer would still count as wanted.
  const write = () =>
    forMembers(() =>
      setAddCommentVisibleData({
        replyToData: { episode, webSeriesId },
        visible: true,
        success: false,
      }),
    );

  // The order is the stacking: the backdrop first, the sheet over it, the input last and on top.
  // The empty view above the sheet takes no touches, so a tap there can reach the backdrop and
  // close.
  return (
    <ThemeProvider theme={paperThemes.light}>
      <ScreenPortal onClose={closeCommentPortalVisible}>
        <Ground color="rgba(0, 0, 0, 0.5)" onPress={closeCommentPortalVisible} />
        <View pointerEvents="none" style={styles.above} />
        <View style={styles.sheet}>
          <View style={styles.list}>
            <Text variant="titleMedium" style={styles.count}>
              {statistics.data?.payload?.episodeCommentNum} {message("uq9Icq")}
            </Text>
            <CommentList webSeriesId={webSeriesId} episode={episode} />
          </View>
          <View {...useToastsAbove()} style={styles.add}>
            <Button mode="contained" buttonColor="#e8e4dd" textColor="#4D4639" onPress={write}>
              {message("qTkdbG")}
            </Button>
          </View>
          <IconButton
            icon="close-circle"
            size={32}
            hitSlop={10}
            accessibilityLabel={ownText("close")}
            style={styles.close}
            onPress={closeCommentPortalVisible}
          />
        </View>
        {visible && <CommentAdd showReply />}
      </ScreenPortal>
    </ThemeProvider>
  );
}

/**
 * The empty view and the sheet share the height 2 to 3: of 800 points the sheet gets 480. The
 * wider right padding of the count keeps its text clear of the close button, which floats over
 * that corner.
 */
const styles = StyleSheet.create({
  above: { flex: 2 },
  sheet: { flex: 3, backgroundColor: "white", borderTopLeftRadius: 16, borderTopRightRadius: 16 },
  close: { position: "absolute", top: 4, right: 4, margin: 0 },
  list: { flex: 1, paddingTop: 20 },
  count: { paddingHorizontal: 16, paddingBottom: 12, paddingRight: 64 },
  add: { marginHorizontal: 16, marginVertical: 8 },
});
