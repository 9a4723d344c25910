/*
 * Shows one message's pictures or video over the window and turns to its neighbours by swiping.
 * `visibleAtom` says which message is open, and the message itself is looked up in `images` on
 * each render. A swipe finds the next message with media and passes its id to
 * `showImageGalleryViewer`, or tells the person that there is none. The swipe handlers live as
 * long as the open viewer, and get the newest callback after each render.
 */
import { Image } from "expo-image";
import { useAtomValue } from "jotai";
import { useEffect, useState } from "react";
import { Animated, PanResponder, StyleSheet, useWindowDimensions, View } from "react-native";
import { IconButton, useTheme } from "react-native-paper";

import { Spinner } from "../../components/Spinner";
import { ownText } from "../../i18n/ownTexts";
import { message } from "../../i18n/texts";
import { blurPlaceholder, DEFAULT_BLUR_HASH } from "../../media/blurHash";
import { downloadFile } from "../../media/downloadFile";
import { VideoPlay } from "../../media/VideoPlay";
import { ViewerWindow } from "../../media/ViewerWindow";
import { FH_DOWNLOAD } from "../../messenger/body/kinds";
import type { MessageWithBody } from "../../messenger/body/messageWithBody";
import { useBackButton } from "../../navigation/useBackButton";
import { useFirstPress } from "../../press/useFirstPress";
import { addToast } from "../../toast/toast";
import { pictureAddresses } from "../kinds/pictureAddresses";
import { hideImageGalleryViewer, showImageGalleryViewer, visibleAtom } from "./visibleMedia";

const isMedia = ({ P, V }: MessageWithBody) => !!P || !!V;

/** Shows the pictures and videos of a chat one by one, over the whole window. */
export function ImageGalleryViewer({ images = [] }: { images?: MessageWithBody[] }) {
  const { visible, id } = useAtomValue(visibleAtom);
  // An id that is not in this list leaves the viewer closed, even while the atom says visible.
  const shown = visible ? images.find((item) => item.id === id) : undefined;
  const isOpen = !!shown && isMedia(shown);

  useBackButton(hideImageGalleryViewer, isOpen);
  // What it shows is this chat's and must not lie over the next one.
  useEffect(() => hideImageGalleryViewer, []);

  return (
    <ViewerWindow visible={isOpen}>
      {isOpen && <ViewerItem imageOrVideo={shown} images={images} />}
    </ViewerWindow>
  );
}

interface ViewerItemProps {
  imageOrVideo: MessageWithBody;
  images: MessageWithBody[];
}

/** The nearest picture or video before (-1) or after (1) the one on show. */
function neighbour({ imageOrVideo, images }: ViewerItemProps, step: -1 | 1) {
  // Never -1, because the open message was found in this same list. In picture, text, video with
  // the video open, `place` is 2: a step back skips the text and finds the picture, a step on
  // finds nothing.
  const place = images.findIndex(({ id }) => id === imageOrVideo.id);
  return step < 0
    ? images.slice(0, place).findLast(isMedia)
    : images.slice(place + 1).find(isMedia);
}

function ViewerItem(props: ViewerItemProps) {
  const { imageOrVideo: item } = props;
  const { width, height } = useWindowDimensions();
  // A positive step looks further down the list, a negative one further up.
  const swipe = useSwipe((step) => {
    const next = neighbour(props, step);
    if (next) showImageGalleryViewer(next.id);
    else addToast(message(step < 0 ? "nr/Qsg" : "8XzByO"));
  });

  // The keys give each message a fresh picture or player, so nothing of the last one carries over.
  // `Tools` lies outside the moving view and stays put during a swipe.
  return (
    <View style={{ width, height }}>
      <Animated.View
        testID="swiped"
        style={[styles.fill, { transform: [{ translateX: swipe.x }] }]}
        {...swipe.handlers}
      >
        {item.P ? <Pictures key={item.id} item={item} /> : <Film key={item.id} item={item} />}
      </Animated.View>
      <Tools item={item} />
    </View>
  );
}

/** One message may hold several pictures; they share the window. */
function Pictures({ item }: { item: MessageWithBody }) {
  return (
    // Browsers would carry a touched picture away instead of turning the page.
    <View pointerEvents="none" style={styles.fill}>
      {pictureAddresses(item).map((uri) => (
        <Image
          key={uri}
          style={styles.picture}
          source={{ uri }}
          placeholder={blurPlaceholder(item.BH, DEFAULT_BLUR_HASH)}
          placeholderContentFit="contain"
          contentFit="contain"
        />
      ))}
    </View>
  );
}

