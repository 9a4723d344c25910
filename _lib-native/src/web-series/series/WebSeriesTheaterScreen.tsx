/*
 * Shows all series in a three-column grid, with the member's data, quick links and category chips
 * above it. CategoryChip and WebSeriesList meet only in selectCategoryOriginalIdAtom: the chips
 * write the category, and the list reads it and asks anew when it changes. All categories use one
 * cache entry, so a change must first cancel the request that is running and then refetch.
 * CornerMark is exported and draws the badges from the flags of an entry.
 */
import { useQuery } from "@tanstack/react-query";
import { Image } from "expo-image";
import { atom, useAtom } from "jotai";
import { useEffect, useRef } from "react";
import { Pressable, ScrollView, StyleSheet, useWindowDimensions, View } from "react-native";
import { Divider, Text, useTheme, type MD3Theme } from "react-native-paper";

import { staysPressed } from "../../components/staysPressed";
import { message } from "../../i18n/texts";
import { getNativeImages } from "../../images/nativeImages";
import { recordsOf } from "../../json/parseJson";
import { navigate } from "../../navigation/navigationRef";
import { defaultQueryClient, longCachedConfig } from "../../query/queryClient";
import type { ApiEnvelope } from "../../request/createHttpClient";
import { Cover } from "../lists/Cover";
import { PageList } from "../lists/PageList";
import { QuickLinks } from "../lists/QuickLinks";
import {
  categoryPagesKey,
  useWebSeriesPageInfoByCategory,
  type WebSeriesEntry,
} from "../seriesData";
import { UserInfo } from "../tab/UserInfo";

interface Category {
  originalId: string;
  name?: string;
}

/** The category that was chosen last, also on the next visit. */
const selectCategoryOriginalIdAtom = atom("");

/**
 * No queryFn is given, so the query client's default one has to turn this key into a request.
 */
const useWebSeriesCategoryInfo = () =>
  useQuery<ApiEnvelope<Category[] | null>>({
    queryKey: ["/api/v2/public/web_series/category"],
    ...longCachedConfig,
  });

/** All series, by category. */
export const WebSeriesTheaterScreen = () => (
  <View style={styles.screen}>
    <UserInfo />
    <TheaterOperational />
    <Divider style={styles.divider} />
    <CategoryChip />
    <WebSeriesList />
  </View>
);

export default WebSeriesTheaterScreen;

const TheaterOperational = () => (
  <QuickLinks
    links={[
      { image: "velko", label: "Velko", open: () => navigate("Velko", { position: "videoHome" }) },
      { image: "coupon", label: message("l+Qc1/"), open: () => navigate("WebSeriesCoupon") },
      {
        image: "purchased",
        label: message("KjW1Sr"),
        open: () => navigate("EpisodePurchaseHistory"),
      },
      { image: "star", label: message("0aRm7V"), open: () => navigate("WebSeriesFavorite") },
      { image: "history", label: message("zZBh16"), open: () => navigate("WebSeriesPlayHistory") },
    ]}
  />
);

function CategoryChip() {
  const { colors } = useTheme<MD3Theme>();
  const [selected, select] = useAtom(selectCategoryOriginalIdAtom);
  const categories = recordsOf(useWebSeriesCategoryInfo().data?.payload);
  const first = categories[0]?.originalId;

  // Chooses the first category when none is chosen yet. On a later visit the atom still holds a
  // choice, so that one stays. Without categories it remains "", and the list is asked for with an
  // empty id.
  useEffect(() => {
    if (!selected && first) select(String(first));
  }, [selected, first, select]);

  return (
    <ScrollView
      horizontal
      showsHorizontalScrollIndicator={false}
      style={styles.categories}
      contentContainerStyle={styles.chips}
    >
      {categories.map(({ originalId, name }) => {
        // The atom holds text, so the id is turned into text as well; a number in the answer would
        // otherwise match no choice.
        const chosen = String(originalId) === selected;
        return (
          <Pressable
            key={originalId}
            accessibilityRole="button"
            {...staysPressed(chosen)}
            hitSlop={4}
            style={[
              styles.chip,
              { backgroundColor: chosen ? colors.outlineVariant : colors.surfaceVariant },
            ]}
            onPress={() => select(String(originalId))}
          >
            <Text style={chosen && styles.bold}>{name}</Text>
          </Pressable>
        );
      })}
    </ScrollView>
  );
}

