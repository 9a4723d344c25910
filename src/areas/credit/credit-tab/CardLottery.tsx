import { useIsFocused } from "@react-navigation/native";
import {
  addToast,
  keyValueStore,
  message,
  navigate,
  Spinner,
  strings,
  useThisVisit,
  useWrite,
  type MessageId,
} from "lib-native";
import { useEffect, useEffectEvent, useState } from "react";
import { StyleSheet, View } from "react-native";
import { Text } from "react-native-paper";

import { UnderWay } from "../../../components/UnderWay";
import { today } from "../../campaigns/onceADay";
import {
  cardRecords,
  discountCardApply,
  flushCardList,
  flushDiscountCardItem,
} from "../cards/cardQueries";
import {
  checkCardLotteryStatusKey,
  flushCardLotteryStatus,
  forgetCardLotteryStatus,
  receiveActiveCard,
  useCardLotteryStatus,
  type CardLotteryStatus,
} from "../creditQueries";
import { CreditDialog } from "./CreditDialog";

const nothingWon: CardLotteryStatus = {};

const outcomes = new Map<string | undefined, { text: MessageId; action: MessageId }>([
  ["CARD_RECEIVE", { text: "Xs49Go", action: "oUf7sF" }],
  ["CARD_DISCOUNT_BUY", { text: "Y/HgJC", action: "q1p2tz" }],
]);

const prizeOf = (status?: CardLotteryStatus | null) => [
  status?.lotteryResult,
  status?.discountPrice,
];

const mode = "contained" as const;

const note = (day: string) =>
  keyValueStore.setItem(checkCardLotteryStatusKey, day).catch(() => undefined);

/** Lets a member who has drawn cash today find out which member card that has won. */
export function CardLottery() {
  const query = useCardLotteryStatus();
  const { terms, isSameNow } = useThisVisit(query, prizeOf);
  const status = terms ?? nothingWon;
  const [dialog, setDialog] = useState<"offer" | "result">();
  const [drawing, setDrawing] = useDrawing(status);
  const close = () => setDialog(undefined);
  const [take, taking] = useTake(status, isSameNow);
  // A refusal tells nothing about cards, and must not use up the note.
  useOffer(terms && query.data?.code === 0 && !taking ? query.dataUpdatedAt : 0, () => {
    if (status.lotteryActive && status.lotteryDialog) setDialog("offer");
  });

  const draw = () => {
    setDrawing();
    setDialog("result");
  };
  const process = () => {
    close();
    void take();
  };
  const won = outcomes.get(status.lotteryResult);
  const cancel = { text: message("jxD+iQ"), press: close };

  return (
    <>
      <CreditDialog
        visible={dialog === "offer"}
        onClose={close}
        buttons={[cancel, { text: message("hon9+o"), press: draw, mode }]}
      >
        <Text variant="bodyMedium">{message("eQ2X97")}</Text>
      </CreditDialog>
      <CreditDialog
        visible={dialog === "result"}
        onClose={close}
        buttons={
          drawing
            ? []
            : [cancel, ...(won ? [{ text: message(won.action), press: process, mode }] : [])]
        }
      >
        {drawing ? (
          <View style={styles.drawing}>
            <Spinner size="large" />
            <Text>...</Text>
            <Text variant="bodyMedium">{message("oQM8AY")}</Text>
          </View>
        ) : (
          <Text variant="bodyMedium">
            {won && message(won.text, { 0: status.discountPrice ?? "" })}
          </Text>
        )}
      </CreditDialog>
      <UnderWay visible={taking} />
    </>
  );
}

/**
 * Offers once for each day that the end of a draw has noted. It may have noted it after the status
 * had come, which then does not change any more: so each visit of the tab looks, too.
 */
function useOffer(arrival: number, offer: () => void): void {
  const focused = useIsFocused();

  const look = useEffectEvent(async () => {
    if ((await keyValueStore.getItem(checkCardLotteryStatusKey)) !== today()) return;
    await note("");
    offer();
  });
  useEffect(() => {
    if (focused && arrival) look().catch(() => undefined);
  }, [focused, arrival]);
}

/** The draw takes three seconds, and ends at once when there is something else to draw. */
function useDrawing(status: CardLotteryStatus): [drawing: boolean, start: () => void] {
  const [drawn, setDrawn] = useState<CardLotteryStatus>();

  useEffect(() => {
    if (!drawn) return undefined;
    const timer = setTimeout(() => setDrawn(undefined), 3000);
    return () => clearTimeout(timer);
  }, [drawn]);

  return [drawn === status, () => setDrawn(status)];
}

/**
 * Takes the card that was won, or opens the order of one at the special price. Until the server has given
 * or refused it, the day stays noted, and the tab offers the card again.
 */
function useTake({ lotteryResult }: CardLotteryStatus, isSameNow: () => Promise<boolean>) {
  const special = lotteryResult === "CARD_DISCOUNT_BUY";

  return useWrite("card that was won", () => ({
    prepare: async () => {
      await note(today());
      return isSameNow();
    },
    send: special ? discountCardApply : receiveActiveCard,
    changes: () =>
      Promise.all([flushCardLotteryStatus(), flushCardList(), flushDiscountCardItem()]),
    records: {
      title: cardRecords.title,
      forget: () => Promise.all([cardRecords.forget(), forgetCardLotteryStatus()]),
    },
    spent: () => note(""),
    done: () => (special ? strings("order_result_title") : message("jTlrxI")),
    next: special ? () => navigate("CardListPage") : undefined,
    refused: async ({ code, message: refusal }) => {
      if (code === -2) return;
      await note("");
      if (refusal) addToast(refusal);
    },
  }));
}

const styles = StyleSheet.create({
  drawing: { alignItems: "center", gap: 8 },
});
