/*
 * Draws the bubble of a picture or a video message as the same small square preview. Both exported
 * components hand their label and fallback blur to `Preview`, which picks the address, shows the
 * blur until the picture loads, and lays a play sign over videos. A press passes the message's id
 * alone to the gallery, while a long press opens the bubble's menu.
 */
import MaterialIcons from "@expo/vector-icons/MaterialIcons";
import { Image } from "expo-image";
import { Pressable, StyleSheet } from "react-native";

import { ownText } from "../../i18n/ownTexts";
import { blurPlaceholder, DEFAULT_BLUR_HASH, DEFAULT_VIDEO_BLUR_HASH } from "../../media/blurHash";
import type { MessageWithBody } from "../../messenger/body/messageWithBody";
import { useBubbleContextMenu } from "../bubble/useBubbleContextMenu";
import { showImageGalleryViewer } from "../viewer/visibleMedia";
import { pictureAddresses } from "./pictureAddresses";

interface MediaProps {
  item: MessageWithBody;
}

export const MessageImage = ({ item }: MediaProps) => (
  <Preview item={item} label={ownText("viewPicture")} blurHash={DEFAULT_BLUR_HASH} />
);

/** A video never plays among the messages: a press opens it. */
export const MessageVideo = ({ item }: MediaProps) => (
  <Preview item={item} label={ownText("playVideo")} blurHash={DEFAULT_VIDEO_BLUR_HASH} isVideo />
);

interface PreviewProps extends MediaProps {
  label: string;
  blurHash: string;
  isVideo?: boolean;
}

function Preview({ item, label, blurHash, isVideo }: PreviewProps) {
  const openMenu = useBubbleContextMenu();
  // The thumbnail wins. Without one, the first address in `P` is drawn, so a message with two
  // pictures previews the first. With neither, `uri` is an empty string, the source becomes null
  // and only the blur shows.
  const uri = item.TN || pictureAddresses(item)[0];

  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={label}
      onPress={() => showImageGalleryViewer(item.id)}
      onLongPress={() => openMenu(item)}
    >
      <Image
        style={styles.picture}
        source={uri ? { uri } : null}
        placeholder={blurPlaceholder(item.BH, blurHash)}
        recyclingKey={item.id}
        contentFit="cover"
      />
      {isVideo && (
        <MaterialIcons name="play-circle-outline" size={36} color="#fff" style={styles.play} />
      )}
    </Pressable>
  );
}

const styles = StyleSheet.create({
  picture: { width: 100, height: 100, borderRadius: 8 },
  play: { position: "absolute", top: "30%", left: "30%" },
});
