import { addToast, Button, ChoiceMark, message, ScreenDialog, useWrite } from "lib-native";
import { useState } from "react";
import { Pressable, StyleSheet } from "react-native";
import { Dialog, Text } from "react-native-paper";

import { flushMemberFreeCoupons } from "../../campaigns/freeCoupons";
import { flushCardList } from "../../credit/cards/cardQueries";
import { benefitRecords, receiveFreeBenefit, type BenefitType } from "./freeBenefit";

interface ReceiveBenefitsProps {
  visible: boolean;
  /** What is offered beside the coupon for a series. */
  benefitsType: BenefitType;
  onClose: () => void;
}

const texts: Record<BenefitType, () => string> = {
  WEB_SERIES_COUPON: () => message("uDYSsf"),
  FREE_COUPON: () => message("2aqHPG"),
  WITHDRAWAL_CARD: () => message("iErY8Q"),
};

/** Lets the member choose one of the benefits. */
export function ReceiveBenefits({ visible, benefitsType, onClose }: ReceiveBenefitsProps) {
  const [selected, setSelected] = useState<BenefitType>();

  const [send, receiving] = useWrite("benefit after a draw", (benefitType: BenefitType) => ({
    send: () => receiveFreeBenefit(benefitType),
    changes: () => Promise.all([flushMemberFreeCoupons(), flushCardList()]),
    records: benefitRecords[benefitType],
    spent: () => {
      setSelected(undefined);
      onClose();
    },
    done: () => message("61rmFl"),
    refused: (reply) => {
      onClose();
      addToast(reply.message || message("3cQ3Bn"));
    },
  }));

  const receive = () => {
    if (selected) void send(selected);
    else addToast(message("AUgIZS"));
  };

  return (
    <ScreenDialog visible={visible} dismissable={false}>
      <Dialog.Title>{message("phnKJQ")}</Dialog.Title>
      <Dialog.Content>
        {(["WEB_SERIES_COUPON", benefitsType] as const).map((type) => (
          <Pressable
            key={type}
            accessibilityRole="radio"
            accessibilityState={{ checked: type === selected }}
            aria-checked={type === selected}
            disabled={receiving}
            style={styles.row}
            onPress={() => setSelected(type)}
          >
            <ChoiceMark checked={type === selected} />
            <Text variant="bodyMedium" style={styles.text}>
              {texts[type]()}。
            </Text>
          </Pressable>
        ))}
      </Dialog.Content>
      <Dialog.Actions>
        <Button onPress={onClose}>{message("jxD+iQ")}</Button>
        <Button loading={receiving} onPress={receiving ? undefined : receive}>
          {message("oUf7sF")}
        </Button>
      </Dialog.Actions>
    </ScreenDialog>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: "row", alignItems: "center", minHeight: 48 },
  text: { flex: 1 },
});
