/*
 * Offers a free card on a page of three pictures, the middle one being the button.
 * useReceiveStatus asks for the member's status; the value itself arrives through the redux store,
 * while the hook tracks whether an answer came and for whom. A tap then explains a refusal, picks
 * the card up, or asks for the status again. After a pick-up the status is loaded anew together
 * with the card list.
 */
import {
  message,
  navigate,
  openTab,
  useCurrentUserLogin,
  useOnePress,
  useQuestion,
  useRetry,
  useWrite,
  type MessageId,
} from "lib-native";
import { useEffect, useEffectEvent, useRef, useState } from "react";
import { Image, Pressable, ScrollView, StyleSheet } from "react-native";
import { connect, type ConnectedProps } from "react-redux";

import { creditPictures } from "../../../../assets/credit";
import { getHeightDp, Loading, useBottomInset } from "../../../components";
import { UnderWay } from "../../../components/UnderWay";
import { cardReceive, cardReceiveStatus } from "../../../store/actions/card";
import type { CardReceiveStatus } from "../../../store/cardRecords";
import type { LegacyState } from "../../../store/legacyStore";
import { useVerification } from "../verification/useVerification";
import { cardRecords, flushCardList } from "./cardQueries";

const bound = connect(({ card }: LegacyState) => ({ receiveStatus: card.receiveStatus }), {
  cardReceiveStatus,
  cardReceive,
});

/**
 * Both are message ids, not finished words; tell translates them when the dialog is opened.
 */
interface Answer {
  text: MessageId;
  confirm: MessageId;
  /** Where the confirm button leads; the credit tab, where nothing is said. */
  leads?: "login" | "verification";
}

/** Why there is no card for the member now. */
const refusals: Partial<Record<CardReceiveStatus, Answer>> = {
  NO_LOGIN: { text: "uam2u6", confirm: "ugBqfR", leads: "login" },
  NO_AUTH: { text: "ZSK8Bl", confirm: "r1pkA/", leads: "verification" },
  RECEIVED: { text: "YcEEXN", confirm: "HpVNcx" },
  INELIGIBLE: { text: "ng+AIR", confirm: "HpVNcx" },
};

/** A page of pictures; a tap on the middle one gets the member a free card, or says why not. */
export default bound(function Card(props: ConnectedProps<typeof bound>) {
  const user = useCurrentUserLogin().data?.payload;
  const [verify, waits] = useVerification();
  const bottom = useBottomInset();
  const { loaded, known, load, retry } = useReceiveStatus(props.cardReceiveStatus, user?.id);
  // The store may still hold the status of whoever was here before. If the last answer was for no
  // user and user 7 has since logged in, this is null until the answer for 7 arrives, and a tap
  // asks again instead of using the old status.
  const receiveStatus = known ? props.receiveStatus : null;
  const [ask, dialog] = useQuestion();

  const tell = ({ text, confirm, leads }: Answer) =>
    ask({
      text: message(text),
      answers: [
        { text: message("jxD+iQ") },
        {
          text: message(confirm),
          // Only the confirm button acts; the first answer has no act.
          act: () => {
            if (leads === "login") navigate("Login");
            else if (leads === "verification") verify();
            else openTab("Lumora", user);
          },
        },
      ],
    });

  const [pickUp, pickingUp] = useWrite("free card", () => ({
    send: () => props.cardReceive({ source: "PICKUP" }),
    // load never rejects when the status request does, so a failed status does not by itself make
    // this Promise.all fail.
    changes: () => Promise.all([load(), flushCardList()]),
    records: cardRecords,
    spent: () => undefined,
    done: () => message("jTlrxI"),
    next: () => tell({ text: receiveStatus === "READY" ? "J7b3lO" : "O/1BOY", confirm: "HpVNcx" }),
  }));
  const [askAgain, askingAgain] = useOnePress(load);
  // While either request runs, the picture has no press handler and the overlay is up.
  const busy = pickingUp || askingAgain;

  const receive = () => {
    // Stays falsy for null and for statuses without an entry in refusals. Those that are not READY
    // or READY_NEW either end in askAgain, so an unknown status leads to a new question and never
    // to a pick-up.
    const refusal = receiveStatus && refusals[receiveStatus];
    if (refusal) tell(refusal);
    else if (receiveStatus === "READY" || receiveStatus === "READY_NEW") void pickUp();
    else void askAgain();
  };

  // Covers only the time before the first answer. Later failures and a change of user leave the
  // page standing.
  if (!loaded) return <Loading onRetry={retry} />;
  return (
    <>
      <UnderWay visible={busy || waits} />
      <ScrollView
        showsVerticalScrollIndicator={false}
        style={styles.page}
        contentContainerStyle={{ paddingBottom: bottom }}
      >
        <Image source={creditPictures.loyalty_new_1_1} style={picture(413)} />
        <Pressable
          accessibilityRole="button"
          accessibilityLabel={message("oUf7sF")}
          aria-busy={busy}
          onPress={busy ? undefined : receive}
        >
          <Image source={creditPictures.loyalty_new_1_2} style={picture(531)} />
        </Pressable>
        <Image source={creditPictures.loyalty_new_1_3} style={picture(403)} />
      </ScrollView>
      {dialog}
    </>
  );
});

/** Asks when the page opens, and again for whoever has logged in meanwhile. */
function useReceiveStatus(ask: () => Promise<unknown>, userId?: number | string) {
  // Number of the latest request. If request 1 fails after request 2 has started, 1 is no longer 2
  // and the failure is ignored. A late success is not dropped: it records its own userId, so an
  // answer for a former user makes known false.
  const newest = useRef(0);
  /** Whom the last answer was about. */
  const [answered, setAnswered] = useState<{ userId?: number | string }>();
  const [failed, setFailed] = useState(false);

  const load = () => {
    const number = ++newest.current;
    // The request layer has told the person what failed on its way.
    const fail = () => {
      if (number === newest.current) setFailed(true);
    };
    // Handing fail over as the second argument turns a rejection into a normal end, so callers can
    // await or ignore load without catching.
    return ask().then(() => setAnswered({ userId }), fail);
  };
  const retry = useRetry({
    data: answered,
    isError: failed,
    // The failure is cleared before asking, so that the page is not shown as failed while the new
    // request runs.
    refetch: () => {
      setFailed(false);
      void load();
    },
  });

  // Lets the effect call the latest load, with the current userId in it, without listing load as a
  // dependency; load is new at every render and would start a request each time.
  const start = useEffectEvent(load);
  useEffect(() => void start(), [userId]);

  // loaded has to be checked first: before any answer, known is already true for a visitor without
  // an id, because both sides are undefined.
  return {
    loaded: !!answered,
    known: answered?.userId === userId,
    load,
    retry,
  };
}

/** As wide as the window; the design is 750 wide. */
const picture = (height: number) => ({ width: "100%", height: getHeightDp(height, 750) }) as const;

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: "#785A00" },
});
