/*
 * Shows the member's e-mail address and saves a changed one. The field draws on two values, the
 * address read from the server and the text typed by the person, and the typed text wins. Both are
 * kept as member state, so a different member does not meet them.
 */
import {
  Button,
  FormScroll,
  strings,
  UnknownMember,
  useCurrentUserLogin,
  useMemberState,
  useOnePress,
} from "lib-native";
import { useEffect, useEffectEvent } from "react";
import { StyleSheet } from "react-native";
import { TextInput } from "react-native-paper";

import { getUserEmail } from "./email";
import { saveEmail } from "./saveEmail";

export default function EmailScreen() {
  // Empty while no member is known. A new value makes the effect below read the address again.
  const member = String(useCurrentUserLogin().data?.payload?.id || "");
  /** What the person typed; until then the address that the server knows shows. */
  const [typed, setTyped, isUnknown] = useMemberState<string | undefined>(undefined);
  const [known, setKnown] = useMemberState("");
  // With ?? a field that was emptied by hand stays empty; || would bring the known address back.
  const email = typed ?? known;

  // Lets the effect call the setter without depending on it, so only a change of member starts a
  // new read.
  const show = useEffectEvent(setKnown);
  useEffect(() => {
    // Drops an answer that comes after the member has changed or the page has closed, as it may
    // hold the former member's address.
    let left = false;
    // A failed read leaves the field empty; the request layer has told the person.
    getUserEmail().then(
      ({ payload }) => left || show(payload || ""),
      () => undefined,
    );
    return () => {
      left = true;
    };
  }, [member]);

  const [updateEmail, busy] = useOnePress(() => saveEmail(email));

  // Stands below the hooks, since React needs them to run in the same order on every drawing.
  if (isUnknown) return <UnknownMember />;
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
});
