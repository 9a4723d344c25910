/*
 * A round-trip to the chat list in one tap, shown according to the current member's data.
 */
import { Image, Pressable, StyleSheet } from "react-native";

import { getImages } from "../images/nativeImages";
import { navigate } from "../navigation/navigationRef";
import { useCurrentUserLogin } from "../user/currentUser";

/** Leads members whom the customer service serves by chat to their chats. */
export function CustomerServiceChatBubble() {
  const user = useCurrentUserLogin().data?.payload;

  // Also covers the time before the user has loaded, when the payload is undefined and nothing is
  // drawn.
  if (!user?.id || !user.showChatService) return null;
  // The picture is 40 by 40, and a hitSlop of 2 on every side makes the touch area 44 by 44.
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel="Chat"
      hitSlop={2}
      style={styles.bubble}
      onPress={() => navigate("ChatList")}
    >
      <Image source={getImages("customer-service-chat")} style={styles.image} />
    </Pressable>
  );
}

const styles = StyleSheet.create({
  bubble: { marginTop: 5 },
  image: { width: 40, height: 40 },
});
