/*
 * Draws host text that takes the theme's default font and surface colour at the outermost level
 * only; a context flag tells nested texts to leave both to the text around them.
 */
import { createContext, useContext } from "react";
import { Text as HostText, type TextProps as HostTextProps } from "react-native";
import { useTheme, type MD3Theme } from "react-native-paper";

const InsideText = createContext(false);

interface TextProps extends Omit<HostTextProps, "onPress" | "selectable"> {
  onClick?: () => void;
}

/** A text in a text takes on its look, as on a page. */
export function Text({ onClick, style, ...props }: TextProps) {
  const { colors, fonts } = useTheme<MD3Theme>();
  // Comes before the caller's `style` in the array, so the caller wins.
  const own = useContext(InsideText) ? undefined : { ...fonts.default, color: colors.onSurface };

  return (
    <InsideText value>
      <HostText {...props} selectable={false} onPress={onClick} style={[own, style]} />
    </InsideText>
  );
}
