/*
 * Draws the page that the lists of sent and received packets share: a year to choose, the member
 * with the sum and number of packets, then the rows. The caller's useYearList result brings the
 * items, the years and the function that switches between them. What differs between the two lists
 * comes in as callbacks, so this code knows nothing of the items' fields. PacketRow is the common
 * look that the callers' render functions use.
 */
import type { ReactNode } from "react";
import { Pressable, StyleSheet, View } from "react-native";
import { Icon, Text, useTheme, type MD3Theme } from "react-native-paper";
import { useSafeAreaInsets } from "react-native-safe-area-context";

import { Line } from "../../components/Line";
import { RosterPicture } from "../../components/RosterPicture";
import { Spinner } from "../../components/Spinner";
import { useActionMenu } from "../../dialogs/useActionMenu";
import { TryAgain } from "../../lists/TryAgain";
import { WholeList } from "../../lists/WholeList";
import { useNabriId } from "../../messenger/connection/mqttData";
import { useRosterItemByRosterId } from "../../messenger/rosters/rosterQueries";
import { getRosterTitle } from "../../messenger/rosters/rosterTitle";
import { addAmounts } from "../../money/decimal";
import type { useYearList } from "./useYearList";

interface YearListProps<Item extends object> {
  /**
   * Typed by what the hook returns, so the item type of the fetcher carries over to the callbacks
   * below.
   */
  list: ReturnType<typeof useYearList<Item>>;
  /** What stands behind the member's name, and before the number of packets. */
  sumText: string;
  countText: string;
  coinsOf: (item: Item) => number | undefined;
  /**
   * Bears on the number of packets alone: an item it turns down is still drawn and still goes into
   * the sum. Left out, every item counts.
   */
  isCounted?: (item: Item) => boolean;
  render: (item: Item) => ReactNode;
}

/** The red packets of one year: what they come to, and each of them. */
export function YearList<Item extends object>(props: YearListProps<Item>) {
  const { list, sumText, countText, coinsOf, isCounted = () => true, render } = props;
  const { colors } = useTheme<MD3Theme>();
  const { bottom } = useSafeAreaInsets();
  const openMenu = useActionMenu();
  const ownId = useNabriId();
  // The last argument is false as long as there is no own id to look up. The header is drawn
  // meanwhile with an undefined roster.
  const me = useRosterItemByRosterId(ownId, "P", !!ownId).data;
  const { items, years, year, choose } = list;

  // Each year is both the label of its menu entry and the value handed to choose.
  const openYears = () =>
    openMenu(
      years.map((title) => ({ title, run: () => choose(title) })),
      undefined,
      false,
    );

  // While a year loads, the rows are held back and a spinner takes the place of sum and number, so
  // no figures stand under a year they don't belong to. The header itself stays, and another year
  // can be chosen meanwhile. Separators are off because renderRow puts a line under each row, the
  // last one included.
  return (
    <WholeList
      rows={list.loading ? [] : items}
      renderRow={(item) => (
        <>
          {render(item)}
          <Line left={16} right={16} borderColor={colors.outlineVariant} />
        </>
      )}
      ItemSeparatorComponent={null}
      ListHeaderComponent={
        <>
          <Pressable accessibilityRole="button" style={styles.year} onPress={openYears}>
            <Text variant="titleMedium">{year}</Text>
            <Icon source="chevron-down" size={20} color={colors.onSurfaceVariant} />
          </Pressable>
          <View style={styles.head}>
            <RosterPicture size={56} avatar={me?.avatar} name={getRosterTitle(me)} />
            <Text variant="bodyLarge">
              {getRosterTitle(me)} {sumText}
            </Text>
            {list.loading ? (
              <Spinner size="large" />
            ) : (
              <>
                <Text variant="headlineMedium" style={styles.sum}>
                  {addAmounts(...items.map(coinsOf))} Velko
                </Text>
                <Text variant="bodyMedium" style={{ color: colors.onSurfaceVariant }}>
                  {countText} {items.filter(isCounted).length}
                </Text>
              </>
            )}
          </View>
          <Line borderColor={colors.outlineVariant} />
        </>
      }
      ListFooterComponent={list.retry && <TryAgain onPress={list.retry} />}
      contentContainerStyle={{ paddingBottom: 16 + bottom }}
    />
  );
}

interface PacketRowProps {
  title: string;
  /**
   * If undefined, nothing is drawn before the unit.
   */
  coins: number | undefined;
  time?: string;
  /** On the right of the second line. */
  count?: string;
}

/**
 * Title and time take the free width of their lines, which pushes the coins and the count to the
 * right edge. Without a count that place stays empty.
 */
export function PacketRow({ title, coins, time, count }: PacketRowProps) {
  const { colors } = useTheme<MD3Theme>();
  const small = { color: colors.onSurfaceVariant };

  return (
    <View style={styles.row}>
      <View style={styles.line}>
        <Text variant="titleMedium" style={styles.title}>
          {title}
        </Text>
        <Text variant="titleMedium">{coins} Velko</Text>
      </View>
      <View style={styles.line}>
        <Text variant="bodySmall" style={[styles.title, small]}>
          {time}
        </Text>
        <Text variant="bodySmall" style={small}>
          {count}
        </Text>
      </View>
    </View>
  );
}

/**
 * The minimum height of head keeps the header from collapsing while the spinner stands in for the
 * two texts.
 */
const styles = StyleSheet.create({
  year: {
    alignSelf: "flex-end",
    alignItems: "center",
    minHeight: 44,
    paddingHorizontal: 16,
    paddingTop: 8,
  },
  head: { alignItems: "center", gap: 8, padding: 16, paddingTop: 0, minHeight: 168 },
  sum: { fontWeight: "700" },
  row: { gap: 4, paddingHorizontal: 16, paddingVertical: 10 },
  line: { flexDirection: "row", alignItems: "center", gap: 12 },
  title: { flex: 1 },
});
