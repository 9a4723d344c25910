/*
 * Puts an e-mail question between a member and the way out. The outer component asks the server
 * whether the question applies and mounts the form only while it is visible and an answer is
 * there. A failed query, or an answer that wants no address, goes straight on through the
 * callback. Otherwise the form checks and saves the address, has the cached answer fetched again,
 * closes and goes on; a member who chooses to stay just closes it.
 */
import { useQuery } from "@tanstack/react-query";
import {
  addToast,
  Button,
  defaultQueryClient,
  message,
  refreshWhenLost,
  ScreenDialog,
  shortCachedConfig,
  useOnePress,
  useStillOpen,
} from "lib-native";
import { useEffect, useEffectEvent, useState } from "react";
import { StyleSheet } from "react-native";
import { Dialog, HelperText, Text, TextInput } from "react-native-paper";

import { updateUserEmail } from "../../account/email";
import {
  unApplyAuthDialogQueryFn,
  unApplyAuthDialogQuerykey,
  type UnApplyAuthDialog,
} from "../../account/memberQueries";
import { saveAuthInfoEmail } from "./authInfo";
import { isShortEmail } from "./isShortEmail";

interface FillEmailDialogProps {
  visible: boolean;
  /** Offers to stay. */
  showCancelBtn?: boolean;
  /** What follows once the question is answered, or cannot be asked. */
  showOtherHomeAdModal: () => void;
  closeMainDialog: () => void;
}

/** Asks a member who is about to leave for an e-mail address, where the server still wants one. */
export function FillEmailDialog(props: FillEmailDialogProps) {
  const { visible, showCancelBtn, showOtherHomeAdModal, closeMainDialog } = props;
  // Not tied to visible, so the answer may be there before anybody wants to leave. AuthInfoScreen
  // looks up the same key to tell whether the question can be showing.
  const { data, failureCount } = useQuery({
    queryKey: [unApplyAuthDialogQuerykey],
    queryFn: unApplyAuthDialogQueryFn,
    ...shortCachedConfig,
  });

  // Nobody is kept by a question that does not come.
  const unanswered = visible && !data && failureCount > 0;
  // Gives the effect the newest callback without making it a dependency. A parent that passes a
  // new function on each render would otherwise set the effect off again.
  const goOn = useEffectEvent(showOtherHomeAdModal);
  // The first failed attempt is enough. Further failures leave the flag true, so they do not call
  // the way out a second time.
  useEffect(() => {
    if (unanswered) goOn();
  }, [unanswered]);

  // Hiding unmounts the form, so the next opening starts with an empty field and judges the answer
  // anew.
  if (!visible || !data) return null;
  return (
    <UpdateEmail
      dialogVo={data}
      showCancelBtn={showCancelBtn}
      showOtherModal={showOtherHomeAdModal}
      closeMainDialog={closeMainDialog}
    />
  );
}

interface UpdateEmailProps {
  dialogVo: UnApplyAuthDialog;
  showCancelBtn?: boolean;
  showOtherModal: () => void;
  closeMainDialog: () => void;
}

/**
 * The old answer stays in the cache until the new one arrives, so data does not become undefined
 * in between.
 */
const flushQuestion = () =>
  defaultQueryClient.invalidateQueries({ queryKey: [unApplyAuthDialogQuerykey] });

/**
 * Gives the text to show, or an empty string when nothing is wrong, so that callers can test it
 * like a flag.
 */
const faultOf = (email: string) => {
  if (!email) return message("9H294K");
  return isShortEmail(email) ? "" : message("RxSmas");
};

function UpdateEmail(props: UpdateEmailProps) {
  const { dialogVo, showCancelBtn, showOtherModal, closeMainDialog } = props;
  // Fixed on mount. The answer is fetched again after a save, and a changed emailEdit must neither
  // hide the open dialog nor set off the effect below.
  const [wanted] = useState(!!dialogVo.memberId && dialogVo.emailEdit === true);
  const [emailText, setEmailText] = useState("");
  const [checked, setChecked] = useState(false);
  const fault = checked ? faultOf(emailText) : "";
  const isOpen = useStillOpen();

  const goOn = useEffectEvent(showOtherModal);
  useEffect(() => {
    if (!wanted) goOn();
  }, [wanted]);

  const [confirm, saving] = useOnePress(async () => {
    setChecked(true);
    // Checked directly, since fault comes from the last render and is empty there if nothing had
    // been typed.
    if (faultOf(emailText)) return;
    try {
      const { code } = await refreshWhenLost(
        updateUserEmail(emailText, "fillInEmail"),
        flushQuestion,
      );
      // Any code but 0 leaves the dialog open with the text still in it, and so does an error
      // after its toast.
      if (code !== 0) return;
    } catch (error) {
      addToast((error as Error).message);
      return;
    }
    // Neither this nor the refresh after it is awaited, so the member goes on without waiting for
    // them.
    void saveAuthInfoEmail(emailText);
    void flushQuestion();
    // Whoever has chosen to stay meanwhile is not led away.
    if (!isOpen()) return;
    // Closing comes first, so the parent's flag is cleared even when going on does nothing, as
    // when another page lies over the screen.
    closeMainDialog();
    showOtherModal();
  });

  return (
    <ScreenDialog visible={wanted} dismissable={false}>
      <Dialog.Title>{message("5tNImB")}</Dialog.Title>
      <Dialog.Content style={styles.content}>
        <Text variant="bodyMedium">{message("0xoQay")}</Text>
        {!!showCancelBtn && <Text variant="bodyMedium">{message("swY025")}</Text>}
        <TextInput
          mode="outlined"
          placeholder={message("9H294K")}
          accessibilityLabel={message("9H294K")}
          keyboardType="email-address"
          autoCapitalize="none"
          autoComplete="email"
          autoCorrect={false}
          editable={!saving}
          error={!!fault}
          style={styles.input}
          value={emailText}
          onChangeText={(text) => {
            setChecked(true);
            setEmailText(text);
          }}
        />
        {!!fault && (
          <HelperText type="error" padding="none">
            {fault}
          </HelperText>
        )}
      </Dialog.Content>
      <Dialog.Actions>
        {!!showCancelBtn && (
          <Button contentStyle={styles.button} onPress={closeMainDialog}>
            {message("Hc2Mxm")}
          </Button>
        )}
        <Button
          mode="contained"
          loading={saving}
          disabled={saving}
          contentStyle={styles.button}
          onPress={() => void confirm()}
        >
          {message("6Ql6i3")}
        </Button>
      </Dialog.Actions>
    </ScreenDialog>
  );
}

const styles = StyleSheet.create({
  content: { gap: 12 },
  input: { height: 45 },
  button: { paddingHorizontal: 8 },
});
