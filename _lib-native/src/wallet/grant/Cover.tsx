/*
 * Lets a member leaf through the covers of a red packet in a bottom sheet, with a preview that
 * bears their own name and message. The place in the list is kept in the sheet's own state; the
 * caller learns of it only when the button below is pressed. Closing the sheet in another way
 * therefore leaves the caller's choice as it was.
 */
import { useState } from "react";
import { StyleSheet, View } from "react-native";
import { IconButton } from "react-native-paper";

import { Button } from "../../components/Button";
import { BottomSheet } from "../../dialogs/BottomSheet";
import { message as textOf } from "../../i18n/texts";
import { ownText } from "../../i18n/ownTexts";
import { getNativeImages } from "../../images/nativeImages";
import { getScale } from "../../media/fitImage";
import { useNabriId } from "../../messenger/connection/mqttData";
import { useRosterItemByRosterId } from "../../messenger/rosters/rosterQueries";
import { CoverBackground } from "./CoverBackground";

interface CoverProps {
  visible: boolean;
  onDismiss: () => void;
  /** The cover to begin with. */
  defaultCover: number;
  /**
   * Receives the index in the list of background pictures, not the picture. The sheet does not
   * close itself here; that is up to the caller.
   */
  selected: (cover: number) => void;
  message: string;
}

/** Where the cover is chosen. It opens again at the cover where it was closed. */
export function Cover({ visible, onDismiss, defaultCover, selected, message }: CoverProps) {
  // The default counts for the first render only. A later change of the prop does not move a sheet
  // that is already mounted.
  const [cover, setCover] = useState(defaultCover);
  const ownId = useNabriId();
  const me = useRosterItemByRosterId(ownId, "P", !!ownId).data;
  // Without native images the list is empty: the preview then draws nothing, and both arrows are
  // disabled at cover 0, as 0 >= -1.
  const covers = getNativeImages()?.redPacketBackgroundImages ?? [];

  // The arrows stop at the ends, so a valid index stays valid. With four covers, "previous" is
  // closed at 0 and "next" at 3.
  return (
    <BottomSheet visible={visible} height={560 * getScale(375)} onDismiss={onDismiss}>
      <View style={styles.ground}>
        <IconButton
          icon="chevron-left"
          iconColor="#FFF0CF"
          accessibilityLabel={ownText("previous")}
          disabled={cover <= 0}
          style={styles.arrow}
          onPress={() => setCover(cover - 1)}
        />
        <CoverBackground sourceImage={covers[cover]} roster={me} message={message} />
        <IconButton
          icon="chevron-right"
          iconColor="#FFF0CF"
          accessibilityLabel={ownText("next")}
          disabled={cover >= covers.length - 1}
          style={styles.arrow}
          onPress={() => setCover(cover + 1)}
        />
      </View>
      <Button
        mode="contained"
        contentStyle={styles.button}
        style={styles.use}
        onPress={() => selected(cover)}
      >
        {textOf("Po4jbw")}
      </Button>
    </BottomSheet>
  );
}

const styles = StyleSheet.create({
  ground: {
    flexDirection: "row",
    alignItems: "center",
    justifyContent: "center",
    backgroundColor: "#8E2A20",
  },
  arrow: { width: 44, height: 44, margin: 0 },
  use: { alignSelf: "center", marginTop: 8 },
  button: { paddingHorizontal: 16 },
});
