/*
 * Puts up to two questions on one page, one after the other, with a single button that serves
 * whichever is due. The answers come from the parent, while the page itself remembers only that
 * the camera question has been put. A permission that may no longer be asked for leads to the
 * settings instead.
 */
import { useState } from "react";
import { StyleSheet, View } from "react-native";
import { IconButton, Text, useTheme } from "react-native-paper";

import { Button } from "../../components/Button";
import { ownText } from "../../i18n/ownTexts";
import { message } from "../../i18n/texts";
import { goToSettings } from "../../permission/goToSettings";
import type { Permission } from "../../permission/usePermission";
import { useBackButton } from "../../navigation/useBackButton";

interface VideoRecordPermissionProps {
  cameraPermission: Pick<Permission, "answer" | "mayAsk">;
  requestCameraPermission: () => Promise<unknown>;
  microphonePermission: Pick<Permission, "answer" | "mayAsk">;
  requestMicrophonePermission: () => Promise<unknown>;
  onBackPress: () => void;
}

/** Asks for the camera first and for the microphone after it. */
export function VideoRecordPermission(props: VideoRecordPermissionProps) {
  const { cameraPermission, requestCameraPermission, onBackPress } = props;
  const { microphonePermission, requestMicrophonePermission } = props;
  const { colors } = useTheme();
  // Moves the page on even when the camera was refused, so a refusal does not hold back the
  // microphone question.
  const [cameraAsked, setCameraAsked] = useState(false);
  const hasMicrophone = microphonePermission.answer === "granted";
  // A camera that is already granted is skipped, and the page opens with the microphone.
  const asksForCamera = cameraPermission.answer !== "granted" && !cameraAsked;
  useBackButton(onBackPress);

  const allowCamera = async () => {
    await (cameraPermission.mayAsk ? requestCameraPermission() : goToSettings());
    setCameraAsked(true);
    // With the microphone granted beforehand there is nothing left to ask, so the page closes
    // whatever the camera's answer was.
    if (hasMicrophone) onBackPress();
  };
  // Leaves first and does not wait for the answer, unlike `allowCamera`, which needs its own to go
  // on to the next question.
  const allowMicrophone = () => {
    onBackPress();
    void (microphonePermission.mayAsk ? requestMicrophonePermission() : goToSettings());
  };

  // Once neither question is open, only the close button is drawn.
  return (
    <View style={[styles.page, { backgroundColor: colors.background }]}>
      {(asksForCamera || !hasMicrophone) && (
        <>
          <Text variant="titleMedium" style={styles.text}>
            {message(asksForCamera ? "DBb5MX" : "qprQeE")}
          </Text>
          <Button
            mode="contained"
            contentStyle={styles.button}
            onPress={() => (asksForCamera ? void allowCamera() : allowMicrophone())}
          >
            {message("RjwTGc")}
          </Button>
        </>
      )}
      <IconButton
        icon="close"
        style={styles.close}
        accessibilityLabel={ownText("close")}
        onPress={onBackPress}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, alignItems: "center", justifyContent: "center", gap: 24, padding: 32 },
  text: { textAlign: "center" },
  button: { paddingHorizontal: 16 },
  close: { position: "absolute", top: 32, left: 8 },
});
