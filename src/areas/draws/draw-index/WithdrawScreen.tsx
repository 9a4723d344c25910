/*
 * Builds the page on which a draw starts: the balances on top, then the level, the last
 * application, the notices and two buttons. Its index query feeds the head and the notices, while
 * LastDraw and the reminder ask for their own data. The draw button runs useDrawCheck, which asks
 * for the member's status and then goes on to the bank cards or opens the dialog rendered at the
 * end of the page. useHistoryMenu waits for a shared atom to turn true and opens the menu of past
 * records.
 */
import { useNavigation } from "@react-navigation/native";
import {
  Button,
  FloatServiceButtons,
  getPositiveValue,
  message,
  navigate,
  recordsOf,
  Separateamount,
  strings,
  TryAgain,
  useActionMenu,
  useAskAnew,
  useQuestion,
  useRetry,
  type Amount,
  useServiceRoom,
} from "lib-native";
import { useAtom } from "jotai";
import { useEffect, useEffectEvent } from "react";
import { Pressable, ScrollView, StyleSheet, View } from "react-native";
import { Text, useTheme, type MD3Theme } from "react-native-paper";

import { Marquee } from "../../../components/Marquee";
import { withWithdrew_VisibleAtom } from "../../../store/headerCells";
import { getUserInfo, saveIIntimacyRecord, useWithdrawalIndexPage } from "../../credit/drawQueries";
import { MomentShareText } from "../MomentShareText";
import { refreshDraws } from "../refreshDraws";
import { CreditLimitIncreaseReminder } from "./CreditLimitIncreaseReminder";
import { drawObstacle } from "./drawObstacles";
import { LastDraw } from "./LastDraw";
import { WithdrawalLevel } from "../draw-level/WithdrawalLevel";

/**
 * A negative amount is shown as zero, so a balance of -5 does not appear as a debt.
 */
const shown = (amount: Amount) => Separateamount(getPositiveValue(amount));

/** Where a member starts a draw, and sees how the last one is doing. */
export default function WithdrawScreen() {
  const { colors } = useTheme<MD3Theme>();
  const paddingBottom = useServiceRoom();
  const page = useWithdrawalIndexPage();
  const { data } = page;
  const onRetry = useRetry(page);
  const index = data?.payload;
  const check = useDrawCheck();
  useHistoryMenu();
  // Whoever waits for money comes back to see how far it is.
  useAskAnew(refreshDraws, data);

  return (
    <View style={[styles.page, { backgroundColor: colors.background }]}>
      <ScrollView contentContainerStyle={{ paddingBottom }}>
        {!!index?.marqueeContent && <Marquee text={index.marqueeContent} />}
        <View style={styles.head}>
          <Text style={styles.onGold}>{message("tL16ud")}(฿)</Text>
          <Text style={[styles.onGold, styles.balance]}>
            {shown(index?.availableWithdrawalBalance)}
          </Text>
          <Text style={styles.onGold}>
            {message("gFaXk3")}:{shown(index?.withdrawableAmount)}฿
          </Text>
        </View>
        <View style={styles.content}>
          <Pressable
            accessibilityRole="button"
            accessibilityLabel={strings("withdraw_level_level")}
            style={styles.level}
            onPress={() => navigate("WithdrawalLevelPage")}
          >
            <WithdrawalLevel />
          </Pressable>
          {/* Without it, nobody could tell a lost answer from a limit of nothing. */}
          {onRetry && <TryAgain onPress={onRetry} />}
          <LastDraw />
          {[index?.memberDayTime, index?.memberDayMessage].map(
            (text, place) =>
              !!text && (
                <Text key={place} variant="bodySmall" style={{ color: colors.onSurfaceVariant }}>
                  {text}
                </Text>
              ),
          )}
          <MomentShareText source="INDEX" />
          <View style={styles.buttons}>
            <Button mode="contained" style={styles.half} onPress={check.run}>
              {message("HpVNcx")}
            </Button>
            <Button
              mode="outlined"
              style={styles.half}
              onPress={() => navigate("WithRepaymentPage")}
            >
              {message("ibJS0+")}
            </Button>
          </View>
        </View>
      </ScrollView>
      <FloatServiceButtons />
      <CreditLimitIncreaseReminder />
      {check.dialog}
    </View>
  );
}

