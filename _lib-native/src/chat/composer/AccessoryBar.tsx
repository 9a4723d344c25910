/*
 * Draws the row of buttons for photos, camera, emoji, voice, film and red packets, and holds the
 * voice dialog and the film window that two of them open. Whatever is picked or recorded is turned
 * into media items and handed to the caller, which does the sending. Emoji and red packets only
 * call back. The chat is looked up anew at a press, so that a change since the last drawing
 * counts.
 */
import MaterialIcons from "@expo/vector-icons/MaterialIcons";
import { useRef, useState, type ComponentProps } from "react";
import { Image, Pressable, StyleSheet, View } from "react-native";
import { useTheme } from "react-native-paper";

import { ScreenDialog } from "../../dialogs/ScreenDialog";
import { ownText } from "../../i18n/ownTexts";
import { message } from "../../i18n/texts";
import { getNativeImages } from "../../images/nativeImages";
import type { PendingMediaItem } from "../../media/attachment";
import {
  chooseImagesUpload,
  getAudioInfo,
  takePictureUpload,
  videoItem,
} from "../../media/chatMedia";
import type { VoiceRecording } from "../../media/recordVoice";
import type { Roster } from "../../messenger/database/rows";
import { sendMessageStatus } from "../../messenger/requests/sendMessageStatus";
import { addToast } from "../../toast/toast";
import { currentRoster } from "../currentRoster";
import { FullWindow } from "../../dialogs/FullWindow";
import { VideoRecordComponent } from "../video/VideoRecordComponent";
import { VoiceInput } from "./VoiceInput";

interface AccessoryBarProps {
  roster?: Roster;
  /**
   * Gets what was picked, spoken or filmed; a voice recording or a film comes as a list of one.
   */
  onBeforeSend: (items: PendingMediaItem[]) => void;
  /** Opens the emoji and stickers. */
  clickExpression: () => void;
  /** Opens the red packets; who may get one is for the caller to say. */
  grantWalletClick: () => void;
  /**
   * Handed on unchanged, together with the business, to whatever builds the media items.
   */
  platform: string;
  business: string;
}

/** The library and the camera take a moment to open; a second tap would open them once more. */
const DOUBLE_TAP = 500;

/** Everything that can be sent besides a written text. */
export function AccessoryBar(props: AccessoryBarProps) {
  const { roster, onBeforeSend, clickExpression, grantWalletClick, platform, business } = props;
  const [voiceOpen, setVoiceOpen] = useState(false);
  const [videoOpen, setVideoOpen] = useState(false);
  // Kept here and not in the voice input, so that this bar can discard a recording when the dialog
  // closes or opens anew.
  const [recording, setRecording] = useState<VoiceRecording>();
  const [voiceInfo, setVoiceInfo] = useState<string>();
  // A ref, since a second tap may come before the next drawing and has to see the time of the
  // first. Changing it draws nothing.
  const picked = useRef(0);

  // Wraps an action so that permission to write is asked at each press, not when the bar is drawn.
  // Without it nothing opens.
  const whenAllowed = (open: () => void) => () => {
    if (sendMessageStatus(currentRoster(roster))) open();
  };
  const forgetRecording = () => {
    setRecording(undefined);
    setVoiceInfo(undefined);
  };
  // For leaving without sending: a later opening must not offer the old recording.
  const closeVoice = () => {
    setVoiceOpen(false);
    forgetRecording();
  };
  // Makes the handler for the library or the camera. Both share one mark, so a tap on one also
  // blocks the other: after a tap at 1000 ms, one at 1300 is dropped and one at 1600 goes through.
  // A dropped tap does not move the mark.
  const pick = (from: typeof chooseImagesUpload) => () => {
    const now = Date.now();
    // The absolute value matters when the phone's clock is set back. A plain difference would be
    // negative, thus below the limit, and block each tap until the clock had caught up.
    if (Math.abs(now - picked.current) < DOUBLE_TAP) return;
    picked.current = now;
    void from(currentRoster(roster), onBeforeSend, addToast, platform, business).catch(() =>
      // A chosen file may lie where the phone cannot read it now.
      addToast(message("yigiIN")),
    );
  };

  return (
    <View style={styles.bar}>
      <AccessoryBarButton
        name="photo"
        label={ownText("photos")}
        onPress={pick(chooseImagesUpload)}
      />
      <AccessoryBarButton
        name="photo-camera"
        label={message("uRT8Oa")}
        onPress={pick(takePictureUpload)}
      />
      <AccessoryBarButton
        name="mood"
        label={ownText("emoji")}
        onPress={whenAllowed(clickExpression)}
      />
      <AccessoryBarButton
        name="keyboard-voice"
        label={ownText("voice")}
        onPress={whenAllowed(() => {
          // Sending closes the dialog without discarding the recording, so it has to go before the
          // next opening.
          forgetRecording();
          setVoiceOpen(true);
        })}
      />
      <AccessoryBarButton
        name="videocam"
        label={ownText("film")}
        onPress={whenAllowed(() => setVideoOpen(true))}
      />
      <Pressable
        accessibilityRole="button"
        accessibilityLabel={ownText("redPacket")}
        style={styles.button}
        onPress={grantWalletClick}
      >
        <Image source={getNativeImages()?.redPacketMenuIconImage} style={styles.redPacket} />
      </Pressable>

      <ScreenDialog visible={voiceOpen} onDismiss={closeVoice}>
        <VoiceInput
          recording={recording}
          setRecording={setRecording}
          voiceInfo={voiceInfo}
          setVoiceInfo={setVoiceInfo}
          onSendVoiceInfo={(uri, seconds) => {
            // Only closes the dialog; the recording stays in state until the dialog is opened
            // again.
            setVoiceOpen(false);
            onBeforeSend([getAudioInfo(uri, Number(seconds), platform, business)]);
          }}
        />
      </ScreenDialog>
      <FullWindow visible={videoOpen}>
        <VideoRecordComponent
          recordCallback={(uri) => {
            // Without a file there is nothing to send, and the window stays open.
            if (!uri) return;
            setVideoOpen(false);
            onBeforeSend([videoItem(uri, platform, business)]);
          }}
          onBackPress={() => setVideoOpen(false)}
        />
      </FullWindow>
    </View>
  );
}

/**
 * Takes the props of the icon itself, so a button is described by its icon's name, a label and
 * what a press does.
 */
interface AccessoryBarButtonProps extends ComponentProps<typeof MaterialIcons> {
  label: string;
  onPress: () => void;
}

/**
 * The remaining icon props are spread last, so a colour given by a caller wins over that of the
 * theme.
 */
function AccessoryBarButton({ onPress, label, size = 30, ...icon }: AccessoryBarButtonProps) {
  const { colors } = useTheme();
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={label}
      style={styles.button}
      onPress={onPress}
    >
      <MaterialIcons size={size} color={colors.primary} {...icon} />
    </Pressable>
  );
}

/**
 * The area that takes a press is 44 wide and high, larger than the icon of 30 in it.
 */
const styles = StyleSheet.create({
  bar: { flexDirection: "row", alignItems: "center", justifyContent: "space-evenly", height: 44 },
  button: { width: 44, height: 44, alignItems: "center", justifyContent: "center" },
  redPacket: { width: 21, height: 23 },
});
