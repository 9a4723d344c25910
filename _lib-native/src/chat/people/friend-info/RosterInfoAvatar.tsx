import { StyleSheet, View } from "react-native";
import { Avatar } from "react-native-paper";

import { RosterPicture } from "../../../components/RosterPicture";
import type { Attachment } from "../../../media/attachment";
import { ImageFullScreen } from "../../../media/ImageFullScreen";
import type { Roster } from "../../../messenger/database/rows";
import { getRosterTitle } from "../../../messenger/rosters/rosterTitle";

const SIZE = 80;

/** The picture of a person, which a tap shows in full; a group has its sign. */
export function RosterInfoAvatar({ roster }: { roster: Roster }) {
  const { type, avatar } = roster;
  // Comes before the avatar check, so a group shows the icon even if it has an avatar.
  if (type === "G") {
    return (
      <View style={styles.box}>
        <Avatar.Icon size={54} icon="account-group" />
      </View>
    );
  }
  if (!avatar) return <RosterPicture size={SIZE} name={getRosterTitle(roster)} />;

  // The roster offers just an address, so the remaining fields are filled in to give the viewer
  // the shape it takes. Width and height are the size on screen, not that of the picture file.
  const attachment = {
    url: avatar,
    blurHash: "",
    id: "",
    type: "",
    urlBig: "",
    urlMiddle: "",
    urlSmall: "",
    width: SIZE,
    height: SIZE,
  } as Attachment;
  // The list holds the very object that is also passed as the current one, so the viewer has a
  // single page. The hidden overflow is what cuts the picture to the rounded corners.
  return (
    <View style={[styles.box, styles.picture]}>
      <ImageFullScreen
        attachments={[attachment]}
        attachment={attachment}
        pageImageWidth={SIZE}
        pageImageHeight={SIZE}
        imageSize="small"
        carouselFlag
      />
    </View>
  );
}

const styles = StyleSheet.create({
  box: { width: SIZE, height: SIZE, alignItems: "center", justifyContent: "center" },
  picture: { borderRadius: 12, overflow: "hidden" },
});
