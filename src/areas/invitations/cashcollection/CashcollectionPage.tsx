/*
 * Draws the invitation account of a logged-in member: the balance with its ways out, the invite
 * card, the rewards, the prices and the current notice. One query feeds it all, and the same info
 * object is handed down to every card, so the figures belong together. The cards keep only their
 * own dialogs and choices; a changed balance or a vanished reward shows when the query brings new
 * data. Withdrawing is the one action here that checks several things in turn before it leads on.
 */
import {
  addToast,
  Button,
  compareAmounts,
  FloatServiceButtons,
  getPositiveValue,
  LoadingPage,
  message,
  navigate,
  RequireLogin,
  Separateamount,
  strings,
  useAskAnew,
  useOnePress,
  useRetry,
} from "lib-native";
import { ScrollView, StyleSheet, View } from "react-native";
import { Surface, Text, useTheme, type MD3Theme } from "react-native-paper";
import { useSafeAreaInsets } from "react-native-safe-area-context";

import { Marquee } from "../../../components/Marquee";
import { useGround } from "../../../components/useGround";
import { flushMemberSpreadPeriod } from "../../account/memberSpreadPeriod";
import { useAskUserInfo } from "../../account/userInfo";
import {
  flushCashCollectionInfo,
  useCashCollectionInfo,
  type CashCollectionInfo,
} from "../cashCollection";
import { useReceiveRedEnvelope } from "../rewardClaims";
import { BandNote } from "./BandNote";
import { GradedIncentive } from "./GradedIncentive";
import { MonthTable } from "./MonthTable";
import { NewRegisterRewardButton } from "./NewRegisterRewardButton";
import { PriceList } from "./PriceList";
import { RewardRow } from "./RewardRow";
import { withdrawalObstacle } from "./rewardRules";
import { SpreadLevelRow } from "./SpreadLevelRow";
import { SpreadPeriod } from "./SpreadPeriod";

/** What inviting friends has earned, and the ways to have something of it. */
export default function CashcollectionPage() {
  // The query lives in an inner component, so that its hooks run only where RequireLogin draws its
  // children.
  return (
    <RequireLogin>
      <CashCollection />
    </RequireLogin>
  );
}

/**
 * Stands in for an answer without a payload, so the cards can read fields without checking for
 * info itself. Being one constant, it is also the same object on every render.
 */
const noInfo: CashCollectionInfo = {};

function CashCollection() {
  const { colors } = useTheme<MD3Theme>();
  const { bottom } = useSafeAreaInsets();
  const account = useCashCollectionInfo();
  const onRetry = useRetry(account);
  const { data } = account;
  // Every field of info is optional, and each card decides for itself what to draw when its own
  // are absent.
  const info = data?.payload ?? noInfo;
  // Friends register while the member shares the link.
  useAskAnew(flushCashCollectionInfo, data);

  // Only missing data brings up the loading page with its retry. An answer with an empty payload
  // still draws the page, and data that is already there stays on screen. The hooks above have to
  // run before this return.
  if (!data) return <LoadingPage onRetry={onRetry} />;
  return (
    <View style={[styles.page, { backgroundColor: colors.elevation.level1 }]}>
      <ScrollView contentContainerStyle={{ paddingBottom: 16 + bottom }}>
        {!!info.marqueeContent && <Marquee text={info.marqueeContent} />}
        <Balance info={info} />
        <View style={styles.cards}>
          <Invitation info={info} />
          <Surface elevation={1} style={[styles.card, { backgroundColor: colors.surface }]}>
            <Text variant="titleMedium" style={styles.heading}>
              {message("qhwEdi")}
            </Text>
            <MonthTable info={info} />
            <NewRegisterRewardButton info={info} />
            <GradedIncentive info={info} />
            <SpreadLevelRow level={info.spreadLevelRecordVo} />
          </Surface>
          <Surface elevation={1} style={[styles.card, { backgroundColor: colors.surface }]}>
            <PriceList prices={info.shareRegisterAmountVo} />
            <BandNote />
          </Surface>
          <SpreadPeriod info={info} />
        </View>
      </ScrollView>
      <FloatServiceButtons />
    </View>
  );
}

