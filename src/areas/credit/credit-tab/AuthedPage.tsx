/*
 * Draws the credit tab from data its parent has already read: a coloured panel on top, a card with
 * two halves overlapping it, then promotions, dialogs and the card lottery. The page itself adds
 * just the limit campaign and the choice of which dialog is open. Two gates decide about cash
 * draws, `showWithdraw` for the member and `showWithdrawBtn` from the parent, and both must be
 * open. The parts below know nothing of these gates: a button or a press exists there just when
 * its handler is passed in.
 */
import {
  Button,
  getPositiveValue,
  message,
  navigate,
  Separateamount,
  showWithdraw,
} from "lib-native";
import type { CurrentUser } from "lib-native";
import { useState } from "react";
import { Pressable, StyleSheet, View } from "react-native";
import { Text, useTheme, type MD3Theme } from "react-native-paper";

import { useGround } from "../../../components/useGround";
import { billMonthName } from "../../account/mine/billMonthName";
import { usePanelColor } from "../../account/mine/Panel";
import { useAccountLimitInfo, useHasDoubleLimit } from "../account-limit/accountLimits";
import type { CreditInfo } from "../creditQueries";
import { PromotePage } from "./banners";
import { CardLottery } from "./CardLottery";
import { DoubleLimitDialog } from "./DoubleLimitDialog";
import { PointMessageDialog } from "./PointMessageDialog";

interface AuthedProps {
  hasNewUserWithdrawal: boolean;
  /** Whether cash draws are offered. */
  showWithdrawBtn: boolean;
  /**
   * Not optional, so the parent must have the credit data before it renders this page. Its
   * `userId` also goes to the limit query.
   */
  lumoraData: CreditInfo;
  /** The score instead of the limit. */
  showCreditScore: boolean;
  currentUser: CurrentUser;
}

/** The credit tab of a verified member: what is left, how it is rated, and the ways to spend it. */
export function AuthedPage(props: AuthedProps) {
  const { hasNewUserWithdrawal, showWithdrawBtn, lumoraData, showCreditScore, currentUser } = props;
  // Undefined until an answer is there. The campaign line and the doubling button stay out until
  // then, while the rest of the page draws without waiting.
  const limit = useAccountLimitInfo(lumoraData.userId).data?.payload;
  // One value for both dialogs, so they can't be open together; undefined means neither.
  const [dialog, setDialog] = useState<"point" | "email">();
  const credit = showWithdraw(currentUser);
  // `credit` alone is enough for the promotions. With `credit` true and the flag false, the member
  // still sees `PromotePage`, but no draw button, and the summary card shows the whole limit
  // instead of the draw bills.
  const draws = showWithdrawBtn && credit;
  const close = () => setDialog(undefined);

  return (
    <View style={styles.page}>
      <TopPanel>
        {showCreditScore ? (
          <ScoreFace info={lumoraData} />
        ) : (
          <LimitFace
            info={lumoraData}
            campaign={!!limit?.showActive}
            onDraw={
              draws
                ? () => {
                    // A point message comes first, in its own dialog; the page for drawing opens
                    // directly only without one. An empty message counts as none.
                    if (lumoraData.pointMessage) setDialog("point");
                    else navigate("WithWithdrewPage");
                  }
                : undefined
            }
            onDouble={draws && limit?.showActive ? () => setDialog("email") : undefined}
          />
        )}
      </TopPanel>
      <SummaryCard info={lumoraData} draws={draws} />
      {credit && <PromotePage hasNewUserWithdrawal={hasNewUserWithdrawal} />}
      <PointMessageDialog info={lumoraData} visible={dialog === "point"} onClose={close} />
      <DoubleLimitDialog email={limit?.email} visible={dialog === "email"} onClose={close} />
      <CardLottery />
    </View>
  );
}

function TopPanel({ children }: { children: React.ReactNode }) {
  // `useGround` is a hook called inline. It runs on each render, and putting it behind a condition
  // would break the order of hooks.
  return <View style={[styles.top, { backgroundColor: useGround() }]}>{children}</View>;
}

function WhiteLink({ text, onPress }: { text: string; onPress: () => void }) {
  return (
    <Pressable accessibilityRole="link" style={styles.link} onPress={onPress}>
      <Text style={[styles.white, styles.underlined]}>{text}</Text>
    </Pressable>
  );
}

/**
 * Takes no handlers: while the score is shown, the panel offers neither drawing nor doubling. The
 * summary card below stays the same.
 */
function ScoreFace({ info }: { info: CreditInfo }) {
  return (
    <>
      <Text variant="displayLarge" style={[styles.white, styles.bold]}>
        {info.creditShowScore}
      </Text>
      <WhiteLink text={message("OJaEbK")} onPress={() => navigate("Help", { id: "502" })} />
      <Text style={styles.white}>
        {message("LCEOUl")}:{info.creditUpdateDate}
      </Text>
    </>
  );
}

interface LimitFaceProps {
  info: CreditInfo;
  /** The campaign that doubles limits is open to the member. */
  campaign: boolean;
  /**
   * Missing when the member may not draw; the button then disappears rather than being greyed out.
   */
  onDraw?: () => void;
  /**
   * Needs the right to draw as well as the campaign. So `campaign` can be true while this is
   * missing, and the campaign line then stands without its button.
   */
  onDouble?: () => void;
}

/**
 * The balance in the panel and the whole limit in the summary card take the same two steps, so
 * both are written alike.
 */
