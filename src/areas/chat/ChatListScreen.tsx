/*
 * Shows the member's chats in a scrolling area, with a bar below it that opens the page for adding
 * friends. The bar stands outside the ScrollView, so it stays in reach however long the list
 * grows.
 */
import { ChatList, navigate, strings } from "lib-native";
import { ScrollView, StyleSheet } from "react-native";
import { Text, TouchableRipple, useTheme } from "react-native-paper";
import { SafeAreaView } from "react-native-safe-area-context";

/** The member's chats, with the way to new friends below them. */
export default function ChatListScreen() {
  const { colors } = useTheme();
  // The top edge is left out, so this view adds no space of its own there.
  return (
    <SafeAreaView edges={["right", "bottom", "left"]} style={styles.fill}>
      <ScrollView style={styles.fill} contentContainerStyle={styles.content}>
        <ChatList />
      </ScrollView>
      <TouchableRipple
        accessibilityRole="button"
        style={[styles.bar, { backgroundColor: colors.primary }]}
        onPress={() => navigate("AddFriend")}
      >
        <Text variant="titleMedium" style={{ color: colors.onPrimary }}>
          {strings("chat_add_friends")}
        </Text>
      </TouchableRipple>
    </SafeAreaView>
  );
}

/**
 * flexGrow lets a short list fill the height, while a long one can still grow beyond it and
 * scroll.
 */
const styles = StyleSheet.create({
  fill: { flex: 1 },
  content: { flexGrow: 1 },
  bar: { height: 50, alignItems: "center", justifyContent: "center" },
});
