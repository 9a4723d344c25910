/*
 * Shows the member's latest application as a card with its amount, date and state, and the reason
 * if it was rejected. It takes no props and reads everything from its own query, so the screen
 * around it need not know whether there is such an application.
 */
import { Button, message, navigate } from "lib-native";
import { StyleSheet, View } from "react-native";
import { Surface, Text, useTheme, type MD3Theme } from "react-native-paper";

import { useLastWithdrawDetail } from "../../credit/drawQueries";
import { DrawStateText } from "../DrawStateText";

/** The latest application and how far it is. */
export function LastDraw() {
  const { colors } = useTheme<MD3Theme>();
  // Undefined as long as there is no answer, and also if the answer has no payload.
  const last = useLastWithdrawDetail().data?.payload;

  // Without an id nothing is drawn, not even a placeholder while loading. The hooks stand above
  // this return because React needs the same ones at each render.
  if (!last?.id) return null;
  return (
    <Surface elevation={1} style={styles.card}>
      <View style={styles.line}>
        <Text variant="titleSmall" style={styles.label}>
          {message("AT5rlO")}
        </Text>
        <Text variant="titleMedium" style={{ color: colors.primary }}>
          {last.applicationAmount}฿
        </Text>
      </View>
      <Text variant="bodySmall" style={{ color: colors.onSurfaceVariant }}>
        {last.createdDateTH}
      </Text>
      <View style={styles.line}>
        <View style={styles.grow}>
          <DrawStateText state={last.stateName} text={last.detailStatus} />
          {!!last.rejectionDetail && (
            <Text variant="bodySmall" style={{ color: colors.error }}>
              {last.rejectionDetail}
            </Text>
          )}
        </View>
        <Button compact onPress={() => navigate("WithApplyHistoryPage")}>
          {message("RzpL6g")}
        </Button>
      </View>
    </Surface>
  );
}

const styles = StyleSheet.create({
  card: { gap: 4, paddingHorizontal: 16, paddingTop: 12, paddingBottom: 4, borderRadius: 12 },
  line: { flexDirection: "row", alignItems: "center", justifyContent: "space-between", gap: 12 },
  label: { flexShrink: 1 },
  grow: { flex: 1, alignItems: "flex-start", gap: 4 },
});
