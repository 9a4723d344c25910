/*
 * Shows the person or chat behind a roster id, as a line with the name or as a round picture. Both
 * look the roster up through useRefreshedRoster and draw again with what it returns.
 */
import { Image } from "expo-image";
import { StyleSheet } from "react-native";
import { Text, useTheme, type MD3Theme } from "react-native-paper";

import { getRosterTitle } from "../../messenger/rosters/rosterTitle";
import { useRefreshedRoster } from "../useRefreshedRoster";

/** Who wrote a favourite. */
export function RosterName({ rosterId }: { rosterId?: string | null }) {
  const { colors } = useTheme<MD3Theme>();
  // The hook is given undefined for a missing id, as favourites may carry null.
  const roster = useRefreshedRoster(rosterId ?? undefined);
  return (
    <Text
      variant="bodySmall"
      numberOfLines={1}
      style={[styles.name, { color: colors.onSurfaceVariant }]}
    >
      {` ${getRosterTitle(roster)} `}
    </Text>
  );
}

interface RosterAvatarProps {
  rosterId?: string | null;
  rosterType?: string;
}

/**
 * Without a picture, also while no roster has been found, the title stands in its place.
 */
export function RosterAvatar({ rosterId, rosterType = "P" }: RosterAvatarProps) {
  const roster = useRefreshedRoster(rosterId ?? undefined, rosterType);
  return roster?.avatar ? (
    <Image style={styles.picture} source={{ uri: roster.avatar }} />
  ) : (
    <Text variant="titleMedium">{` ${getRosterTitle(roster)} `}</Text>
  );
}

const styles = StyleSheet.create({
  name: { flexShrink: 1 },
  picture: { width: 50, height: 50, borderRadius: 25 },
});
