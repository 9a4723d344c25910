/*
 * Draws a roster's picture in a circle of the given size, or a letter taken from its title.
 */
import { Avatar, useTheme, type MD3Theme } from "react-native-paper";

import { getFirstCompleteChar } from "../messenger/body/firstCompleteChar";
import type { Roster } from "../messenger/database/rows";
import { getRosterTitle } from "../messenger/rosters/rosterTitle";

interface RosterAvatarProps {
  roster: Roster | null | undefined;
  size: number;
}

/** Somebody's picture, or the first letter of the name. */
export function RosterAvatar({ roster, size }: RosterAvatarProps) {
  const { colors } = useTheme<MD3Theme>();
  // A roster that is null or undefined, or whose `avatar` is empty, ends here, so `getRosterTitle`
  // has to cope with no roster.
  if (!roster?.avatar) {
    return <Avatar.Text size={size} label={getFirstCompleteChar(getRosterTitle(roster))} />;
  }
  return (
    <Avatar.Image
      size={size}
      source={{ uri: roster.avatar }}
      style={{ backgroundColor: colors.surfaceVariant }}
    />
  );
}
