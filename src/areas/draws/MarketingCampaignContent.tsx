import {
  Button,
  message,
  navigate,
  showWithdraw,
  useCurrentUserLogin,
  type RouteName,
} from "lib-native";
import { StyleSheet, View } from "react-native";
import { Text, useTheme, type MD3Theme } from "react-native-paper";

import { useCheckNewSpreadUser } from "../account/memberQueries";

/** What inviting friends brings just now. */
export function MarketingCampaignContent() {
  const { colors } = useTheme<MD3Theme>();
  const user = useCurrentUserLogin().data?.payload;
  const offer = useCheckNewSpreadUser().data?.payload;

  if (!showWithdraw(user) || !offer) return null;
  const promotion = !!offer.promotionalText && (
    <Text variant="bodyMedium" style={styles.text}>
      {offer.promotionalText}
    </Text>
  );

  if (offer.spreadRegisterAttention) {
    const { spreadAttentionLink, spreadAttentionLinkText } = offer;
    return (
      <View style={styles.block}>
        <Text variant="titleMedium" style={styles.text}>
          {offer.spreadRegisterAttention}
        </Text>
        {promotion}
        {!!spreadAttentionLink && !!spreadAttentionLinkText && (
          <Button
            mode="contained"
            onPress={() => navigate(spreadAttentionLink as RouteName & "ActivePage")}
          >
            {spreadAttentionLinkText}
          </Button>
        )}
      </View>
    );
  }

  if (!offer.showStatus) return null;
  const { spreadRegisterRewardCount, spreadRegisterRewardAmount } = offer;
  return (
    <View style={styles.block}>
      <Text variant="titleMedium" style={[styles.text, { color: colors.error }]}>
        {message("HJSR/2", { 0: spreadRegisterRewardCount, 1: spreadRegisterRewardAmount })}
      </Text>
      {promotion}
      <Button
        mode="contained"
        onPress={() => navigate("ActivePage", { spreadShareFlag: "shareMine" })}
      >
        {message("Xx5Rfy")}
      </Button>
    </View>
  );
}

const styles = StyleSheet.create({
  block: { alignItems: "center", gap: 8 },
  text: { textAlign: "center" },
});
