/*
 * Draws the page on which commission is spent on coins, coupons, credit limit and a direct pass.
 * BonusRedemption holds the page back until the account and the banner are settled, then
 * Redemption takes over. A press reads the account anew, opens one question on it, and the
 * confirmed answer goes to one of the writes. Coins and coupons share the account and its prices,
 * while ExchangeOffers sells the other two from a query that Redemption owns and hands down. Both
 * parts open their questions through the same ask, which keeps them from overlapping.
 */
import { useIsFocused, useNavigation } from "@react-navigation/native";
import {
  addToast,
  Button,
  compareAmounts,
  FloatServiceButtons,
  getPositiveValue,
  LoadingPage,
  message,
  navigate,
  QuestionDialog,
  recordsOf,
  refreshCoins,
  Separateamount,
  strings,
  useIsComing,
  useNewLogin,
  useOnePress,
  useOpenQuestion,
  useThisVisit,
  useWrite,
  type RouteName,
  type PressTerms,
  useServiceRoom,
} from "lib-native";
import { useEffect, useState } from "react";
import { Image, ScrollView, StyleSheet, useWindowDimensions, View } from "react-native";
import { Text, useTheme, type MD3Theme } from "react-native-paper";

import { invitationsPictures } from "../../../../assets/invitations";
import { LoadingCover } from "../../../components/LoadingCover";
import { Marquee } from "../../../components/Marquee";
import { UnderWay } from "../../../components/UnderWay";
import { useGround } from "../../../components/useGround";
import { flushMemberFreeCoupons } from "../../campaigns/freeCoupons";
import { useVerification } from "../../credit/verification/useVerification";
import {
  flushCashCollectionInfo,
  useCashCollectionInfo,
  type CashCollectionInfo,
} from "../cashCollection";
import { exchangeRecords, flushExchangeConsumeRecords } from "../consumeRecords";
import {
  flushCashCollectionToLimitOrPassDirect,
  useCashCollectionToLimitOrPassDirect,
} from "../exchangeOffer";
import { LevelReward } from "../LevelReward";
import { exchangeCoupon, rewardExchange } from "../rewardExchange";
import { useSpreadLevelExchangeShow } from "../spreadLevel";
import { CoinDialog } from "./CoinDialog";
import { CouponDialog } from "./CouponDialog";
import { ExchangeOffers } from "./ExchangeOffers";

/**
 * One object for the whole module, so an account without payload gives the same reference at each
 * render.
 */
const noInfo: CashCollectionInfo = {};

/** What coins and coupons cost. */
const pricesOf = (info: CashCollectionInfo | null) => [
  info?.exchangePointRate,
  recordsOf(info?.exchangeCouponList).map(({ key, amount }) => [key, amount]),
];

/** Everything that commission can be spent on. */
export default function BonusRedemption() {
  const account = useCashCollectionInfo();
  // onRetry is for the loading page; what remains in due, askNow and isSameNow among it, goes on
  // to Redemption.
  const { onRetry, ...due } = useThisVisit(account, pricesOf);
  const { data } = account;
  // Coming later, the banner would put another offer under the finger.
  const isBannerComing = useIsComing(useSpreadLevelExchangeShow());

  // A missing answer shows the loading page, but an answer whose payload is null does not: it is
  // drawn as noInfo, an account with nothing in it.
  if (!data || isBannerComing) return <LoadingPage onRetry={onRetry} />;
  return <Redemption info={data.payload ?? noInfo} {...due} />;
}

/**
 * askNow serves the opening of a question, isSameNow the moment before the purchase is sent.
 */
interface RedemptionProps extends PressTerms<CashCollectionInfo | null> {
  info: CashCollectionInfo;
}

/**
 * Holds the state of the page: which question is open, the account it was opened with, and the
 * writes for coins and coupons. info follows the query at each render, while asked stays as it was
 * at the press, and the two are compared as long as the question is open.
 */
