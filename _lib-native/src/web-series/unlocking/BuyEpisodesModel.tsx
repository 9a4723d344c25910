import { useState } from "react";
import { StyleSheet, View } from "react-native";
import { Button, Divider, Text, useTheme, type MD3Theme } from "react-native-paper";

import { ownText } from "../../i18n/ownTexts";
import { message } from "../../i18n/texts";
import type { VelkoBalance } from "../../wallet/velkoBalance";
import type { WebShorts } from "../webShorts";
import type { EpisodeEligibility, MembershipInfo } from "./membership";
import { MembershipCards } from "./MembershipCards";
import { PayDialog } from "./PayDialog";
import { buyEpisode, exchangeCoupon, usePaying } from "./unlocking";
import { useMemberOnly } from "./useMemberOnly";

interface BuyEpisodesModelProps {
  velkoBalance: VelkoBalance;
  memberCardInfo: MembershipInfo;
  episodeEligibilityInfo: EpisodeEligibility;
  /** What is shown of cards and price was asked for just now, not when the member was here last. */
  areCardsKnown: boolean;
  isPriceKnown: boolean;
  /** Given when they got lost on their way: what was read before may be out of date. */
  onRetryCards?: () => void;
  onRetryPrice?: () => void;
  goVelko: () => void;
  webSeriesVo: WebShorts;
}

/** Three ways to the locked episodes: coins for the series, a coupon, or a card for everything. */
export function BuyEpisodesModel(props: BuyEpisodesModelProps) {
  const { velkoBalance, memberCardInfo, episodeEligibilityInfo, webSeriesVo } = props;
  const { purchased, episodePrice = 0, deductVelko } = episodeEligibilityInfo;
  const { colors } = useTheme<MD3Theme>();
  const [asking, setAsking] = useState(false);
  const paying = usePaying();
  const forMembers = useMemberOnly();
  const id = String(webSeriesVo.id ?? "");
  // Nobody buys what has no price yet.
  const isPriced = typeof deductVelko === "number";

  return (
    <View style={styles.offers}>
      <Text variant="bodyLarge">
        {message("QHF/Mz")}: {velkoBalance.pointBalance ?? 0} Velko
      </Text>
      {purchased !== true && (
        <Price price={episodePrice} deductVelko={deductVelko ?? 0} color={colors.primary} />
      )}
      {webSeriesVo.webSeriesCouponId ? <WebSeriesExchange webSeriesId={id} /> : null}
      {purchased !== true &&
        (props.onRetryPrice ? (
          <Button mode="outlined" contentStyle={styles.button} onPress={props.onRetryPrice}>
            {ownText("tryAgain")}
          </Button>
        ) : (
          <Button
            mode="contained"
            contentStyle={styles.button}
            disabled={!isPriced || !props.isPriceKnown || paying}
            onPress={() => setAsking(true)}
          >
            {message("A/xwNn")}
          </Button>
        ))}
      <Button mode="contained" contentStyle={styles.button} onPress={props.goVelko}>
        {message("JOTr3x")}
      </Button>
      {memberCardInfo.memberCardTypeList?.length ? (
        <>
          <Divider style={styles.divider} />
          <MembershipCards
            info={memberCardInfo}
            areKnown={props.areCardsKnown}
            onRetry={props.onRetryCards}
          />
        </>
      ) : null}
      <PayDialog
        visible={asking && isPriced && purchased !== true}
        onClose={() => setAsking(false)}
        onConfirm={() => forMembers(() => void buyEpisode(id))}
      >
        {message("y1aJEF", { 0: deductVelko })}
      </PayDialog>
    </View>
  );
}

interface PriceProps {
  price: number;
  deductVelko: number;
  color: string;
}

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
export function WebSeriesExchange({ webSeriesId }: { webSeriesId: string }) {
  const [asking, setAsking] = useState(false);
  const paying = usePaying();
  const forMembers = useMemberOnly();
  return (
    <>
      <Button
        mode="contained"
        contentStyle={styles.button}
        disabled={paying}
        onPress={() => setAsking(true)}
      >
        {message("XOIR7G")}
      </Button>
      <PayDialog
        visible={asking}
        onClose={() => setAsking(false)}
        onConfirm={() => forMembers(() => void exchangeCoupon(webSeriesId))}
      >
        {message("Jdr4dD")}？
      </PayDialog>
    </>
  );
}

const styles = StyleSheet.create({
  offers: { gap: 12 },
  price: { fontSize: 18, lineHeight: 26, fontWeight: "bold" },
  before: { fontSize: 14, fontWeight: "normal", textDecorationLine: "line-through" },
  button: { height: 48 },
  divider: { marginVertical: 8 },
});
