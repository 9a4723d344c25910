import MaterialIcons from "@expo/vector-icons/MaterialIcons";
import { useEffect, useState } from "react";
import { Pressable, StyleSheet } from "react-native";
import { Text, useTheme } from "react-native-paper";

import { ownText } from "../../i18n/ownTexts";
import { stopSound, toggleSound, useSound } from "../../media/soundPlayer";
import type { MessageWithBody } from "../../messenger/body/messageWithBody";
import { useBubbleContextMenu } from "../bubble/useBubbleContextMenu";

export const MessageAudio = ({ item }: { item: MessageWithBody }) => (
  <AudioRender chatMessage={item} />
);

interface AudioRenderProps {
  /** Favourites have an address and a length alone, and so no menu. */
  chatMessage: Pick<MessageWithBody, "A" | "L"> & Partial<MessageWithBody>;
}

/** A voice message: a speaker that plays it, and its length in seconds. */
export function AudioRender({ chatMessage }: AudioRenderProps) {
  const { A: address = "", L: length, id = address, fromId } = chatMessage;
  const { colors } = useTheme();
  const openMenu = useBubbleContextMenu();
  const played = useSound(address);
  // A message without its length shows that of the file once it has been played.
  const [heard, setHeard] = useState<{ id: string; seconds: number }>();
  if (played?.duration && heard?.id !== id) setHeard({ id, seconds: Math.round(played.duration) });
  const seconds = Number(length) || (heard?.id === id && heard.seconds);

  // The row draws other messages later; whatever sounds then must not go on under them.
  useEffect(() => stopSound, [id]);

  const onLongPress = fromId ? () => openMenu(chatMessage as MessageWithBody) : undefined;
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={ownText(played?.playing ? "stopVoice" : "playVoice")}
      accessibilityState={{ selected: !!played?.playing }}
      hitSlop={8}
      style={styles.row}
      onPress={() => {
        if (address) void toggleSound(address);
      }}
      onLongPress={onLongPress}
    >
      <MaterialIcons
        name={played?.playing ? "stop-circle" : "volume-up"}
        size={30}
        color={colors.primary}
      />
      <Text style={[styles.length, { color: colors.primary }]}>{seconds ? `${seconds}"` : ""}</Text>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: "row", alignItems: "center", gap: 6, minWidth: 80, minHeight: 36 },
  length: { fontSize: 18, lineHeight: 26 },
});
