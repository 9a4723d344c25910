/*
 * Shows below the amount field what a draw costs and what arrives, or a single line naming the
 * bound that the amount breaks. The fee is not worked out here: bound and quote come in ready from
 * the parent. A member without a card also gets CardOffer, a checkbox row whose tap goes up
 * through onToggle, after which the parent passes down a new buyCard and a new quote.
 */
import { ChoiceMark, compareAmounts, Separateamount, strings } from "lib-native";
import { Pressable, StyleSheet, View } from "react-native";
import { Text, useTheme, type MD3Theme } from "react-native-paper";

import { AmountLine } from "../../../components/AmountLine";
import type { WithdrawalPageInfo } from "../../../store/withdrawRecords";
import { mostOf, type boundOf, type quoteOf } from "./drawSums";

interface FeeLinesProps {
  terms: WithdrawalPageInfo;
  /**
   * Must stem from the same amount as quote, since it alone decides whether the quote is shown.
   */
  bound: ReturnType<typeof boundOf>;
  quote: ReturnType<typeof quoteOf>;
  buyCard: boolean;
  onToggle: () => void;
}

/** What the amount in the field comes to, or why it cannot be drawn. */
export function FeeLines({ terms, bound, quote, buyCard, onToggle }: FeeLinesProps) {
  const { colors } = useTheme<MD3Theme>();
  // A held card adds its discount as a line, while without one a card is offered; the two exclude
  // each other.
  const holdsCard = !!terms.withdrawalCard;

  // Returning here hides the card offer as well, though buyCard keeps its value in the parent.
  // With a minimum of 500, an amount of "499.99" is "below" and the line names the 500.
  if (bound !== "within") {
    return (
      <Text variant="bodyMedium" style={{ color: colors.error }}>
        {bound === "below"
          ? `${strings("withdraw_allow_minamount")}฿${Separateamount(terms.minimumBorrowingAmount)}`
          : `${strings("withdraw_allow_maxamount")}฿${Separateamount(mostOf(terms))}`}
      </Text>
    );
  }
  return (
    <View style={styles.lines}>
      {holdsCard && (
        <AmountLine
          label={strings("withdraw_withdrawPageOrderDiscount")}
          amount={`฿${Separateamount(terms.cardAmount)}`}
        />
      )}
      {compareAmounts(terms.nextCardAmount, 0) > 0 && (
        <AmountLine
          label={strings("member_card_next_handling_fee")}
          amount={`฿${Separateamount(terms.nextCardAmount)}`}
        />
      )}
      <AmountLine label={strings("withdraw_fee")} amount={`฿${Separateamount(quote.fee)}`} />
      <AmountLine
        strong
        label={strings("withdraw_actual_go")}
        amount={`฿${Separateamount(quote.received)}`}
      />
      {!holdsCard && <CardOffer terms={terms} buyCard={buyCard} onToggle={onToggle} />}
    </View>
  );
}

/** A member card that is bought along with the draw. */
function CardOffer({ terms, buyCard, onToggle }: Omit<FeeLinesProps, "bound" | "quote">) {
  const { colors } = useTheme<MD3Theme>();
  const title = terms.buyAgain
    ? strings("withdraw_withdrawPageCardRenew")
    : strings("member_card_purchaseMembershipCard");
  // Without a cardCountMessage, trim removes the space that would lead the second text. A missing
  // memberDayMessage is dropped by filter(Boolean) below. The texts also serve as React keys, so
  // two equal ones would clash.
  const details = [
    `${strings("withdraw_withdrawPagePreferentialAmount")},${strings("withdraw_withdrawPageMonthlySavings")}`,
    `${terms.cardCountMessage ?? ""} ${strings("withdraw_withdrawPageavailable")}`.trim(),
    terms.memberDayMessage,
  ];

  return (
    <Pressable
      accessibilityRole="checkbox"
      accessibilityLabel={`${title}฿${terms.cardBuyAmount}`}
      accessibilityState={{ checked: buyCard }}
      aria-checked={buyCard}
      style={[styles.offer, { backgroundColor: colors.secondaryContainer }]}
      onPress={onToggle}
    >
      <View style={styles.about}>
        <Text variant="titleSmall" style={{ color: colors.onSecondaryContainer }}>
          {title}฿{terms.cardBuyAmount}
        </Text>
        {details.filter(Boolean).map((text) => (
          <Text key={text} variant="bodySmall" style={{ color: colors.onSecondaryContainer }}>
            {text}
          </Text>
        ))}
      </View>
      <ChoiceMark checked={buyCard} />
    </Pressable>
  );
}

const styles = StyleSheet.create({
  lines: { gap: 4 },
  offer: {
    flexDirection: "row",
    alignItems: "center",
    gap: 8,
    marginTop: 8,
    paddingVertical: 12,
    paddingLeft: 12,
    borderRadius: 12,
  },
  about: { flex: 1, gap: 4 },
});
