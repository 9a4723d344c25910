/*
 * Shows a short message and a link home for a path that leads to no screen. The way home is chosen
 * at the moment of the press, by what the root stack holds then.
 */
import { navigate, navigationRef, navigationReplace, ThemedView } from "lib-native";
import { Pressable, StyleSheet } from "react-native";
import { Text } from "react-native-paper";

/** Where a link ends that names no screen. */
export default function NotFoundScreen() {
  return (
    <ThemedView style={styles.page}>
      <Text variant="titleLarge" style={styles.title}>
        This screen doesn't exist.
      </Text>
      <Pressable accessibilityRole="link" style={styles.link} onPress={goHome}>
        <Text style={styles.linkText}>Go to home screen!</Text>
      </Pressable>
    </ThemedView>
  );
}

/** Back to the tabs, and never back from there to this page. */
function goHome(): void {
  // Before there is a root state this gives undefined, which takes the same branch as false.
  const hasTabs = navigationRef.getRootState()?.routes.some((route) => route.name === "Root");
  // A link that started the app may have put this page alone on the stack; with no tabs there to
  // go to, they take its place.
  if (hasTabs) navigate("Root", { screen: "Home" });
  else navigationReplace("Root");
}

const styles = StyleSheet.create({
  page: { flex: 1, alignItems: "center", justifyContent: "center", padding: 24 },
  title: { fontWeight: "bold" },
  link: { minHeight: 44, justifyContent: "center", marginTop: 12 },
  linkText: { color: "#2e78b7" },
});
