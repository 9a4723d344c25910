/*
 * Lists the series a member has bought, with how, when and for how much, behind a login. Pages
 * come from `usePages` and are drawn by `PageList`; a press on a row opens the player. The light
 * theme is set around the list, so the rows take their colours from it whatever the rest of the
 * app uses.
 */
import { Pressable, StyleSheet, View } from "react-native";
import { Text, ThemeProvider, useTheme, type MD3Theme } from "react-native-paper";

import { RequireLogin } from "../../guards/RequireLogin";
import { message } from "../../i18n/texts";
import { navigate } from "../../navigation/navigationRef";
import { paperThemes } from "../../theme/theme";
import { Cover } from "../lists/Cover";
import { MorePage } from "../lists/MorePage";
import { PageList } from "../lists/PageList";
import { itemsOf, usePages } from "../pages";
import { PURCHASES } from "../unlocking/membership";

/**
 * Every field may be missing; a row is still drawn, with the gap left blank.
 */
interface PurchaseRow {
  webSeriesPageVo?: { id?: string; name?: string; cover?: string };
  /** "VELKO" or "COUPON". */
  source?: string;
  createThTime?: string;
  deductVelko?: number;
}

/**
 * The path is also the query key, so settings or invalidation under `PURCHASES` reach this list.
 * Pages start at 0: the first request carries size 10 and `pageNumber` 0, where other lists say
 * `page`.
 */
const useEpisodePurchaseHistoryPageInfo = () =>
  usePages<PurchaseRow>({
    queryKey: [PURCHASES],
    path: PURCHASES,
    query: { size: 10 },
    pageName: "pageNumber",
  });

/** The series that the member has bought. */
export const EpisodePurchaseHistoryScreen = () => (
  <RequireLogin>
    <ThemeProvider theme={paperThemes.light}>
      <EpisodePurchaseHistory />
    </ThemeProvider>
  </RequireLogin>
);

export default EpisodePurchaseHistoryScreen;

export function EpisodePurchaseHistory() {
  const pages = useEpisodePurchaseHistoryPageInfo();
  // At the foot of an empty page nobody would see it.
  const isEmpty = itemsOf(pages).length === 0;
  // `MorePage` is drawn exactly once: inside the list while that is empty, below it as soon as
  // there are rows. There it stays in view and can be pressed without scrolling to the end.
  return (
    <View style={styles.screen}>
      <View style={styles.list}>
        <PageList
          pages={pages}
          hasFooter={isEmpty}
          renderItem={({ item }) => <BoughtSeries item={item} />}
        />
      </View>
      {!isEmpty && <MorePage pageInfo={pages} />}
    </View>
  );
}

/**
 * Keys of the texts for each way of paying. A new source needs an entry here, or its row names
 * none.
 */
const sources = { VELKO: "WjnMn7", COUPON: "9urzAa" } as const;

function BoughtSeries({ item }: { item: PurchaseRow }) {
  const { colors } = useTheme<MD3Theme>();
  const { webSeriesPageVo: series, source = "", createThTime, deductVelko } = item;
  // `hasOwn` looks at the two entries alone; with `in`, a source such as "toString" would be found
  // as well. "COUPON" gives its text, an unknown or missing source an empty one.
  const way = Object.hasOwn(sources, source)
    ? message(sources[source as keyof typeof sources])
    : "";
  // Only the id is handed over; which episode to start with is left to the player.
  return (
    <Pressable
      accessibilityRole="button"
      style={styles.row}
      onPress={() => navigate("WebSeriesPlayer", { id: series?.id })}
    >
      <Cover uri={series?.cover} style={styles.cover} />
      <View style={styles.lines}>
        <Text variant="titleMedium" numberOfLines={1} style={{ color: colors.primary }}>
          {series?.name}
        </Text>
        <Text numberOfLines={1} style={{ color: colors.primary }}>
          {message("SgZhfZ")}：{way}
        </Text>
        <Text numberOfLines={1} style={{ color: colors.outline }}>
          {message("NeKEFy")}：{createThTime}
        </Text>
        <Text numberOfLines={1} style={{ color: colors.outline }}>
          {message("OVfGkS")}：{deductVelko}
        </Text>
      </View>
    </Pressable>
  );
}

/**
 * The background is fixed to white, which fits the light theme set above. Changing one without the
 * other could make the texts hard to read.
 */
const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: "white" },
  list: { flex: 1 },
  row: {
    flexDirection: "row",
    alignItems: "center",
    gap: 16,
    paddingHorizontal: 16,
    paddingTop: 16,
  },
  cover: { width: 60, height: 90, borderRadius: 6 },
  lines: { flex: 1, gap: 4 },
});
