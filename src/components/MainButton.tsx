import type { ComponentProps } from "react";
import { useTheme, type MD3Theme } from "react-native-paper";

import { ButtonItem } from "./ButtonItem";

type MainButtonProps = Omit<ComponentProps<typeof ButtonItem>, "type" | "plain" | "textStyle">;

/** The button that a page leads to, in the colour that such buttons have on all pages. */
export function MainButton({ compStyle, ...button }: MainButtonProps) {
  const { colors } = useTheme<MD3Theme>();
  const look = !button.disabled && {
    compStyle: [compStyle, { backgroundColor: colors.primary }],
    textStyle: { color: colors.onPrimary },
  };

  return <ButtonItem {...button} type="primary" compStyle={compStyle} {...look} />;
}
