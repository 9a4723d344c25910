import { useEffect, useRef, useState } from "react";
import { StyleSheet, View } from "react-native";
import { Text } from "react-native-paper";

import { Button } from "../../components/Button";
import { message } from "../../i18n/texts";
import { recordVoice, type VoiceRecording } from "../../media/recordVoice";

/** The longest voice message, in milliseconds. */
const LONGEST = 20_000;

interface VoiceInputProps {
  /** The recording under way. */
  recording?: VoiceRecording;
  setRecording: (recording?: VoiceRecording) => void;
  /** Where the finished recording lies. */
  voiceInfo?: string;
  setVoiceInfo: (uri?: string) => void;
  /** Takes the file with the seconds that were shown last. */
  onSendVoiceInfo: (uri: string, seconds: string) => void;
}

/** Records a voice message for as long as its button is held. */
export function VoiceInput(props: VoiceInputProps) {
  const { recording, setRecording, voiceInfo, setVoiceInfo, onSendVoiceInfo } = props;
  const [seconds, setSeconds] = useState("");
  /** The voice that the button holds, from the press on. */
  const held = useRef<VoiceRecording>(undefined);
  const shown = useRef("");

  // Whoever turns away while speaking has thought better of it.
  useEffect(() => () => held.current?.cancel(), []);

  const show = (milliseconds: number) => {
    shown.current = String(Math.round(milliseconds / 1000));
    setSeconds(shown.current);
  };

  const stop = async () => {
    const voice = held.current;
    // A new press may come before this recording has its file.
    const length = shown.current;
    held.current = undefined;
    // Nothing was said in half a second. Released before it has begun, the recorder drops what it hears.
    if (!Number(length)) voice?.cancel();
    const uri = await voice?.stop();
    setRecording(undefined);
    if (!uri) return;
    setVoiceInfo(uri);
    onSendVoiceInfo(uri, length);
  };

  const start = async () => {
    shown.current = "";
    setSeconds("");
    const voice = recordVoice((milliseconds) => {
      if (!milliseconds || held.current !== voice) return;
      show(Math.min(milliseconds, LONGEST));
      if (milliseconds > LONGEST) void stop();
    });
    held.current = voice;
    if ((await voice.started) && held.current === voice) setRecording(voice);
  };

  const hint = recording
    ? `${message("mZAa8S")}....${seconds}" `
    : voiceInfo
      ? ""
      : `${message("jvPYLw")}!`;

  return (
    <View style={styles.panel}>
      <Text variant="bodyLarge" style={styles.hint}>
        {hint}
      </Text>
      <Button
        mode="contained"
        icon="microphone"
        contentStyle={styles.button}
        onPressIn={() => void start()}
        onPressOut={() => void stop()}
      >
        {message("QlgPAp")}
      </Button>
    </View>
  );
}

const styles = StyleSheet.create({
  panel: { height: 200, alignItems: "center", justifyContent: "center", gap: 24, padding: 24 },
  hint: { textAlign: "center" },
  button: { height: 56, paddingHorizontal: 16 },
});
