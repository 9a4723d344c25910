/*
 * Puts together the page of chats: a header with its menu, and the list in a scroll view beneath.
 * All of it stands inside the login wrapper and, within that, the database wrapper.
 */
import { ScrollView, StyleSheet, View } from "react-native";
import { Appbar } from "react-native-paper";

import { AuthWrapper } from "../../guards/AuthWrapper";
import { DatabaseWrapper } from "../../messenger/lifecycle/DatabaseWrapper";
import { ChatList } from "./ChatList";
import { ChatListMenu } from "./ChatListMenu";

/** The first tab of the chat edition. */
export function ChatListScreen() {
  // The menu gets six of its eight routes; friend groups and settings are left out here.
  return (
    <AuthWrapper>
      <DatabaseWrapper>
        <View style={styles.screen}>
          <Appbar.Header elevated mode="center-aligned">
            <Appbar.Content title="Nabri" />
            <ChatListMenu
              routes={[
                "RoomGroup",
                "ScanQrCode",
                "FriendAuth",
                "AddFriend",
                "Favorite",
                "BlackList",
              ]}
            />
          </Appbar.Header>
          <ScrollView style={styles.screen} contentContainerStyle={styles.content}>
            <ChatList />
          </ScrollView>
        </View>
      </DatabaseWrapper>
    </AuthWrapper>
  );
}

export default ChatListScreen;

/**
 * Growing content fills the height even when the list is short, while a long list can still exceed
 * it and scroll.
 */
const styles = StyleSheet.create({ screen: { flex: 1 }, content: { flexGrow: 1 } });
