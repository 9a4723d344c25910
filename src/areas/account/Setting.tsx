/*
 * Shows the settings of a member, or a notice when nobody is logged in, with the version below
 * either. Its main work is the logout: `MemberSettings` sends it, `hasEnded` judges the outcome,
 * and only then `forgetLogin` clears the phone. The page itself stays open and changes to the
 * notice through the login query.
 */
import {
  Button,
  CodePushVersion,
  DevModeButton,
  isIos,
  message,
  navigate,
  tokenGeneration,
  useCurrentUserLogin,
  useOnePress,
  type ApiEnvelope,
} from "lib-native";
import { StyleSheet, View } from "react-native";
import { Text, useTheme, type MD3Theme } from "react-native-paper";
import { SafeAreaView } from "react-native-safe-area-context";

import { dispatchLogout } from "../../store/actions/user";
import { legacyStore } from "../../store/legacyStore";
import { forgetLogin, isNobodyThere } from "./memberCaches";

export default function Setting() {
  // A login that is not known yet counts as none, so the notice also stands while the query has no
  // answer.
  const loggedIn = !!useCurrentUserLogin().data?.payload?.id;

  return (
    <SafeAreaView edges={["right", "bottom", "left"]} style={styles.screen}>
      <View style={styles.column}>
        {loggedIn ? (
          <MemberSettings />
        ) : (
          <Text variant="bodyLarge" style={styles.notice}>
            {message("o/mV4r")}
          </Text>
        )}
      </View>
      <View style={styles.version}>
        <CodePushVersion />
      </View>
      <DevModeButton />
    </SafeAreaView>
  );
}

function MemberSettings() {
  const { colors } = useTheme<MD3Theme>();

  const [logout, busy] = useOnePress(async () => {
    // Must be read before the request goes out. If the number has changed by the time the answer
    // comes, the keys on the phone belong to a newer login, and `forgetLogin` would take those.
    const login = tokenGeneration();
    const ended = await hasEnded(legacyStore.dispatch(dispatchLogout()));
    // Somebody may have logged in anew before a slow answer came.
    if (ended && login === tokenGeneration()) await forgetLogin();
  });

  return (
    <>
      <Button mode="contained" icon="email-edit" onPress={() => navigate("EmailScreen")}>
        {message("84CGvK")}
      </Button>
      <Button
        mode="contained"
        icon="logout"
        loading={busy}
        disabled={busy}
        onPress={() => void logout()}
      >
        {message("TkNTqH")}
      </Button>
      {isIos && (
        <Button
          mode="contained"
          icon="power"
          buttonColor={colors.outline}
          style={styles.foot}
          onPress={() => navigate("Logoff")}
        >
          {message("PGp/J1")}
        </Button>
      )}
    </>
  );
}

/** The login may have ended before, or with a reply that got lost. */
async function hasEnded(logout: Promise<ApiEnvelope>): Promise<boolean> {
  // A rejected request becomes `undefined`, so that a lost reply can be judged like a code instead
  // of ending the logout with an error.
  const code = await logout.then(
    (reply) => reply.code,
    () => undefined,
  );
  // Code 0 is a logout and 5 a refusal that changes nothing. For -2 or no reply the answer is
  // open, so the decision is left to `isNobodyThere`.
  return code === undefined || code === -2 ? isNobodyThere() : code === 0;
}

/**
 * The automatic top margin of `foot` takes up the free height of the column and so pushes that
 * button to its lower end.
 */
const styles = StyleSheet.create({
  screen: { flex: 1 },
  column: { flex: 1, marginTop: 80, marginHorizontal: 20, gap: 15 },
  notice: { textAlign: "center" },
  foot: { marginTop: "auto", marginBottom: 30 },
  version: { alignItems: "center", paddingBottom: 15 },
});
