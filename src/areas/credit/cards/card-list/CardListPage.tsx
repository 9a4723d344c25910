/*
 * Draws a member's cards and leads to another one: by purchase, through an open special-price
 * order, or for invite bonus. CardList waits for the cards and the order, keeps the last accepted
 * info and hands it to CardListInfo. There a press goes through buyStep or exchangeStep, and the
 * answer becomes a new page, a toast or a dialog. An exchange asks for the cards anew before it
 * opens the choice, and for the bonus only after the member has confirmed.
 */
import { useNavigation } from "@react-navigation/native";
import {
  acceptedPayload,
  addToast,
  Button,
  FloatServiceButtons,
  LoadingPage,
  message,
  navigate,
  QuestionDialog,
  recordsOf,
  strings,
  useIsComing,
  useOpenQuestion,
  useThisVisit,
  useWrite,
  type PressTerms,
  useServiceRoom,
} from "lib-native";
import { useEffect, useState } from "react";
import { ScrollView, StyleSheet, View } from "react-native";
import { Text, useTheme, type MD3Theme } from "react-native-paper";

import { LoadingCover } from "../../../../components/LoadingCover";
import type { CardType } from "../../../../store/cardRecords";
import {
  flushCashCollectionInfo,
  useCashCollectionInfo,
} from "../../../invitations/cashCollection";
import { exchangeRecords, flushExchangeConsumeRecords } from "../../../invitations/consumeRecords";
import {
  cardExchange,
  flushCardList,
  flushDiscountCardItem,
  useCardList,
  useDiscountCardItem,
  type MemberCardInfo,
} from "../cardQueries";
import { buyStep, exchangeStep } from "../cardSteps";
import { DiscountBuyButton } from "./DiscountBuyButton";
import { DiscountTable } from "./DiscountTable";
import { ExchangeDialogs, type ExchangeDialog } from "./ExchangeDialogs";
import { MemberCard } from "./MemberCard";

/**
 * Keeps just what a price question depends on: an offer of MONTH with value 30 and amount 99
 * becomes ["MONTH", 30, 99]. A change of canBuy or normalRepayment alone leaves the result equal.
 */
const pricesOf = (info?: MemberCardInfo | null) =>
  recordsOf(info?.cardTypeList).map(({ name, value, amount }) => [name, value, amount]);

/** The member's cards, and the ways to another one. */
export default function CardList() {
  const cards = useCardList();
  const { data } = cards;
  const { onRetry, ...prices } = useThisVisit(cards, pricesOf);
  const [info, setInfo] = useState<MemberCardInfo>();
  // What is there stays through a refusal, but not through a change of member.
  const newest = data && (acceptedPayload(data) ?? info);
  // Setting state while drawing makes React draw again at once; the comparison ends that, as both
  // are then the same object. Without data newest is undefined, which clears the kept info too.
  if (newest !== info) setInfo(newest);
  // Coming later, the button for an open order would put itself under the finger.
  const isOrderComing = useIsComing(useDiscountCardItem());

  if (newest && !isOrderComing) return <CardListInfo info={newest} {...prices} />;
  return <LoadingPage onRetry={onRetry} />;
}

interface CardListInfoProps extends PressTerms<MemberCardInfo | null> {
  info: MemberCardInfo;
}

