/*
 * Lays origin, title and description over the feed's film and gives a series a button that opens
 * the player at its `lastWebisode`. The film comes from the feed's shared state rather than from
 * props, and the texts appear only while the switch in the footer has them turned on.
 */
import { StyleSheet, View } from "react-native";
import { useTheme } from "react-native-paper";

import { Button } from "../../components/Button";
import { message } from "../../i18n/texts";
import { navigate } from "../../navigation/navigationRef";
import { useMemberInfo } from "../../user/memberInfo";
import { useVideoContentShow } from "../feedCells";
import { useRecommendProps } from "../recommended";
import { isSeries } from "../webShorts";
import { FilmTitle, ForwardedFrom, overlayStyles } from "./overlay";
import { RecommendRenderDescription } from "./RecommendRenderDescription";

/** What the film is called and about, over its lower left corner. */
export function RecommendRenderContent() {
  // All hooks stand above the early returns, because React needs the same ones called at every
  // render. That is why the creator's id may still be undefined below.
  const item = useRecommendProps().data;
  const shown = useVideoContentShow();
  const { colors } = useTheme();
  // Keeps the creator's page ready for whoever goes there.
  useMemberInfo(item?.creatorId);
  if (!item) return null;
  if (!shown) return <View />;

  // With "box-none" the block and the row take no touches themselves, so whatever misses a text or
  // the button goes on to the film beneath.
  return (
    <View pointerEvents="box-none" style={[overlayStyles.block, overlayStyles.inFeed]}>
      <ForwardedFrom item={item} />
      <View pointerEvents="box-none" style={styles.row}>
        <FilmTitle item={item} />
        {isSeries(item) && (
          <Button
            mode="contained"
            compact
            buttonColor={colors.primary}
            textColor={colors.background}
            labelStyle={styles.label}
            onPress={() => navigate("WebSeriesPlayer", { id: item.id, episode: item.lastWebisode })}
          >
            {message("u+T8YH")}
          </Button>
        )}
      </View>
      <RecommendRenderDescription webSeries={item} />
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: "row", alignItems: "center", gap: 12 },
  label: { marginVertical: 6, marginHorizontal: 12, lineHeight: 20 },
});
