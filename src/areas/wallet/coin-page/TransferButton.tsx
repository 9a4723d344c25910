/*
 * Draws the button that starts a transfer, together with the two dialogs it can lead through. The
 * first dialog offers the chat app or the transfer as it is; choosing the app tries to open it and
 * then brings up the second, which offers the download. The transfer itself is left to the caller
 * through toTransfer.
 */
import { Button, downloadNabri, message, openLink, ScreenDialog } from "lib-native";
import { useState } from "react";
import { StyleSheet } from "react-native";
import { Dialog, Text } from "react-native-paper";

/** The way to a transfer, past the chat app in which coins cost no fee. */
export function TransferButton({ toTransfer }: { toTransfer: () => void }) {
  // One value stands for both dialogs, so they can never be open together; undefined means that
  // neither is.
  const [dialog, setDialog] = useState<"offer" | "download">();
  const close = () => setDialog(undefined);

  // The catch turns a failed opening into a normal end, so the step after it runs either way. The
  // offer is closed first, and the download dialog appears only when openLink has settled.
  const openNabri = () => {
    close();
    // No phone tells whether the other app has come forward, so its store page is offered in any case.
    void openLink("nabri:///")
      .catch(() => undefined)
      .then(() => setDialog("download"));
  };

  return (
    <>
      <Button mode="contained" contentStyle={styles.button} onPress={() => setDialog("offer")}>
        {message("qzmgO8")}
      </Button>
      <ScreenDialog visible={dialog === "offer"} onDismiss={close}>
        <Dialog.Content>
          <Text variant="bodyLarge">{message("r2GcYL")}</Text>
        </Dialog.Content>
        <Dialog.Actions style={styles.actions}>
          <Button
            contentStyle={styles.button}
            onPress={() => {
              // Closed before leaving: this component can stay mounted under the page that opens,
              // and the dialog would still be there on the way back.
              close();
              toTransfer();
            }}
          >
            {message("rAGn3R")}
          </Button>
          <Button mode="contained" contentStyle={styles.button} onPress={openNabri}>
            {message("sZL3IB")}
          </Button>
        </Dialog.Actions>
      </ScreenDialog>
      <ScreenDialog visible={dialog === "download"} onDismiss={close}>
        <Dialog.Content>
          <Text variant="bodyLarge">{message("YLcZ8i")}</Text>
        </Dialog.Content>
        <Dialog.Actions>
          <Button
            mode="contained"
            contentStyle={styles.button}
            onPress={() => {
              // Nothing waits for the download call, so the dialog goes at once, whatever comes of
              // it.
              close();
              void downloadNabri();
            }}
          >
            {message("jWooV/")}
          </Button>
        </Dialog.Actions>
      </ScreenDialog>
    </>
  );
}

const styles = StyleSheet.create({
  button: { paddingHorizontal: 8 },
  actions: { flexWrap: "wrap", rowGap: 8 },
});
