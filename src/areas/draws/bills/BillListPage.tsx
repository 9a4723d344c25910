/*
 * Shows one month's bill with its summary and entries and, unless it is a past one, tabs for two
 * months and the transfer details. A month in the route selects that single bill; without it
 * `readBills` supplies the index and the first bill. `useVisitData` holds this first answer, while
 * `useShownBill` holds the bill on display and replaces it when a tab asks for another month. The
 * two are therefore refreshed separately when the page is returned to or a new day begins.
 */
import { useNavigation } from "@react-navigation/native";
import {
  Button,
  FloatServiceButtons,
  message,
  navigate,
  strings,
  useBackOrNewDay,
  useServiceRoom,
  useStateOf,
  useVisitData,
} from "lib-native";
import { useEffect, useRef, useState } from "react";
import { Pressable, ScrollView, StyleSheet, View } from "react-native";
import { ActivityIndicator, Surface, Text, useTheme, type MD3Theme } from "react-native-paper";

import { Loading } from "../../../components";
import { BankInfo } from "../../../components/BankInfo";
import { Marquee } from "../../../components/Marquee";
import { SheetMenu } from "../SheetMenu";
import { BillEntries } from "./BillEntries";
import { shortMonthName } from "./billMonths";
import { BillSummary } from "./BillSummary";
import { readBill, readBills, useBillsAfterProof, type ShownBills } from "./currentBills";

interface BillListProps {
  route: { params?: { month?: string } };
}

/** What is owed for goods on instalments: the bill of this month and the next, or one of the past. */
export default function BillList({ route }: BillListProps) {
  const { colors } = useTheme<MD3Theme>();
  // An empty month in a link counts as none, so the current bills are shown.
  const pastMonth = route.params?.month || undefined;
  // For a past month the index is made up here and carries nothing but `showRepayment`. Parts that
  // need its months or bank details must stay behind the `isPast` check.
  const { data, failed, retry, refresh, show } = useVisitData<ShownBills>(
    async () =>
      pastMonth ? { index: { showRepayment: true }, ...(await readBill(pastMonth)) } : readBills(),
    { isRefusal: ({ isRefused }) => isRefused },
  );
  // A page for a past month ignores this news. Otherwise bills that come with it go straight to
  // `show`, and without them the page asks again.
  useBillsAfterProof((bills) => {
    if (pastMonth) return;
    if (bills) show(bills);
    else retry();
  });

  return (
    <View style={[styles.page, { backgroundColor: colors.background }]}>
      {data ? (
        <Bills bills={data} isPast={!!pastMonth} reload={refresh} />
      ) : (
        <Loading onRetry={failed ? retry : undefined} />
      )}
      <FloatServiceButtons />
      <Menu />
    </View>
  );
}

interface BillsProps {
  bills: ShownBills;
  isPast: boolean;
  reload: () => Promise<unknown>;
}

function Bills({ bills, isPast, reload }: BillsProps) {
  // `first` is the bill that came with the page and stays the source for the coins. `month` and
  // `view` below follow the chosen tab and may belong to another month.
  const { index, bill: first } = bills;
  // Room to scroll the account's copy button away from the floating buttons.
  const paddingBottom = useServiceRoom();
  const [integralDeduction, tickCoins] = useStateOf(bills, () => false);
  const { month, view, coming, ask } = useShownBill(bills);
  // Only the first month is read anew with the page.
  useBackOrNewDay(() => {
    void reload();
    // A month on its way outranks the one on display. With May as the first bill and June shown,
    // `reload` covers May and `ask` reads June; if May itself is wanted, the second request is
    // spared.
    const wanted = coming ?? month;
    if (wanted !== first.month) ask(wanted);
  });
  // A missing month becomes an empty string, which differs from an undefined `coming`. Without the
  // default, such a tab would show its spinner whenever nothing is loading.
  const tab = (of = "") => ({
    selected: of === month,
    coming: of === coming,
    onPress: () => {
      // Pressing the tab that is already wanted does nothing. If May is shown while June is
      // loading, pressing May does ask again, and that makes the June answer out of date.
      if (of !== (coming ?? month)) ask(of);
    },
  });

  return (
    <>
      {!!index.marqueeContent && <Marquee text={index.marqueeContent} />}
      <ScrollView contentContainerStyle={[styles.content, { paddingBottom }]}>
        {/* A past month stands alone, and nothing is transferred for it any more. */}
        {!isPast && (
          <View accessibilityRole="tablist" style={styles.tabs}>
            <MonthTab
              label={`${strings("bill_plan_monthrepay")}${shortMonthName(index.defaultMonth)}`}
              {...tab(index.defaultMonth)}
            />
            <MonthTab
              label={`${strings("bill_delayrepay")}${shortMonthName(index.nextMonth)}`}
              {...tab(index.nextMonth)}
            />
          </View>
        )}
        <BillSummary
          view={view ?? {}}
          // What coins can pay is told once, with the first bill.
          coins={first.view?.pointsAmount}
          integralDeduction={integralDeduction}
          onCoins={(ticked) => tickCoins(() => ticked)}
        />
        <BillEntries groups={view?.billDetailJsonsGroupByDate} month={month} />
        {!!index.showRepayment && !isPast && (
          <Surface elevation={1} style={styles.card}>
            <BankInfo {...index} bankLogoWidth={60} bankLogoHeight={60} />
          </Surface>
        )}
        {!!index.showRepayment && !isPast && view && Object.keys(view).length > 0 && (
          <UploadArea month={month} open={!!view.uploadRepaymentAuthFlag} />
        )}
      </ScrollView>
    </>
  );
}

