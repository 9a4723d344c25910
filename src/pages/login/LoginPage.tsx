/*
 * Draws the login form and posts what is typed in it. A reply with code 0 starts a new token
 * generation, waits for the current user's login to be flushed and then leaves the page; after any
 * other code the form stays as it is.
 */
import {
  flushCurrentUserLogin,
  goBack,
  httpPost,
  navigate,
  navigationRef,
  startTokenGeneration,
  strings,
} from "lib-native";
import { useState } from "react";
import { StyleSheet, View } from "react-native";
import { Button, TextInput } from "react-native-paper";

export default function LoginPage() {
  const [username, setUsername] = useState("");
  const [password, setPassword] = useState("");

  const login = async () => {
    const { code } = await httpPost("/api/member/login", { username, password });
    if (code !== 0) return;
    startTokenGeneration();
    await flushCurrentUserLogin();
    // A login that was opened with nothing beneath it has no page to go back to, so it leads to
    // Root.
    if (navigationRef.canGoBack()) goBack();
    else navigate("Root");
  };

  return (
    <View style={styles.page}>
      <TextInput
        label={strings("login_forget_mobile")}
        value={username}
        onChangeText={setUsername}
        keyboardType="phone-pad"
      />
      <TextInput
        label={strings("login_forget_pass")}
        value={password}
        onChangeText={setPassword}
        secureTextEntry
      />
      <Button mode="contained" onPress={() => void login().catch(() => undefined)}>
        {strings("login_title")}
      </Button>
    </View>
  );
}

const styles = StyleSheet.create({ page: { padding: 16, gap: 16 } });