/** On the app's colour: the balance, and what can be done with it. */
function Balance({ info }: { info: CashCollectionInfo }) {
  const ground = useGround();
  const askUserInfo = useAskUserInfo();
  const { annualWithdrawAmount, isAnnualReportYear, exchangePointRate } = info;

  // The checks go from cheap to dear: first the rules on the info already on screen, then the
  // question for the user. A user with memeberAuthStatus goes on to the bank list, one without it
  // to AuthInfo. If no user comes back, neither branch runs and the member stays here.
  const [withdraw, waits] = useOnePress(async () => {
    // For example, a balance of 44 under a minimum of 100 gives a text to show, and the user is
    // not asked for at all.
    const obstacle = withdrawalObstacle(info);
    if (obstacle) return addToast(obstacle);
    const user = await askUserInfo();
    // The pageType tells the bank list that it was opened from here.
    if (user?.memeberAuthStatus) navigate("BankPageListPage", { pageType: "cashcollection" });
    else if (user) navigate("AuthInfo");
  });

  // The annual amount is tested with !! because a plain 0 would itself be drawn, and React Native
  // throws on a number that stands outside a Text. A missing point rate leaves a gap in its line
  // instead of the word "undefined".
  return (
    <View style={[styles.balance, { backgroundColor: ground }]}>
      <Text style={styles.white}>{strings("member_invitation_balance_title")}:</Text>
      <Text variant="displaySmall" style={styles.white}>
        {Separateamount(getPositiveValue(info.spreadShareInfo?.balanceAmount))}฿
      </Text>
      <View style={styles.entries}>
        <Button
          mode="contained"
          buttonColor="#FFFFFF"
          textColor="#5B4300"
          loading={waits}
          style={styles.entry}
          onPress={() => void withdraw()}
        >
          {message("1CXGW7")}
        </Button>
        <Button
          mode="outlined"
          textColor="#FFFFFF"
          style={[styles.entry, styles.whiteBorder]}
          onPress={() => navigate("BonusRedemption")}
        >
          {message("aY3vi1")}
        </Button>
      </View>
      {!!annualWithdrawAmount && (
        <Text style={styles.white}>
          {message(isAnnualReportYear ? "TNBS6r" : "Ve7VM1")}
          {Separateamount(annualWithdrawAmount)}฿
        </Text>
      )}
      <View style={styles.rate}>
        <Button
          compact
          textColor="#FFFFFF"
          labelStyle={styles.link}
          onPress={() => navigate("Help", { id: "702" })}
        >
          {strings("withdraw_bank_BranchNumberMore")}
        </Button>
        <Text style={styles.white}>{`1฿ = ${exchangePointRate ?? ""} Velko`}</Text>
      </View>
    </View>
  );
}

/** The way to new friends, beside what a new member finds there. */
function Invitation({ info }: { info: CashCollectionInfo }) {
  const { colors } = useTheme<MD3Theme>();
  const { newRegisterAwardAmount, newRegisterAwardMessage, isHasAdvert, advert } = info;
  const [take, taking] = useReceiveRedEnvelope();
  // The row hangs on this amount alone. Nothing here remembers that the envelope was opened, so
  // the row goes when new info no longer carries an amount above 0.
  const waits = compareAmounts(newRegisterAwardAmount, 0) > 0;

  // The flush is started but not awaited: the member is taken to ActivePage at once, however long
  // it takes.
  const invite = () => {
    void flushMemberSpreadPeriod();
    navigate("ActivePage", { spreadShareFlag: "shareWithdrawEnd" });
  };

  // When a newRegisterAwardMessage is there, pressing shows it and claims nothing; only without
  // one does take run. The advert needs both its flag and a text.
  return (
    <Surface elevation={1} style={[styles.card, { backgroundColor: colors.surface }]}>
      {waits && (
        <RewardRow
          text={`${strings("member_red_envelopes_title")}: ${Separateamount(newRegisterAwardAmount)}฿`}
          button={strings("member_invitation_receive")}
          loading={taking}
          onPress={() =>
            newRegisterAwardMessage ? addToast(newRegisterAwardMessage) : void take()
          }
        />
      )}
      <Button mode="contained" icon="account-plus" onPress={invite}>
        {strings("member_cashcollection_Invite")}
      </Button>
      {!!isHasAdvert && !!advert && (
        <Text
          variant="bodySmall"
          style={[
            styles.advert,
            { backgroundColor: colors.surfaceVariant, color: colors.onSurfaceVariant },
          ]}
        >
          {advert}
        </Text>
      )}
    </Surface>
  );
}

/**
 * The advert hides its overflow because iOS does not clip a Text's background to its rounded
 * corners otherwise. The two entries share the row's width equally through flex.
 */
const styles = StyleSheet.create({
  page: { flex: 1 },
  balance: { alignItems: "center", gap: 8, padding: 16, paddingBottom: 8 },
  entries: { alignSelf: "stretch", flexDirection: "row", gap: 12, paddingVertical: 8 },
  entry: { flex: 1 },
  white: { color: "#FFFFFF", textAlign: "center" },
  whiteBorder: { borderColor: "#FFFFFF" },
  rate: { flexDirection: "row", flexWrap: "wrap", alignItems: "center", gap: 12 },
  link: { textDecorationLine: "underline" },
  cards: { padding: 12, gap: 12 },
  card: { padding: 16, gap: 12, borderRadius: 12 },
  heading: { textAlign: "center" },
  advert: { padding: 8, borderRadius: 8, overflow: "hidden", textAlign: "center" },
});
