/*
 * Draws the shop's front page in stages: an empty tab first, then the top of the page, then the
 * rest. `load` fetches four lists once, for guests and members alike, and `credit` merely chooses
 * which of them are drawn, so a login needs no new request for them. The goods decide between
 * spinner, content and retry; the other lists may fail without a word.
 */
import {
  recordsOf,
  showWithdraw,
  Spinner,
  TryAgain,
  useCurrentUserLogin,
  useJumpTo,
  useRetry,
  type CurrentUser,
} from "lib-native";
import { useDeferredValue, useEffect, useEffectEvent, useState } from "react";
import { ScrollView, StyleSheet, View } from "react-native";
import { useTheme, type MD3Theme } from "react-native-paper";
import { SafeAreaView } from "react-native-safe-area-context";

import { HomeClass, useBarColors } from "../../../components";
import type { ScreenNavigation } from "../../../components/screenNavigation";
import { flushCurrentUser } from "../../account/currentUser";
import { HomeBanner } from "../../campaigns/HomeBanner";
import { adPosition, navigations, productSets } from "../../../store/actions/home";
import type { RequestAction } from "../../../store/createAction";
import { legacyStore } from "../../../store/legacyStore";
import {
  adLink,
  type AdPositionItem,
  type HomeNavigationItem,
  type ProductSet,
} from "../../../store/homeRecords";
import { AnnualReport } from "./AnnualReport";
import { AdStrip, StaticStrip } from "./BannerStrips";
import { CarouselJumpScreen, CarouselJumpWitScreen } from "./Carousel";
import { CentralNavigation } from "./CentralNavigation";
import { FloatButtons } from "./FloatButtons";
import { HomeSearch } from "./HomeSearch";
import { IconPlaces } from "./IconPlaces";
import { HomeModal } from "./popups/HomeModal";
import { Recommend } from "./Recommend";
import { SpreadPeriodAd } from "./SpreadPeriodAd";

/** The first tab: the shop's front page. The tabs show without waiting for it. */
export default function WrapComponent({ navigation }: { navigation: ScreenNavigation }) {
  const currentUser = useCurrentUserLogin().data?.payload;
  const jumpTo = useJumpTo();
  const [follows, setFollows] = useState(false);
  // `Home` is mounted one animation frame after the tab has been drawn. Cancelling the frame keeps
  // a tab that was left at once from setting state.
  useEffect(() => {
    const frame = requestAnimationFrame(() => setFollows(true));
    return () => cancelAnimationFrame(frame);
  }, []);

  return follows && <Home currentUser={currentUser} jumpTo={jumpTo} navigation={navigation} />;
}

interface HomeProps {
  currentUser?: CurrentUser;
  jumpTo: (link?: string) => void;
  navigation: ScreenNavigation;
}

/**
 * The names of these fields are also what `fill` takes to decide where an answer goes.
 */
interface HomeLists {
  adPositionList: AdPositionItem[];
  adPosition20: AdPositionItem[];
  productSets: ProductSet[];
  navigationsList: HomeNavigationItem[];
}

/**
 * Shared as the starting state; updates copy it with a spread, so it stays empty.
 */
const emptyLists: HomeLists = {
  adPositionList: [],
  adPosition20: [],
  productSets: [],
  navigationsList: [],
};

/** The goods are what people come for: their request decides how the page stands. */
type Progress = "loading" | "loaded" | "failed";

