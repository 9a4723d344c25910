/*
 * Shows one prompt at a time for what is not granted, the camera before the microphone, and draws
 * nothing once neither step applies. Each button asks through the function handed in or, where
 * `mayAsk` is false, leads to the settings instead. The answers are props, so a new grant shows
 * here when the parent draws again.
 */
import { useState } from "react";
import { StyleSheet, View } from "react-native";
import { Text, useTheme } from "react-native-paper";

import { Button } from "../../components/Button";
import { message } from "../../i18n/texts";
import { goToSettings } from "../../permission/goToSettings";
import type { Permission } from "../../permission/usePermission";

type Answer = Pick<Permission, "answer" | "mayAsk">;

interface CameraPermissionProps {
  cameraPermission: Answer;
  requestCameraPermission: () => Promise<unknown>;
  microphonePermission?: Answer;
  requestMicrophonePermission: () => Promise<unknown>;
}

/** Asks for the camera once, and for the microphone after it. */
export function CameraPermission(props: CameraPermissionProps) {
  const { cameraPermission, requestCameraPermission } = props;
  const { microphonePermission, requestMicrophonePermission } = props;
  // True until the camera has been asked for; it lives only as long as this component is mounted.
  const [firstPrompt, setFirstPrompt] = useState(true);

  // The flag falls whatever the answer was, so a refused camera does not hold up the microphone's
  // prompt.
  if (cameraPermission.answer !== "granted" && firstPrompt) {
    const allow = async () => {
      await (cameraPermission.mayAsk ? requestCameraPermission() : goToSettings());
      // Only after the wait: set earlier, it would put the microphone's prompt up while the
      // camera's request is still open. A request that rejects leaves this prompt standing.
      setFirstPrompt(false);
    };
    return <Prompt dark text={message("DBb5MX")} onPress={() => void allow()} />;
  }
  // A microphone that was not passed, or has no answer yet, is not asked for.
  if (microphonePermission?.answer && microphonePermission.answer !== "granted") {
    const allow = () =>
      microphonePermission.mayAsk ? requestMicrophonePermission() : goToSettings();
    return <Prompt dark text={message("qprQeE")} onPress={() => void allow()} />;
  }
  return null;
}

interface PromptProps {
  text: string;
  /** In the camera's place, under controls whose light letters need a dark ground. */
  dark?: boolean;
  onPress: () => void;
}

/** Asks in the middle of the screen for what the phone does not allow yet. */
export function Prompt({ text, dark, onPress }: PromptProps) {
  const { colors } = useTheme();
  return (
    <View style={[styles.page, { backgroundColor: dark ? "black" : colors.background }]}>
      <Text variant="titleMedium" style={[styles.text, dark && styles.light]}>
        {text}
      </Text>
      <Button mode="contained" contentStyle={styles.button} onPress={onPress}>
        {message("RjwTGc")}
      </Button>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, alignItems: "center", justifyContent: "center", gap: 24, padding: 48 },
  text: { textAlign: "center" },
  light: { color: "white" },
  button: { paddingHorizontal: 16 },
});
