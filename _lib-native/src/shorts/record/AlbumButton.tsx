/*
 * Lets the person pick a file from the phone and passes it on if it is within the limits for a
 * short. Two permissions work side by side: "album" serves the thumbnail, "library" the picking. A
 * press goes through the library permission, the picker and the check of the file, and any of them
 * can end it. The prompt for the album comes up by itself, while the one for the picker follows a
 * press.
 */
import { Image } from "expo-image";
import { useEffect, useState } from "react";
import { Pressable, StyleSheet } from "react-native";

import { ScreenModal } from "../../dialogs/ScreenModal";
import { message } from "../../i18n/texts";
import { goToSettings } from "../../permission/goToSettings";
import { usePermission } from "../../permission/usePermission";
import { newestPhoto } from "../../platform/mediaLibrary";
import { pickFromLibrary } from "../../platform/picker";
import { useStillOpen } from "../../press/useStillOpen";
import { addToast } from "../../toast/toast";
import type { ShortsType } from "../capture";
import { albumFault } from "./albumLimits";
import { Prompt } from "./CameraPermission";
import { OverlayIcon, OverlayText } from "./overlay";

interface AlbumButtonProps {
  shortsType: ShortsType;
  /** Takes the address of what was chosen. */
  onPress: (uri: string) => void;
}

/** Takes a short from the phone's album, whose newest photo it shows. */
export function AlbumButton({ shortsType, onPress }: AlbumButtonProps) {
  const picker = usePermission("library");
  const album = usePermission("album");
  const [thumbnail, setThumbnail] = useState<string>();
  // Set by a press while the picker is refused. The album prompt is held back as long as this is
  // true, so the two do not lie over each other.
  const [asksForPicker, setAsksForPicker] = useState(false);
  // Lasts as long as the button is mounted; a freshly mounted one may prompt again.
  const [dismissed, setDismissed] = useState(false);
  const isStillOpen = useStillOpen();

  const isAlbumOpen = album.answer === "granted";
  const isPickerOpen = picker.answer === "granted";
  // An answer is missing until it has been read. Waiting for both keeps the prompt from appearing
  // for a permission that turns out to be granted.
  const areRead = !!album.answer && !!picker.answer;
  /** Comes back after every refusal, for as long as the phone would ask again. */
  const asksForAlbum = areRead && !isAlbumOpen && !isPickerOpen && !dismissed;

  // Runs again when the permission is granted later, so the thumbnail appears without reopening
  // the screen. No photo or a failed read leaves the plain icon.
  useEffect(() => {
    if (!isAlbumOpen) return;
    newestPhoto("Camera Roll").then(
      (photo) => photo && setThumbnail(photo),
      () => undefined,
    );
  }, [isAlbumOpen]);

  const choose = async () => {
    const { answer } = picker;
    // A press before the permission has been read does nothing.
    if (!answer) return;
    if (answer.startsWith("refused")) return setAsksForPicker(true);
    // An undecided permission is asked for on the spot, and anything but a grant ends the press
    // without a prompt.
    if (answer === "undecided" && (await picker.ask()) !== "granted") return;
    // One item is used. An empty list leaves chosen undefined, which the next check catches.
    const [chosen] = await pickFromLibrary([shortsType === "VIDEO" ? "videos" : "images"]);
    // Meanwhile a take may have begun, or the person has gone.
    if (!chosen?.uri || !isStillOpen()) return;
    // A fault is the text to show, and such a file never reaches onPress.
    const fault = albumFault(chosen, shortsType);
    if (fault) addToast(fault);
    else onPress(chosen.uri);
  };

  // The prompt stays until allow has finished, and then closes whatever the outcome.
  const allowPicker = async () => {
    await picker.allow();
    setAsksForPicker(false);
  };
  const allowAlbum = async () => {
    // While the phone can still ask, a refusal does not count as dismissing. Once it cannot, the
    // settings are the way left, and the prompt is dismissed so that it does not greet the person
    // on coming back.
    if (album.mayAsk) return void (await album.ask());
    await goToSettings();
    setDismissed(true);
  };

  return (
    <>
      <Pressable
        accessibilityRole="button"
        accessibilityLabel={message("RHzF7A")}
        style={styles.button}
        onPress={() => void choose().catch(() => undefined)}
      >
        {thumbnail ? (
          <Image source={{ uri: thumbnail }} contentFit="cover" style={styles.picture} />
        ) : (
          <OverlayIcon name="image-outline" size={56} />
        )}
        <OverlayText>{message("RHzF7A")}</OverlayText>
      </Pressable>
      <AlbumPrompt
        visible={asksForPicker}
        onDismiss={() => setAsksForPicker(false)}
        onAllow={() => void allowPicker()}
      />
      <AlbumPrompt
        visible={asksForAlbum && !asksForPicker}
        onDismiss={() => setDismissed(true)}
        onAllow={() => void allowAlbum()}
      />
    </>
  );
}

interface AlbumPromptProps {
  visible: boolean;
  onDismiss: () => void;
  onAllow: () => void;
}

/**
 * One prompt serves both permissions with the same text; what allowing does is up to the caller.
 */
const AlbumPrompt = ({ visible, onDismiss, onAllow }: AlbumPromptProps) => (
  <ScreenModal visible={visible} onDismiss={onDismiss} contentContainerStyle={styles.prompt}>
    <Prompt text={message("i3r+u9")} onPress={onAllow} />
  </ScreenModal>
);

const styles = StyleSheet.create({
  button: { height: 80, alignItems: "center", justifyContent: "flex-end", gap: 2 },
  picture: { width: 50, height: 50, borderRadius: 8 },
  prompt: { flex: 1 },
});
