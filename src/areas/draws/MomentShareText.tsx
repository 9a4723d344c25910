import { useQuery } from "@tanstack/react-query";
import { Button, getAppConfig, message, pathValue, useJumpTo, type ApiEnvelope } from "lib-native";
import { StyleSheet, View } from "react-native";
import { Text } from "react-native-paper";

interface MomentShare {
  recordId?: number | string;
  shareText?: string;
}

export const useMomentShareText = (source: string) =>
  useQuery<ApiEnvelope<MomentShare | null | undefined>>({
    queryKey: ["/api/moment/share/getShareText", { source }],
    enabled: !!source,
  });

/** The draw index, the repayment page or the page after a draw. */
type Source = "INDEX" | "BILL" | "APPLY";

/** Invites the member to share a moment with friends, where the server has one for this page. */
export function MomentShareText({ source }: { source: Source }) {
  const jumpTo = useJumpTo();
  const { recordId, shareText } = useMomentShareText(source).data?.payload ?? {};

  if (!recordId || !shareText) return null;
  const page = `${getAppConfig().serverUrl}/m/share-moment/${pathValue(recordId)}`;
  return (
    <View style={styles.block}>
      <Text variant="bodyMedium" style={styles.text}>
        {shareText}
      </Text>
      <Button
        mode="contained"
        style={source !== "INDEX" && styles.half}
        onPress={() => jumpTo(`${page}?share_source=${source}`)}
      >
        {`>> ${message("/fS8Ng")}`}
      </Button>
    </View>
  );
}

const styles = StyleSheet.create({
  block: { alignItems: "center", gap: 8 },
  text: { alignSelf: "stretch" },
  half: { minWidth: "50%" },
});
