import { strings, useOnePress } from "lib-native";
import { useEffect, useState } from "react";
import { ScrollView, StyleSheet } from "react-native";
import { Button, TextInput } from "react-native-paper";

import { getUserEmail } from "./email";
import { saveEmail } from "./saveEmail";

export default function EmailScreen() {
  /** What the person typed; until then the address that the server knows shows. */
  const [typed, setTyped] = useState<string>();
  const [known, setKnown] = useState("");
  const email = typed ?? known;

  useEffect(() => {
    // A failed read leaves the field empty; the request layer has told the person.
    getUserEmail().then(
      ({ payload }) => setKnown(payload || ""),
      () => undefined,
    );
  }, []);

  const [updateEmail, busy] = useOnePress(() => saveEmail(email));

  return (
    <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.screen}>
      <TextInput
        mode="outlined"
        label={strings("limit_email")}
        accessibilityLabel={strings("limit_email")}
        placeholder={strings("limit_email_input")}
        left={<TextInput.Icon icon="email-outline" />}
        keyboardType="email-address"
        autoCapitalize="none"
        autoComplete="email"
        autoCorrect={false}
        value={email}
        onChangeText={setTyped}
      />
      <Button
        mode="contained"
        icon="content-save"
        loading={busy}
        style={styles.save}
        contentStyle={styles.button}
        onPress={() => void updateEmail()}
      >
        {strings("chat_save")}
      </Button>
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  screen: { padding: 20, gap: 50 },
  save: { alignSelf: "center", minWidth: 180 },
  button: { height: 48 },
});
