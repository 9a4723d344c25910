import AntDesign from "@expo/vector-icons/AntDesign";
import { useIsFocused, useNavigation } from "@react-navigation/native";
import { useEffect, useEffectEvent, useLayoutEffect, useRef } from "react";
import { Keyboard, KeyboardAvoidingView, Platform, StyleSheet, View } from "react-native";

import { fullScreenHeightDp } from "../../media/fitImage";
import { getChannelName } from "../../messenger/body/channelName";
import type { Roster } from "../../messenger/database/rows";
import { useAllMessages } from "../../messenger/messages/chatWindow";
import { lookAtChat } from "../../messenger/rosters/chatInView";
import { HeaderArrow } from "../../navigation/HeaderArrow";
import { useOwnPlace } from "../../navigation/useOwnPlace";
import { useAppActive } from "../../visit/useAppActive";
import { BubbleBottom } from "../composer/BubbleBottom";
import { ChatMessageList } from "./ChatMessageList";
import { useFlashListRef } from "./useChatAutoScroll";

/** The messages of a chat above the bar to write with. */
export function ChatDialog({ roster }: { roster: Roster }) {
  const { id, rosterId, type } = roster;
  const navigation = useNavigation();
  const list = useFlashListRef();
  const messages = useAllMessages(getChannelName(rosterId, type));

  const { leave } = useOwnPlace();
  const back = useEffectEvent(() => {
    if (Keyboard.isVisible()) Keyboard.dismiss();
    // A quick second tap, while the chat still slides away, must not take the page below it, too.
    else if (navigation.canGoBack()) leave();
  });
  useLayoutEffect(() => {
    navigation.setOptions({ headerLeft: () => <HeaderArrow onPress={() => back()} /> });
  }, [navigation]);

  // The mark on what was not sent is first needed without a line. In browsers, a font that does not
  // arrive then takes all others along.
  useEffect(() => {
    AntDesign.loadFont().catch(() => undefined);
  }, []);

  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  const showNewest = () => {
    clearTimeout(timer.current);
    timer.current = setTimeout(() => void list.current?.scrollToEnd({ animated: true }), 100);
  };
  const onKeyboard = useEffectEvent(showNewest);
  useEffect(() => {
    const keyboard = Keyboard.addListener("keyboardDidShow", () => onKeyboard());
    return () => {
      clearTimeout(timer.current);
      keyboard.remove();
    };
  }, []);

  // Beneath another page, or in the background, what comes stays unread.
  const isFocused = useIsFocused();
  const isActive = useAppActive();
  useEffect(() => (isFocused && isActive ? lookAtChat(id) : undefined), [id, isFocused, isActive]);

  return (
    <KeyboardAvoidingView
      behavior="height"
      keyboardVerticalOffset={fullScreenHeightDp / 17.5}
      style={styles.fill}
    >
      <View style={styles.messages}>
        {messages.length > 0 && <ChatMessageList messages={messages} list={list} />}
      </View>
      {/* On phones, the newest message comes into view with the keyboard. */}
      <BubbleBottom roster={roster} onWrite={Platform.OS === "web" ? showNewest : undefined} />
    </KeyboardAvoidingView>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  messages: { flex: 1, marginBottom: 10 },
});
