/*
 * Asks for the camera, reads one code and hands its key to useCodeTarget, whose answer decides
 * what replaces the camera: the expired message or the group to join. Permission passes through
 * three states, not yet read, granted and refused, and the page with the button belongs to the
 * last one.
 */
import { useIsFocused } from "@react-navigation/native";
import { useEffect, useEffectEvent, useRef, useState } from "react";
import { StyleSheet, View } from "react-native";
import { Text } from "react-native-paper";

import { LiveCamera } from "../../camera/LiveCamera";
import { Button } from "../../components/Button";
import { message } from "../../i18n/texts";
import { usePermission } from "../../permission/usePermission";
import { addToast } from "../../toast/toast";
import { keyInCode } from "./codeText";
import { ExpiredCode } from "./ExpiredCode";
import { JoinGroup } from "./JoinGroup";
import { useCodeTarget } from "./useCodeTarget";

/** Reads one code with the camera. Another one takes another visit. */
export function ScanQrCodeScreen() {
  const camera = usePermission("camera");
  const isFocused = useIsFocused();
  const [isDone, setIsDone] = useState(false);
  // A ref, because the camera may report the same code again before the state change has been
  // drawn; `isDone` alone would let that second report through.
  const isTaken = useRef(false);
  const [{ isExpired, groupId, expirationDate }, resolve] = useCodeTarget();
  const isGranted = camera.answer === "granted";

  const ask = useEffectEvent(() => void camera.ask());
  // Undefined means that the permission has not been read yet. Waiting for it keeps the refusal
  // page from flashing up, and the question from being put to someone who has already agreed.
  const isRead = camera.answer !== undefined;
  useEffect(() => {
    if (isRead && !isGranted) ask();
    // Once a visit: afterwards the button asks.
    // eslint-disable-next-line react-hooks/exhaustive-deps
  }, [isRead]);

  const handleBarCodeScanned = (text: string) => {
    // An empty text does not use up the visit's one code.
    if (!text || isTaken.current) return;
    isTaken.current = true;
    // Takes the camera off the screen while the key is being resolved.
    setIsDone(true);
    const key = keyInCode(text);
    // A text in which keyInCode finds no key causes no request.
    if (key) void resolve(key);
  };

  if (isExpired) return <ExpiredCode />;
  if (groupId) return <JoinGroup groupId={groupId} expirationDate={expirationDate} />;
  if (isRead && !isGranted) {
    return (
      <View style={styles.refused}>
        <Text variant="titleMedium" style={styles.text}>
          {message("9k3/45")}
        </Text>
        <Button mode="contained" contentStyle={styles.button} onPress={() => void camera.allow()}>
          {message("RjwTGc")}
        </Button>
      </View>
    );
  }
  return (
    <View style={styles.screen}>
      {isGranted && !isDone && (
        <LiveCamera
          facing="back"
          active={isFocused}
          onCode={handleBarCodeScanned}
          onError={() => addToast(message("oYn+Wf"))}
        />
      )}
    </View>
  );
}

export default ScanQrCodeScreen;

const styles = StyleSheet.create({
  screen: { flex: 1 },
  refused: { flex: 1, alignItems: "center", justifyContent: "center", gap: 24, padding: 32 },
  text: { textAlign: "center" },
  button: { paddingHorizontal: 16 },
});
