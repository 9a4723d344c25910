/*
 * Gives pages about bills a common frame. `BillPage` loads the content and passes it to a render
 * function, which can place `BillHead` for a total and `YearGroups` for rows sorted by year.
 * Waiting, failure and an absent payload are settled before that function runs, so it is called
 * only with a record.
 */
import { isRecord, ownText, recordsOf, strings, useVisitData } from "lib-native";
import type { ReactNode } from "react";
import { ScrollView, StyleSheet, View } from "react-native";
import { Surface, Text, useTheme, type MD3Theme } from "react-native-paper";

import { Loading, Nodata, useBottomInset } from "../../../components";

interface BillPageProps<Content> {
  /** Missing where a link does not say what the page is about. */
  load?: () => Promise<{ payload: Content | null | undefined }>;
  /**
   * The content is partial because only its being a record is checked; any field may be missing.
   */
  children: (content: Partial<Content>) => ReactNode;
}

/** A page around the monthly bills: asks once, then shows what came. */
export function BillPage<Content extends object>({ load, children }: BillPageProps<Content>) {
  const { colors } = useTheme<MD3Theme>();
  const paddingBottom = useBottomInset() + 24;
  const { data, failed, retry } = useVisitData(
    async () => {
      const payload = (await load?.())?.payload;
      // The wrapper keeps an answer without usable content apart from no answer yet: `data` is
      // then an object whose `content` is undefined.
      return { content: isRecord(payload) ? (payload as Partial<Content>) : undefined };
    },
    { asksAfterLogin: true },
  );

  // Without `load` there is nothing to wait for, so the page goes straight to `Nodata` and shows
  // no spinner.
  if (load && !data) return <Loading onRetry={failed ? retry : undefined} />;
  if (!data?.content) return <Nodata />;
  return (
    <ScrollView
      style={{ backgroundColor: colors.background }}
      contentContainerStyle={[styles.page, { paddingBottom }]}
    >
      {children(data.content)}
    </ScrollView>
  );
}

/** What the rows below come to. */
export function BillHead({ label, amount }: { label: string; amount: string }) {
  const { colors } = useTheme<MD3Theme>();

  return (
    <View accessible style={styles.head}>
      <Text variant="titleSmall">{label}</Text>
      <Text variant="displaySmall" style={{ color: colors.primary }}>
        {amount}
      </Text>
    </View>
  );
}

interface YearGroupsProps<Row extends object> {
  years: Partial<Record<string, Row[] | null>>;
  /**
   * `place` counts from 0 anew within each year. The function must set the React key itself, since
   * the rows are mapped without a wrapper.
   */
  children: (row: Row, place: number) => ReactNode;
}

/** One group for each year, the earliest first, as the keys of a record are ordered. */
export function YearGroups<Row extends object>({ years, children }: YearGroupsProps<Row>) {
  // Whole-number keys come out ascending however they were inserted: 2024 before 2022 in the
  // record still yields 2022 first. Keys of another form would keep their order of insertion.
  const groups = Object.entries(years);
  if (!groups.length) return <Text style={styles.nothing}>{ownText("nothingYet")}</Text>;
  return groups.map(([year, rows]) => (
    <View key={year} style={styles.year}>
      <Text variant="titleSmall">
        {strings("public_unit_year")}
        {year}
      </Text>
      <Surface elevation={1} style={styles.card}>
        {recordsOf(rows).map(children)}
      </Surface>
    </View>
  ));
}

const styles = StyleSheet.create({
  page: { padding: 16, gap: 16 },
  head: { alignItems: "center", gap: 4, paddingVertical: 8 },
  nothing: { paddingVertical: 48, textAlign: "center" },
  year: { gap: 8 },
  card: { paddingVertical: 4, borderRadius: 12 },
});
