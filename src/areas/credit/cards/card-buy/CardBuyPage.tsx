import {
  addToast,
  LoadingPage,
  message,
  navigate,
  recordsOf,
  refreshAll,
  strings,
  uploadPicture,
  useOnePress,
  useStillOpen,
} from "lib-native";
import { useState } from "react";
import { ScrollView, StyleSheet, View } from "react-native";
import { Button, Divider, Text, useTheme, type MD3Theme } from "react-native-paper";

import { BankInfo } from "../../../../components/BankInfo";
import { useBottomInset } from "../../../../components";
import { SlipBlock } from "../../../../components/slip/SlipBlock";
import { slipRefusals, useSlip } from "../../../../components/slip/useSlip";
import type { CardApplication, CardType } from "../../../../store/cardRecords";
import { acceptedPayload } from "../../../../visit/useVisitData";
import { flushCardLotteryStatus } from "../../creditQueries";
import {
  addCardApply,
  flushCardList,
  flushDiscountCardItem,
  useBuyCardPageInfo,
  type CardBuyPageInfo,
} from "../cardQueries";
import { repaymentsLeft } from "../cardSteps";
import { CardTypeChoice, HalfYearNotice } from "../CardTypeChoice";

interface BuyCardProps {
  /** Named where only a card at the special price is meant. */
  route: { params?: { cardType?: string } };
}

/** Buys a member card: choose, transfer, show the slip. */
export default function BuyCardScreen({ route }: BuyCardProps) {
  // A link may name it and say nothing.
  const cardType = route.params?.cardType || undefined;
  const { data, dataUpdatedAt, isError, isFetching, refetch } = useBuyCardPageInfo(cardType);
  const [info, setInfo] = useState<CardBuyPageInfo>();
  const [opened] = useState(Date.now);
  // What the member sees and transfers to stays as it was when the page opened; what a former visit
  // has left may name an account or a price that is none any more.
  const answer = data && dataUpdatedAt >= opened ? acceptedPayload(data) : undefined;
  const first = data && (info ?? answer);
  if (first !== info) setInfo(first);

  if (first) return <BuyCard info={first} special={!!cardType} />;
  const lost = (isError || !!data) && !isFetching;
  return <LoadingPage onRetry={lost ? () => void refetch() : undefined} />;
}

const labelOf = (name?: CardType) => message(name === "HAIFYEAR" ? "1w8C+8" : "vtEiT2");

function BuyCard({ info, special }: { info: CardBuyPageInfo; special: boolean }) {
  const { colors } = useTheme<MD3Theme>();
  const bottom = useBottomInset();
  const isOpen = useStillOpen();
  const [chosen, setChosen] = useState(info.cardType ?? undefined);
  const [locked, setLocked] = useState(false);
  const { value = "", amount = "" } = chosen ?? {};
  const offers = recordsOf(info.cardTypeList);

  const slip = useSlip({
    upload: async (uri) => {
      const url = await uploadPicture(uri, false);
      return { code: url ? 0 : 1, message: "", payload: { url } };
    },
    refused: slipRefusals(),
  });

  const [apply, applying] = useOnePress(async (application: CardApplication) => {
    const { code } = await addCardApply(application);
    if (code !== 0) return;
    await refreshAll(flushCardLotteryStatus(), flushCardList(), flushDiscountCardItem());
    if (isOpen()) navigate("Root", { screen: "Mine" });
    else addToast(strings("order_result_title"));
  });

  const confirm = () => {
    if (slip.uploading) return;
    if (!chosen?.value) addToast(strings("member_card_selectCardTermOfValidity"));
    else if (!slip.address) addToast(strings("withdraw_upload_tip"));
    else {
      const { value: cardTypeValue, name } = chosen;
      void apply({ photoPath: slip.address, cardTypeValue, cardType: name });
    }
  };

  return (
    <>
      <ScrollView
        // What is on its way must stay what is shown.
        pointerEvents={applying ? "none" : "auto"}
        style={{ backgroundColor: colors.background }}
        contentContainerStyle={[styles.content, { paddingBottom: 24 + bottom }]}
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
          onChoose={setChosen}
          labelOf={labelOf}
          onLocked={() => setLocked(true)}
        />
        <Divider />
        <BankInfo {...accountOf(info)} bankLogoWidth={60} bankLogoHeight={60} />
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
        <Button
          mode="contained"
          loading={applying}
          disabled={slip.uploading}
          contentStyle={styles.button}
          onPress={confirm}
        >
          {strings("public_action_confirm")}
        </Button>
      </ScrollView>
      <HalfYearNotice
        visible={locked}
        normalRepayment={repaymentsLeft(offers)}
        onClose={() => setLocked(false)}
      />
    </>
  );
}

const accountOf = ({ bankLogo, bankName, accountName, bankAccount }: CardBuyPageInfo) => ({
  bankLogo,
  bankName,
  accountName,
  bankAccount,
});

const styles = StyleSheet.create({
  content: { gap: 12, padding: 16 },
  center: { textAlign: "center" },
  button: { height: 48 },
});
