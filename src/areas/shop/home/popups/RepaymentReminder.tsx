/*
 * Runs the reminder step of the pop-up chain: the gate opens at most once a day for each user id,
 * the request follows, and only an answer with remind set to true is shown. Depending on the
 * relief amount it appears as a picture with text laid over it or as a plain question. Both forms
 * share goToPay and end the chain when closed.
 */
import { useQuery } from "@tanstack/react-query";
import { message, navigate, QuestionDialog, type ApiEnvelope } from "lib-native";
import { StyleSheet, View } from "react-native";
import { Text } from "react-native-paper";

import { shopPictures } from "../../../../../assets/shop";
import { fitImageWidth, scalePx2dp } from "../../../../components";
import { onceADay } from "../../../campaigns/onceADay";
import type { Step } from "./HomeModal";
import { PicturePopup } from "./PicturePopup";
import { useAnswer } from "./useAnswer";
import { useGate } from "./useGate";

interface RepaymentReminderInfo {
  remind?: boolean;
  /** Bills of shop orders or of cash draws. */
  type?: "ORDER" | "WITHDRAWAL";
  /**
   * Used by the plain question alone; the four relief texts belong to the picture.
   */
  content?: string;
  contentOverdueReliefName?: string;
  contentOverdueReliefDate?: string;
  /** With it the reminder is a picture, without it a plain text. */
  contentOverdueReliefAmount?: string;
  contentOverdueReliefMessage?: string;
}

/**
 * Worked out once at load, since the styles below place the texts by the same measures as the
 * picture.
 */
const size = fitImageWidth(670, 460, 0.9);

/** Reminds a member of bills that are due, at most once a day. */
export function RepaymentReminder({ userId, goNext, goEnd }: Step & { userId: string }) {
  const enabled = useGate(() => onceADay(`home_Remand${userId}`), goNext);
  const query = useQuery<ApiEnvelope<RepaymentReminderInfo | null | undefined>>({
    queryKey: ["/api/public/remandAndOverdueRelief"],
    enabled,
  });
  // A payload without remind counts as nothing to show and passes on.
  const info = useAnswer(query, ({ remind }) => remind === true, goNext);

  const goToPay = () => {
    // The pop-up is closed before the page opens. With a type that is neither of the two, or none,
    // closing is all that happens.
    goEnd();
    if (info?.type === "ORDER") navigate("BillList");
    if (info?.type === "WITHDRAWAL") navigate("WithRepaymentPage");
  };

  // An empty amount counts as missing and leads to the plain question.
  if (info?.contentOverdueReliefAmount) {
    return (
      <PicturePopup
        visible
        picture={shopPictures.repayment_reminder}
        size={size}
        label={message("ibJS0+")}
        onClose={goEnd}
        onPress={goToPay}
      >
        <View style={styles.texts}>
          <Text style={styles.text}>{info.contentOverdueReliefName}</Text>
          <Text style={styles.text}>{info.contentOverdueReliefDate}</Text>
          <Text style={[styles.text, styles.amount]}>{info.contentOverdueReliefAmount}</Text>
          <Text numberOfLines={3} style={[styles.text, styles.message]}>
            {info.contentOverdueReliefMessage}
          </Text>
        </View>
      </PicturePopup>
    );
  }
  // Also drawn, but not visible, while the gate or the answer is pending and info is undefined.
  return (
    <QuestionDialog
      visible={!!info}
      title={message("V80bWD")}
      text={info?.content}
      answers={[{ text: message("jxD+iQ") }, { text: message("ibJS0+"), act: goToPay }]}
      onClose={goEnd}
    />
  );
}

/**
 * The texts lie at shares of the picture: at a width of 300, 45 stay free on each side and 210 are
 * left for a line.
 */
const styles = StyleSheet.create({
  texts: {
    position: "absolute",
    top: size.height * 0.18,
    left: size.width * 0.15,
    right: size.width * 0.15,
    gap: 2,
  },
  // They shrink with the picture, whose button is right below them; it is light in both schemes.
  text: { fontSize: scalePx2dp(14), lineHeight: scalePx2dp(20), color: "#4D4639" },
  amount: { fontSize: scalePx2dp(18), lineHeight: scalePx2dp(24), fontWeight: "bold" },
  message: { paddingLeft: "20%" },
});
