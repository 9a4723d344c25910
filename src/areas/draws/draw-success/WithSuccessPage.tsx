import {
  Button,
  downloadNabri,
  LoadingPage,
  message,
  navigate,
  openTab,
  useBackButton,
  useCurrentUserLogin,
  useRetry,
} from "lib-native";
import { Image, ScrollView, StyleSheet, View } from "react-native";
import { Icon, Text, useTheme, type MD3Theme } from "react-native-paper";

import { drawsPictures } from "../../../../assets/draws";
import { fitImageWidth, useBottomInset } from "../../../components";
import { useHeaderBack } from "../../../components/useHeaderBack";
import { isDouble11Active } from "../../account/isDouble11Active";
import { useHasNewUserWithdrawal, useMemberNextLevelInfo } from "../../account/memberQueries";
import { MarketingCampaignContent } from "../MarketingCampaignContent";
import { MomentShareText } from "../MomentShareText";
import { usePromotionLeave } from "../usePromotionLeave";
import { EmergencyContactBlock } from "./EmergencyContactBlock";
import { FreeBenefits } from "./FreeBenefits";
import { useCardLotteryNote } from "./useCardLotteryNote";

/** The draw has been applied for: what comes of it, and the ways on. */
export default function WithSuccess() {
  const { colors } = useTheme<MD3Theme>();
  const nextLevel = useMemberNextLevelInfo();
  const onRetry = useRetry(nextLevel);
  const { leave, popup } = usePromotionLeave("Lumora");
  useCardLotteryNote();
  useHeaderBack(leave);
  // Beneath lies the form of the draw, to which nobody is to return by accident.
  useBackButton(leave);

  return (
    <View style={[styles.page, { backgroundColor: colors.background }]}>
      {nextLevel.isLoading ? (
        <LoadingPage onRetry={onRetry} />
      ) : (
        <Content nextLevel={nextLevel.data?.payload} />
      )}
      {/* In one place, whether the page still loads or not: what was closed stays closed. */}
      {popup}
    </View>
  );
}

interface NextLevel {
  with_message?: string;
  nextLevel_message?: string;
}

function Content({ nextLevel }: { nextLevel?: NextLevel | null }) {
  const { colors } = useTheme<MD3Theme>();
  const bottom = useBottomInset();
  const user = useCurrentUserLogin().data?.payload;

  return (
    <ScrollView contentContainerStyle={[styles.content, { paddingBottom: bottom + 24 }]}>
      <View style={styles.done}>
        <Icon source="check-bold" size={40} color="#FFFFFF" />
      </View>
      <Text variant="headlineSmall">{message("3BiRXc")}</Text>
      <Messages nextLevel={nextLevel} />
      <MarketingCampaignContent />
      <FreeBenefits />
      {isDouble11Active() && (
        <>
          <Text variant="titleMedium" style={[styles.text, { color: colors.error }]}>
            11.11 Lumora แจกโบนัส+คูปองจัดหนัก! เชิญครบ 300 รับ 300฿! โบนัสคูณสอง 11 พ.ย.!
          </Text>
          <Button mode="contained" onPress={() => navigate("ActivePage")}>
            {message("jjli4T")}
          </Button>
        </>
      )}
      <EmergencyContactBlock />
      <MomentShareText source="APPLY" />
      <View style={[styles.nabri, { backgroundColor: colors.secondaryContainer }]}>
        <Text style={[styles.text, { color: colors.onSecondaryContainer }]}>
          {message("ZLMMOC")}
        </Text>
        <Button mode="contained" onPress={downloadNabri}>
          {message("jWooV/")}
        </Button>
      </View>
      <Button mode="contained-tonal" style={styles.wide} onPress={() => openTab("WebSeries", user)}>
        {message("SmBcVU")}
      </Button>
    </ScrollView>
  );
}

/** What the server has to say about this member's draws; else, what paying back on time brings. */
function Messages({ nextLevel }: { nextLevel?: NextLevel | null }) {
  const { data, isLoading } = useHasNewUserWithdrawal();
  const {
    firstWithdrawMessage,
    firstWithdrawApplySuccessMessage,
    moreWithdrawApplySuccessMessage,
  } = data?.payload ?? {};
  const texts = [
    { text: nextLevel?.with_message, variant: "titleMedium" },
    { text: firstWithdrawMessage, variant: "titleMedium" },
    { text: nextLevel?.nextLevel_message, variant: "titleMedium" },
    { text: firstWithdrawApplySuccessMessage, variant: "bodyMedium" },
    { text: moreWithdrawApplySuccessMessage, variant: "titleMedium" },
  ] as const;
  const hasNews =
    firstWithdrawMessage || firstWithdrawApplySuccessMessage || moreWithdrawApplySuccessMessage;

  return (
    <>
      {texts.map(
        ({ text, variant }, place) =>
          !!text && (
            <Text key={place} variant={variant} style={styles.text}>
              {text}
            </Text>
          ),
      )}
      {!hasNews && !isLoading && (
        <Image source={drawsPictures.repayment_attention} style={fitImageWidth(338, 180, 0.9)} />
      )}
    </>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  content: { alignItems: "center", gap: 16, padding: 16 },
  done: {
    alignItems: "center",
    justifyContent: "center",
    width: 72,
    height: 72,
    borderRadius: 36,
    backgroundColor: "#4C8562",
  },
  text: { textAlign: "center" },
  nabri: { alignSelf: "stretch", alignItems: "center", gap: 12, padding: 16, borderRadius: 12 },
  wide: { alignSelf: "stretch" },
});
