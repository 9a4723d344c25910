import { useActionSheet } from "@expo/react-native-action-sheet";
import { NavigationContext } from "@react-navigation/native";
import { useContext, type ReactNode } from "react";
import { useTheme, type MD3Theme } from "react-native-paper";
import { useSafeAreaInsets } from "react-native-safe-area-context";

import { message } from "../i18n/texts";

export interface MenuEntry {
  title: string;
  icon?: ReactNode;
  destructive?: boolean;
  run: () => unknown;
}

/**
 * Opens a sheet of actions at the bottom of the screen. Its last entry is "cancel", except where each
 * of the others changes nothing that matters.
 */
export function useActionMenu(): (
  entries: MenuEntry[],
  cancelIcon?: ReactNode,
  hasCancel?: boolean,
) => void {
  const { showActionSheetWithOptions } = useActionSheet();
  const navigation = useContext(NavigationContext);
  const { colors, fonts, dark } = useTheme<MD3Theme>();
  const { bottom } = useSafeAreaInsets();

  return (entries, cancelIcon, hasCancel = true) => {
    const destructive = entries.flatMap((entry, place) => (entry.destructive ? [place] : []));
    showActionSheetWithOptions(
      {
        options: [...entries.map(({ title }) => title), ...(hasCancel ? [message("jxD+iQ")] : [])],
        icons: cancelIcon ? [...entries.map(({ icon }) => icon), cancelIcon] : undefined,
        cancelButtonIndex: hasCancel ? entries.length : undefined,
        destructiveButtonIndex: destructive,
        destructiveColor: colors.error,
        showSeparators: true,
        separatorStyle: { backgroundColor: colors.outlineVariant },
        textStyle: { ...fonts.bodyLarge, color: colors.onSurface },
        containerStyle: {
          backgroundColor: colors.elevation.level2,
          borderTopLeftRadius: 20,
          borderTopRightRadius: 20,
          paddingBottom: bottom,
        },
        userInterfaceStyle: dark ? "dark" : "light",
      },
      (place) => {
        // A group event may have led to another screen while the sheet was open.
        if (place !== undefined && navigation?.isFocused() !== false) void entries[place]?.run();
      },
    );
  };
}
