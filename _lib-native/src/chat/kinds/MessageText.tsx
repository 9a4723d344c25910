/*
 * Draws a text message as one `Text` with pressable stretches nested inside it, so that links wrap
 * along with the words. `messageParts` cuts the text up, and the kind of each part decides what a
 * press does: buttons choose a target by edition, phone numbers open a menu, and the other links
 * go to `toLink`.
 */
import { StyleSheet, type TextStyle } from "react-native";
import { Text, useTheme } from "react-native-paper";

import { isLumoraAPP } from "../../config/edition";
import { useActionMenu } from "../../dialogs/useActionMenu";
import { message } from "../../i18n/texts";
import type { MessageWithBody } from "../../messenger/body/messageWithBody";
import { toLink } from "../../navigation/jumpLinks";
import { copyText } from "../../platform/clipboard";
import { openLink } from "../../platform/openLink";
import { useBubbleContextMenu } from "../bubble/useBubbleContextMenu";
import { messageParts } from "./linkedText";

/** A text with its links and phone numbers. */
export function MessageText({ item }: { item: MessageWithBody }) {
  const { dark } = useTheme();
  const openMenu = useBubbleContextMenu();
  const openPhoneMenu = usePhoneMenu();
  const onLongPress = () => openMenu(item);

  return (
    <Text
      variant="bodyLarge"
      allowFontScaling={false}
      style={[styles.text, { color: dark ? "#fff" : "#000" }]}
      onLongPress={onLongPress}
    >
      {messageParts(item.T ?? "").map(({ kind, text, target }, place) => {
        // Plain parts are bare strings and need no key; only the elements below do.
        if (kind === "plain") return text;
        const onPress = () => {
          if (kind === "button") openButton(target);
          else if (kind === "phone") openPhoneMenu(text);
          else toLink(target);
        };
        // The place can serve as key because the parts hold no state of their own. The long press
        // is repeated here since a nested text with its own press handler takes the touch from the
        // outer one.
        return (
          <Text
            key={place}
            accessibilityRole="link"
            allowFontScaling={false}
            style={[styles.text, styles.link, kind === "button" && styles.button]}
            onPress={onPress}
            onLongPress={onLongPress}
          >
            {kind === "button" ? `  ${text}  ` : text}
          </Text>
        );
      })}
    </Text>
  );
}

/** One target serves both editions; of two, each opens its own. */
function openButton(target: string): void {
  // For "/shop||/chat", `isLumoraAPP` opens "/shop" and otherwise "/chat" opens. A lone "/shop"
  // opens in both, and three or more targets open nothing.
  const [first, second, ...more] = target.split("||");
  if (!more.length) toLink(second === undefined || isLumoraAPP ? first : second);
}

function usePhoneMenu() {
  const openMenu = useActionMenu();
  return (number: string) =>
    openMenu([
      { title: message("ItTwvg"), run: () => openLink(`tel:${number}`) },
      { title: message("SMrWqL"), run: () => copyText(number) },
    ]);
}

const styles = StyleSheet.create({
  // Browsers would make the bubble as wide as its longest link, whatever room there is.
  text: { wordWrap: "anywhere" } as TextStyle,
  link: { textDecorationLine: "underline" },
  button: { color: "#fff", backgroundColor: "#86b34c", fontWeight: "bold" },
});