/** Asks on each press whether the member may draw now, and leads on to the bank cards or says why not. */
function useDrawCheck() {
  const navigation = useNavigation();
  // The caller has to render dialog, which is why the hook returns it next to run.
  const [ask, dialog] = useQuestion();

  const run = async () => {
    // If this request fails, nothing below runs, and the catch at the end keeps the rejection from
    // going unhandled.
    const { payload } = await getUserInfo();
    // Whoever has gone on meanwhile is not called back.
    if (!navigation.isFocused()) return;
    // Only the first record is shown, and it comes before the status: even a member who may draw
    // sees the notice first, and gets on with a later press once the list comes back empty.
    const notice = recordsOf(payload?.intimacyList)[0];
    const title = message("V80bWD");
    if (notice) {
      ask({ title, text: notice.content, answers: [{ text: message("7HDCCc") }] });
      // ask is not awaited, so this goes out as soon as the notice has been put up and does not
      // wait for an answer to it.
      await saveIIntimacyRecord();
      return;
    }
    // The only status that leads on to the bank cards; the others go through drawObstacle.
    if (payload?.status === "NOBLACK") {
      navigate("BankPageListPage", { pageType: "withdrawal" });
      return;
    }
    const obstacle = drawObstacle(payload?.status);
    // A status for which drawObstacle gives nothing ends the press here, with neither a dialog nor
    // another page.
    if (!obstacle) return;
    const { text, navigateName } = obstacle;
    // Stays empty if the obstacle names no page, so the answers then carry no action.
    const act = navigateName && (() => navigate(navigateName));
    ask({
      title,
      text,
      answers: [
        { text: message("jxD+iQ"), act, quiet: true },
        { text: message("7HDCCc"), act },
      ],
    });
  };

  // The request layer has told the person what failed on its way.
  return { run: () => void run().catch(() => undefined), dialog };
}

/** The header's button asks for the menu of what has been. */
function useHistoryMenu() {
  const openMenu = useActionMenu();
  const navigation = useNavigation();
  const [visible, setVisible] = useAtom(withWithdrew_VisibleAtom);

  // Being an effect event, it sees the latest navigation and openMenu without the effect having to
  // depend on them. The atom is set back first, even if the page is not in front: left at true, a
  // further request would change nothing and the effect would not run again.
  const open = useEffectEvent(() => {
    setVisible(false);
    if (!navigation.isFocused()) return;
    openMenu([
      { title: message("e0armI"), run: () => navigate("WithHistoryPage") },
      { title: message("LOTgFx"), run: () => navigate("WithApplyHistoryPage") },
    ]);
  });
  // Setting the atom back runs this once more with visible false, and the condition ends it there.
  useEffect(() => {
    if (visible) open();
  }, [visible]);
}

// The head keeps its gold in both schemes.
const ink = "#3F2E00";

/**
 * The content is pulled up by 32 over the head, whose bottom padding of 48 leaves 16 between the
 * amounts and the level.
 */
const styles = StyleSheet.create({
  page: { flex: 1 },
  head: {
    alignItems: "center",
    gap: 4,
    paddingTop: 16,
    paddingBottom: 48,
    paddingHorizontal: 16,
    backgroundColor: "#F1C048",
  },
  onGold: { color: ink, fontSize: 15 },
  balance: { fontSize: 40, lineHeight: 52, fontWeight: "700" },
  content: { gap: 12, paddingHorizontal: 16, marginTop: -32 },
  level: { borderRadius: 12, overflow: "hidden" },
  buttons: { flexDirection: "row", gap: 12 },
  half: { flex: 1 },
});
