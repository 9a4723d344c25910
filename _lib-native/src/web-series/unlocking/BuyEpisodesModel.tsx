/*
 * Draws the offers for a series with locked episodes: the coin balance, the series' price with its
 * buy and coupon buttons, a button that calls goVelko and, when any cards are on offer, the
 * membership cards. One useUnlocking object is made at the top and handed to each offer, so a
 * payment begun in one of them disables the buttons of the others through its paying flag. Buying
 * the series takes two steps: a press reads the terms anew through askNow, and the price that
 * comes back opens a question whose confirmation starts the purchase.
 */
import { useState } from "react";
import { StyleSheet, View } from "react-native";
import { Divider, Text, useTheme, type MD3Theme } from "react-native-paper";

import { Button } from "../../components/Button";
import { QuestionDialog } from "../../dialogs/QuestionDialog";
import { ownText } from "../../i18n/ownTexts";
import { message } from "../../i18n/texts";
import { useOpenQuestion } from "../../visit/useTerms";
import { useThisVisit } from "../../visit/useThisVisit";
import type { VelkoBalance } from "../../wallet/velkoBalance";
import type { WebShorts } from "../webShorts";
import { useMemberCardInfo, useMemberEpisodeEligibilityInfo } from "./membership";
import { MembershipCards } from "./MembershipCards";
import { useActOrLogin } from "./useActOrLogin";
import { useBoughtElsewhere, useUnlocking } from "./useUnlocking";

interface BuyEpisodesModelProps {
  /**
   * May be an empty object, as before the balance has loaded; a missing pointBalance is then drawn
   * as 0.
   */
  velkoBalance: VelkoBalance;
  goVelko: () => void;
  webSeriesVo: WebShorts;
}

/** Three ways to the locked episodes: coins for the series, a coupon, or a card for everything. */
export function BuyEpisodesModel({ velkoBalance, goVelko, webSeriesVo }: BuyEpisodesModelProps) {
  const id = String(webSeriesVo.id ?? "");
  const cards = useMemberCardInfo();
  const unlocking = useUnlocking(id);

  return (
    <View style={styles.offers}>
      <Text variant="bodyLarge">
        {message("QHF/Mz")}: {velkoBalance.pointBalance ?? 0} Velko
      </Text>
      <SeriesOffer webSeries={webSeriesVo} unlocking={unlocking} />
      <Button mode="contained" onPress={goVelko}>
        {message("JOTr3x")}
      </Button>
      {cards.data?.payload?.memberCardTypeList?.length ? (
        <>
          <Divider style={styles.divider} />
          <MembershipCards cards={cards} unlocking={unlocking} />
        </>
      ) : null}
    </View>
  );
}

interface SeriesOfferProps {
  webSeries: WebShorts;
  unlocking: ReturnType<typeof useUnlocking>;
}

