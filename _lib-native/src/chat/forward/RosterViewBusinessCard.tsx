/*
 * Draws a small card with a person's picture and name above a line and a caption. The person is
 * looked up by id through useRefreshedRoster, so the caller passes no name or picture.
 */
import { StyleSheet, View } from "react-native";
import { Text, useTheme, type MD3Theme } from "react-native-paper";

import { Line } from "../../components/Line";
import { RosterPicture } from "../../components/RosterPicture";
import { message } from "../../i18n/texts";
import { getRosterTitle } from "../../messenger/rosters/rosterTitle";
import { substrText } from "../kinds/shorten";
import { useRefreshedRoster } from "../useRefreshedRoster";

/** The card of a person, as it looks in a chat. */
export function RosterViewBusinessCard({ rosterId }: { rosterId?: string }) {
  const { colors } = useTheme<MD3Theme>();
  const roster = useRefreshedRoster(rosterId);
  const title = getRosterTitle(roster);

  // The line and the caption are there from the start, and the person joins them once a roster is
  // found. The card's minHeight keeps it from being a mere strip until then.
  return (
    <View style={[styles.card, { backgroundColor: colors.secondaryContainer }]}>
      {roster && (
        <View style={styles.person}>
          <RosterPicture size={30} avatar={roster.avatar} name={title} />
          <Text variant="titleMedium" numberOfLines={1} style={styles.name}>
            {substrText(title, 28)}
          </Text>
        </View>
      )}
      <Line top={8} bottom={4} borderColor={colors.outline} />
      <Text style={styles.small}>{message("hJw8u6")}</Text>
    </View>
  );
}

/**
 * The name takes the width left beside the picture, so a long one is cut to a single line within
 * the 220.
 */
const styles = StyleSheet.create({
  card: { width: 220, minHeight: 80, padding: 8, borderRadius: 12 },
  person: { flexDirection: "row", alignItems: "center", gap: 8 },
  name: { flex: 1 },
  small: { fontSize: 11, lineHeight: 16 },
});