function WebSeriesList() {
  const [category] = useAtom(selectCategoryOriginalIdAtom);
  const pages = useWebSeriesPageInfoByCategory(category);
  const { refetch } = pages;
  // Holds the category that was last asked for. It starts with the one of the first render, so
  // mounting causes no second request. A change from "" to "1" then differs from it and loads
  // once.
  const asked = useRef(category);

  // The categories share one entry: what was asked for another one must not arrive in this one.
  useEffect(() => {
    // The list has asked by itself when it opened.
    if (asked.current === category) return;
    // Noted before loading starts, so that another run of the effect, for instance because refetch
    // is a new function, does not ask for the same category twice.
    asked.current = category;
    const load = async () => {
      // A refetch can join a request that is already under way, and that one was made for the
      // previous category. Waiting for the cancel first lets the refetch start a request of its
      // own.
      await defaultQueryClient.cancelQueries({ queryKey: categoryPagesKey });
      // This refetch belongs to the render that saw the new category, which is why the effect
      // lists it among its dependencies.
      await refetch();
    };
    void load();
  }, [category, refetch]);

  return (
    <View style={styles.list}>
      <PageList
        pages={pages}
        loadsAhead
        showsFetching
        numColumns={3}
        keyExtractor={({ id }) => String(id)}
        contentContainerStyle={styles.grid}
        renderItem={({ item }) => <SeriesCell item={item} />}
      />
    </View>
  );
}

function SeriesCell({ item }: { item: WebSeriesEntry }) {
  const { colors } = useTheme<MD3Theme>();
  // The 3 must match numColumns of the list. At a window width of 390 a cell is 130 - 14 = 116
  // wide and its cover 162.4 high; what is left over makes the gaps between the columns.
  const width = useWindowDimensions().width / 3 - 14;
  return (
    <Pressable
      accessibilityRole="button"
      style={[styles.cell, { width }]}
      onPress={() => navigate("WebSeriesPlayer", { id: item.id })}
    >
      <Cover uri={item.cover} style={[styles.cover, { width, height: width * 1.4 }]} />
      <CornerMark {...item} />
      <Text variant="bodyMedium" numberOfLines={1}>
        {item.name}
      </Text>
      <Text variant="bodySmall" numberOfLines={1} style={{ color: colors.outline }}>
        {message("WxWZdx")}
        {item.videoViews}
      </Text>
    </Pressable>
  );
}

/**
 * Just the flags that the badges need, so a caller can spread a whole entry or pass these few.
 */
type Marks = Pick<
  WebSeriesEntry,
  "purchaseStatus" | "freeStatus" | "latestStatus" | "specialOfferStatus" | "reducePercentage"
>;

/** What is special about a series, at the upper right of its cover. */
export function CornerMark(marks: Marks) {
  // The flags are independent, so several badges can stand side by side. The double negation keeps
  // a 0 or an empty text from being rendered as a bare value, which React Native does not accept
  // outside Text. The badges take no touches, so a press on them reaches the cell beneath.
  const images = getNativeImages();
  return (
    <View pointerEvents="none" style={styles.marks}>
      {!!marks.purchaseStatus && (
        <Text allowFontScaling={false} style={styles.bought}>
          {message("JX1r0e")}
        </Text>
      )}
      {!!marks.freeStatus && <Image source={images?.videoFreeImage} style={styles.mark} />}
      {!!marks.latestStatus && <Image source={images?.videoNewImage} style={styles.mark} />}
      {!!marks.specialOfferStatus && (
        <View>
          <Image source={images?.videoSpecialOfferImage} contentFit="contain" style={styles.mark} />
          <Text allowFontScaling={false} style={styles.reduced}>
            {marks.reducePercentage}
          </Text>
        </View>
      )}
    </View>
  );
}

/**
 * marks is placed absolutely within its cell, on top of the cover. In reduced, a left of -10 and a
 * width of 50 put the text's middle at 15, the middle of the 30 wide picture, and the line height
 * of 30 centres it vertically.
 */
const styles = StyleSheet.create({
  screen: { flex: 1 },
  divider: { marginVertical: 10 },
  categories: { flexGrow: 0 },
  chips: { paddingHorizontal: 10, paddingBottom: 10, gap: 8 },
  chip: { height: 36, justifyContent: "center", paddingHorizontal: 14, borderRadius: 18 },
  bold: { fontWeight: "bold" },
  list: { flex: 1 },
  grid: { paddingHorizontal: 4, paddingBottom: 40 },
  cell: { alignSelf: "center", marginBottom: 12 },
  cover: { borderRadius: 8 },
  marks: { position: "absolute", top: 2, right: 2, flexDirection: "row", gap: 1 },
  mark: { width: 30, height: 30 },
  bought: {
    alignSelf: "flex-start",
    paddingHorizontal: 4,
    borderRadius: 4,
    fontSize: 10,
    lineHeight: 16,
    color: "white",
    backgroundColor: "#4C8562",
  },
  reduced: {
    position: "absolute",
    // Wider than its picture: "-20%" would break.
    left: -10,
    width: 50,
    lineHeight: 30,
    textAlign: "center",
    fontSize: 11,
    fontWeight: "bold",
    color: "white",
  },
});