function Redemption({ info, askNow, isSameNow }: RedemptionProps) {
  const { colors } = useTheme<MD3Theme>();
  const paddingBottom = useServiceRoom();
  const navigation = useNavigation();
  const isFocused = useIsFocused();
  const [verify, waits] = useVerification();
  const offers = useCashCollectionToLimitOrPassDirect();
  const { data: offer, isLoading } = offers;
  const [dialog, setDialog] = useState<"verify" | "coins" | "coupons">();
  /** What the question about coins or coupons was opened with. */
  const [asked, setAsked] = useState<CashCollectionInfo>();
  // asked has to go along with the dialog, since a value left in it would still count as an open
  // question.
  const close = () => {
    setDialog(undefined);
    setAsked(undefined);
  };
  // The first argument is undefined while nothing is asked, and for the verify question too, which
  // names no price. pricesOf leaves out the balance, so a balance that changes alone makes no
  // difference to what is compared.
  useOpenQuestion(asked && pricesOf(asked), pricesOf(info), close);

  const needsLogin = offer?.code === -2;
  // During the first load the effect does nothing, as that read is already under way.
  useEffect(() => {
    // What is on offer changes with what the member does on other pages. Who turns back at the login is not sent there again.
    if (isFocused && !isLoading && !needsLogin) void flushCashCollectionToLimitOrPassDirect();
  }, [isFocused, isLoading, needsLogin]);
  // Acts only where the offers were refused with code -2. The account is read again with them, so
  // that both speak of the member who has just logged in.
  useNewLogin(() => {
    if (!needsLogin) return;
    void flushCashCollectionToLimitOrPassDirect();
    void flushCashCollectionInfo();
  });

  /** Shows, after a success, where the thing bought is to be found. */
  const exchangeFor = (found: RouteName) => ({
    prepare: isSameNow,
    records: exchangeRecords,
    // Nothing needs clearing here: buying again takes a new question and a new confirmation.
    spent: () => undefined,
    // The same words as in next: done only hands them back, while next shows them and then leaves
    // for the page of the thing bought.
    done: () => message("ByXU9u"),
    next: () => {
      addToast(message("ByXU9u"));
      navigate(found);
    },
    waits: true,
  });
  // Both purchases take from the balance and leave a record. Each write adds to this the read of
  // what it has bought.
  const refresh = () => Promise.all([flushCashCollectionInfo(), flushExchangeConsumeRecords()]);
  const [buyCoins, buyingCoins] = useWrite("commission for coins", (amount: string) => ({
    ...exchangeFor("UserPointsPage"),
    send: () => rewardExchange(amount),
    changes: () => Promise.all([refresh(), refreshCoins()]),
  }));
  const [buyCoupons, buyingCoupons] = useWrite(
    "commission for coupons",
    (choice: Parameters<typeof exchangeCoupon>[0]) => ({
      ...exchangeFor("RewardPage"),
      send: () => exchangeCoupon(choice),
      changes: () => Promise.all([refresh(), flushMemberFreeCoupons()]),
    }),
  );

  // Goes by toPointsCount and not by the balance, so a balance above zero is not enough by itself.
  const hasCoins = (account: CashCollectionInfo) => compareAmounts(account.toPointsCount, 0) > 0;
  const noBalance = () => addToast(strings("member_memberDeposit_insufficientBalance"));

  // Two questions would lie one over the other.
  const [ask, asking] = useOnePress((openQuestion: () => Promise<unknown>) => openQuestion());
  // Decides on the account that askNow brings, not on the one drawn, which may be older. Coins
  // pass two gates, verification first and then a count above zero; coupons open at once and are
  // checked inside their dialog.
  const open = async (question: "coins" | "coupons") => {
    const now = await askNow();
    // Undefined ends the press, but null goes on as noInfo, which has no authStatus and so leads a
    // press on coins to the verify question. The focus is asked of navigation because isFocused
    // would still hold the value from the render in which the press began.
    if (now === undefined || !navigation.isFocused()) return;
    const account = now ?? noInfo;
    if (question === "coins" && account.authStatus !== "AUTH") return setDialog("verify");
    if (question === "coins" && !hasCoins(account)) return noBalance();
    setAsked(account);
    setDialog(question);
  };

  const exchangeCoins = (amount: string) => {
    // The account can change while the dialog is open, so the count is checked again at the
    // confirmation. An amount of "0" gets a message and is not sent.
    if (!hasCoins(info)) noBalance();
    else if (compareAmounts(amount, 0) <= 0) addToast(message("X6l23M"));
    else void buyCoins(amount);
  };

  return (
    <View style={[styles.page, { backgroundColor: colors.elevation.level1 }]}>
      <UnderWay visible={waits} />
      <ScrollView contentContainerStyle={{ paddingBottom }}>
        {!!info.marqueeContent && <Marquee text={info.marqueeContent} />}
        <LevelReward />
        <Balance info={info} />
        <View style={styles.offers}>
          <Offer text={message("/pXCox")} onPress={() => navigate("CardListPage")} />
          <Offer
            text={message("QPEtYK")}
            loading={asking}
            onPress={() => void ask(() => open("coupons"))}
          />
          {!!info.showExchangeVelko && (
            <Offer
              text={message("4C6/PS")}
              disabled={isLoading}
              loading={asking}
              onPress={() => void ask(() => open("coins"))}
            />
          )}
          <ExchangeOffers query={offers} ask={ask} asking={asking} />
        </View>
      </ScrollView>
      <FloatServiceButtons />

      <QuestionDialog
        visible={dialog === "verify"}
        title={message("5tNImB")}
        text={message("pNY/fA")}
        answers={[{ text: message("jxD+iQ") }, { text: message("TH3PgH"), act: verify }]}
        onClose={close}
      />
      <CoinDialog
        info={info}
        visible={dialog === "coins"}
        onClose={close}
        onConfirm={exchangeCoins}
      />
      <CouponDialog
        info={info}
        visible={dialog === "coupons"}
        onClose={close}
        onExchange={(choice) => void buyCoupons(choice)}
      />
      <LoadingCover visible={buyingCoins || buyingCoupons} />
    </View>
  );
}

