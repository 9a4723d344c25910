/*
 * Sells a credit limit and a direct pass for commission. A press reads the offer anew; the limit
 * then goes through the options, the direct pass straight to checkBalance. That sorts out what the
 * balance pays for and opens the notice about a missing sum or the confirmation, which can speak
 * of both offers at once. Confirming starts one write for each offer that passed. chosen lasts
 * beyond the options dialog, so it has to be set back whenever the choice is not to count any
 * more.
 */
import { useNavigation } from "@react-navigation/native";
import {
  addToast,
  Button,
  message,
  navigate,
  QuestionDialog,
  tellAll,
  useJumpTo,
  useOpenQuestion,
  useThisVisit,
  useWrite,
  type ApiEnvelope,
} from "lib-native";
import { useState } from "react";
import { StyleSheet, View } from "react-native";
import { Chip, Text } from "react-native-paper";

import { LoadingCover } from "../../../components/LoadingCover";
import { exchangeRecords } from "../consumeRecords";
import {
  exchangeLimitAction,
  exchangePassDirectAction,
  refreshExchange,
  type SpreadExchangeInfo,
  type useCashCollectionToLimitOrPassDirect,
} from "../exchangeOffer";
import {
  checkExchangeBalance,
  limitOptions,
  noOption,
  type LimitOption,
  type OfferCheck,
} from "./offerCheck";

/**
 * Only these two parts of an offer are compared, so a new button text does not count as a new
 * price.
 */
const pricesOf = (offer: SpreadExchangeInfo | null) => [
  offer?.exchangeLimitOptions,
  offer?.minPassDirectBalance,
];

interface ExchangeOffersProps {
  query: ReturnType<typeof useCashCollectionToLimitOrPassDirect>;
  /** Opens a question, one at a time on the whole page. */
  ask: (openQuestion: () => Promise<unknown>) => Promise<void>;
  asking: boolean;
}

