import { useIsFocused } from "@react-navigation/native";
import {
  addToast,
  compareAmounts,
  FloatServiceButtons,
  getPositiveValue,
  LoadingPage,
  message,
  navigate,
  ScreenModal,
  Separateamount,
  strings,
  useOnePress,
  useStillOpen,
  type RouteName,
} from "lib-native";
import { useEffect, useState } from "react";
import { Image, ScrollView, StyleSheet, useWindowDimensions, View } from "react-native";
import { Button, Text, useTheme, type MD3Theme } from "react-native-paper";
import { useSafeAreaInsets } from "react-native-safe-area-context";

import { invitationsPictures } from "../../../../assets/invitations";
import { isAskedNow } from "../../../components/isAskedNow";
import { Marquee } from "../../../components/Marquee";
import { useGround } from "../../../components/useGround";
import { useNewLogin } from "../../../visit/useNewLogin";
import { useVerification } from "../../credit/verification/useVerification";
import {
  flushCashCollectionInfo,
  useCashCollectionInfo,
  type CashCollectionInfo,
} from "../cashCollection";
import {
  flushCashCollectionToLimitOrPassDirect,
  useCashCollectionToLimitOrPassDirect,
} from "../exchangeOffer";
import { LevelReward } from "../LevelReward";
import { exchangeCoupon, rewardExchange } from "../rewardExchange";
import { TipDialog } from "../TipDialog";
import { CoinDialog } from "./CoinDialog";
import { CouponDialog } from "./CouponDialog";
import { ExchangeOffers } from "./ExchangeOffers";

const noInfo: CashCollectionInfo = {};

/** Everything that commission can be spent on. */
export default function BonusRedemption() {
  const account = useCashCollectionInfo();
  const { data, isError, refetch } = account;

  if (!data) return <LoadingPage onRetry={isError ? () => void refetch() : undefined} />;
  return <Redemption info={data.payload ?? noInfo} isCurrent={() => isAskedNow(account)} />;
}

interface RedemptionProps {
  info: CashCollectionInfo;
  /** Asks anew where prices and balance may be those of a former visit. */
  isCurrent: () => Promise<boolean>;
}

function Redemption({ info, isCurrent }: RedemptionProps) {
  const { colors } = useTheme<MD3Theme>();
  const { bottom } = useSafeAreaInsets();
  const isFocused = useIsFocused();
  const isOpen = useStillOpen();
  const verify = useVerification();
  const { data: offer, isLoading } = useCashCollectionToLimitOrPassDirect();
  const [dialog, setDialog] = useState<"verify" | "coins" | "coupons">();
  const close = () => setDialog(undefined);
  const [exchange, exchanging] = useOnePress((run: () => Promise<unknown>) => run());

  const needsLogin = offer?.code === -2;
  useEffect(() => {
    // What is on offer changes with what the member does on other pages. Who turns back at the login is not sent there again.
    if (isFocused && !isLoading && !needsLogin) void flushCashCollectionToLimitOrPassDirect();
  }, [isFocused, isLoading, needsLogin]);
  useNewLogin(() => {
    if (!needsLogin) return;
    void flushCashCollectionToLimitOrPassDirect();
    void flushCashCollectionInfo();
  });

  /** After a success, shows where the thing bought is to be found. */
  const buy = (purchase: () => Promise<{ code: number }>, found: RouteName) =>
    void exchange(async () => {
      const { code } = await purchase();
      if (code !== 0) return;
      addToast(message("ByXU9u"));
      if (isOpen()) navigate(found);
    });

  const hasCoins = compareAmounts(info.toPointsCount, 0) > 0;
  const noBalance = () => addToast(strings("member_memberDeposit_insufficientBalance"));

  const [offerCoupons] = useOnePress(async () => {
    if (await isCurrent()) setDialog("coupons");
  });

  const offerCoins = () => {
    if (info.authStatus !== "AUTH") setDialog("verify");
    else if (hasCoins) setDialog("coins");
    else noBalance();
  };

  const exchangeCoins = (amount: string) => {
    if (!hasCoins) noBalance();
    else if (compareAmounts(amount, 0) <= 0) addToast(message("X6l23M"));
    else buy(() => rewardExchange(amount), "UserPointsPage");
  };

  return (
    <View style={[styles.page, { backgroundColor: colors.elevation.level1 }]}>
      <ScrollView contentContainerStyle={{ paddingBottom: 24 + bottom }}>
        {!!info.marqueeContent && <Marquee text={info.marqueeContent} />}
        <LevelReward />
        <Balance info={info} />
        <View style={styles.offers}>
          <Offer text={message("/pXCox")} onPress={() => navigate("CardListPage")} />
          <Offer text={message("QPEtYK")} onPress={() => void offerCoupons()} />
          {!!info.showExchangeVelko && (
            <Offer text={message("4C6/PS")} disabled={isLoading} onPress={offerCoins} />
          )}
          <ExchangeOffers offer={offer?.payload ?? {}} exchange={exchange} />
        </View>
      </ScrollView>
      <FloatServiceButtons />

      <TipDialog
        visible={dialog === "verify"}
        text={message("pNY/fA")}
        buttons={[
          { text: message("jxD+iQ"), press: close },
          {
            text: message("TH3PgH"),
            press: () => {
              close();
              verify();
            },
          },
        ]}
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
        onExchange={(choice) => buy(() => exchangeCoupon(choice), "RewardPage")}
      />
      <ScreenModal testID="exchanging" visible={exchanging} dismissable={false}>
        <LoadingPage />
      </ScreenModal>
    </View>
  );
}

function Balance({ info }: { info: CashCollectionInfo }) {
  const ground = useGround();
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
  onPress: () => void;
}

const Offer = (props: OfferProps) => (
  <Button
    mode="contained"
    disabled={props.disabled}
    style={styles.offer}
    contentStyle={styles.button}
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
  button: { height: 48 },
});
