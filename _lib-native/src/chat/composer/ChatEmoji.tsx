/*
 * Draws the emoji panel as up to two grids of keys: the member's recent emoji, read from storage,
 * above the full set. Both grids hand the pressed emoji to `onSendExpression`. No use is recorded
 * here, and the recent ones are read again only when the panel mounts or the member's id changes.
 */
import { useEffect, useState } from "react";
import { Pressable, StyleSheet, View } from "react-native";
import { Text } from "react-native-paper";

import { message } from "../../i18n/texts";
import { useNabriId } from "../../messenger/connection/mqttData";
import { emojiKeys, type EmojiKey } from "./emoji";
import { recentEmoji } from "./recentEmoji";

interface ChatEmojiProps {
  onSendExpression: (emoji: string) => void;
}

/** The emoji to write with, those of the last days first. */
export function ChatEmoji({ onSendExpression }: ChatEmojiProps) {
  const ownId = useNabriId();
  const [recent, setRecent] = useState<EmojiKey[]>([]);

  useEffect(() => {
    // A failed read is swallowed: the panel then does without recent emoji, and the full set still
    // works.
    if (ownId) recentEmoji(ownId).then(setRecent, () => undefined);
  }, [ownId]);

  return (
    <View style={styles.panel}>
      {recent.length > 0 && (
        <>
          <Text variant="labelLarge">{message("sFw8y3")} : </Text>
          <Keys keys={recent} onPress={onSendExpression} />
        </>
      )}
      <Text variant="labelLarge">{message("zFMvfO")} :</Text>
      <Keys keys={emojiKeys} onPress={onSendExpression} />
    </View>
  );
}

/**
 * The key shows `face` but sends `emoji`, so the one with 😜 inserts 🤪. React keys go by place,
 * because the full set holds 😌 and 😢 twice.
 */
function Keys({ keys, onPress }: { keys: EmojiKey[]; onPress: (emoji: string) => void }) {
  return (
    <View style={styles.keys}>
      {keys.map(({ emoji, face = emoji }, place) => (
        <Pressable
          key={place}
          accessibilityRole="button"
          accessibilityLabel={face}
          style={styles.key}
          onPress={() => onPress(emoji)}
        >
          <Text style={styles.face}>{face}</Text>
        </Pressable>
      ))}
    </View>
  );
}

/**
 * At an eighth of the width for each key, the 72 emoji fill nine rows.
 */
const styles = StyleSheet.create({
  panel: { padding: 12, gap: 4 },
  keys: { flexDirection: "row", flexWrap: "wrap", marginBottom: 8 },
  key: { width: "12.5%", height: 44, alignItems: "center", justifyContent: "center" },
  face: { fontSize: 20, lineHeight: 28 },
});
