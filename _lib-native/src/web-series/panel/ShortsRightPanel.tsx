/*
 * Draws the column of buttons at the right edge of a film. One query by film id and episode
 * supplies the statistics, and its payload goes down to the buttons as a prop; only the play count
 * comes from the film itself. Favourite and like share a hook that sends the opposite of the mark
 * shown and then flushes that query, so new marks and numbers come back through the query and no
 * button keeps a copy of its own. Comments and share send nothing to the server here: they set
 * shared state that opens something over the film.
 */
import FontAwesome6 from "@expo/vector-icons/FontAwesome6";
import MaterialCommunityIcons from "@expo/vector-icons/MaterialCommunityIcons";
import { Image } from "expo-image";
import type { ComponentProps, ReactNode } from "react";
import { Pressable, StyleSheet, View } from "react-native";
import { Text } from "react-native-paper";

import { cells } from "../../cells/cells";
import { staysPressed } from "../../components/staysPressed";
import { ownText } from "../../i18n/ownTexts";
import { message } from "../../i18n/texts";
import { getImages } from "../../images/nativeImages";
import { navigate } from "../../navigation/navigationRef";
import { useOnePress } from "../../press/useOnePress";
import { addToast } from "../../toast/toast";
import { useCurrentUserLogin } from "../../user/currentUser";
import { commentPortalVisibleDataAtom, setCommentPortalVisible } from "../comments/commentState";
import { setLongPressBottomSheetVisible, useVideoContentShow } from "../feedCells";
import { setVideoLoop } from "../recommended";
import {
  flushShortsStatisticsAndCreatorAndFollow,
  useShortsStatisticsAndCreatorAndFollow,
  useWebSeriesFavorite,
  useWebSeriesLike,
  type ShortsStatistics,
} from "../seriesData";
import type { WebShorts } from "../webShorts";

type Position = "recommend" | "theater";

interface ShortsRightPanelProps {
  webSeriesData: WebShorts;
  episode: number;
  position: Position;
}

const GOLD = "#f4b741";

/** What one can do with the film, and how many have done it. */
export function ShortsRightPanel({ webSeriesData, episode, position }: ShortsRightPanelProps) {
  const id = String(webSeriesData.id);
  const { data } = useShortsStatisticsAndCreatorAndFollow(id, episode);
  const shown = useVideoContentShow();
  const memberId = useCurrentUserLogin().data?.payload?.id;
  // Without data nothing is drawn at all. Data without a payload still gives the buttons: the
  // statistics are then empty, so the avatar is left out, most counts are missing and a press on
  // favourite or like sends nothing.
  if (!data) return null;
  const statistics = data.payload ?? {};
  const { creatorId } = webSeriesData;
  // Both ids are compared as strings, so 17 and "17" are the same member. A creator of "0" belongs
  // to nobody, and without a member id the film is never one's own. The result decides between the
  // share button and the one for more actions.
  const isOwn = creatorId !== "0" && !!memberId && String(creatorId) === String(memberId);

  // With "box-none" the column takes no touches itself, only its buttons do, so a drag that starts
  // in a gap between them reaches what lies beneath. While the content is hidden, the empty column
  // stays mounted.
  return (
    <View pointerEvents="box-none" style={styles.panel}>
      {shown && (
        <>
          {statistics.creatorId ? <AvatarBar statistics={statistics} /> : null}
          <WebSeriesFavoriteComponent statistics={statistics} />
          <WebSeriesLikeComponent statistics={statistics} />
          <WebSeriesCommentComponent statistics={statistics} position={position} />
          <WebSeriesPlayCountComponent playCount={webSeriesData.videoViews} />
          {isOwn ? <MyShortsMoreButton /> : <ShareButton statistics={statistics} />}
        </>
      )}
    </View>
  );
}

interface PanelButtonProps {
  label: string;
  count?: number | string;
  disabled?: boolean;
  selected?: boolean;
  onPress: () => void;
  children: ReactNode;
}

/**
 * The count is read out with the label, as in "share 12"; without a count the label stands alone.
 * The same count is drawn below the icon.
 */
function PanelButton({ label, count, disabled, selected, onPress, children }: PanelButtonProps) {
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={count === undefined ? label : `${label} ${count}`}
      {...staysPressed(selected)}
      disabled={disabled}
      style={styles.button}
      onPress={onPress}
    >
      {children}
      <Count>{count}</Count>
    </Pressable>
  );
}

/**
 * The style comes after the spread props, so a style given by a caller would be replaced by the
 * shadow.
 */
const PanelIcon = (props: ComponentProps<typeof MaterialCommunityIcons>) => (
  <MaterialCommunityIcons {...props} style={styles.shade} />
);

/**
 * Tests for undefined and null and not for truth, so that a count of 0 is still drawn as "0".
 */
const Count = ({ children }: { children?: number | string }) =>
  children === undefined || children === null ? null : (
    <Text variant="labelMedium" style={[styles.count, styles.shade]}>
      {children}
    </Text>
  );

interface StatisticsProps {
  statistics: ShortsStatistics;
}

/**
 * The panel draws this only where the statistics name a creator, so the route gets a real id here
 * and not the text "undefined". Without a picture of the creator, a bundled one stands in.
 */
const AvatarBar = ({ statistics: { avatar, creatorId } }: StatisticsProps) => (
  <Pressable
    accessibilityRole="button"
    accessibilityLabel={message("XOYgSB")}
    style={styles.avatar}
    onPress={() => navigate("ShortPersonal", { userId: String(creatorId) })}
  >
    <Image
      source={avatar ? { uri: avatar } : getImages("default-avatar")}
      style={styles.portrait}
      contentFit="cover"
    />
  </Pressable>
);

