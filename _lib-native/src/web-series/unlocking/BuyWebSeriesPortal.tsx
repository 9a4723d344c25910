/*
 * Lays the purchase offers as a modal over the screen that shows a series, and decides when they
 * open by themselves. A shared state holds a visible flag and a series id: the effect opens or
 * closes it, and the modal shows only while that id is its own series'. The close button, the
 * modal's dismissal and the way to the coin page all go through closeBuyEpisodes.
 */
import { useIsFocused } from "@react-navigation/native";
import { useEffect, useRef } from "react";
import { ScrollView, StyleSheet, View } from "react-native";
import { IconButton, useTheme, type MD3Theme } from "react-native-paper";

import { ScreenModal } from "../../dialogs/ScreenModal";
import { ownText } from "../../i18n/ownTexts";
import { navigate } from "../../navigation/navigationRef";
import { useCurrentUserLogin } from "../../user/currentUser";
import { useVelkoBalance } from "../../wallet/velkoBalance";
import {
  closeBuyEpisodes,
  getCurrentBuyEpisodes,
  openBuyEpisodes,
  useBuyEpisodes,
} from "../feedCells";
import { isLocked, type WebShorts } from "../webShorts";
import { BuyEpisodesModel } from "./BuyEpisodesModel";

/**
 * Opens by itself over a locked episode, once for each that its screen comes to. The same one asked for
 * anew, as after a refused coupon, leaves the portal as the member has left it.
 */
export function BuyWebSeriesPortal({ webSeries }: { webSeries: WebShorts }) {
  const focused = useIsFocused();
  // The series object handled last, compared by identity. It is a ref because writing it must not
  // cause another draw.
  const looked = useRef<WebShorts>(undefined);

  useEffect(() => {
    // Beneath another screen it would open over that one's series.
    if (!focused || looked.current === webSeries) return;
    // Has to be read before the next line overwrites it, since isSame compares against it.
    const before = looked.current;
    looked.current = webSeries;
    // With the portal open for series 4 and series 24 now on the screen, the old state is closed
    // first.
    if (getCurrentBuyEpisodes().seriesId !== String(webSeries.id)) closeBuyEpisodes();
    // A reload brings a new object: series 24 at episode 7 before and after is the same, and
    // nothing opens. At episode 8 it is not, and a locked episode opens the portal.
    const isSame = before?.id === webSeries.id && before?.lastWebisode === webSeries.lastWebisode;
    if (isLocked(webSeries) && !isSame) openBuyEpisodes(webSeries.id);
  }, [focused, webSeries]);

  // Stands after the hooks, which must run in the same order on each draw; the effect therefore
  // works even when nothing is drawn.
  if (!webSeries.lastWebisode || !webSeries.webisodeList?.length) return null;
  return <BuyWebSeriesPortalContent webSeries={webSeries} />;
}

/** The ways to a series' locked episodes, over the screen that shows it. */
export function BuyWebSeriesPortalContent({ webSeries }: { webSeries: WebShorts }) {
  const { visible, seriesId } = useBuyEpisodes();
  const { colors } = useTheme<MD3Theme>();

  return (
    <ScreenModal
      visible={visible && seriesId === String(webSeries.id)}
      onDismiss={closeBuyEpisodes}
      contentContainerStyle={[styles.panel, { backgroundColor: colors.background }]}
    >
      <Offers webSeries={webSeries} />
    </ScreenModal>
  );
}

function Offers({ webSeries }: { webSeries: WebShorts }) {
  const memberId = useCurrentUserLogin().data?.payload?.id;
  const balance = useVelkoBalance(!!memberId).data?.payload;

  // Closes first, so that the modal is not still open when the coin page comes.
  const goVelko = () => {
    closeBuyEpisodes();
    navigate("Velko", { position: "videoPlay" });
  };

  return (
    <>
      <View style={styles.head}>
        <IconButton
          icon="close"
          size={30}
          accessibilityLabel={ownText("close")}
          style={styles.close}
          onPress={closeBuyEpisodes}
        />
      </View>
      <ScrollView contentContainerStyle={styles.content}>
        <BuyEpisodesModel velkoBalance={balance ?? {}} goVelko={goVelko} webSeriesVo={webSeries} />
      </ScrollView>
    </>
  );
}

const styles = StyleSheet.create({
  panel: { height: "80%", marginHorizontal: 16, borderRadius: 16, overflow: "hidden" },
  head: { alignItems: "flex-end" },
  close: { margin: 0 },
  content: { paddingHorizontal: 16, paddingBottom: 24 },
});
