/*
 * Draws a fixed notice for messages that cannot be shown, and the text of system messages, neither
 * with presses of its own.
 */
import { Text, useTheme, type MD3Theme } from "react-native-paper";

import { message } from "../../i18n/texts";
import type { MessageWithBody } from "../../messenger/body/messageWithBody";

/** Said by a newer version than this one. */
export function MessageUnknown() {
  return <Text variant="bodyLarge">{message("SHt2T5")}</Text>;
}

/**
 * The theme pairs this colour with an inverse ground, which the surroundings have to provide.
 */
export function MessageSystemText({ item }: { item: MessageWithBody }) {
  const { colors } = useTheme<MD3Theme>();
  return <Text style={{ color: colors.inverseOnSurface }}>{item.T}</Text>;
}