function Balance({ info }: { info: CashCollectionInfo }) {
  const ground = useGround();
  // The share of the height is a minimum: in a window 800 high the area takes at least 360, and it
  // grows where large text needs more.
  const { height } = useWindowDimensions();
  const balance = Separateamount(getPositiveValue(info.spreadShareInfo?.balanceAmount));

  return (
    <View style={[styles.balance, { minHeight: 0.45 * height, backgroundColor: ground }]}>
      <Image source={invitationsPictures.spend_bonus} style={styles.picture} />
      <Text variant="titleMedium" style={styles.white}>
        {message("chhwtU")}
        {message("7tBhws")}
      </Text>
      <View style={styles.sum}>
        <Text variant="titleLarge" style={styles.white}>
          {strings("member_invitation_balance_title")}:
        </Text>
        <Text variant="titleLarge" style={styles.white}>
          {balance}฿
        </Text>
      </View>
    </View>
  );
}

interface OfferProps {
  text: string;
  disabled?: boolean;
  loading?: boolean;
  onPress: () => void;
}

/**
 * asking belongs to the page and not to a button, so one press shows all the offers that open a
 * question as loading.
 */
const Offer = (props: OfferProps) => (
  <Button
    mode="contained"
    disabled={props.disabled}
    loading={props.loading}
    style={styles.offer}
    onPress={props.onPress}
  >
    {props.text}
  </Button>
);

const styles = StyleSheet.create({
  page: { flex: 1 },
  balance: { alignItems: "center", justifyContent: "center", gap: 16, padding: 24 },
  picture: { width: 200, height: 130 },
  sum: { flexDirection: "row", flexWrap: "wrap", justifyContent: "center" },
  white: { color: "#FFFFFF", textAlign: "center" },
  offers: { alignItems: "center", gap: 16, paddingTop: 24 },
  offer: { width: "80%" },
});
