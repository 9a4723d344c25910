/*
 * Draws the card offers as radio buttons and, separately, the notice for a half-year card that
 * cannot be bought yet. Nothing is stored here: the parent holds the chosen type and the notice's
 * visibility, and hears of a press through either onChoose or onLocked.
 */
import { ChoiceMark, message, QuestionDialog } from "lib-native";
import { StyleSheet, View } from "react-native";
import { Text, TouchableRipple } from "react-native-paper";

import type { CardType } from "../../../store/cardRecords";
import type { CardTypeOffer } from "./cardQueries";
import { cardTypeName } from "./cardWords";

interface CardTypeChoiceProps {
  /**
   * The name serves as the React key, so no two offers may share one.
   */
  offers: CardTypeOffer[];
  chosen?: CardType;
  onChoose: (offer: CardTypeOffer) => void;
  /** What stands beside a radio button; without it, its name is only read out. */
  labelOf: (name?: CardType) => string | undefined;
  /** A half-year card that is not open yet was pressed. */
  onLocked: () => void;
}

/** One radio button for each card type. */
export function CardTypeChoice(props: CardTypeChoiceProps) {
  const { offers, chosen, onChoose, labelOf, onLocked } = props;

  return (
    <View>
      {offers.map((offer) => {
        const { name } = offer;
        // The test for a name matters while nothing is chosen: an offer without one would
        // otherwise compare undefined with undefined and show as checked.
        const checked = !!name && name === chosen;
        // May be undefined; then no text is drawn, and the accessibility label falls back to
        // cardTypeName.
        const label = labelOf(name);
        return (
          <TouchableRipple
            key={name}
            borderless
            accessibilityRole="radio"
            accessibilityState={{ checked }}
            aria-checked={checked}
            accessibilityLabel={label ?? cardTypeName(name)}
            style={styles.choice}
            onPress={() => {
              // Only an explicit false locks the half-year card; a missing canBuy lets it be
              // chosen. For other types canBuy is not looked at, so they go to onChoose even when
              // it is false.
              if (name === "HAIFYEAR" && offer.canBuy === false) onLocked();
              else onChoose(offer);
            }}
          >
            <View aria-hidden pointerEvents="none" style={styles.row}>
              <ChoiceMark checked={checked} />
              {label && <Text variant="bodyLarge">{label}</Text>}
            </View>
          </TouchableRipple>
        );
      })}
    </View>
  );
}

interface HalfYearNoticeProps {
  visible: boolean;
  /**
   * Worked out by the caller; the buying page takes it from repaymentsLeft over its offers.
   */
  normalRepayment: number;
  onClose: () => void;
}

/** How many more repayments on time the half-year card waits for. */
export const HalfYearNotice = ({ visible, normalRepayment, onClose }: HalfYearNoticeProps) => (
  <QuestionDialog visible={visible} answers={[{ text: message("7HDCCc") }]} onClose={onClose}>
    <Text variant="bodyLarge">{message("UgVU7f", { normalRepayment })}</Text>
  </QuestionDialog>
);

const styles = StyleSheet.create({
  choice: { borderRadius: 8 },
  row: { flexDirection: "row", alignItems: "center", minHeight: 44 },
});
