/*
 * Draws one recharge record as a card whose lines depend on `authStatus`. The creation time and
 * the proof button stand there in every state, the time of handling once the status is no longer
 * PENDING_REVIEW, and rate, amount and coins only for SUCCESS. Whether the proof is open is state
 * of the single card, so opening one leaves the others as they are.
 */
import { useState } from "react";
import { StyleSheet, View } from "react-native";
import { Surface, Text, useTheme, type MD3Theme } from "react-native-paper";

import { Button } from "../../components/Button";
import { ScreenLayer } from "../../dialogs/ScreenLayer";
import { message, type MessageId } from "../../i18n/texts";
import type { Attachment } from "../../media/attachment";
import { fullScreenWidthDp } from "../../media/fitImage";
import { ImageFullScreen } from "../../media/ImageFullScreen";
import type { VelkoRechargeRecord } from "../rechargeRequests";

interface Look {
  /**
   * An id, not a finished text: the map below is built once at load, while the words are looked up
   * at each render.
   */
  text: MessageId;
  /**
   * A function, because the theme's colors are known only while rendering.
   */
  color: (colors: MD3Theme["colors"], dark: boolean) => string;
}

/**
 * The theme has an error color but none for success, so that entry brings its own two greens, one
 * for dark and one for light.
 */
const looks = new Map<string | undefined, Look>([
  ["PENDING_REVIEW", { text: "yiYp+N", color: ({ tertiary }) => tertiary }],
  ["SUCCESS", { text: "fq0+fA", color: (_, dark) => (dark ? "#8FD3A5" : "#2E7D32") }],
  ["REJECT", { text: "Mbr/CQ", color: ({ error }) => error }],
]);

/** One proof of a transfer: how its review went, and what it has brought. */
export function VelkoHistoryItem({ record }: { record: VelkoRechargeRecord }) {
  const { colors, dark } = useTheme<MD3Theme>();
  const [showsProof, setShowsProof] = useState(false);
  const { authStatus, certificationUrl, refuseReason } = record;
  // A status that is absent or not in the map gives undefined: the label then stands without a
  // word after it, and the time of handling is still shown, since only PENDING_REVIEW hides it.
  const look = looks.get(authStatus);

  return (
    <Surface elevation={1} style={[styles.card, { backgroundColor: colors.surface }]}>
      <View style={styles.row}>
        <Text variant="bodyMedium" style={styles.grow}>
          {message("9v6CCt")}:{record.createdTimeTh}
        </Text>
        <Button mode="contained-tonal" onPress={() => setShowsProof(true)}>
          {message("SmDpUS")}
        </Button>
      </View>
      <Text variant="bodyMedium">
        {message("tpeg0F")}:{" "}
        {look && (
          <Text variant="titleMedium" style={{ color: look.color(colors, dark) }}>
            {message(look.text)}
          </Text>
        )}
      </Text>
      {authStatus !== "PENDING_REVIEW" && (
        <Text variant="bodyMedium">
          {message("ewmHic")}:{record.operateTimeTh}
        </Text>
      )}
      {!!refuseReason && (
        <Text variant="bodyMedium">
          {message("WaVXaz")}：{refuseReason}
        </Text>
      )}
      {authStatus === "SUCCESS" && (
        <>
          <Text variant="bodyMedium">
            {message("oWlOuH")}: 1:{record.rechargeRate}
          </Text>
          <Text variant="bodyMedium">
            {message("V/N0Y7")}:{record.rechargeAmount}฿
          </Text>
          <Text variant="bodyMedium">
            {message("r0DRTu")}:{record.rechargePoint}
            {message("QJ4htu")}
          </Text>
        </>
      )}
      <ScreenLayer visible={showsProof} onClose={() => setShowsProof(false)}>
        <Proof url={certificationUrl ?? ""} />
      </ScreenLayer>
    </Surface>
  );
}

function Proof({ url }: { url: string }) {
  const { colors } = useTheme<MD3Theme>();
  // The record has a single address, so it serves as the id and as every size the viewer may ask
  // for.
  const picture: Attachment = { id: url, url, urlBig: url, urlMiddle: url, urlSmall: url };

  // The width follows the screen and the height is fixed: on a screen 400 wide the picture gets
  // 340 by 500.
  return (
    <View style={[styles.proof, { backgroundColor: colors.surface }]}>
      <ImageFullScreen
        attachments={[picture]}
        attachment={picture}
        pageImageWidth={fullScreenWidthDp * 0.85}
        pageImageHeight={500}
        imageSize="middle"
        isPrivate
      />
    </View>
  );
}

const styles = StyleSheet.create({
  card: { gap: 6, padding: 16, borderRadius: 12 },
  row: { flexDirection: "row", alignItems: "center", gap: 12 },
  grow: { flex: 1 },
  proof: { paddingHorizontal: 8, paddingBottom: 10, borderRadius: 12 },
});
