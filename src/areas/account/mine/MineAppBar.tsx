/*
 * Draws the page's title bar with the settings button and, if chat is set, a chat button carrying
 * the number of unread messages. The badge is a component of its own, so its hooks run only where
 * the chat button is drawn.
 */
import { message, navigate, strings, useNabriId, useNewMessageCount } from "lib-native";
import { StyleSheet, View } from "react-native";
import { Appbar, Badge } from "react-native-paper";

import { useBarColors } from "../../../components";

/** The page draws its own bar; the chat button is for members with credit features. */
export function MineAppBar({ chat }: { chat: boolean }) {
  const { bar, onBar: color } = useBarColors();

  return (
    <Appbar.Header elevated mode="center-aligned" style={{ backgroundColor: bar }}>
      <Appbar.Content title={strings("user_center_title")} color={color} />
      {chat && (
        <View>
          <Appbar.Action
            icon="chat-processing-outline"
            color={color}
            accessibilityLabel={message("kKqrll")}
            onPress={() => navigate("ChatList")}
          />
          <UnreadBadge />
        </View>
      )}
      <Appbar.Action
        icon="cog"
        color={color}
        accessibilityLabel={strings("setting_title")}
        onPress={() => navigate("Setting")}
      />
    </Appbar.Header>
  );
}

function UnreadBadge() {
  const nabriId = useNabriId();
  // Hooks must run on each render, so a missing id is passed on as false and the early return
  // waits until after this call.
  const count = useNewMessageCount(!!nabriId).data;

  // A count of 0 and one not yet loaded both draw nothing; 99 is shown as it is, 100 as "99+".
  if (!nabriId || !count) return null;
  return (
    <Badge size={18} style={styles.badge}>
      {count > 99 ? "99+" : count}
    </Badge>
  );
}

const styles = StyleSheet.create({
  // Left to itself, its text is half as high as the badge.
  badge: { position: "absolute", top: 4, right: 2, fontSize: 11, fontWeight: "600" },
});
