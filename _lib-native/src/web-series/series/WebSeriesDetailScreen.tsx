/*
 * Shows one series by the id in the route: cover, title, counts, description and the episode grid.
 * The answer of useWebSeriesAndWebisodes decides between three views: a placeholder while there is
 * no data, NotFoundScreen for an answer without a series, and the page itself. The grid asks for
 * the ways to pay through shared state, and BuyWebSeriesPortalContent is drawn here to go with it.
 * That state is closed whenever the screen gains or loses focus.
 */
import { useFocusEffect, useRoute } from "@react-navigation/native";
import { Image } from "expo-image";
import { ScrollView, StatusBar, StyleSheet, View } from "react-native";
import { Surface, Text, useTheme, type MD3Theme } from "react-native-paper";

import { NotFoundScreen } from "../../components/NotFoundScreen";
import { message } from "../../i18n/texts";
import { TryAgain } from "../../lists/TryAgain";
import { Poster } from "../../media/Poster";
import { useRetry } from "../../visit/useRetry";
import { closeBuyEpisodes } from "../feedCells";
import { useWebSeriesAndWebisodes } from "../seriesData";
import { BuyWebSeriesPortalContent } from "../unlocking/BuyWebSeriesPortal";
import type { WebShorts } from "../webShorts";
import { SelectEpisodesComponent } from "./SelectEpisodesComponent";

/** The ways to pay open here when somebody asks for them, not because a film beneath is locked. */
function begin() {
  // Runs at each focus. The function it returns is the clean-up that useFocusEffect calls when the
  // screen loses focus or goes away, so a request to pay is not carried over to another screen.
  StatusBar.setHidden(false);
  closeBuyEpisodes();
  return closeBuyEpisodes;
}

/** One series: what it is about, and its episodes. */
export function WebSeriesDetailScreen() {
  const { id } = (useRoute().params ?? {}) as { id?: string };
  const series = useWebSeriesAndWebisodes(id);
  const { data } = series;
  const onRetry = useRetry(series);
  const { colors } = useTheme<MD3Theme>();
  // begin stands outside the component and so stays the same function at each render. An inline
  // one would run again with every render and close the ways to pay while they are in use.
  useFocusEffect(begin);

  // No data at all means that no answer has been kept yet, which differs from an answer with an
  // empty payload below.
  if (!data) {
    // Built once because it has two places: inside TryAgain when there is a retry to offer, or
    // alone.
    const ring = (
      <View style={styles.poster}>
        <Poster />
      </View>
    );
    return (
      <View style={styles.loading}>
        {onRetry ? <TryAgain onPress={onRetry} ring={ring} /> : ring}
      </View>
    );
  }
  const item = data.payload;
  // A link may name no series, or one that is gone.
  if (!item?.id) return <NotFoundScreen />;
  return (
    <ScrollView style={{ backgroundColor: colors.background }}>
      <Image
        source={item.coverUrl ? { uri: item.coverUrl } : null}
        contentFit="contain"
        style={styles.cover}
      />
      <Surface elevation={1} style={[styles.card, { backgroundColor: colors.surface }]}>
        <Text variant="titleLarge" numberOfLines={2}>
          {item.title}
        </Text>
        <Text variant="bodyMedium" style={{ color: colors.outline }}>
          {message("D3wpvp")}
          {item.episodes}
          {message("R5gk3s")}
          {"\u00a0\u00a0"}
          {message("WxWZdx")}
          {item.videoViews}
        </Text>
      </Surface>
      <DescriptionAndEpisodesColumnComponent item={item} />
      <BuyWebSeriesPortalContent webSeries={item} />
    </ScrollView>
  );
}

export default WebSeriesDetailScreen;

/**
 * Takes the loaded series as a prop, so the grid is mounted only once there is an id and its own
 * state starts with real data.
 */
const DescriptionAndEpisodesColumnComponent = ({ item }: { item: WebShorts }) => (
  <View style={styles.column}>
    <Text style={styles.heading}>{message("JddTfg")}</Text>
    <Text variant="bodyLarge" numberOfLines={2}>
      {item.description}
    </Text>
    <Text style={styles.heading}>
      {message("jHTUDc")}
      <Text style={styles.count}>
        {" "}
        · {item.episodes}
        {message("R5gk3s")}
      </Text>
    </Text>
    <SelectEpisodesComponent item={item} />
  </View>
);

const styles = StyleSheet.create({
  loading: { flex: 1, justifyContent: "center" },
  poster: { height: 200 },
  cover: { alignSelf: "center", width: 200, height: 150, marginTop: 16 },
  card: { margin: 16, padding: 16, gap: 4, borderRadius: 12 },
  column: { minHeight: 480, paddingHorizontal: 16, gap: 8 },
  heading: { fontSize: 20, lineHeight: 32, fontWeight: "bold" },
  count: { fontSize: 15, fontWeight: "bold" },
});
