import { recordsOf, strings, stringsOf, useVisitData, WholeList } from "lib-native";
import { StyleSheet, View } from "react-native";
import { Surface, Text, useTheme, type MD3Theme } from "react-native-paper";

import { Loading, Nodata, useBottomInset } from "../../../components";
import { dispatchApplyList } from "../../../store/actions/withdraw";
import { legacyStore } from "../../../store/legacyStore";
import type { DrawApplication } from "../../../store/withdrawRecords";
import { DrawStateText } from "../DrawStateText";

/** All draws that the member has applied for. */
export default function Applylist() {
  const { colors } = useTheme<MD3Theme>();
  const bottom = useBottomInset();
  const { data, failed, retry } = useVisitData(async () => {
    const { code, payload } = await legacyStore.dispatch(dispatchApplyList());
    // A login that has run out says nothing about the draws.
    return code === -2 ? undefined : recordsOf(payload);
  });

  if (!data) return <Loading onRetry={failed ? retry : undefined} />;
  if (data.length === 0) return <Nodata />;
  return (
    <WholeList
      rows={data}
      renderRow={(application) => <Application application={application} />}
      showsVerticalScrollIndicator={false}
      style={{ backgroundColor: colors.elevation.level1 }}
      contentContainerStyle={[styles.list, { paddingBottom: bottom + 24 }]}
    />
  );
}

const withReason = ["REJECTED", "OUTOFPAYMENTFAIL"];

function Application({ application }: { application: DrawApplication }) {
  const { colors } = useTheme<MD3Theme>();
  const { applicationAmount, createdDateTH, state = "", rejectionReason } = application;

  return (
    <Surface elevation={1} style={styles.card}>
      <View style={styles.line}>
        <Text variant="titleSmall" style={styles.label}>
          {strings("withdraw_apply_action")}
        </Text>
        <Text variant="titleMedium" style={{ color: colors.primary }}>
          {applicationAmount}฿
        </Text>
      </View>
      <Text variant="bodySmall" style={{ color: colors.onSurfaceVariant }}>
        {createdDateTH}
      </Text>
      <View style={styles.state}>
        <DrawStateText state={state} text={stringsOf("withdraw_applystatus_", state)} />
        {withReason.includes(state) && !!rejectionReason && (
          <Text variant="bodySmall" style={[styles.label, { color: colors.error }]}>
            {stringsOf("withdraw_applysreason_", rejectionReason)}
          </Text>
        )}
      </View>
    </Surface>
  );
}

const styles = StyleSheet.create({
  list: { padding: 12 },
  card: { gap: 8, padding: 16, borderRadius: 12 },
  line: { flexDirection: "row", justifyContent: "space-between", gap: 12 },
  label: { flexShrink: 1 },
  state: { flexDirection: "row", flexWrap: "wrap", alignItems: "center", gap: 8 },
});
