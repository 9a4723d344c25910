import { Button, KeptOnPage, message, useMemberState } from "lib-native";
import { useEffect, useEffectEvent, useState } from "react";
import { StyleSheet, View } from "react-native";
import { Text, useTheme, type MD3Theme } from "react-native-paper";

import { withdrawCheckAfterApply } from "../../account/withdrawCheckAfterApply";
import type { BenefitType } from "./freeBenefit";
import { ReceiveBenefits } from "./ReceiveBenefits";

const offered = ["FREE_COUPON", "WITHDRAWAL_CARD"];

const offer = new KeptOnPage<BenefitType | undefined>(undefined);

/** Asks once whether something goes with the draw, and lets the member choose it. */
export function FreeBenefits() {
  const { colors } = useTheme<MD3Theme>();
  const [benefitsType, setBenefitsType] = useMemberState(offer);
  const [freeBenefitsVisible, setFreeBenefitsVisible] = useState(false);

  const ask = useEffectEvent(() => {
    withdrawCheckAfterApply().then(
      ({ code, payload }) => {
        if (code === 0 && payload && offered.includes(payload)) {
          setBenefitsType(payload as BenefitType);
        }
      },
      () => undefined,
    );
  });
  useEffect(() => ask(), []);

  if (!benefitsType) return null;
  return (
    <View style={styles.block}>
      <Text variant="titleMedium" style={[styles.text, { color: colors.error }]}>
        {message("97tXHa")}
      </Text>
      <Button mode="contained" onPress={() => setFreeBenefitsVisible(true)}>
        {message("oUf7sF")}
      </Button>
      <ReceiveBenefits
        visible={freeBenefitsVisible}
        benefitsType={benefitsType}
        onClose={() => setFreeBenefitsVisible(false)}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  block: { alignSelf: "stretch", alignItems: "center", gap: 8 },
  text: { textAlign: "center" },
});