function CardListInfo({ info, askNow, isSameNow, asking }: CardListInfoProps) {
  const { colors } = useTheme<MD3Theme>();
  const paddingBottom = useServiceRoom();
  const navigation = useNavigation();
  const order = useDiscountCardItem().data?.payload;
  const bonus = useThisVisit(useCashCollectionInfo());
  const offers = recordsOf(info.cardTypeList);
  const [chosenName, setChosenName] = useState<CardType | undefined>(offers[0]?.name);
  // Catches up when the first offer arrives after an empty list. A name already chosen stays, even
  // if its offer has since gone; chosen is then undefined.
  if (!chosenName && offers[0]?.name) setChosenName(offers[0].name);
  // The price may have changed since the choice.
  const chosen = offers.find(({ name }) => name === chosenName);
  const [dialog, setDialog] = useState<ExchangeDialog>();
  const [asked, setAsked] = useState<MemberCardInfo>();
  // Hands over the prices that the question was opened with, beside those of now. The dialogs for
  // papers and rules pass undefined instead, so no price is held against them.
  useOpenQuestion(
    asked && (dialog === "choice" || dialog === "confirm") ? pricesOf(asked) : undefined,
    pricesOf(info),
    () => setDialog(undefined),
  );
  useFreshOrder(info, chosenName);

  // Shows the member why a step did not reach its goal. "buy" and "exchange" have no branch: buy
  // deals with the first itself, and confirmExchange passes an empty bonus, from which the second
  // cannot come.
  const goOn = (step: ReturnType<typeof buyStep> | ReturnType<typeof exchangeStep>) => {
    if (step === "verify") navigate("AuthInfo");
    else if (step === "notPassed") addToast(strings("member_card_memberAuthPassMessage"));
    else if (step === "barred") addToast(strings("withdraw_index_notsupport"));
    else if (step === "waiting") addToast(message("DJVIqF"));
    else if (step === "nothingChosen") addToast(message("XVj5to"));
    else if (step === "papers" || step === "rules") setDialog(step);
  };

  // Without a card type info.canBuy counts; with "DISCOUNT" it does not, though the obstacles
  // still do. The plain button calls this through an arrow function, or the press event would
  // arrive as cardType.
  const buy = (cardType?: CardType) => {
    const step = buyStep(info, cardType);
    if (step === "buy") navigate("CardBuyPage", { cardType });
    else goOn(step);
  };

  const offerExchange = async () => {
    const now = await askNow();
    // The member may have left during the request; without the check for focus a dialog would open
    // on a page that is no longer in front.
    if (!now || !navigation.isFocused()) return;
    setAsked(now);
    setDialog("choice");
  };

  const [exchange, exchanging] = useWrite("commission for a card", (cardType: CardType) => ({
    prepare: async () => {
      // With undefined the exchange ends here, without a dialog. A null goes on as an account
      // without a balance, for which exchangeStep cannot answer "exchange".
      const account = await bonus.askNow();
      if (account === undefined) return false;
      const { spreadShareInfo, exchangeBalanceMin } = account ?? {};
      const { balanceAmount } = spreadShareInfo ?? {};
      const step = exchangeStep(info, chosen, { balanceAmount, exchangeBalanceMin });
      // Enough bonus is not the last word: the answer of isSameNow still decides whether the
      // request goes out.
      if (step === "exchange") return isSameNow();
      setDialog("rules");
      return false;
    },
    send: () => cardExchange(cardType),
    // An exchange touches the cards, the bonus and the record of its use, so all three are
    // refreshed together.
    changes: () =>
      Promise.all([flushCardList(), flushCashCollectionInfo(), flushExchangeConsumeRecords()]),
    records: exchangeRecords,
    spent: () => undefined,
    done: () => message("ByXU9u"),
    waits: true,
  }));

  const confirmExchange = () => {
    // The bonus is asked for on the way; nothing else may stand against it.
    const step = exchangeStep(info, chosen, {});
    // With an empty bonus, "rules" means that no obstacle stands and that a named card is chosen.
    // This is what makes the two assertions hold.
    if (step === "rules") void exchange(chosen!.name!);
    else goOn(step);
  };

  return (
    <View style={[styles.page, { backgroundColor: colors.elevation.level1 }]}>
      <ScrollView
        showsVerticalScrollIndicator={false}
        contentContainerStyle={[styles.content, { paddingBottom }]}
      >
        <Button mode="contained" onPress={() => buy()}>
          {message("DC+r5H")}
        </Button>
        <DiscountBuyButton
          cardPrice={order?.price || ""}
          lastTime={order?.discountBuyLastTime}
          goBuy={buy}
        />
        <Button mode="contained" loading={asking} onPress={() => void offerExchange()}>
          {message("PnOnKW")}
        </Button>
        <Benefits total={info.discountTotal} />
        {recordsOf(info.withdrawalCardList).map((card) => (
          <MemberCard key={card.id} card={card} />
        ))}
      </ScrollView>
      <FloatServiceButtons />

      <QuestionDialog
        visible={dialog === "papers"}
        title={message("V80bWD")}
        text={message("17eADt")}
        answers={[
          { text: message("jxD+iQ") },
          { text: message("2WTdLD"), act: () => navigate("AddMaterialsPage") },
        ]}
        onClose={() => setDialog(undefined)}
      />
      <ExchangeDialogs
        open={dialog}
        onOpen={setDialog}
        offers={offers}
        chosen={chosen}
        onChoose={({ name }) => setChosenName(name)}
        onConfirm={confirmExchange}
      />
      <LoadingCover visible={exchanging} />
    </View>
  );
}

/** An order at the special price comes and goes with the cards: it is asked for anew with them. */
function useFreshOrder(info: MemberCardInfo, chosenName?: CardType): void {
  // Runs for each new info object and each change of choice. The void keeps the promise from being
  // returned, which React would take for a cleanup function.
  useEffect(() => void flushDiscountCardItem(), [info, chosenName]);
  // The cleanup runs when the page goes, so that an order cached here counts as stale on the next
  // visit.
  useEffect(() => () => void flushDiscountCardItem(), []);
}

/**
 * A total that is missing, zero or negative is shown as 0.
 */
function Benefits({ total }: { total?: number }) {
  const { colors } = useTheme<MD3Theme>();

  return (
    <View style={styles.benefits}>
      <Text variant="bodyMedium" style={{ color: colors.onSurfaceVariant }}>
        {message("Oq390q")}
      </Text>
      <Text variant="titleMedium">
        {message("k9o+x9")}：{total && total > 0 ? total : 0}฿
      </Text>
      <DiscountTable />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  content: { gap: 12, padding: 16 },
  benefits: { gap: 8, marginTop: 4 },
});
