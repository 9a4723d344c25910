/*
 * Shows a sheet with two pages, description and episodes, while the shared atom says it is
 * visible. Other components open it by writing the atom with the page they want, and the tabs here
 * write the same atom to switch. The outer component decides on visibility, size and the buy
 * button; the inner one draws the head, the tabs and the chosen page. Closing goes through
 * descriptionEpisodesBottomSheetClose, whether by the sheet, by the link to the detail page or by
 * the screen losing the focus.
 */
import { useFocusEffect } from "@react-navigation/native";
import { Image } from "expo-image";
import { useAtom } from "jotai";
import { Pressable, ScrollView, StyleSheet, useWindowDimensions, View } from "react-native";
import { Text, useTheme, type MD3Theme } from "react-native-paper";

import { Button } from "../../components/Button";
import { message } from "../../i18n/texts";
import { navigate } from "../../navigation/navigationRef";
import { openBuyEpisodes } from "../feedCells";
import { FilmSheet } from "../player/FilmSheet";
import { SelectEpisodesComponent } from "../series/SelectEpisodesComponent";
import {
  descriptionEpisodesBottomSheetAtom,
  descriptionEpisodesBottomSheetClose,
} from "../theaterState";
import type { WebShorts } from "../webShorts";

/**
 * Does nothing on focus but hand back the closing function as the cleanup. As the atom outlives
 * the screen, a sheet left open would otherwise still be there on return.
 */
const closeWithScreen = () => descriptionEpisodesBottomSheetClose;

/** The series' description and episodes, in a sheet over its film. */
export function DescriptionAndEpisodesPopComponent({ item }: { item: WebShorts }) {
  const [{ visible }] = useAtom(descriptionEpisodesBottomSheetAtom);
  const { colors } = useTheme<MD3Theme>();
  const { height } = useWindowDimensions();
  // Has to stay above the early return: hooks must run in the same order on each render, visible
  // or not.
  useFocusEffect(closeWithScreen);
  if (!visible) return null;

  // Takes 85% of the window up to 500: a window 400 high gives 340, one 800 high gives 500 instead
  // of 680. The buy button appears when the series counts more episodes than the item lists, say
  // 12 against 8; a missing count reads as 0 and hides it.
  return (
    <FilmSheet
      height={Math.min(500, height * 0.85)}
      backgroundColor={colors.elevation.level2}
      onClose={descriptionEpisodesBottomSheetClose}
    >
      <DescriptionAndEpisodesComponent item={item} />
      {(item.episodes ?? 0) > (item.webisodeList?.length ?? 0) && (
        <Button
          mode="contained"
          compact
          style={styles.buy}
          onPress={() => openBuyEpisodes(item.id)}
        >
          {message(item.webSeriesCouponId ? "5Z4Uyj" : "DsJJ9i")}
        </Button>
      )}
    </FilmSheet>
  );
}

function DescriptionAndEpisodesComponent({ item }: { item: WebShorts }) {
  // The setter replaces the whole object, so a tab press passes visible along; leaving it out
  // would close the sheet.
  const [{ visible, sheetValue }, setSheet] = useAtom(descriptionEpisodesBottomSheetAtom);
  const { colors } = useTheme<MD3Theme>();
  // Closes first, so that the sheet is not still over the film when the member comes back from the
  // detail page.
  const openDetail = () => {
    descriptionEpisodesBottomSheetClose();
    navigate("WebSeriesDetail", { id: item.id });
  };
  // These values are compared with sheetValue and are also what the openers in the theater's
  // content and footer write, so renaming one means changing it there too.
  const pages = [
    { value: "description", label: message("JddTfg") },
    { value: "episodes", label: message("jHTUDc") },
  ];

  // The non-breaking space ties the arrow to the last word of the title, so it does not wrap onto
  // a line alone.
  return (
    <>
      <View style={styles.head}>
        <Image source={{ uri: item.coverUrl }} contentFit="contain" style={styles.cover} />
        <View style={styles.title}>
          <Text
            accessibilityRole="link"
            variant="titleMedium"
            numberOfLines={2}
            onPress={openDetail}
          >
            {item.title} {"\u00a0>"}
          </Text>
          <Text variant="bodyMedium" style={{ color: colors.outline }}>
            {message("D3wpvp")}
            {item.episodes}
            {message("R5gk3s")}
          </Text>
        </View>
      </View>
      <View accessibilityRole="tablist" style={[styles.pages, { borderColor: colors.outline }]}>
        {pages.map(({ value, label }) => {
          const chosen = value === sheetValue;
          return (
            <Pressable
              key={value}
              accessibilityRole="tab"
              accessibilityState={{ selected: chosen }}
              aria-selected={chosen}
              style={[styles.page, chosen && { backgroundColor: colors.secondaryContainer }]}
              onPress={() => setSheet({ visible, sheetValue: value })}
            >
              <Text variant="labelLarge">{label}</Text>
            </Pressable>
          );
        })}
      </View>
      {sheetValue === "description" && (
        <ScrollView contentContainerStyle={styles.description}>
          <Text variant="bodyLarge">{item.description}</Text>
        </ScrollView>
      )}
      {sheetValue === "episodes" && <SelectEpisodesComponent item={item} />}
    </>
  );
}

/**
 * The buy button is laid over the right of the head, and the title keeps to 45% of the width to
 * leave it room.
 */
const styles = StyleSheet.create({
  head: { flexDirection: "row", alignItems: "center", height: 100, paddingHorizontal: 16, gap: 12 },
  cover: { width: 50, height: 100 },
  title: { width: "45%" },
  buy: { position: "absolute", right: 20, top: 30, width: 100 },
  pages: {
    flexDirection: "row",
    marginHorizontal: 16,
    marginBottom: 12,
    borderWidth: 1,
    borderRadius: 22,
    overflow: "hidden",
  },
  page: { flex: 1, height: 44, alignItems: "center", justifyContent: "center" },
  description: { paddingHorizontal: 16, paddingBottom: 24 },
});
