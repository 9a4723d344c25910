/*
 * Sells a member card against a photo of the transfer slip. BuyCardScreen loads the page info,
 * freezes the first copy, and owns the chosen type and the slip; BuyCard shows offers, bank
 * account and slip form, and sends the application. The order is choose, upload, confirm: confirm
 * needs a card with a value and the slip's uploaded address. For the special price, SpecialAccount
 * takes the bank account away once the time for the order has run out.
 */
import {
  addToast,
  LoadingPage,
  message,
  navigate,
  recordsOf,
  strings,
  uploadPicture,
  useMemberState,
  useThisVisit,
  useWrite,
} from "lib-native";
import { useState } from "react";
import { StyleSheet, View } from "react-native";
import { Divider, Text, useTheme, type MD3Theme } from "react-native-paper";

import { BankInfo } from "../../../../components/BankInfo";
import { useBottomInset } from "../../../../components";
import { UnderWay } from "../../../../components/UnderWay";
import { SlipBlock } from "../../../../components/slip/SlipBlock";
import { SlipForm } from "../../../../components/slip/SlipForm";
import { slipRefusals, useSlip, type Slip } from "../../../../components/slip/useSlip";
import type { CardApplication, CardType } from "../../../../store/cardRecords";
import { flushCardLotteryStatus } from "../../creditQueries";
import {
  addCardApply,
  cardRecords,
  flushCardList,
  flushDiscountCardItem,
  useBuyCardPageInfo,
  useDiscountCardItem,
  type CardBuyPageInfo,
} from "../cardQueries";
import { repaymentsLeft } from "../cardSteps";
import { CardTypeChoice, HalfYearNotice } from "../CardTypeChoice";
import { useRestTime } from "../useRestTime";

interface BuyCardProps {
  /** Named where only a card at the special price is meant. */
  route: { params?: { cardType?: string } };
}

/** Buys a member card: choose, transfer, show the slip. */
export default function BuyCardScreen({ route }: BuyCardProps) {
  // A link may name it and say nothing.
  const cardType = route.params?.cardType || undefined;
  // Without a card type the ordinary page is asked for. The same value later switches the form to
  // the special price through `special`.
  const page = useBuyCardPageInfo(cardType);
  const { terms, onRetry } = useThisVisit(page);
  // Holds the frozen copy. With terms T, the first pass stores T; when later terms T2 arrive,
  // `info ?? terms` still gives T. If page.data goes away, first becomes undefined and the copy is
  // dropped with it, so the next terms are taken fresh.
  const [info, setInfo] = useState<CardBuyPageInfo>();
  // What the member sees and transfers to stays as it was when the page opened.
  const first = page.data && (info ?? terms ?? undefined);
  // Setting state during render is fine only because it settles: the next pass finds first equal
  // to info and stops. Without the comparison it would loop.
  if (first !== info) setInfo(first);

  // Kept here, because the rest of the page goes while a login has run out.
  const [choice, choose] = useMemberState<CardType | undefined>(undefined);
  const slip = useSlip({
    // uploadPicture yields just an address, while useSlip expects a server-style reply, so one is
    // built here: code 0 with an address, code 1 without.
    upload: async (uri) => {
      const url = await uploadPicture(uri, false);
      return { code: url ? 0 : 1, message: "", payload: { url } };
    },
    refused: slipRefusals(),
  });

  // A copy already taken is shown whatever the query is doing, as long as page.data is there.
  if (first) {
    return (
      <BuyCard info={first} special={!!cardType} slip={slip} choice={choice} choose={choose} />
    );
  }
  return <LoadingPage onRetry={onRetry} />;
}

/**
 * Every type but the half-year one shares a label, a missing name included.
 */
const labelOf = (name?: CardType) => message(name === "HAIFYEAR" ? "1w8C+8" : "vtEiT2");

interface BuyCardFormProps {
  info: CardBuyPageInfo;
  special: boolean;
  slip: Slip;
  choice?: CardType;
  choose: (choice?: CardType) => void;
}