export function Home(props: HomeProps) {
  const { currentUser, jumpTo, navigation } = props;
  const { colors } = useTheme<MD3Theme>();
  const { bar } = useBarColors();
  const [lists, setLists] = useState(emptyLists);
  const [progress, setProgress] = useState<Progress>("loading");
  // Goods can be in the list while `progress` still says loading, because that waits for all four
  // requests. An empty answer counts as loaded, so a shop without sets does not spin forever.
  const hasGoods = progress === "loaded" || lists.productSets.length > 0;
  // Ads and the other credit parts hang on this one flag; while the user is unknown it is worked
  // out from undefined.
  const credit = showWithdraw(currentUser);
  // The first frame shows the top of the page alone, and so comes sooner.
  const whole = useDeferredValue(true, false);

  // Each answer is merged into the newest state under its own name, so the four may arrive in any
  // order without wiping each other out.
  const load = () => {
    const fill = <Name extends keyof HomeLists>(
      name: Name,
      request: RequestAction<HomeLists[Name] | null | undefined>,
    ) =>
      legacyStore
        .dispatch(request)
        .then(({ payload }) => setLists((now) => ({ ...now, [name]: recordsOf<object>(payload) })));
    // `allSettled` lets one request fail without hiding the others. The goods are picked by
    // position, third of four, so moving an entry means changing the destructuring below.
    return Promise.allSettled([
      fill("adPositionList", adPosition({ adPositionId: 18 })),
      fill("adPosition20", adPosition({ adPositionId: 20 })),
      fill("productSets", productSets({ countCategory: 3, countProduct: 6, tagId: 1 })),
      fill("navigationsList", navigations({ navigationGroupId: 4, count: 8 })),
    ]).then(([, , goods]) => {
      // A try before may get lost later than the next one is answered.
      setProgress((now) =>
        now === "loaded" || goods.status === "fulfilled" ? "loaded" : "failed",
      );
    });
  };

  // Once for as long as the tab stands: a login redraws it with the lists that are there.
  const open = useEffectEvent(() => void load());
  useEffect(() => open(), []);

  // A plain false would count as a value, so missing goods are turned into undefined.
  const onRetry = useRetry({
    data: hasGoods || undefined,
    isError: progress === "failed",
    refetch: () => {
      // Going back to loading ends the failed state, and brings the placeholder icons back if no
      // navigation entries ever came.
      setProgress("loading");
      // Without a server at the start it is not known either who is there.
      void flushCurrentUser();
      // All four lists are asked for again, not just the goods; what had already arrived stays on
      // the page meanwhile.
      void load();
    },
  });

  const adPositionUrl = (ad: AdPositionItem) => jumpTo(adLink(ad));

  // The floating buttons stand beside the ScrollView, not in it, and so keep their place while the
  // page moves. Spinner and retry exclude each other: the spinner gives way as soon as `onRetry`
  // exists.
  return (
    <SafeAreaView edges={["top"]} style={[styles.page, { backgroundColor: bar }]}>
      <View style={[styles.page, { backgroundColor: colors.elevation.level1 }]}>
        {credit && <HomeBanner />}
        <ScrollView
          showsVerticalScrollIndicator={false}
          contentContainerStyle={credit ? styles.aboveFour : styles.aboveTwo}
        >
          <HomeSearch />
          {credit ? (
            <CarouselJumpScreen adPositionList={lists.adPositionList} />
          ) : (
            <CarouselJumpWitScreen />
          )}
          {whole && (
            <>
              <View style={styles.gap} />
              {progress === "loading" && lists.navigationsList.length === 0 ? (
                <IconPlaces />
              ) : (
                <HomeClass list={lists.navigationsList} navigation={navigation} />
              )}
              {credit && (
                <>
                  <CentralNavigation />
                  <AnnualReport />
                  <SpreadPeriodAd />
                </>
              )}
              {credit ? (
                lists.adPosition20.map((ad, place) => (
                  <AdStrip key={place} ad={ad} onPress={() => adPositionUrl(ad)} />
                ))
              ) : (
                <StaticStrip />
              )}
              {lists.productSets.map((set) => (
                <Recommend key={set.id} list={set} currentUser={currentUser} />
              ))}
              {!hasGoods && !onRetry && <Spinner style={styles.loading} />}
              {onRetry && <TryAgain onPress={onRetry} />}
            </>
          )}
        </ScrollView>
        {whole && <FloatButtons />}
      </View>
      {whole && <HomeModal />}
    </SafeAreaView>
  );
}

/**
 * The paddings follow from the column of buttons: each takes 40 plus a margin of 5, and the column
 * stands 20 from the bottom. Two make 2 × 45 + 20 = 110 and four make 4 × 45 + 20 = 200, each with
 * 2 to spare. A further button needs 45 more.
 */
const styles = StyleSheet.create({
  page: { flex: 1 },
  gap: { height: 10 },
  loading: { padding: 48 },
  // The last goods scroll out from under the floating buttons, of which members with credit have four.
  aboveTwo: { paddingBottom: 112 },
  aboveFour: { paddingBottom: 202 },
});
