/*
 * Holds its children back until the location permission is granted. On mounting, and whenever the
 * person returns to the app, it reads the permission and asks the system only where the answer is
 * "refused" or "undecided". The answer decides what is drawn: a spinner while there is none, the
 * children, or a text with a button that asks again or leads to the settings.
 */
import { useEffect, useRef, useState, type ReactNode } from "react";
import { AppState, StyleSheet, View } from "react-native";
import { Text } from "react-native-paper";

import { Button } from "../components/Button";
import { message } from "../i18n/texts";
import { readLocationPermission, requestLocationPermission } from "../platform/location";
import type { PermissionAnswer } from "../platform/permission";
import { goToSettings } from "../permission/goToSettings";
import { Spinner } from "../components/Spinner";

/** Draws its children once the app may know where the phone is. */
export function RequireLocation({ children }: { children: ReactNode }) {
  const [answer, setAnswer] = useState<PermissionAnswer>();
  // A ref, because the listener below is set up once and must read the current value.
  const asking = useRef(false);

  const ask = async () => {
    if (asking.current) return;
    asking.current = true;
    try {
      setAnswer(await requestLocationPermission());
    } finally {
      // Also after a failed request, or no later one would get past the check above.
      asking.current = false;
    }
  };

  useEffect(() => {
    const check = async () => {
      // Brings the spinner back, so children drawn before are unmounted during the read.
      setAnswer(undefined);
      const known = await readLocationPermission();
      setAnswer(known);
      if (known === "refused" || known === "undecided") await ask();
    };
    void check();
    // The system's dialog takes the app to the background too; its end is no return of the person.
    let leftForDialog = false;
    const subscription = AppState.addEventListener("change", (state) => {
      // The answer may arrive before the app is active again, when `asking` is already false; so
      // it is noted on the way out.
      if (state !== "active") leftForDialog = asking.current;
      else if (leftForDialog) leftForDialog = false;
      else void check();
    });
    return () => subscription.remove();
  }, []);

  if (!answer) {
    return (
      <View style={styles.page}>
        <Spinner size="small" />
      </View>
    );
  }
  if (answer === "granted") return <View>{children}</View>;
  return (
    <View style={styles.page}>
      <Text style={styles.text}>{message("+aFPCC")}</Text>
      {answer === "refused-for-good" ? (
        <>
          <Text style={styles.text}>{message("JSjSLp")}</Text>
          <Button mode="contained" onPress={() => void goToSettings()}>
            {message("Rh47+8")}
          </Button>
        </>
      ) : (
        <Button mode="contained" onPress={() => void ask()}>
          {message("SyrmyN")}
        </Button>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  page: { padding: 16 },
  text: { marginBottom: 12 },
});
