/*
 * Shows the result of a draw as texts laid over a picture, in a window with a close button and a
 * wide area for sharing. The window is open exactly as long as the parent passes a result, so
 * closing means that the parent clears it in onClose. The prize is told either in prepared
 * sentences or, when there are none for it, by its Thai name.
 */
import { fitImageWidth, message, navigate, ownText, ScreenModal } from "lib-native";
import { Image, Pressable, StyleSheet, View } from "react-native";
import { IconButton, Text } from "react-native-paper";

import { campaignsPictures } from "../../../../assets/campaigns";
import type { LotteryDrawResult } from "./lottery";

interface DrawResultProps {
  result?: LotteryDrawResult;
  onClose: () => void;
}

/** What was won, and the way to friends who may try, too. */
export function DrawResult({ result, onClose }: DrawResultProps) {
  return (
    <ScreenModal
      visible={!!result}
      dismissable={false}
      contentContainerStyle={[styles.window, size]}
    >
      <Image source={campaignsPictures.lottery_result} style={size} />
      {result && <Won result={result} />}
      <IconButton
        icon="close-circle"
        iconColor="#FFDF9B"
        size={38}
        accessibilityLabel={ownText("close")}
        style={styles.close}
        onPress={onClose}
      />
      <Pressable
        accessibilityRole="button"
        accessibilityLabel={message("Xx5Rfy")}
        style={styles.share}
        onPress={() => {
          // Closes before navigating, so that the result is cleared and its window does not stay
          // over the next page.
          onClose();
          navigate("ActivePage", { spreadShareFlag: "lotterryShare" });
        }}
      />
    </ScreenModal>
  );
}

/** Some prizes are told in sentences of their own, in Thai for everybody. */
function linesOf({ prizeContent, prizeMaxTime = "" }: LotteryDrawResult): string[] | undefined {
  const until = `ใช้ได้ถึงวันที่ ${prizeMaxTime}`;
  // Returning undefined is the sign for Won to fall back to the prize's name. The sentences for
  // "WebSeriesCoupon" carry a fixed period and leave prizeMaxTime out.
  switch (prizeContent) {
    case "WebSeriesCoupon":
      return ["รับคูปองแลกซีรีส์ฮิต", "(อายุใช้งาน: 7 วัน)"];
    case "FullRefundWithdrawal":
      return [message("EYr+A9"), until];
    case "WithdrawbillPercent50":
      return [
        "คุณได้รางวัล ลด 50% สำหรับยอดคืน",
        "กรุณาอัปโหลดภาพหน้าจอ",
        "ผลการจับรางวัลนี้เป็น",
        "หลักฐานการชำระเงินหรือ ติดต่อบริการลูกค้า",
        until,
      ];
    default:
      return undefined;
  }
}

function Won({ result }: { result: LotteryDrawResult }) {
  // This comes first: without a Thai name nothing is written on the picture, even for a prize that
  // has sentences of its own.
  if (!result.prizeThaiName) return null;
  const lines = linesOf(result);
  // Five lines need more room than two, so they start higher. On a height of 430 that is 107.5
  // from the top instead of about 143.
  const high = result.prizeContent === "WithdrawbillPercent50";

  return (
    <View style={[styles.texts, { top: size.height * (high ? 1 / 4 : 1 / 3) }]}>
      {lines ? (
        lines.map((line) => (
          <Text key={line} variant="bodyMedium" numberOfLines={1} style={styles.text}>
            {line}
          </Text>
        ))
      ) : (
        <Text variant="headlineSmall" numberOfLines={1} style={[styles.text, styles.name]}>
          {result.prizeThaiName}
        </Text>
      )}
    </View>
  );
}

/**
 * Worked out once, when the module loads, and shared by the window, the picture and the place of
 * the texts, so that they keep matching.
 */
const size = fitImageWidth(338, 430, 0.9);

/**
 * The share area is invisible and lies over the lower part of the picture. In a window 430 high it
 * reaches from 322.5 to 422.5, so another picture or height means checking it again.
 */
const styles = StyleSheet.create({
  window: { alignSelf: "center", elevation: 0, boxShadow: "none" },
  texts: { position: "absolute", left: 0, right: 0, alignItems: "center", gap: 2 },
  // On a picture that is light in both schemes.
  text: { maxWidth: "94%", textAlign: "center", color: "#5B4300" },
  name: { maxWidth: "80%", fontWeight: "700" },
  close: { position: "absolute", top: -14, right: -4, margin: 0 },
  share: { position: "absolute", top: "75%", left: 0, right: 0, height: 100 },
});
