/*
 * Offers the membership cards as a radio group, shows the prices of the chosen one and buys it
 * after a question. A press on the buy button reads the list anew through askNow and keeps the
 * card found there in asked; confirming buys that card by its name. A card is held in three places
 * for three purposes: chosen for the drawing, the wanted ref for a press whose answer is still on
 * the way, and asked for the open question.
 */
import { useRef, useState } from "react";
import { Pressable, StyleSheet, View } from "react-native";
import { Text, useTheme, type MD3Theme } from "react-native-paper";

import { Button } from "../../components/Button";
import { ChoiceMark } from "../../components/ChoiceMark";
import { QuestionDialog } from "../../dialogs/QuestionDialog";
import { ownText } from "../../i18n/ownTexts";
import { message } from "../../i18n/texts";
import { recordsOf } from "../../json/parseJson";
import { addToast } from "../../toast/toast";
import { useOpenQuestion } from "../../visit/useTerms";
import { useThisVisit } from "../../visit/useThisVisit";
import type { MembershipInfo, MemberCardType, useMemberCardInfo } from "./membership";
import { useActOrLogin } from "./useActOrLogin";
import type { useUnlocking } from "./useUnlocking";

/** The first card is chosen until somebody takes another, and again when other cards are on offer. */
function useChosenCard(list: MembershipInfo["memberCardTypeList"]) {
  // The choice is stored with the list that it was made in. A different list object makes it lapse
  // without any effect to reset it. By default React Query keeps the old object when a refetch
  // brings equal data, so such a refetch leaves the choice alone.
  const [choice, setChoice] = useState<{ list: typeof list; name: string }>();
  const cards = recordsOf(list);
  const chosen =
    choice?.list === list ? cards.find(({ name }) => name === choice?.name) : undefined;
  // On an empty list cards[0] is undefined, and so is chosen; whoever uses it has to allow for
  // that.
  return {
    cards,
    chosen: chosen ?? cards[0],
    choose: ({ name }: MemberCardType) => setChoice({ list, name }),
  };
}

interface MembershipCardsProps {
  cards: ReturnType<typeof useMemberCardInfo>;
  unlocking: Pick<ReturnType<typeof useUnlocking>, "buyCard" | "isBuyingCard" | "paying">;
}

/** The cards that open everything for some days, and the way to buy one. */
export function MembershipCards({ cards: query, unlocking }: MembershipCardsProps) {
  const { colors } = useTheme<MD3Theme>();
  const info = query.data?.payload ?? {};
  const { terms, onRetry, askNow, asking } = useThisVisit(query);
  const { cards, chosen, choose } = useChosenCard(info.memberCardTypeList);
  // What the dialog asks about stays, whatever is chosen or offered meanwhile.
  const [asked, setAsked] = useState<{ card?: MemberCardType }>();
  // An asked object without a card is a state of its own: the question is open, but confirming it
  // ends in a toast and not in a purchase.
  const card = asked?.card;
  const close = () => setAsked(undefined);
  const forMembers = useActOrLogin();
  // The card is looked up by name, since a reload may bring new objects. It is handed the price in
  // the question, the price in the current terms and the way to close. A card that is no longer on
  // offer gives undefined for the second.
  useOpenQuestion(
    card?.deductVelko,
    recordsOf(terms?.memberCardTypeList).find(({ name }) => name === card?.name)?.deductVelko,
    close,
  );

  /** The card that the press is about: another one may be taken while its price is on the way. */
  const wanted = useRef<string>(undefined);
  // Both writes are needed. choose moves the mark on the page, but an ask that is already waiting
  // still sees the chosen of the draw in which it began; only the ref tells it of the new card.
  const take = (card: MemberCardType) => {
    wanted.current = card.name;
    choose(card);
  };
  const ask = async () => {
    // Undefined when the list has not come yet; the first card of the fresh list is then asked
    // for, unless take sets another meanwhile.
    wanted.current = chosen?.name;
    const now = await askNow();
    // Undefined ends the press without a question. Null passes this check and goes on without any
    // cards.
    if (now === undefined) return;
    const offered = recordsOf(now?.memberCardTypeList);
    // A press before the cards have come waits for them, and buys the one that is then chosen.
    const asksFor = wanted.current ?? offered[0]?.name;
    // The card comes from the fresh list, so its price is the current one. If MONTH was wanted and
    // only DAY is offered, nothing is found and the question opens without a card.
    setAsked({ card: offered.find(({ name }) => name === asksFor) });
  };

  // Works on the card in the question, not on the chosen one, so another choice made meanwhile
  // does not change what is bought.
  const buy = () => {
    if (!card) return addToast(message("STiiL9"));
    forMembers(() => void unlocking.buyCard(card.name));
  };

  // An amount of 7920 gives "7920 Velko". Without a chosen card the text is empty, so no unit
  // stands alone while the list is loading.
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
            onPress={() => take(each)}
          >
            <ChoiceMark checked={each.name === chosen?.name} />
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
        <Button mode="outlined" onPress={onRetry}>
          {ownText("tryAgain")}
        </Button>
      ) : (
        <Button
          mode="contained"
          loading={asking || unlocking.isBuyingCard}
          disabled={unlocking.paying || asking}
          onPress={() => void ask()}
        >
          {message("PZ0EFT")}
        </Button>
      )}
      <QuestionDialog
        visible={!!asked}
        title={message("5tNImB")}
        answers={[{ text: message("jxD+iQ") }, { text: message("7HDCCc"), act: buy }]}
        onClose={close}
      >
        <Text variant="bodyLarge">
          {message("NuVkAh")}
          {card?.deductVelko} Velko {message("sb4kc7")}?
        </Text>
      </QuestionDialog>
    </View>
  );
}

const styles = StyleSheet.create({
  block: { gap: 8 },
  cards: { flexDirection: "row", flexWrap: "wrap", columnGap: 12 },
  card: { flexDirection: "row", alignItems: "center", minHeight: 44, paddingRight: 8 },
});
