import { useState } from "react";
import { Pressable, StyleSheet, View } from "react-native";
import { Button, RadioButton, Text, useTheme, type MD3Theme } from "react-native-paper";

import { ownText } from "../../i18n/ownTexts";
import { message } from "../../i18n/texts";
import { recordsOf } from "../../json/parseJson";
import { addToast } from "../../toast/toast";
import type { MembershipInfo, MemberCardType } from "./membership";
import { PayDialog } from "./PayDialog";
import { buyCard, usePaying } from "./unlocking";
import { useMemberOnly } from "./useMemberOnly";

/** The first card is chosen until somebody takes another, and again when other cards are on offer. */
function useChosenCard(list: MembershipInfo["memberCardTypeList"]) {
  const [choice, setChoice] = useState<{ list: typeof list; name: string }>();
  const cards = recordsOf(list);
  const chosen =
    choice?.list === list ? cards.find(({ name }) => name === choice?.name) : undefined;
  return {
    cards,
    chosen: chosen ?? cards[0],
    choose: ({ name }: MemberCardType) => setChoice({ list, name }),
  };
}

interface MembershipCardsProps {
  info: MembershipInfo;
  /** Until they have been asked for anew, they may cost something else by now. */
  areKnown: boolean;
  /** Given when the question got lost on its way. */
  onRetry?: () => void;
}

/** The cards that open everything for some days, and the way to buy one. */
export function MembershipCards({ info, areKnown, onRetry }: MembershipCardsProps) {
  const { colors } = useTheme<MD3Theme>();
  const { cards, chosen, choose } = useChosenCard(info.memberCardTypeList);
  // What the dialog asks about stays, whatever is chosen or offered meanwhile.
  const [asked, setAsked] = useState<{ card?: MemberCardType }>();
  const card = cards.find(({ name }) => name === asked?.card?.name) ?? asked?.card;
  const paying = usePaying();
  const forMembers = useMemberOnly();

  const buy = () => {
    if (!card) return addToast(message("STiiL9"));
    forMembers(() => void buyCard(card.name));
  };

  const value = (amount: number | undefined, unit: string) =>
    chosen ? `${amount ?? ""}${unit}` : "";

  return (
    <View style={styles.block}>
      <Text variant="bodyMedium">
        {message("42o4Sv")}：{value(chosen?.marketPrice, " Velko")}
      </Text>
      <Text variant="bodyMedium">
        {message("4DqSAI")}：{value(chosen?.specialPrice, "%")}
      </Text>
      <Text variant="titleMedium" style={{ color: colors.primary }}>
        {message("MhiE+Y")}：{value(chosen?.deductVelko, " Velko")}
      </Text>
      <View accessibilityRole="radiogroup" style={styles.cards}>
        {cards.map((each) => (
          <Pressable
            key={each.name}
            accessibilityRole="radio"
            accessibilityState={{ checked: each.name === chosen?.name }}
            aria-checked={each.name === chosen?.name}
            style={styles.card}
            onPress={() => choose(each)}
          >
            <View pointerEvents="none" aria-hidden>
              <RadioButton.Android
                value={each.name}
                status={each.name === chosen?.name ? "checked" : "unchecked"}
              />
            </View>
            <Text variant="bodyMedium">
              {each.days}
              {message("4h3Nt+")}
            </Text>
          </Pressable>
        ))}
      </View>
      <Text variant="bodySmall" style={{ color: colors.outline }}>
        {message("ikWPfy")}
      </Text>
      {info.memberShip === true && (
        <Text variant="bodyMedium">
          {message("0UDBOx")}：{info.expirationEndThTime}
        </Text>
      )}
      {onRetry ? (
        <Button mode="outlined" contentStyle={styles.button} onPress={onRetry}>
          {ownText("tryAgain")}
        </Button>
      ) : (
        <Button
          mode="contained"
          contentStyle={styles.button}
          disabled={paying || !areKnown}
          onPress={() => setAsked({ card: chosen })}
        >
          {message("PZ0EFT")}
        </Button>
      )}
      <PayDialog visible={!!asked} onClose={() => setAsked(undefined)} onConfirm={buy}>
        {message("NuVkAh")}
        {card?.deductVelko} Velko {message("sb4kc7")}?
      </PayDialog>
    </View>
  );
}

const styles = StyleSheet.create({
  block: { gap: 8 },
  cards: { flexDirection: "row", flexWrap: "wrap", columnGap: 12 },
  card: { flexDirection: "row", alignItems: "center", minHeight: 44, paddingRight: 8 },
  button: { height: 48 },
});
