import { useNavigation } from "@react-navigation/native";
import { FloatServiceButtons, message, navigate, strings } from "lib-native";
import { useEffect, useRef, useState } from "react";
import { Pressable, ScrollView, StyleSheet, View } from "react-native";
import { Button, Surface, Text, useTheme, type MD3Theme } from "react-native-paper";
import { connect, type ConnectedProps } from "react-redux";

import { Loading, useBottomInset } from "../../../components";
import { BankInfo } from "../../../components/BankInfo";
import { Marquee } from "../../../components/Marquee";
import { useVisitData } from "../../../visit/useVisitData";
import { SheetMenu } from "../SheetMenu";
import { BillEntries } from "./BillEntries";
import { shortMonthName } from "./billMonths";
import type { BillIndexInfo, ShownBill } from "./billRecords";
import { BillSummary } from "./BillSummary";
import { billActions, useBillAfterProof } from "./refreshBills";

const bound = connect(null, billActions);
type Actions = ConnectedProps<typeof bound>;

interface BillListProps extends Actions {
  route: { params?: { month?: string } };
}

/** What is owed for goods on instalments: the bill of this month and the next, or one of the past. */
export default bound(function BillList({ route, ...actions }: BillListProps) {
  const { colors } = useTheme<MD3Theme>();
  const pastMonth = route.params?.month || undefined;
  const loads = useRef(0);
  const { data, failed, retry } = useVisitData(async () => {
    const index = pastMonth
      ? { showRepayment: true }
      : ((await actions.billIndex()).payload ?? undefined);
    if (!index) return undefined;
    const month = pastMonth ?? index.defaultMonth ?? "";
    const { payload: view } = await actions.billView({ month });
    return { number: ++loads.current, index, bill: { month, view } };
  });
  useBillAfterProof((bill) => {
    if (!bill && !pastMonth) retry();
  });

  return (
    <View style={[styles.page, { backgroundColor: colors.background }]}>
      {data ? (
        <Bills
          key={data.number}
          index={data.index}
          first={data.bill}
          isPast={!!pastMonth}
          loadView={actions.billView}
        />
      ) : (
        <Loading onRetry={failed ? retry : undefined} />
      )}
      <FloatServiceButtons />
      <Menu />
    </View>
  );
});

interface BillsProps {
  index: BillIndexInfo;
  first: ShownBill;
  isPast: boolean;
  loadView: Actions["billView"];
}

type Tab = "defaultMonth" | "nextMonth";

function Bills({ index, first, isPast, loadView }: BillsProps) {
  // Room to scroll the account's copy button away from the floating buttons.
  const paddingBottom = useBottomInset() + 88;
  const [monthStatus, setMonthStatus] = useState<Tab>("defaultMonth");
  const [integralDeduction, setIntegralDeduction] = useState(false);
  const [{ month, view }, ask] = useShownBill(first, isPast, loadView);

  const monthClick = (tab: Tab) => {
    if (tab === monthStatus) return;
    setMonthStatus(tab);
    ask(index[tab] ?? "");
  };

  return (
    <>
      {!!index.marqueeContent && <Marquee text={index.marqueeContent} />}
      <ScrollView contentContainerStyle={[styles.content, { paddingBottom }]}>
        {/* A past month stands alone, and nothing is transferred for it any more. */}
        {!isPast && (
          <View accessibilityRole="tablist" style={styles.tabs}>
            <MonthTab
              label={`${strings("bill_plan_monthrepay")}${shortMonthName(index.defaultMonth)}`}
              selected={monthStatus === "defaultMonth"}
              onPress={() => monthClick("defaultMonth")}
            />
            <MonthTab
              label={`${strings("bill_delayrepay")}${shortMonthName(index.nextMonth)}`}
              selected={monthStatus === "nextMonth"}
              onPress={() => monthClick("nextMonth")}
            />
          </View>
        )}
        <BillSummary
          view={view ?? {}}
          // What coins can pay is told once, with the first bill.
          coins={first.view?.pointsAmount}
          integralDeduction={integralDeduction}
          onCoins={setIntegralDeduction}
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

/**
 * The bill on the page: the answer to its newest question, or, for the current bills, what a slip
 * has made of them.
 */
function useShownBill(first: ShownBill, isPast: boolean, loadView: Actions["billView"]) {
  const newest = useRef(0);
  const [shown, setShown] = useState(first);
  useBillAfterProof((bill) => {
    if (isPast || !bill) return;
    newest.current++;
    setShown(bill);
  });

  const ask = async (month: string) => {
    const number = ++newest.current;
    const { payload: view } = await loadView({ month });
    if (number === newest.current) setShown({ month, view });
  };

  // The request layer has told the person what failed on its way; the bill on the page stays.
  return [shown, (month: string) => void ask(month).catch(() => undefined)] as const;
}

interface MonthTabProps {
  label: string;
  selected: boolean;
  onPress: () => void;
}

function MonthTab({ label, selected, onPress }: MonthTabProps) {
  const { colors } = useTheme<MD3Theme>();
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
    </Pressable>
  );
}

/** Where the slip is handed in, for the bill that is shown. */
function UploadArea({ month, open }: { month: string; open: boolean }) {
  const { colors } = useTheme<MD3Theme>();

  if (open) {
    return (
      <Button
        mode="contained"
        contentStyle={styles.button}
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
  centred: { textAlign: "center" },
  card: { padding: 16, borderRadius: 12 },
  button: { minHeight: 48 },
  label: { marginHorizontal: 8 },
  waiting: { minHeight: 48, justifyContent: "center", paddingHorizontal: 16, borderRadius: 24 },
});
