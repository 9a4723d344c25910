/*
 * Lists what others have answered to the member, and lets the member reply on the spot or go to
 * the comment in the player. A tap on a row first asks the server whether the comment still
 * exists, then prepares the theater and the portal atoms, and navigates last. Replying stays on
 * this screen and uses the same input atom as the player's comment sheet, so the input is closed
 * on leaving.
 */
import { useFocusEffect, useIsFocused, useNavigation } from "@react-navigation/native";
import { Image } from "expo-image";
import { Pressable, StyleSheet, View } from "react-native";
import { Icon, Text, ThemeProvider } from "react-native-paper";

import { message } from "../../i18n/texts";
import { getImages } from "../../images/nativeImages";
import { DEFAULT_VIDEO_BLUR_HASH } from "../../media/blurHash";
import { useRosterItemByRosterId } from "../../messenger/rosters/rosterQueries";
import { navigate } from "../../navigation/navigationRef";
import { paperThemes } from "../../theme/theme";
import { addToast } from "../../toast/toast";
import { useCurrentUserLogin } from "../../user/currentUser";
import { PageList } from "../lists/PageList";
import { setVideoLoop } from "../recommended";
import { setCurrentTheaterProps } from "../theaterState";
import { CommentAdd } from "./CommentAdd";
import {
  closeAddComment,
  findComment,
  setAddCommentVisibleData,
  setCommentPortalVisible,
  useAddCommentVisibleData,
  useWebSeriesInteractionPageInfo,
  type WebSeriesInteractionRecord,
} from "./commentState";
import { useActOrToast } from "./useActOrToast";

/** What others have said to the member. */
export const WebSeriesInteraction = () => (
  <ThemeProvider theme={paperThemes.light}>
    <WebSeriesInteractionList />
  </ThemeProvider>
);

export default WebSeriesInteraction;

/**
 * The returned function is the cleanup, so the input closes when the screen loses focus or goes.
 * It is defined out here to keep one identity: a callback made anew in each render would run its
 * cleanup each time and shut the input as soon as it opened.
 */
const closeWithScreen = () => closeAddComment;

function WebSeriesInteractionList() {
  const { visible } = useAddCommentVisibleData();
  // A film above has an input of its own.
  const focused = useIsFocused();
  useFocusEffect(closeWithScreen);
  // The input atom is shared with the player, so `visible` alone could draw a second input here,
  // underneath the one in front.
  return (
    <View style={styles.screen}>
      <PageList
        pages={useWebSeriesInteractionPageInfo()}
        keyExtractor={({ id }) => id}
        renderItem={({ item }) => <WebSeriesInteractionItem item={item} />}
      />
      {visible && focused && <CommentAdd showReply={false} />}
    </View>
  );
}

/** Opens the work at the comment, if both are still there. */
async function openComment(
  row: WebSeriesInteractionRecord,
  isInFront: () => boolean,
): Promise<void> {
  const { id, pid, webSeriesId, episode, shortsExist } = row;
  // The row may be older than the comment's removal, so the server is asked at the moment of the
  // tap.
  const reply = await findComment(id);
  // Whoever has gone elsewhere meanwhile is not fetched back.
  if (!isInFront()) return;
  // The checks go from the general to the particular: a refused request, a comment that is gone,
  // then a work that is gone. An empty server message falls back to the app's own text.
  if (reply.code !== 0) return addToast(reply.message || message("ZURLmg"));
  if (!reply.payload?.id) return addToast(message("T5/cgL"));
  if (!shortsExist) return addToast(message("ZURLmg"));
  // The load takes what the theater still shows away, and the comments with it: they open after it.
  void setCurrentTheaterProps(webSeriesId, episode);
  // Closing the portal sets this back to "false".
  setVideoLoop("true");
  // The two ids work together in the player. With id "8" and pid "3", comment "3" opens its thread
  // and the thread loads pages until answer "8" is there. They are set before navigating, so the
  // player finds them when it draws.
  setCommentPortalVisible({ id, pid, recommendCommentPortalVisible: false, playVisible: true });
  navigate("WebSeriesPlayer", { id: webSeriesId });
}

const nothing = () => undefined;

function WebSeriesInteractionItem({ item }: { item: WebSeriesInteractionRecord }) {
  // The picture in the reply pill is the member's own, looked up through the login, and not that
  // of the commenter. Without a `nabriId` the lookup gets an empty id and `false`, and the default
  // picture stands in.
  const nabriId = useCurrentUserLogin().data?.payload?.nabriId;
  const avatar = useRosterItemByRosterId(String(nabriId ?? ""), "P", !!nabriId).data?.avatar;
  const forMembers = useActOrToast();
  const navigation = useNavigation();
  // The record carries the id, pid, work and episode, so it can serve as the reply target as it
  // is.
  const answer = () =>
    forMembers(() =>
      setAddCommentVisibleData({ replyToData: item, visible: true, success: false }),
    );

  // `isFocused` is handed over as a function and not as a result, because it must be asked after
  // the server has replied. The last `catch` keeps a failed lookup from becoming an unhandled
  // rejection; the member then simply stays on the list.
  return (
    <Pressable
      accessibilityRole="link"
      style={styles.row}
      onPress={() => void openComment(item, navigation.isFocused).catch(() => undefined)}
    >
      <View style={styles.text}>
        <Text variant="bodySmall" style={styles.time}>
          <Text variant="titleSmall">{item.commenter}</Text> {item.createdTimeTh}
        </Text>
        <Text variant="bodyMedium">
          {message("t7Letz")}：{item.content}
        </Text>
        {/* A tap beside the words is no answer, and none on the row either. */}
        <Pressable accessible={false} tabIndex={-1} style={styles.pill} onPress={nothing}>
          <Image
            source={avatar ? { uri: avatar } : getImages("default-avatar")}
            style={styles.avatar}
          />
          <Text accessibilityRole="button" style={styles.answer} onPress={answer}>
            {"\u00a0"}
            {message("Elpm8p")}
          </Text>
        </Pressable>
      </View>
      {item.shortsExist ? (
        <Image
          source={item.cover ? { uri: item.cover } : null}
          placeholder={{ blurhash: DEFAULT_VIDEO_BLUR_HASH }}
          recyclingKey={item.cover}
          contentFit="contain"
          style={styles.cover}
        />
      ) : (
        <View style={[styles.cover, styles.gone]}>
          <Icon source="video-off" size={30} color="white" />
        </View>
      )}
    </Pressable>
  );
}

/**
 * The text takes 65% of the row's width and the cover a fixed 70 points. A vanished work uses the
 * same box in black, so the rows keep their shape.
 */
const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: "white" },
  row: {
    flexDirection: "row",
    alignItems: "center",
    justifyContent: "space-between",
    paddingHorizontal: 16,
    paddingVertical: 12,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: "#e3dccf",
  },
  text: { width: "65%", gap: 2 },
  time: { color: "#7b7466" },
  pill: {
    flexDirection: "row",
    alignItems: "center",
    alignSelf: "flex-start",
    marginTop: 10,
    paddingHorizontal: 8,
    borderRadius: 18,
    backgroundColor: "#f2efe9",
  },
  avatar: { width: 20, height: 20, borderRadius: 10 },
  answer: { lineHeight: 36, paddingRight: 4 },
  cover: { width: 70, height: 70 },
  gone: { alignItems: "center", justifyContent: "center", backgroundColor: "black" },
});