/** Members change their opinion; what is shown changes with the server's new statistics only. */
function useOpinion(
  webSeriesId: string | undefined,
  change: (webSeriesId: string) => Promise<unknown>,
) {
  const isMember = !!useCurrentUserLogin().data?.payload?.id;
  // The flush is started but not awaited, so the press is over once the change has settled, and
  // the new statistics arrive on their own. A failed change still rejects after the flush, because
  // finally passes the failure on.
  const [send, sending] = useOnePress(async (id: string) => {
    // Also without an answer: the server may have taken it.
    await change(id).finally(() => void flushShortsStatisticsAndCreatorAndFollow());
  });
  // Membership is tested first: a guest gets the toast and no request goes out, even where the
  // film is known.
  const press = () => {
    if (!isMember) addToast(message("afbjJr"));
    // Refused statistics name nothing that one could have an opinion on.
    else if (webSeriesId) void send(webSeriesId);
  };
  // "as const" makes this a pair with two types; as a plain array, either element could be the
  // function or the flag.
  return [press, sending] as const;
}

function WebSeriesFavoriteComponent({ statistics }: StatisticsProps) {
  const { webSeriesId, favored, favoriteNum } = statistics;
  const { mutateAsync } = useWebSeriesFavorite();
  // Sends the opposite of the mark shown: true becomes false, and a missing mark counts as not
  // set, so it becomes true. Until new statistics arrive, another press would send the same value
  // again, which is why the button is disabled while one is under way.
  const [press, sending] = useOpinion(webSeriesId, (id) =>
    mutateAsync({ webSeriesId: id, favored: !favored }),
  );
  return (
    <PanelButton
      label={message("0aRm7V")}
      count={favoriteNum}
      disabled={sending}
      selected={!!favored}
      onPress={press}
    >
      <PanelIcon name="bookmark" size={36} color={favored ? GOLD : "white"} />
    </PanelButton>
  );
}

function WebSeriesLikeComponent({ statistics }: StatisticsProps) {
  const { webSeriesId, liked, likeNum } = statistics;
  const { mutateAsync } = useWebSeriesLike();
  const [press, sending] = useOpinion(webSeriesId, (id) =>
    mutateAsync({ webSeriesId: id, liked: !liked }),
  );
  return (
    <PanelButton
      label={ownText("like")}
      count={likeNum}
      disabled={sending}
      selected={!!liked}
      onPress={press}
    >
      <PanelIcon name="thumb-up" size={30} color={liked ? GOLD : "white"} />
    </PanelButton>
  );
}

function WebSeriesCommentComponent({
  statistics,
  position,
}: StatisticsProps & { position: Position }) {
  // The loop is set to "true" so that the film repeats beneath the comments instead of making room
  // for the next one. The spread keeps the other fields of the comment state, while id and pid are
  // cleared so that none remain from an earlier opening. Just one of the two flags becomes true:
  // "recommend" sets the first, "theater" the second.
  const open = () => {
    setVideoLoop("true");
    setCommentPortalVisible({
      ...cells.get(commentPortalVisibleDataAtom),
      id: undefined,
      pid: undefined,
      recommendCommentPortalVisible: position === "recommend",
      playVisible: position === "theater",
    });
  };
  return (
    <PanelButton
      label={ownText("comments")}
      count={statistics.episodeCommentNum ?? 0}
      onPress={open}
    >
      <FontAwesome6 name="comment-dots" solid size={25} color="white" style={styles.shade} />
    </PanelButton>
  );
}

/**
 * Borrows the measures of the buttons to stand in line with them, but is a plain view that cannot
 * be pressed.
 */
const WebSeriesPlayCountComponent = ({ playCount }: { playCount?: number }) => (
  <View style={styles.button}>
    <PanelIcon name="eye" size={20} color="#c8c8c8" />
    <Count>{playCount}</Count>
  </View>
);

/**
 * Share and more actions open the same sheet that a long press on the film opens.
 */
const openSheet = () => void setLongPressBottomSheetVisible(true);

/**
 * A missing number becomes NaN, which is not above 0, so it is hidden just as 0 is; 3 is shown.
 * The comments button differs and shows its 0.
 */
const ShareButton = ({ statistics: { shareNum } }: StatisticsProps) => (
  <PanelButton
    label={ownText("share")}
    count={Number(shareNum) > 0 ? shareNum : undefined}
    onPress={openSheet}
  >
    <PanelIcon name="share" size={30} color="white" />
  </PanelButton>
);

const MyShortsMoreButton = () => (
  <PanelButton label={ownText("moreActions")} onPress={openSheet}>
    <PanelIcon name="dots-horizontal" size={30} color="white" />
  </PanelButton>
);

const styles = StyleSheet.create({
  panel: { position: "absolute", right: 5, bottom: 140, width: 56, alignItems: "center", gap: 2 },
  avatar: {
    width: 44,
    height: 44,
    alignItems: "center",
    justifyContent: "center",
    marginBottom: 4,
  },
  portrait: { width: 43, height: 43, borderRadius: 22, backgroundColor: "#EDE1CF" },
  button: { minWidth: 48, minHeight: 48, alignItems: "center", justifyContent: "center" },
  count: { color: "white", marginTop: -2 },
  // Films may be as light as the letters.
  shade: { textShadowColor: "rgba(0, 0, 0, 0.6)", textShadowRadius: 3 },
});
