/*
 * Lets through whoever has an id in the login record. Until the query succeeds, a loading page
 * that can ask again stands there. Whoever then proves to have no id is sent to the login page.
 */
import { useEffect, type ReactNode } from "react";
import { StyleSheet, View } from "react-native";

import { Button } from "../components/Button";
import { message } from "../i18n/texts";
import { navigate } from "../navigation/navigationRef";
import { useCurrentUserLogin } from "../user/currentUser";
import { useRetry } from "../visit/useRetry";
import { LoadingPage } from "../components/LoadingPage";

/** Draws its children for members and sends everybody else to the login page, once. */
export function RequireLogin({ children }: { children: ReactNode }) {
  const current = useCurrentUserLogin();
  const { data, isSuccess } = current;
  const onRetry = useRetry(current);
  const loggedIn = !!data?.payload?.id;

  // Runs again only when one of these two changes: a guest who comes back still without an id
  // finds the button and is not sent off again.
  useEffect(() => {
    if (!loggedIn && isSuccess) navigate("Login");
  }, [loggedIn, isSuccess]);

  // Comes before the check of `isSuccess`, so an id at hand is enough.
  if (loggedIn) return children;
  if (!isSuccess) return <LoadingPage onRetry={onRetry} />;
  return (
    <View style={styles.page}>
      <Button mode="contained" contentStyle={styles.button} onPress={() => navigate("Login")}>
        {message("zZfvnU")}
      </Button>
    </View>
  );
}

export default RequireLogin;

const styles = StyleSheet.create({
  page: { flex: 1, alignItems: "center", justifyContent: "center", padding: 24 },
  button: { width: "100%" },
});
