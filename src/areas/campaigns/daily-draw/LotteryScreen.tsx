/*
 * Runs the daily draw from the terms to the result. Lottery waits until the terms are known, and
 * Board then shows them with the balance. A press asks for fresh terms and, if needed, the
 * balance, then puts a question; confirming it starts useDraw, which drives the light on the board
 * and the result window. The question holds the payment, so the draw starts with what the member
 * read.
 */
import { useNavigation } from "@react-navigation/native";
import {
  addToast,
  Button,
  LoadingPage,
  message,
  navigate,
  QuestionDialog,
  refreshCoins,
  RequireLogin,
  useBackOrNewDay,
  useCurrentUserLogin,
  useOpenQuestion,
  useThisVisit,
  useVelkoBalance,
} from "lib-native";
import { useState } from "react";
import { Image, ScrollView, StyleSheet } from "react-native";
import { Text } from "react-native-paper";

import { campaignsPictures } from "../../../../assets/campaigns";
import { useBottomInset } from "../../../components";
import { canDraw, drawKindLine, questionOf, statusLine, type DrawQuestion } from "./drawTerms";
import { DrawResult } from "./DrawResult";
import { clearLotteryInfo, useLotteryInfo, type LotteryInfo } from "./lottery";
import { PrizeBoard } from "./PrizeBoard";
import { Rules } from "./Rules";
import { useDraw } from "./useDraw";

/** The daily draw: ten prizes on a board, one of them at each try. */
export default function LotteryScreen() {
  // Used as the key below: another member gets a newly mounted Lottery, without the question or
  // the draw of the one before.
  const memberId = useCurrentUserLogin().data?.payload?.id;

  return (
    <RequireLogin>
      <Lottery key={memberId} />
    </RequireLogin>
  );
}

function Lottery() {
  const { terms, onRetry, askNow, asking } = useThisVisit(useLotteryInfo());

  // Nobody pays for a draw while it is not known whether they have a free one.
  if (terms === undefined) return <LoadingPage onRetry={onRetry} />;
  // null differs from undefined here: the terms are known but empty, and the board gets an empty
  // object.
  return <Board info={terms ?? {}} askNow={askNow} isAsking={asking} />;
}

interface BoardProps {
  info: LotteryInfo;
  /**
   * Resolves to undefined when no answer can be relied on, which ends the press; null is an answer
   * without terms.
   */
  askNow: () => Promise<LotteryInfo | null | undefined>;
  isAsking: boolean;
}

function Board({ info, askNow, isAsking }: BoardProps) {
  const bottom = useBottomInset();
  const navigation = useNavigation();
  const coins = useVelkoBalance();
  const { askNow: askCoins, asking: isAskingCoins } = useThisVisit(coins);
  const balance = coins.data?.payload?.pointBalance ?? "0";
  const draw = useDraw();
  /** A draw shows in the balance only once its result has been seen. */
  const [before, setBefore] = useState(balance);
  // While the draw is busy, the old balance stays. If it falls from "100" to "50" in that time,
  // the screen says "100" until isBusy is false, and then "50".
  const shownBalance = draw.isBusy ? before : balance;
  // Setting state while rendering makes React render again at once. The condition ends that: in
  // the next pass both values are equal, and during a draw they are equal anyway.
  if (shownBalance !== before) setBefore(shownBalance);
  /** Stays as it was read, so that nobody confirms one thing and pays another. */
  const [question, setQuestion] = useState<DrawQuestion>();
  const close = () => setQuestion(undefined);

  useBackOrNewDay(() => Promise.all([clearLotteryInfo(), refreshCoins()]), draw.isBusy);
  useOpenQuestion(question, questionOf(info), close);

  const press = async () => {
    if (draw.isBusy) return;
    const now = await askNow();
    if (now === undefined) return;
    // A balance of "0" asks whether a draw is possible without any coins. Only if it is not are
    // the coins asked for, and the same test is made with the real balance, so a free draw does
    // not depend on that second request.
    if (!canDraw(now ?? {}, "0")) {
      const owned = await askCoins();
      if (owned === undefined) return;
      if (!canDraw(now ?? {}, owned?.pointBalance ?? "0")) return addToast(message("WrVlqA"));
    }
    // The requests above take time, and the member may have gone to another screen meanwhile; the
    // question must not open over that one.
    if (!navigation.isFocused()) return;
    // Built from the terms just received, not from info, which may still be those of the last
    // render.
    setQuestion(questionOf(now ?? {}));
  };

  // The board waits while either request runs, and during a draw until the light starts. From then
  // on, lit takes over.
  return (
    <>
      <ScrollView
        style={styles.page}
        contentContainerStyle={[styles.content, { paddingBottom: 24 + bottom }]}
      >
        <Image source={campaignsPictures.lottery_logo} style={styles.logo} />
        <Text variant="titleMedium" style={styles.line}>
          {statusLine(info, shownBalance)}
        </Text>
        <Text variant="bodyMedium" style={styles.line}>
          {drawKindLine(info, draw.tookPlace)}
        </Text>
        <PrizeBoard
          lit={draw.lit}
          waits={isAsking || isAskingCoins || (draw.isBusy && !draw.lit)}
          onDraw={() => void press()}
        />
        {/* The picture of the result comes while the light still runs. */}
        {draw.lit && <Image source={campaignsPictures.lottery_result} style={styles.coming} />}
        <Button
          mode="contained"
          buttonColor="#F1C048"
          textColor="#3F2E00"
          contentStyle={styles.button}
          onPress={() => navigate("LotteryRecordList")}
        >
          {message("HW0HqY")}
        </Button>
        <Rules />
      </ScrollView>
      <QuestionDialog
        visible={!!question}
        answers={[
          { text: message("jxD+iQ") },
          {
            text: message("7HDCCc"),
            // Takes the payment from the question on screen and does not work it out again. The
            // check is needed because the state may be undefined.
            act: () => question && void draw.start(question.payment),
          },
        ]}
        onClose={close}
      >
        <Text variant="bodyLarge">{question?.text}</Text>
      </QuestionDialog>
      <DrawResult result={draw.result} onClose={draw.close} />
    </>
  );
}

/**
 * The coming picture is positioned absolutely, so it takes neither room nor a gap in the column,
 * and nothing moves when it is mounted during the draw.
 */
const styles = StyleSheet.create({
  // The same in both schemes, like the pictures on it.
  page: { flex: 1, backgroundColor: "#B43F32" },
  content: { alignItems: "center", gap: 12, paddingTop: 20, paddingHorizontal: 16 },
  logo: { width: 230, height: 50 },
  coming: { position: "absolute", width: 1, height: 1, opacity: 0 },
  line: { textAlign: "center", color: "#FFFBF5" },
  button: { paddingHorizontal: 16 },
});