function Film({ item }: { item: MessageWithBody }) {
  return (
    <VideoPlay
      videoUrl={item.V}
      resizeMode="contain"
      videoAutoPlayed={false}
      posterUrl={item.TN}
      blurHash={item.BH}
    />
  );
}

function Tools({ item }: { item: MessageWithBody }) {
  const { colors } = useTheme();
  // `Tools` has no key, so a download that is under way keeps its spinner when the page is turned.
  const [downloading, setDownloading] = useState(false);
  const look = { size: 30, containerColor: colors.onBackground, iconColor: colors.background };
  const isFirstPress = useFirstPress();
  // Applies to messages with pictures; a message with only a video is not checked for the flag.
  const isLocked = !!item.P && !!item.FH?.includes(FH_DOWNLOAD);

  const download = async () => {
    if (!isFirstPress()) return;
    setDownloading(true);
    try {
      // Loads one address after the other; the first failure ends the loop with one toast, and
      // later pictures are not fetched. Without `P` there must be a `V`, since `isMedia` let the
      // message in.
      for (const address of item.P ? pictureAddresses(item) : [item.V!])
        await downloadFile(address);
    } catch {
      addToast(message("+T8gXn"));
    } finally {
      // Brings the button back after success and failure alike.
      setDownloading(false);
    }
  };

  return (
    <View style={styles.tools}>
      {downloading && <Spinner size={40} />}
      {!downloading && !isLocked && (
        <IconButton
          {...look}
          icon="download"
          accessibilityLabel={message("E9UCLb")}
          onPress={() => void download()}
        />
      )}
      <IconButton
        {...look}
        icon="close"
        accessibilityLabel={ownText("close")}
        onPress={hideImageGalleryViewer}
      />
    </View>
  );
}

/** From here on a drag belongs to the picture, and so far it has to go to turn the page. */
const BEGINS = 10;
/**
 * Exactly 50 still springs back; 51 turns the page.
 */
const TURNS = 50;

type Turn = (step: -1 | 1) => void;

/**
 * Made once per viewer. The handlers read `turn` when the finger lifts, so replacing the variable
 * is enough to change what they call.
 */
function createSwipe() {
  // Does nothing until the first effect has put the real callback in.
  let turn: Turn = () => undefined;
  const x = new Animated.Value(0);
  const springBack = () =>
    Animated.spring(x, { toValue: 0, damping: 20, stiffness: 100, useNativeDriver: true }).start();

  const { panHandlers } = PanResponder.create({
    // Small movements stay with the content below, so taps still reach the video.
    onMoveShouldSetPanResponder: (_, { dx }) => Math.abs(dx) > BEGINS,
    // The capture phase comes before the children, so a drag is taken even when it begins on
    // something that handles touches itself.
    onMoveShouldSetPanResponderCapture: (_, { dx }) => Math.abs(dx) > BEGINS,
    onPanResponderMove: (_, { moveX, x0 }) => x.setValue(moveX - x0),
    onPanResponderRelease: (_, { moveX, x0 }) => {
      // From 300 to 240 gives -60: far enough, and to the left, so the step is 1. A drag to the
      // right gives -1.
      const offset = moveX - x0;
      if (Math.abs(offset) <= TURNS) return springBack();
      // Back to the middle before the turn, so the next message is not drawn shifted, nor this one
      // left aside when there is no neighbour.
      x.setValue(0);
      turn(offset > 0 ? -1 : 1);
    },
    onPanResponderTerminate: springBack,
  });
  /** A message may come in during a swipe, which goes on with the new list. */
  const follow = (latest: Turn) => void (turn = latest);
  return { x, handlers: panHandlers, follow };
}

/** Lets what it moves follow the finger, and tells which way it was thrown. */
function useSwipe(turn: Turn) {
  // The initializer runs once; a new value and new handlers on a later render would lose a drag in
  // progress.
  const [swipe] = useState(createSwipe);
  // Has no dependency list on purpose: `turn` is a new function on each render and closes over the
  // current list.
  useEffect(() => swipe.follow(turn));
  return swipe;
}

/**
 * Several pictures in one message split the height evenly through `flex: 1`.
 */
const styles = StyleSheet.create({
  fill: { flex: 1 },
  picture: { flex: 1, width: "100%" },
  tools: { position: "absolute", top: 40, right: 20, flexDirection: "row", alignItems: "center" },
});
