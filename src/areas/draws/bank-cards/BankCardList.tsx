import { Button, message, navigate, recordsOf, strings, useQuestion } from "lib-native";
import { useState } from "react";
import { StyleSheet, View } from "react-native";
import { Text, useTheme, type MD3Theme } from "react-native-paper";

import { Marquee } from "../../../components/Marquee";
import type { BankCardList as BankInfo, WithdrawBankCard } from "../../../store/withdrawRecords";
import { BankCardRow } from "./BankCardRow";
import { cardObstacle, type BankIssueType } from "./cardObstacle";
import { toNextPage } from "./toNextPage";

interface BankCardListProps {
  bankInfo: BankInfo;
  pageType?: string;
  onDelete: (remove: () => void) => void;
}

export function BankCardList({ bankInfo, pageType, onDelete }: BankCardListProps) {
  const { colors } = useTheme<MD3Theme>();
  const [ask, dialog] = useQuestion();
  /** The cards whose whole number shows. */
  const [dontMaskStatus, setDontMaskStatus] = useState<readonly (number | string)[]>([]);
  const cards = recordsOf(bankInfo.withdrawBankCardList);

  const reveal = (id: number | string) =>
    setDontMaskStatus((shown) =>
      shown.includes(id) ? shown.filter((other) => other !== id) : [id, ...shown],
    );

  const change = (id: number | string, bankIssueType: BankIssueType) =>
    navigate("BankPageChangeBankPage", { id, pageType, bankIssueType });

  const choose = (card: WithdrawBankCard) => {
    const obstacle = cardObstacle(card);
    if (!obstacle) return toNextPage(card, pageType);
    const leave = obstacle.mayGoOn ? () => toNextPage(card, pageType) : undefined;
    ask({
      title: message("5tNImB"),
      text: obstacle.text,
      answers: [
        { text: obstacle.leave, act: leave, quiet: true },
        { text: obstacle.change, act: () => change(card.id, obstacle.issue) },
      ],
      onDismiss: leave,
    });
  };

  return (
    <View style={styles.list}>
      {!!bankInfo.marqueeContent && (
        <View style={styles.notice}>
          <Marquee text={bankInfo.marqueeContent} />
        </View>
      )}
      {cards.map((card) => (
        <BankCardRow
          key={card.id}
          card={card}
          revealed={dontMaskStatus.includes(card.id)}
          onReveal={() => reveal(card.id)}
          onChoose={() => choose(card)}
          onEdit={() => change(card.id, "NORMAL")}
          onDelete={onDelete}
        />
      ))}
      {cards.length > 0 && (
        <Text style={[styles.hint, { color: colors.onSurfaceVariant }]}>
          คลิกบัญชีธนาคารดำเนินขั้นตอนต่อไป
        </Text>
      )}
      <Button
        mode="outlined"
        style={[styles.add, { borderColor: colors.primary }]}
        contentStyle={styles.button}
        onPress={() => navigate("BankPageAddBankPage", { pageType })}
      >
        {`+ ${strings("withdraw_addbank")}`}
      </Button>
      {dialog}
    </View>
  );
}

const styles = StyleSheet.create({
  list: { gap: 12, paddingTop: 12 },
  notice: { borderRadius: 8, overflow: "hidden" },
  hint: { textAlign: "center" },
  add: { borderStyle: "dashed", borderRadius: 12 },
  button: { height: 52 },
});