/** Credit limit, and a verification that passes directly, for commission. */
export function ExchangeOffers({ query, ask, asking }: ExchangeOffersProps) {
  const navigation = useNavigation();
  const jumpTo = useJumpTo();
  const { askNow, isSameNow } = useThisVisit(query, pricesOf);
  const [chosen, setChosen] = useState<LimitOption>(noOption);
  const [dialog, setDialog] = useState<"options" | "notice" | "confirm">();
  /** What the dialogs speak of; it outlasts them while they fade. */
  const [offer, setOffer] = useState<SpreadExchangeInfo>({});
  const [check, setCheck] = useState<OfferCheck>({});
  const shown = query.data?.payload ?? {};
  const { exchangeLimitButtonText, passDirectButtonText, existPending } = shown;
  const close = () => setDialog(undefined);
  // True if the balance pays for at least one of the two; the notice then leads on to the
  // confirmation and not back.
  const hasPassed = !!check.limit || !!check.passDirect;
  // The first offer is the copy kept from the press, the second the latest one of the query. With
  // no dialog open the first is undefined, and there is no question to compare.
  useOpenQuestion(dialog && pricesOf(offer), query.data && pricesOf(shown), close);

  const chooseExchangeOption = async () => {
    const now = await askNow();
    // Null ends the press as undefined does, since without an offer there is nothing to choose
    // from.
    if (!now || !navigation.isFocused()) return;
    setOffer(now);
    setChosen(noOption);
    setDialog("options");
  };

  const checkBalance = (now: SpreadExchangeInfo) => {
    // chosen is checked in either case: from the options it is what was just picked, from the
    // direct pass whatever is still chosen.
    const found = checkExchangeBalance(now, chosen);
    const passed = !!found.limit || !!found.passDirect;
    // Nothing that passed and nothing missing leaves the dialogs as they are.
    if (!passed && found.missing === undefined) return;
    setOffer(now);
    setCheck(found);
    // A missing sum is told first, even if the balance pays for the other offer; closing the
    // notice then opens the confirmation for that one. With 100 chosen for the limit, 300 asked
    // for the direct pass and enough for both, nothing is missing and the confirmation names both.
    setDialog(found.missing === undefined ? "confirm" : "notice");
  };

  const offerPassDirect = async () => {
    // A limit still chosen would be offered along with the direct pass, which is why giving up the
    // options and a finished purchase both set it back to noOption.
    const now = await askNow();
    if (now && navigation.isFocused()) checkBalance(now);
  };

  /** From the notice on to what the balance does pay for, else back to the options. */
  const closeModalLessLimitBalance = () => {
    if (hasPassed) setDialog("confirm");
    else setDialog(offer.exchangeLimitButtonText ? "options" : undefined);
  };

  const gotoShare = () => {
    if (offer.shareButtonUrl) void jumpTo(offer.shareButtonUrl);
  };

  // The option comes as an argument, so the write keeps what was confirmed although spent empties
  // chosen.
  const [buyLimit, buyingLimit] = useWrite(
    "commission for credit limit",
    (limit: LimitOption, isSame: Promise<boolean>) => ({
      ...exchange,
      prepare: () => isSame,
      // The key is the commission to pay and the value the limit it brings: of 100 for 1200, the
      // 100 is sent.
      send: () => exchangeLimitAction(limit.key),
      // Otherwise the next press would buy it once more.
      spent: () => setChosen(noOption),
    }),
  );
  // authStatus is taken from the offer that was confirmed, as the query is read again after a
  // purchase and may then say something else.
  const [buyPassDirect, buyingPassDirect] = useWrite(
    "commission for passing directly",
    (authStatus: SpreadExchangeInfo["authStatus"], isSame: Promise<boolean>) => ({
      ...exchange,
      prepare: () => isSame,
      send: exchangePassDirectAction,
      // The shared part has no next, so the words of done have to be shown here before the page
      // changes.
      next: (reply) => {
        addToast(exchange.done(reply));
        if (authStatus === "UN_AUTH") navigate("AuthInfo");
      },
    }),
  );

  const exchangeLimitOrPassDirect = () => {
    // Asked once, before either write starts, and awaited by both. Were each to ask for itself,
    // the first purchase could already have changed the offer that the second one compares.
    const isSame = isSameNow();
    const writes = [];
    if (check.limit) writes.push(buyLimit(check.limit, isSame));
    if (check.passDirect) writes.push(buyPassDirect(offer.authStatus, isSame));
    // Neither write waits for the other, and a refusal of one does not undo the other; tellAll
    // gets both so that the member hears of each.
    void tellAll(...writes);
  };

  const cover = <LoadingCover visible={buyingLimit || buyingPassDirect} />;
  // The cover is drawn even without an active offer: a read during a purchase may end the offer
  // while the write still runs.
  if (!shown.active) return cover;
  const passDirectCaption = (
    <Text variant="bodySmall">
      {`${shown.minPassDirectBalance ?? 0} ฿  = ${message("RaoW36")}`}
    </Text>
  );
  return (
    <>
      {cover}
      {!!exchangeLimitButtonText && (
        <Button
          mode="contained"
          style={styles.wide}
          loading={asking}
          onPress={() => void ask(chooseExchangeOption)}
        >
          {exchangeLimitButtonText}
        </Button>
      )}
      {!!passDirectButtonText && (
        <View style={[styles.wide, styles.captioned]}>
          <Button
            mode="contained"
            style={styles.full}
            loading={asking}
            onPress={() => void ask(offerPassDirect)}
          >
            {passDirectButtonText}
          </Button>
          {passDirectCaption}
        </View>
      )}
      {!!existPending && !passDirectButtonText && (
        <View style={[styles.wide, styles.captioned]}>
          <Button disabled mode="contained" style={styles.full}>
            {message("XkTl3/")}
          </Button>
          {passDirectCaption}
        </View>
      )}

      <QuestionDialog
        visible={dialog === "options"}
        dismissable={false}
        title={message("5tNImB")}
        answers={[
          // Whoever gives up the choice is not to buy it along with the other offer.
          { text: message("jxD+iQ"), act: () => setChosen(noOption) },
          {
            text: offer.exchangeLimitButtonText,
            // Goes on with the offer that the options were drawn from, without another read. The
            // dialog stays, so checkBalance alone decides which one comes next.
            act: () => checkBalance(offer),
            stays: true,
          },
        ]}
        onClose={close}
      >
        {limitOptions(offer).map((option) => (
          <Chip
            key={option.key}
            showSelectedOverlay
            mode="outlined"
            selected={option.key === chosen.key}
            textStyle={styles.option}
            onPress={() => setChosen(option)}
          >
            {`${option.key}฿ ${message("XHQHj0")} ${option.value}฿${message("XBJ300")}`}
          </Chip>
        ))}
      </QuestionDialog>
      <QuestionDialog
        visible={dialog === "notice"}
        title={message("5tNImB")}
        text={message("vbWuWk", { minLimitBalance: check.missing })}
        answers={[
          { text: message("jxD+iQ"), act: closeModalLessLimitBalance },
          { text: offer.shareButtonText, act: gotoShare },
        ]}
        onClose={close}
        onDismiss={closeModalLessLimitBalance}
      />
      <QuestionDialog
        visible={dialog === "confirm"}
        dismissable={false}
        title={message("5tNImB")}
        answers={[
          { text: message("jxD+iQ") },
          { text: message("6Ql6i3"), act: exchangeLimitOrPassDirect },
        ]}
        onClose={close}
      >
        {check.limit && (
          <Text>
            {message("U8qjEp", {
              0: offer.mobile,
              1: check.limit.key,
              2: check.limit.value,
            })}
          </Text>
        )}
        {!!check.passDirect && <PassDirectTerms offer={offer} />}
      </QuestionDialog>
    </>
  );
}

/** What both have in common. */
const exchange = {
  changes: refreshExchange,
  records: exchangeRecords,
  // buyLimit replaces this with its own; the direct pass has no choice to clear.
  spent: () => undefined,
  // The words of the reply come first; an empty or missing message falls back to the general one.
  done: ({ message: text }: ApiEnvelope) => text || message("ByXU9u"),
  // The request layer has shown most refusals; one that came as an HTTP error is still to be told.
  refused: ({ code, message: text }: ApiEnvelope) => {
    // Code -2 gets no toast here; it is the code that BonusRedemption reads as a missing login.
    if (code !== -2) addToast(text || message("iaQ6km"));
  },
  waits: true,
};

/** For whom the right is bought, and at which price. */
function PassDirectTerms({ offer }: { offer: SpreadExchangeInfo }) {
  // Pairs of label and value; a pair without a value draws no line.
  const person = [
    [message("3defIA"), offer.personName],
    [message("XuWTAJ"), offer.mobile],
    [message("EbimD/"), offer.idCardNo],
  ];

  return (
    <>
      {person.map(([label, value]) => value && <Text key={label}>{`${label}: ${value}`}</Text>)}
      <Text>{message("+vuhfi", { 0: offer.minPassDirectBalance })}</Text>
    </>
  );
}

const styles = StyleSheet.create({
  wide: { width: "80%" },
  full: { width: "100%" },
  captioned: { alignItems: "center", gap: 4 },
  // The whole box takes the tap.
  option: { marginVertical: 12 },
});
