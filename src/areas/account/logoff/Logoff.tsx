/*
 * Takes a member through the deletion of the account: first what stands in the way, then the
 * reasons, then one or two questions in a dialog, the last of which sends the application. A
 * member who chooses the gifts goes to a third step instead. One component holds the step, the
 * reasons and the open question, while the parts it draws only report what was pressed. The
 * questions come as plain data from retentionFor or lastWarning, and ask turns them into words and
 * actions. Both writes end with the same timer, which leads back to the account page.
 */
import {
  addToast,
  coinRecords,
  dropToasts,
  FormScroll,
  message,
  navigate,
  openTab,
  refreshCoins,
  showWithdraw,
  strings,
  TryAgain,
  useCurrentUserLogin,
  useVisitData,
  useWrite,
  type Records,
} from "lib-native";
import { useState } from "react";
import { StyleSheet } from "react-native";
import { useTheme, type MD3Theme } from "react-native-paper";
import { SafeAreaView } from "react-native-safe-area-context";

import { flushMemberFreeCoupons, freeCouponRecords } from "../../campaigns/freeCoupons";
import { cardRecords, flushCardList } from "../../credit/cards/cardQueries";
import { getLogoffInfo, logoffWithSource, receiveBenefit } from "../logoff";
import { Benefits } from "./Benefits";
import { benefitText } from "./benefitText";
import type { LogoffInfo } from "./logoffInfo";
import { LogoffDialog, type LogoffQuestion } from "./LogoffDialog";
import { Obstacles } from "./Obstacles";
import { noReasons, Reasons } from "./Reasons";
import { lastWarning, retentionFor, type Retention } from "./retention";
import { useReturnTimer } from "./useReturnTimer";

/** Where each kind of gift ends up. */
const giftRecords = (type: string): Records =>
  type === "CARD" ? cardRecords : type === "VELKO" ? coinRecords : freeCouponRecords;

/** Another member begins at the first step, with answers of their own. */
export default function LogoffScreen() {
  // The id is the React key, so another id mounts a new Logoff with fresh state. Until the record
  // has come the key is the text "undefined", so its arrival starts the page anew as well.
  const id = useCurrentUserLogin().data?.payload?.id;
  return <Logoff key={String(id)} />;
}