/** The bill on the page: the answer to the newest question. */
function useShownBill(bills: ShownBills) {
  // A ref, because every running `ask` must read the latest number after its wait, and raising it
  // needs no new render.
  const newest = useRef(0);
  const [{ shown, coming }, change] = useStateOf(bills, ({ bill }) => ({
    shown: bill,
    coming: undefined as string | undefined,
  }));

  const ask = async (month: string) => {
    // Each question takes the next number before it waits. If June is asked as 1 and May as 2, a
    // late June answer finds 1 against 2 and is dropped, whichever of them arrives first.
    const number = ++newest.current;
    // A bill that is there already is read anew beneath it.
    change((now) => ({ ...now, coming: month === now.shown.month ? undefined : month }));
    // The request layer has told the person what failed on its way; the bill on the page stays.
    const answer = await readBill(month).catch(() => undefined);
    if (number !== newest.current) return;
    // A failed or refused answer keeps the former bill but still clears `coming`; otherwise the
    // spinner would stay and the tab could not be pressed again.
    change((now) => ({
      shown: answer && !answer.isRefused ? answer.bill : now.shown,
      coming: undefined,
    }));
  };
  // `month` and `view` are spread from the bill on display, so they change together and a month
  // never stands over another month's entries.
  return { ...shown, coming, ask: (month: string) => void ask(month) };
}

interface MonthTabProps {
  label: string;
  selected: boolean;
  /** Its bill is on its way. */
  coming: boolean;
  onPress: () => void;
}

function MonthTab({ label, selected, coming, onPress }: MonthTabProps) {
  const { colors } = useTheme<MD3Theme>();
  // The border keeps its width and only loses its colour, so labels do not shift when the
  // selection moves.
  const borderBottomColor = selected ? colors.primary : "transparent";

  return (
    <Pressable
      accessibilityRole="tab"
      accessibilityState={{ selected }}
      aria-selected={selected}
      style={[styles.tab, { borderBottomColor }]}
      onPress={onPress}
    >
      <Text
        variant="titleSmall"
        style={[styles.centred, { color: selected ? colors.primary : colors.onSurfaceVariant }]}
      >
        {label}
      </Text>
      {coming && <ActivityIndicator size={14} style={styles.coming} />}
    </Pressable>
  );
}

/** Where the slip is handed in, for the bill that is shown. */
function UploadArea({ month, open }: { month: string; open: boolean }) {
  const { colors } = useTheme<MD3Theme>();

  // Only the open state has something to press. The closed one is a plain view of similar shape,
  // so the upload page cannot be reached from it.
  if (open) {
    return (
      <Button
        mode="contained"
        labelStyle={styles.label}
        onPress={() => navigate("BillRepaymentUpload", { month })}
      >
        {strings("bill_repayed_upload")}
      </Button>
    );
  }
  return (
    <View style={[styles.waiting, { backgroundColor: colors.surfaceDisabled }]}>
      <Text variant="labelLarge" style={[styles.centred, { color: colors.onSurfaceVariant }]}>
        {strings("bill_confirm_upload")}
      </Text>
    </View>
  );
}

/** What has been; the header's button opens and closes it. */
function Menu() {
  const navigation = useNavigation();
  const [visible, setVisible] = useState(false);

  // The button lives in the navigator's header, outside this component's own output, so it is
  // handed over in an effect. The toggle works from the current value and not from a captured one,
  // which is why `visible` need not be a dependency.
  useEffect(() => {
    const headerRight = () => (
      <Button compact onPress={() => setVisible((now) => !now)}>
        {message("RzpL6g")}
      </Button>
    );
    navigation.setOptions({ headerRight });
  }, [navigation]);

  return (
    <SheetMenu
      visible={visible}
      onClose={() => setVisible(false)}
      entries={[
        { label: strings("bill_history"), onPress: () => navigate("BillsHistoryPage") },
        { label: strings("withdraw_repay_title"), onPress: () => navigate("BillRepayMentPage") },
      ]}
    />
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, overflow: "hidden" },
  content: { padding: 16, gap: 16 },
  tabs: { flexDirection: "row" },
  tab: {
    flex: 1,
    minHeight: 44,
    alignItems: "center",
    justifyContent: "center",
    borderBottomWidth: 3,
  },
  coming: { position: "absolute", right: 8 },
  centred: { textAlign: "center" },
  card: { padding: 16, borderRadius: 12 },
  label: { marginHorizontal: 8 },
  waiting: { minHeight: 48, justifyContent: "center", paddingHorizontal: 16, borderRadius: 24 },
});