/** This series alone, for coins or a coupon. */
function SeriesOffer({ webSeries, unlocking }: SeriesOfferProps) {
  // As text the id gives the same query key whether it came as 2 or as "2"; React Query would keep
  // two entries for those.
  const id = String(webSeries.id ?? "");
  const { colors } = useTheme<MD3Theme>();
  const eligibility = useMemberEpisodeEligibilityInfo(id);
  const { terms, onRetry, askNow, asking } = useThisVisit(eligibility);
  // These fields come straight from the query and only draw the page; whether a press is possible
  // is decided by terms. Without a payload all three are undefined, and no price line is drawn.
  const { purchased, episodePrice, deductVelko } = eligibility.data?.payload ?? {};
  // A press before the price has come waits for it.
  const hasNoPrice = terms !== undefined && typeof terms?.deductVelko !== "number";
  // With 7 episodes listed out of 30 this is true, with 30 out of 30 false. A missing total counts
  // as 0, so such a series is never taken for locked here.
  const hasLocked = (webSeries.webisodeList?.length ?? 0) < (webSeries.episodes ?? 0);
  useBoughtElsewhere(id, terms?.purchased === true, hasLocked);
  const forMembers = useActOrLogin();
  // The question keeps the price that it was opened with.
  const [asked, setAsked] = useState<number>();
  // Undefined is the closed state. The dialog's visibility is derived from asked, so there is no
  // second flag that could disagree with the price.
  const close = () => setAsked(undefined);
  useOpenQuestion(asked, terms?.deductVelko, close);

  // Rereads the terms first, so the dialog names the price that askNow brought and not the one
  // drawn on the page. An answer without deductVelko, or none at all, leaves asked undefined and
  // the dialog shut.
  const ask = async () => {
    const now = await askNow();
    // Nobody buys what has no price, or what is open by now.
    if (now?.purchased !== true) setAsked(now?.deductVelko);
  };

  // Once purchased is true, the price and the buy button both go, while the coupon button hangs on
  // webSeriesCouponId alone. When onRetry is given it takes the place of the buy button, so nobody
  // can buy on terms that failed to load.
  return (
    <>
      {purchased !== true && typeof deductVelko === "number" && (
        <Price price={episodePrice ?? 0} deductVelko={deductVelko} color={colors.primary} />
      )}
      {/* Its line would push the buttons from under the finger when it comes. */}
      {eligibility.isPending && <View style={styles.noPrice} />}
      {!!webSeries.webSeriesCouponId && <WebSeriesExchange unlocking={unlocking} />}
      {purchased !== true &&
        (onRetry ? (
          <Button mode="outlined" onPress={onRetry}>
            {ownText("tryAgain")}
          </Button>
        ) : (
          <Button
            mode="contained"
            loading={asking || unlocking.isOpening}
            disabled={hasNoPrice || unlocking.paying || asking}
            onPress={() => void ask()}
          >
            {message("A/xwNn")}
          </Button>
        ))}
      <QuestionDialog
        visible={asked !== undefined}
        title={message("5tNImB")}
        answers={[
          { text: message("jxD+iQ") },
          {
            text: message("7HDCCc"),
            // No price goes along with the purchase, which is why ask has to read it just before.
            // A guest is led to the login page by forMembers, and nothing is sent.
            act: () => forMembers(() => void unlocking.buyEpisode()),
          },
        ]}
        onClose={close}
      >
        <Text variant="bodyLarge">{message("y1aJEF", { 0: asked })}</Text>
      </QuestionDialog>
    </>
  );
}

interface PriceProps {
  price: number;
  deductVelko: number;
  color: string;
}

/**
 * Equal prices are drawn once: 9900 and 9900 give one number. With 9900 and 6900 the 9900 is
 * struck through and 6900 follows. The no-break spaces keep a number and its unit on one line.
 */
const Price = ({ price, deductVelko, color }: PriceProps) =>
  price === deductVelko ? (
    <Text style={[styles.price, { color }]}>
      {message("OOikG9")}: {deductVelko} Velko
    </Text>
  ) : (
    <Text style={[styles.price, { color }]}>
      {message("OOikG9")} : <Text style={styles.before}>{`${price}\u00a0Velko`}</Text>{" "}
      {`${deductVelko}\u00a0Velko`}
    </Text>
  );

/** Opens the series for a coupon; the server takes the one that fits. */
function WebSeriesExchange({ unlocking }: Pick<SeriesOfferProps, "unlocking">) {
  // There is no price to read anew here, so the press opens the question at once and a plain flag
  // is enough.
  const [asking, setAsking] = useState(false);
  const forMembers = useActOrLogin();
  return (
    <>
      <Button mode="contained" disabled={unlocking.paying} onPress={() => setAsking(true)}>
        {message("XOIR7G")}
      </Button>
      <QuestionDialog
        visible={asking}
        title={message("5tNImB")}
        answers={[
          { text: message("jxD+iQ") },
          {
            text: message("7HDCCc"),
            act: () => forMembers(() => void unlocking.exchangeCoupon()),
          },
        ]}
        onClose={() => setAsking(false)}
      >
        <Text variant="bodyLarge">{message("Jdr4dD")}？</Text>
      </QuestionDialog>
    </>
  );
}

/**
 * The height of noPrice must equal the lineHeight of price, both 26; if only one is changed, the
 * buttons below move by the difference when the price arrives.
 */
const styles = StyleSheet.create({
  offers: { gap: 12 },
  price: { fontSize: 18, lineHeight: 26, fontWeight: "bold" },
  noPrice: { height: 26 },
  before: { fontSize: 14, fontWeight: "normal", textDecorationLine: "line-through" },
  divider: { marginVertical: 8 },
});