/** Applies for the deletion of the account, with reasons to stay on the way. */
function Logoff() {
  const { colors } = useTheme<MD3Theme>();
  const user = useCurrentUserLogin().data?.payload;
  const isCredit = showWithdraw(user);
  const [step, setStep] = useState<"ONE" | "TWO" | "THREE">("ONE");
  const [reasons, setReasons] = useState(noReasons);
  const [dialog, setDialog] = useState<LogoffQuestion>();
  const returning = useReturnTimer();
  const { data, failed, retry, refresh } = useVisitData(
    async () => (await getLogoffInfo<LogoffInfo>()).payload ?? undefined,
  );
  // While nothing has loaded, or the payload was null, this is empty. Obstacles then takes
  // canLogoff as false and keeps the button that goes on disabled.
  const info = data ?? {};

  const closeDialog = () => setDialog(undefined);

  // Stopping first keeps a waiting timer from navigating again after the member has gone by hand.
  // When the timer itself calls this, there is nothing left to stop.
  const toMine = () => {
    returning.stop();
    navigate("Root", { screen: "Mine" });
  };
  const timerGoHome = () => returning.start(toMine, 5000);
  const goBusiness = () => {
    returning.stop();
    closeDialog();
    openTab("Lumora", user);
  };
  const gotoFreePresent = () => {
    closeDialog();
    navigate("ZeroYuanPurchase");
  };

  const [logoffExecute, applying] = useWrite("deletion of the account", () => ({
    send: async () => {
      // There is no catch, so a failure still reaches useWrite; the dialog closes either way, and
      // only once the request has ended.
      try {
        return await logoffWithSource({ ...reasons, logoffSource: "LUMORA" });
      } finally {
        closeDialog();
      }
    },
    changes: refresh,
    // This page tells it at its first step, which is read at each visit.
    records: { title: () => strings("log_off"), forget: () => undefined },
    spent: () => setReasons(noReasons),
    done: () => message("4jAkuP"),
    // The notice stays in view for two seconds before the page changes. The timer starts only if
    // this page still has the focus.
    next: () => {
      addToast(message("4jAkuP"));
      returning.start(toMine, 2000);
    },
  }));

  const getReceiveBenefit = () => {
    closeDialog();
    setStep("THREE");
  };

  // The Record type asks for an action for each value of cancelled, so a new value there does not
  // compile until it has one here.
  const cancelled: Record<Retention["cancelled"], () => void> = {
    freeProduct: gotoFreePresent,
    credit: goBusiness,
    mine: toMine,
    benefits: getReceiveBenefit,
  };
  // An answer of "ask" leads to lastWarning, whose own answer is "apply", so there are two
  // questions at most. An unverified member gets the offer and then the warning; a verified one
  // with credit features applies from the first question. confirmHandle is declared further down,
  // which works because it is read only when ask runs.
  const ask = ({ text, confirm, confirmed, cancel, ...retention }: Retention) =>
    setDialog({
      text,
      confirmText: message(confirm),
      cancelText: message(cancel),
      confirm: confirmed === "apply" ? () => void logoffExecute() : confirmHandle,
      cancel: cancelled[retention.cancelled],
    });
  const confirmHandle = () => ask(lastWarning());
  const logoffUserProcess = () => ask(retentionFor(info, isCredit) ?? lastWarning());

  const checkReasonOption = () => {
    // One ticked box is enough, and so is any text that is not empty: " " counts, "" does not.
    if (Object.values(reasons).some(Boolean)) logoffUserProcess();
    else addToast(message("UJl6zG"));
  };

  const [onReceiveBenefitPress, receiving] = useWrite("gift for staying", (type: string) => ({
    send: () => receiveBenefit({ type }),
    // All three are refreshed whatever the type of the gift.
    changes: () => Promise.all([refreshCoins(), flushMemberFreeCoupons(), flushCardList()]),
    records: giftRecords(type),
    spent: () => undefined,
    done: () => benefitText(type),
    next: (reply) => {
      if (reply.payload === null) addToast(reply.message);
      setDialog({
        text: benefitText(type),
        confirmText: message("DRPWzU"),
        cancelText: message("JyXPBx"),
        confirm: toMine,
        cancel: goBusiness,
      });
      // Both answers stop this timer. A tap outside only closes the dialog, so the member is still
      // led to the account after five seconds.
      timerGoHome();
    },
  }));

  return (
    <SafeAreaView edges={["bottom"]} style={[styles.page, { backgroundColor: colors.background }]}>
      <FormScroll contentContainerStyle={styles.content}>
        {step === "ONE" && failed && <TryAgain onPress={retry} />}
        {step === "ONE" && (
          <Obstacles
            info={info}
            isCredit={isCredit}
            onBack={toMine}
            onNext={() => setStep("TWO")}
          />
        )}
        {step === "TWO" && (
          <Reasons
            reasons={reasons}
            isCredit={isCredit}
            waits={applying}
            onChange={(part) => {
              // On a small phone the notice lies over the button that goes on.
              dropToasts(message("UJl6zG"));
              // A tick and a typed text can both arrive before the next render. Merging into the
              // latest state keeps the two, where spreading reasons would lose the first.
              setReasons((all) => ({ ...all, ...part }));
            }}
            onCancel={toMine}
            onDelete={checkReasonOption}
          />
        )}
        {step === "THREE" && (
          <Benefits waits={receiving} onReceive={(type) => void onReceiveBenefitPress(type)} />
        )}
      </FormScroll>
      <LogoffDialog question={dialog} loading={applying} onClose={closeDialog} />
    </SafeAreaView>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  content: { flexGrow: 1, padding: 16, gap: 16 },
});