const shown = (amount?: number) => Separateamount(getPositiveValue(amount));

function LimitFace({ info, campaign, onDraw, onDouble }: LimitFaceProps) {
  // The strict comparison keeps the line about the doubled limit out while no answer is there.
  const doubled = useHasDoubleLimit().data?.payload === true;

  return (
    <>
      <Text variant="bodyLarge" style={styles.white}>
        {message("hgY6eC")}(฿)
      </Text>
      <WhiteLink text={message("YRaMtR")} onPress={() => navigate("AccountLimitRecord")} />
      <Text
        variant="displayMedium"
        numberOfLines={1}
        adjustsFontSizeToFit
        style={[styles.white, styles.bold]}
      >
        {shown(info.amountBalance)}
      </Text>
      {doubled && <Text style={styles.white}>{message("Z0VF8K")}</Text>}
      <View style={styles.buttons}>
        {onDraw && <LightButton text={message("QiBZNu")} onPress={onDraw} />}
        {onDouble && <LightButton text={message("nrgsj3")} onPress={onDouble} />}
      </View>
      {campaign && (
        <Text variant="bodySmall" style={styles.white}>
          {message("zv6fNJ")}
        </Text>
      )}
    </>
  );
}

/** Stands out from the app's colour in both schemes. */
const LightButton = ({ text, onPress }: { text: string; onPress: () => void }) => (
  <Button
    mode="contained"
    buttonColor="#FFDF9B"
    textColor="#3F2E00"
    contentStyle={styles.button}
    onPress={onPress}
  >
    {text}
  </Button>
);

/** Draw bills, or the whole limit for who cannot draw, beside the bills of the shop. */
function SummaryCard({ info, draws }: { info: CreditInfo; draws: boolean }) {
  const { colors } = useTheme<MD3Theme>();

  return (
    <View style={[styles.summary, { backgroundColor: usePanelColor() }]}>
      {draws ? (
        <Half
          title={message("NA5tg5")}
          text={message("qKMN8s")}
          onPress={() => navigate("WithRepaymentPage")}
        />
      ) : (
        <Half title={`${message("gFaXk3")}(฿)`} amount={shown(info.amountLimit)} />
      )}
      <View style={[styles.rule, { backgroundColor: colors.outlineVariant }]} />
      <Half
        title={message("3CgRF4")}
        text={`${message("632Vga")}${billMonthName(info.currentMonthName)}`}
        disabled={info.everBillMonth !== true}
        onPress={() => navigate("BillList")}
      />
    </View>
  );
}

interface HalfProps {
  title: string;
  text?: string;
  /**
   * Only undefined leaves the line out. A plain truth test would also drop a limit of 0.
   */
  amount?: number | string;
  disabled?: boolean;
  /**
   * Without it the half is plain information, with no button role and no reaction to a press, as
   * for the whole limit of a member who cannot draw.
   */
  onPress?: () => void;
}

function Half({ title, text, amount, disabled = false, onPress }: HalfProps) {
  const { colors } = useTheme<MD3Theme>();

  return (
    <Pressable
      accessibilityRole={onPress && "button"}
      accessibilityState={{ disabled }}
      disabled={disabled || !onPress}
      style={({ pressed }) => [styles.half, pressed && styles.pressed]}
      onPress={onPress}
    >
      <Text variant="titleSmall" style={styles.center}>
        {title}
      </Text>
      {amount !== undefined && (
        <Text variant="titleLarge" style={{ color: colors.primary }}>
          {amount}
        </Text>
      )}
      {text !== undefined && (
        <Text variant="bodySmall" style={[styles.center, { color: colors.onSurfaceVariant }]}>
          {text}
        </Text>
      )}
    </Pressable>
  );
}

/**
 * How far the summary card reaches up into the panel. The panel adds it to its lower padding, 24 +
 * 32 = 56, and the card moves up by the same 32, which leaves 24 free below the panel's last line.
 * Both styles must use this one value, or the card covers text or drifts away.
 */
const overlap = 32;

const styles = StyleSheet.create({
  page: { paddingBottom: 24 },
  top: {
    alignItems: "center",
    gap: 8,
    paddingTop: 24,
    paddingBottom: 24 + overlap,
    paddingHorizontal: 16,
    borderBottomLeftRadius: 24,
    borderBottomRightRadius: 24,
  },
  white: { color: "#FFFFFF", textAlign: "center" },
  bold: { fontWeight: "700" },
  underlined: { textDecorationLine: "underline" },
  link: { minHeight: 44, justifyContent: "center", paddingHorizontal: 12 },
  buttons: {
    flexDirection: "row",
    flexWrap: "wrap",
    justifyContent: "center",
    gap: 12,
    minHeight: 24,
    marginTop: 8,
  },
  button: { paddingHorizontal: 12 },
  summary: {
    flexDirection: "row",
    alignItems: "stretch",
    marginTop: -overlap,
    marginHorizontal: 16,
    marginBottom: 8,
    borderRadius: 12,
    boxShadow: "0 2px 8px rgba(54, 48, 36, 0.12)",
  },
  half: {
    flex: 1,
    minHeight: 84,
    alignItems: "center",
    justifyContent: "center",
    gap: 4,
    padding: 12,
  },
  pressed: { opacity: 0.6 },
  center: { textAlign: "center" },
  rule: { width: StyleSheet.hairlineWidth, marginVertical: 16 },
});
