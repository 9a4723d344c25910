/*
 * Asks for an e-mail address, checks its shape and saves it. The text and the flag that says
 * whether to complain are state; the error is derived from both on each render. Saving calls
 * dismiss only when the reply has code 0, and otherwise leaves the form open with the text in it.
 */
import { addToast, Button, message, useOnePress } from "lib-native";
import { useState } from "react";
import { StyleSheet, View } from "react-native";
import { HelperText, Text, TextInput } from "react-native-paper";

import { saveUserEmail } from "../../../account/email";

const looksLikeEmail = /^[^\s@]+@[^\s@]+\.[^\s@]+$/;

function errorOf(email: string): string {
  if (!email) return message("9H294K");
  return looksLikeEmail.test(email) ? "" : message("yLtpnl");
}

export function EmailForm({ dismiss, email: known }: { dismiss: () => void; email: string }) {
  const [email, setEmail] = useState(known);
  const [checked, setChecked] = useState(false);
  // Nothing is reported until the field was edited, left or submitted, so the form does not open
  // with an error.
  const error = checked ? errorOf(email) : "";

  const [save, saving] = useOnePress(async () => {
    setChecked(true);
    // Asks errorOf directly, because error still holds the value of the render before setChecked.
    if (errorOf(email)) return;
    try {
      const { code } = await saveUserEmail({ email, mode: "fillInEmail" });
      if (code === 0) dismiss();
    } catch {
      addToast(message("DnbjQx"));
    }
  });

  return (
    <View>
      <Text style={styles.about}>{message("0TKAiK")}</Text>
      <TextInput
        mode="outlined"
        value={email}
        placeholder={message("9H294K")}
        keyboardType="email-address"
        autoComplete="email"
        autoCapitalize="none"
        maxLength={50}
        error={!!error}
        onChangeText={(text) => {
          setEmail(text);
          setChecked(true);
        }}
        onBlur={() => setChecked(true)}
      />
      <HelperText type="error" visible={!!error}>
        {error}
      </HelperText>
      <View style={styles.buttons}>
        <Button onPress={dismiss}>{message("jxD+iQ")}</Button>
        <Button mode="contained" loading={saving} onPress={() => void save()}>
          {message("jBG25x")}
        </Button>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  about: { marginBottom: 12, textAlign: "center" },
  buttons: { flexDirection: "row", justifyContent: "flex-end", gap: 8 },
});
