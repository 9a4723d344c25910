import { useNavigation } from "@react-navigation/native";
import { useEffect, useLayoutEffect } from "react";
import { Keyboard, KeyboardAvoidingView, StyleSheet, View } from "react-native";

import { fullScreenHeightDp } from "../../media/fitImage";
import { getChannelName } from "../../messenger/body/channelName";
import type { Roster } from "../../messenger/database/rows";
import { useAllMessages } from "../../messenger/messages/chatWindow";
import { flushNewMessageCount, flushRosterList } from "../../messenger/rosters/flushRosters";
import { rosterClearMessageCount } from "../../messenger/rosters/rosterRows";
import { HeaderArrow } from "../../navigation/HeaderArrow";
import { goBack } from "../../navigation/navigationRef";
import { BubbleBottom } from "../composer/BubbleBottom";
import { ChatMessageList } from "./ChatMessageList";
import { useFlashListRef } from "./useChatAutoScroll";

/** The messages of a chat above the bar to write with. */
export function ChatDialog({ roster }: { roster: Roster }) {
  const { id, rosterId, type } = roster;
  const navigation = useNavigation();
  const list = useFlashListRef();
  const messages = useAllMessages(getChannelName(rosterId, type));

  useLayoutEffect(() => {
    navigation.setOptions({
      headerLeft: () => (
        <HeaderArrow onPress={() => (Keyboard.isVisible() ? Keyboard.dismiss() : goBack())} />
      ),
    });
  }, [navigation]);

  useEffect(() => {
    let timer: ReturnType<typeof setTimeout> | undefined;
    const keyboard = Keyboard.addListener("keyboardDidShow", () => {
      clearTimeout(timer);
      timer = setTimeout(() => void list.current?.scrollToEnd({ animated: true }), 100);
    });
    return () => {
      clearTimeout(timer);
      keyboard.remove();
    };
  }, [list]);

  useEffect(
    () => () => {
      rosterClearMessageCount(id);
      void flushRosterList();
      void flushNewMessageCount();
    },
    [id],
  );

  return (
    <KeyboardAvoidingView
      behavior="height"
      keyboardVerticalOffset={fullScreenHeightDp / 17.5}
      style={styles.fill}
    >
      <View style={styles.messages}>
        {messages.length > 0 && <ChatMessageList messages={messages} list={list} />}
      </View>
      <BubbleBottom roster={roster} />
    </KeyboardAvoidingView>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  messages: { flex: 1, marginBottom: 10 },
});
