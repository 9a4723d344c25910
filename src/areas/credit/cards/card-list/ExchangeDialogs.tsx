/*
 * Draws the dialogs on the way from choosing a card to exchanging invite bonus for it. The page
 * owns the open dialog and the chosen offer; a press here only reports back through onOpen,
 * onChoose and onConfirm. The choice leads to the confirmation, whose answer starts the exchange,
 * and the page may then open the rules.
 */
import { message, navigate, QuestionDialog, strings } from "lib-native";
import { useState } from "react";
import { Text } from "react-native-paper";

import type { CardType } from "../../../../store/cardRecords";
import type { CardTypeOffer } from "../cardQueries";
import { repaymentsLeft } from "../cardSteps";
import { CardTypeChoice, HalfYearNotice } from "../CardTypeChoice";

/**
 * One value for the whole page, so two of these are not open together. "papers" is drawn by the
 * page itself and matches nothing here.
 */
export type ExchangeDialog = "papers" | "choice" | "confirm" | "rules";

interface ExchangeDialogsProps {
  open?: ExchangeDialog;
  onOpen: (dialog?: ExchangeDialog) => void;
  offers: CardTypeOffer[];
  chosen?: CardTypeOffer;
  onChoose: (offer: CardTypeOffer) => void;
  onConfirm: () => void;
}

/**
 * Gives undefined for a type other than these two, "DISCOUNT" included.
 */
const labelOf = (name?: CardType) =>
  (name === "MONTH" && message("vtEiT2")) ||
  (name === "HAIFYEAR" && message("1w8C+8")) ||
  undefined;

/** From the choice of a card for invite bonus to the last question, or to the rules. */
export function ExchangeDialogs(props: ExchangeDialogsProps) {
  const { open, onOpen, offers, chosen, onChoose, onConfirm } = props;
  // Kept apart from open, because the notice about a locked half-year card leaves both the choice
  // dialog and the chosen offer as they are.
  const [locked, setLocked] = useState(false);
  // With nothing chosen the texts get empty strings rather than undefined.
  const { value = "", amount = "" } = chosen ?? {};
  const close = () => onOpen(undefined);
  const cancel = { text: message("jxD+iQ") };

  return (
    <>
      <QuestionDialog
        visible={open === "choice"}
        title={message("5tNImB")}
        text={message("ijKYZ4", { 0: value, 1: amount })}
        answers={[cancel, { text: message("2WTdLD"), act: () => onOpen("confirm") }]}
        onClose={close}
      >
        <Text variant="bodyMedium">
          {strings("member_card_cardTermOfValidity")}: {value} วัน ({amount} บาท)
        </Text>
        <CardTypeChoice
          offers={offers}
          chosen={chosen?.name}
          onChoose={onChoose}
          labelOf={labelOf}
          onLocked={() => setLocked(true)}
        />
      </QuestionDialog>
      <QuestionDialog
        visible={open === "confirm"}
        title={message("5tNImB")}
        text={message("ode23a", { 0: amount })}
        answers={[cancel, { text: message("6Ql6i3"), act: onConfirm }]}
        onClose={close}
      >
        <Text variant="bodyMedium">{message("+hRzXm")} ?</Text>
      </QuestionDialog>
      <QuestionDialog
        visible={open === "rules"}
        title={message("5tNImB")}
        text={message("yH8IAn")}
        answers={[cancel, { text: message("GDmvr7"), act: () => navigate("Help", { id: "1152" }) }]}
        onClose={close}
      />
      <HalfYearNotice
        visible={locked}
        normalRepayment={repaymentsLeft(offers)}
        onClose={() => setLocked(false)}
      />
    </>
  );
}
