import { FormScroll, strings, useCurrentUserLogin, useMemberTurn, useOnePress } from "lib-native";
import { useEffect, useState } from "react";
import { StyleSheet } from "react-native";
import { Button, TextInput } from "react-native-paper";

import { getUserEmail } from "./email";
import { saveEmail } from "./saveEmail";

/** Begins anew once its member has left: what stands in the form is not for whoever comes. */
export default function EmailScreen() {
  const id = String(useCurrentUserLogin().data?.payload?.id || "");
  return <EmailForm key={useMemberTurn()} member={id} />;
}

function EmailForm({ member }: { member: string }) {
  /** What the person typed; until then the address that the server knows shows. */
  const [typed, setTyped] = useState<string>();
  const [known, setKnown] = useState("");
  const email = typed ?? known;

  useEffect(() => {
    let left = false;
    // A failed read leaves the field empty; the request layer has told the person.
    getUserEmail().then(
      ({ payload }) => left || setKnown(payload || ""),
      () => undefined,
    );
    return () => {
      left = true;
    };
  }, [member]);

  const [updateEmail, busy] = useOnePress(() => saveEmail(email));

  return (
    <FormScroll contentContainerStyle={styles.screen}>
      <TextInput
        mode="outlined"
        label={strings("limit_email")}
        accessibilityLabel={strings("limit_email")}
        placeholder={strings("limit_email_input")}
        left={<TextInput.Icon icon="email-outline" aria-hidden tabIndex={-1} />}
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
    </FormScroll>
  );
}

const styles = StyleSheet.create({
  screen: { padding: 20, gap: 50 },
  save: { alignSelf: "center", minWidth: 180 },
  button: { height: 48 },
});
