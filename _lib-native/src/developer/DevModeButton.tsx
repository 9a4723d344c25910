/*
 * Counts taps on an unseen corner and, once there are enough, opens a dialog whose text goes to
 * the `DevMode` route as its `code`. The count lives in a ref, so counting draws nothing anew, and
 * it has no time limit: slow taps add up as well.
 */
import { useRef, useState } from "react";
import { Pressable, StyleSheet } from "react-native";
import { Dialog, TextInput } from "react-native-paper";

import { Button } from "../components/Button";
import { ScreenDialog } from "../dialogs/ScreenDialog";
import { navigate } from "../navigation/navigationRef";

const tapsBefore = 7;

/** An invisible place that asks for the developer code after eight taps. */
export function DevModeButton() {
  const taps = useRef(0);
  const [open, setOpen] = useState(false);
  const [code, setCode] = useState("");
  const close = () => setOpen(false);

  const tap = () => {
    // Taps one to seven raise the count to 7 and stop here; the eighth finds 7 < 7 false, starts
    // the count over and opens the dialog.
    if (taps.current < tapsBefore) {
      taps.current += 1;
      return;
    }
    taps.current = 0;
    setOpen(true);
  };

  const enter = () => {
    close();
    // An empty field just closes the dialog.
    if (code) navigate("DevMode", { code });
  };

  return (
    <>
      <Pressable
        testID="dev-mode"
        accessible={false}
        tabIndex={-1}
        style={styles.place}
        onPress={tap}
      />
      <ScreenDialog visible={open} onDismiss={close}>
        <Dialog.Title>Input Code</Dialog.Title>
        <Dialog.Content>
          <TextInput
            value={code}
            onChangeText={setCode}
            autoCapitalize="none"
            accessibilityLabel="Code"
          />
        </Dialog.Content>
        <Dialog.Actions>
          <Button onPress={close}>Cancel</Button>
          <Button onPress={enter}>OK</Button>
        </Dialog.Actions>
      </ScreenDialog>
    </>
  );
}

const styles = StyleSheet.create({
  place: { position: "absolute", top: 10, right: 10, width: 50, height: 50 },
});
