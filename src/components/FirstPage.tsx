/*
 * Centres the title over a line with the member's id; that line stays empty as long as no user, or
 * one without an id, is known.
 */
import { useCurrentUserLogin } from "lib-native";
import { StyleSheet, View } from "react-native";
import { Text } from "react-native-paper";

/** A tab's title and who is logged in. */
export function FirstPage({ title }: { title: string }) {
  const user = useCurrentUserLogin().data?.payload;

  return (
    <View style={styles.page}>
      <Text variant="headlineSmall">{title}</Text>
      <Text>{user?.id ? `ID ${user.id}` : ""}</Text>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, alignItems: "center", justifyContent: "center", gap: 8 },
});
