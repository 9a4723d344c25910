import {
  addToast,
  message,
  navigate,
  useJumpTo,
  useSeen,
  useStillOpen,
  type ApiEnvelope,
} from "lib-native";
import { useState } from "react";
import { StyleSheet, View } from "react-native";
import { Button, Chip, Text } from "react-native-paper";

import {
  exchangeLimitAction,
  exchangePassDirectAction,
  type SpreadExchangeInfo,
} from "../exchangeOffer";
import { TipDialog } from "../TipDialog";
import {
  checkExchangeBalance,
  limitOptions,
  noOption,
  type LimitOption,
  type OfferCheck,
} from "./offerCheck";

interface ExchangeOffersProps {
  offer: SpreadExchangeInfo;
  /** Covers the screen until everything that runs in it has ended. */
  exchange: (run: () => Promise<unknown>) => Promise<void>;
}

/** Credit limit, and a verification that passes directly, for commission. */
export function ExchangeOffers({ offer, exchange }: ExchangeOffersProps) {
  const jumpTo = useJumpTo();
  const isOpen = useStillOpen();
  const [chosen, setChosen] = useState<LimitOption>(noOption);
  const [dialog, setDialog] = useState<"options" | "notice" | "confirm">();
  /** What the dialogs speak of; it outlasts them while they fade. */
  const [check, setCheck] = useState<OfferCheck>({});
  const { exchangeLimitButtonText, passDirectButtonText, existPending } = offer;
  // The last question may come up under the finger that has led to it.
  const seen = useSeen(dialog);
  const close = () => setDialog(undefined);
  const hasPassed = !!check.limit || !!check.passDirect;

  const chooseExchangeOption = () => {
    setChosen(noOption);
    setDialog("options");
  };

  const checkBalance = () => {
    const found = checkExchangeBalance(offer, chosen);
    const passed = !!found.limit || !!found.passDirect;
    if (!passed && found.missing === undefined) return;
    setCheck(found);
    setDialog(found.missing === undefined ? "confirm" : "notice");
  };

  /** From the notice on to what the balance does pay for, else back to the options. */
  const closeModalLessLimitBalance = () => {
    if (hasPassed) setDialog("confirm");
    else setDialog(exchangeLimitButtonText ? "options" : undefined);
  };

  const gotoShare = () => {
    close();
    if (offer.shareButtonUrl) void jumpTo(offer.shareButtonUrl);
  };

  const exchangeLimitOrPassDirect = () => {
    if (!seen()) return;
    close();
    const { limit, passDirect } = check;
    const { authStatus } = offer;
    void exchange(async () => {
      const purchases = [
        limit && exchangeLimitAction(limit.key).then(tell),
        passDirect &&
          exchangePassDirectAction().then((reply) => {
            tell(reply);
            if (reply.code === 0 && authStatus === "UN_AUTH" && isOpen()) navigate("AuthInfo");
          }),
      ];
      // One that fails must not uncover the screen while the other still runs.
      await Promise.allSettled(purchases);
      await Promise.all(purchases);
    });
    // Otherwise the next press would buy it once more.
    if (limit) setChosen(noOption);
  };

  if (!offer.active) return null;
  const passDirectCaption = (
    <Text variant="bodySmall">
      {`${offer.minPassDirectBalance ?? 0} ฿  = ${message("RaoW36")}`}
    </Text>
  );
  return (
    <>
      {!!exchangeLimitButtonText && (
        <Button
          mode="contained"
          style={styles.wide}
          contentStyle={styles.button}
          onPress={chooseExchangeOption}
        >
          {exchangeLimitButtonText}
        </Button>
      )}
      {!!passDirectButtonText && (
        <View style={[styles.wide, styles.captioned]}>
          <Button
            mode="contained"
            style={styles.full}
            contentStyle={styles.button}
            onPress={checkBalance}
          >
            {passDirectButtonText}
          </Button>
          {passDirectCaption}
        </View>
      )}
      {!!existPending && !passDirectButtonText && (
        <View style={[styles.wide, styles.captioned]}>
          <Button disabled mode="contained" style={styles.full} contentStyle={styles.button}>
            {message("XkTl3/")}
          </Button>
          {passDirectCaption}
        </View>
      )}

      <TipDialog
        visible={dialog === "options"}
        buttons={[
          { text: message("jxD+iQ"), press: close },
          { text: exchangeLimitButtonText, press: checkBalance },
        ]}
      >
        {limitOptions(offer).map((option) => (
          <Chip
            key={option.key}
            showSelectedOverlay
            mode="outlined"
            selected={option.key === chosen.key}
            style={styles.option}
            onPress={() => setChosen(option)}
          >
            {`${option.key}฿ ${message("XHQHj0")} ${option.value}฿${message("XBJ300")}`}
          </Chip>
        ))}
      </TipDialog>
      <TipDialog
        visible={dialog === "notice"}
        text={message("vbWuWk", { minLimitBalance: check.missing })}
        buttons={[
          { text: message("jxD+iQ"), press: closeModalLessLimitBalance },
          { text: offer.shareButtonText, press: gotoShare },
        ]}
        onClose={closeModalLessLimitBalance}
      />
      <TipDialog
        visible={dialog === "confirm"}
        buttons={[
          { text: message("jxD+iQ"), press: close },
          { text: message("6Ql6i3"), press: exchangeLimitOrPassDirect },
        ]}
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
      </TipDialog>
    </>
  );
}

/** The request layer has shown most refusals; one that came as an HTTP error is still to be told. */
function tell({ code, message: text }: ApiEnvelope): void {
  if (code === 0) {
    if (text) addToast(text);
  } else if (code !== -2) addToast(text || message("iaQ6km"));
}

/** For whom the right is bought, and at which price. */
function PassDirectTerms({ offer }: { offer: SpreadExchangeInfo }) {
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
  button: { height: 48 },
  option: { minHeight: 44, justifyContent: "center" },
});
