import AntDesign from "@expo/vector-icons/AntDesign";
import { useEffect, useState } from "react";
import { Pressable, StyleSheet, View } from "react-native";
import { Text, useTheme } from "react-native-paper";

import { Spinner } from "../../components/Spinner";
import { ownText } from "../../i18n/ownTexts";
import { getChannelName } from "../../messenger/body/channelName";
import type { MessageWithBody } from "../../messenger/body/messageWithBody";
import { publish } from "../../messenger/connection/publish";
import { flushChatMessages } from "../../messenger/messages/chatWindow";
import { isTimedOut } from "../../messenger/send/sendMessages";
import { SENDING, SENDTIMEOUT, UPLOADFAIL, UPLOADING } from "../../messenger/send/sendStates";
import { sendAgainFailedMessage } from "../../messenger/send/sendUploads";
import { updateFailureMessage } from "../../messenger/send/sentMessages";
import { useChatDialogRosterContext } from "../conversation/chatDialogRoster";
import { currentRoster } from "../currentRoster";

interface StatusProps {
  message: MessageWithBody;
}

/** How the sending of an own message goes, until the server has it. */
export function ChatMessageStatus({ message }: StatusProps) {
  const { serverId, status = "" } = message;
  if (serverId || ![UPLOADING, UPLOADFAIL, SENDING].includes(status)) return null;
  return (
    <View style={styles.status}>
      {status !== UPLOADFAIL && <Spinner size={30} />}
      <Text variant="bodySmall">{status}</Text>
    </View>
  );
}

/** The mark on a message that did not get through; a press sends it again. */
export function ChatMessageSendStatus({ message }: StatusProps) {
  const { colors } = useTheme();
  const roster = useChatDialogRosterContext();
  const { rosterId = "", type = "" } = roster ?? {};
  const channel = getChannelName(rosterId, type);
  // The row draws other messages later: what it remembers belongs to this one.
  const [retried, setRetried] = useState<string>();
  useTimeOut(message, channel, retried === message.id);

  const { id, serverId, status = "" } = message;
  if (serverId || ![UPLOADFAIL, SENDTIMEOUT].includes(status)) return null;
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={ownText("tryAgain")}
      hitSlop={12}
      style={styles.retry}
      onPress={() => {
        setRetried(id);
        void sendAgainFailedMessage(message, currentRoster(roster), channel, publish);
      }}
    >
      <AntDesign name="exclamation-circle" size={26} color={colors.error} />
    </Pressable>
  );
}

/** When a message's own timer has had its last look, in milliseconds after the sending. */
const LAST_CHECK = 36_000;

/** After a restart nobody watches over what was on its way, so the row itself looks when time is up. */
function useTimeOut(message: MessageWithBody, channel: string, isRetried: boolean): void {
  const { id, serverId, status, sendTime } = message;
  const isWaiting = !serverId && status === SENDING && !isRetried;
  const since = sendTime?.getTime() ?? 0;

  useEffect(() => {
    if (!isWaiting) return;
    const give = () => {
      updateFailureMessage(id);
      void flushChatMessages(channel);
    };
    if (isTimedOut({ sendTime: new Date(since) })) return give();
    const timer = setTimeout(give, since + LAST_CHECK - Date.now());
    return () => clearTimeout(timer);
  }, [id, isWaiting, since, channel]);
}

const styles = StyleSheet.create({
  status: { alignItems: "center", paddingVertical: 4 },
  retry: { position: "absolute", top: "8%", right: "8%" },
});
