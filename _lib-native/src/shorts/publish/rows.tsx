/*
 * Draws the two rows of the publish page that lead to its sheets. They keep no state and hand each
 * press to the parent; the permission row takes its icon and title from the current entry, so it
 * changes as soon as the form does.
 */
import { List, useTheme } from "react-native-paper";

import { message } from "../../i18n/texts";
import type { PermissionItem } from "./publishForm";

interface ShortPermissionProps {
  currentPermissionItem: PermissionItem;
  permissionButtonPress?: () => void;
}

/** Who may see the short. */
export function ShortPermission(props: ShortPermissionProps) {
  const { currentPermissionItem: current, permissionButtonPress } = props;
  const { colors } = useTheme();
  // Undefined for anything but "PRIVATE", which lets both uses fall back: the title gets no style
  // of its own, and the icon takes the colour the list item hands in.
  const color = current.key === "PRIVATE" ? colors.error : undefined;
  return (
    <List.Item
      title={message(current.title)}
      titleStyle={color && { color }}
      left={({ color: usual, style }) => (
        <List.Icon icon={current.icon} color={color ?? usual} style={style} />
      )}
      right={(side) => <List.Icon {...side} icon="chevron-right" />}
      accessibilityRole="button"
      onPress={permissionButtonPress}
    />
  );
}

/** What others may do with it. */
export const ShortConfig = ({ configButtonPress }: { configButtonPress?: () => void }) => (
  <List.Item
    title={message("n/fgbm")}
    left={(side) => <List.Icon {...side} icon="cog-outline" />}
    right={(side) => <List.Icon {...side} icon="chevron-right" />}
    accessibilityRole="button"
    onPress={configButtonPress}
  />
);