function BuyCard({ info, special, slip, choice, choose }: BuyCardFormProps) {
  const { colors } = useTheme<MD3Theme>();
  const bottom = useBottomInset();
  const [locked, setLocked] = useState(false);
  // The full list, also at the special price. Only the radio buttons are narrowed to DISCOUNT; the
  // search for the chosen card and the count of repayments use all offers.
  const offers = recordsOf(info.cardTypeList);
  // Until the member picks, the card that came with the page info counts as chosen. A pick that is
  // not among the offers does not fall back to it: chosen is undefined, value and amount print as
  // empty, and confirm asks for a card.
  const chosen = choice ? offers.find(({ name }) => name === choice) : info.cardType;
  const { value = "", amount = "" } = chosen ?? {};

  // The money has been transferred by now: no price is asked for again, and the server judges the slip.
  const [apply, applying] = useWrite(`slip for card ${chosen?.name}`, (proof: CardApplication) => ({
    send: () => addCardApply(proof),
    // An application can alter the lottery status, the card list and the discount offer, so all
    // three are flushed together.
    changes: () =>
      Promise.all([flushCardLotteryStatus(), flushCardList(), flushDiscountCardItem()]),
    records: cardRecords,
    spent: slip.clear,
    done: () => strings("order_result_title"),
    next: () => navigate("Root", { screen: "Mine" }),
  }));

  const confirm = () => {
    // Returns without a toast: a photo is still on its way, and complaining about a missing slip
    // would be wrong.
    if (slip.uploading) return;
    // The card is checked before the slip, so with both missing the member hears about the card
    // first. A chosen card without a value is refused as well, since value is sent as
    // cardTypeValue.
    if (!chosen?.value) addToast(strings("member_card_selectCardTermOfValidity"));
    else if (!slip.address) addToast(strings("withdraw_upload_tip"));
    else {
      // value is renamed because the component already has a `value` that defaults to an empty
      // string; here it is known to be filled.
      const { value: cardTypeValue, name } = chosen;
      void apply({ photoPath: slip.address, cardTypeValue, cardType: name });
    }
  };

  return (
    <>
      <UnderWay visible={applying} />
      <SlipForm
        slip={slip}
        sending={applying}
        style={[styles.content, { paddingBottom: 24 + bottom }]}
        onConfirm={confirm}
      >
        <Text variant="titleMedium" style={{ color: colors.primary }}>
          {message("ijKYZ4", { 0: value, 1: amount })}
        </Text>
        <Text variant="bodyMedium">
          {strings("member_card_cardTermOfValidity")}: {value} วัน ({amount} บาท)
        </Text>
        <CardTypeChoice
          offers={special ? offers.filter(({ name }) => name === "DISCOUNT") : offers}
          chosen={chosen?.name}
          onChoose={({ name }) => choose(name)}
          labelOf={labelOf}
          onLocked={() => setLocked(true)}
        />
        <Divider />
        {special ? <SpecialAccount info={info} /> : <Account info={info} />}
        <Text variant="bodyMedium" style={styles.center}>
          {strings("order_promptS2")}
        </Text>
        <SlipBlock
          slip={slip}
          heading={
            <Text style={{ color: colors.error }}>{strings("member_card_upload_certificate")}</Text>
          }
        >
          <View>
            <Text style={{ color: colors.error }}>{strings("member_card_upload_describe")}</Text>
            <Text style={{ color: colors.error }}>{strings("member_card_upload_describe2")}</Text>
          </View>
        </SlipBlock>
      </SlipForm>
      <HalfYearNotice
        visible={locked}
        normalRepayment={repaymentsLeft(offers)}
        onClose={() => setLocked(false)}
      />
    </>
  );
}

/** Nobody is to transfer for an order whose time is over. What becomes of a slip for one, the server decides. */
function SpecialAccount({ info }: { info: CardBuyPageInfo }) {
  const { colors } = useTheme<MD3Theme>();
  // Read from the discount item and not from the frozen page info, so a newer deadline still
  // reaches this part.
  const newest = useThisVisit(useDiscountCardItem()).terms?.discountBuyLastTime;
  // Once it is over, the server no longer names it.
  const [lastTime, setLastTime] = useState(newest);
  // Takes over only a filled value that differs. After a deadline X, an undefined newest leaves X
  // in place; the next pass sees equal values, so this does not loop.
  if (newest && newest !== lastTime) setLastTime(newest);
  // Needs a known deadline as well as no time left. With no deadline ever received, useRestTime
  // alone would prove nothing, and the account stays visible.
  const isOver = !useRestTime(lastTime) && !!lastTime;

  if (!isOver) return <Account info={info} />;
  return (
    <Text variant="titleMedium" style={[styles.center, { color: colors.error }]}>
      {strings("order_view_passtime")}
    </Text>
  );
}

const Account = ({ info }: { info: CardBuyPageInfo }) => {
  const { bankLogo, bankName, accountName, bankAccount } = info;
  // Picks out the four bank fields, so the spread below does not hand the offers and the rest of
  // the page info to BankInfo.
  const account = { bankLogo, bankName, accountName, bankAccount };
  return <BankInfo {...account} bankLogoWidth={60} bankLogoHeight={60} />;
};

const styles = StyleSheet.create({
  content: { gap: 12 },
  center: { textAlign: "center" },
});
