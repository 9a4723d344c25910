import { recordsOf, RequireLogin, strings } from "lib-native";
import { ScrollView, StyleSheet, View } from "react-native";
import { Surface, Text, useTheme, type MD3Theme } from "react-native-paper";
import { connect, type ConnectedProps } from "react-redux";

import { Loading, Nodata, useBottomInset } from "../../components";
import { dispatchUserPointsHistory, type PointLogEntry } from "../../store/actions/points";
import { useVisitData } from "../../visit/useVisitData";

export default function UserPointsHistoryPage() {
  return (
    <RequireLogin>
      <PointsHistory />
    </RequireLogin>
  );
}

const bound = connect(null, { dispatchUserPointsHistory });

/** The latest moves of coins, with the numbers of those whom they came from or went to. */
const PointsHistory = bound(function PointsHistory(props: ConnectedProps<typeof bound>) {
  const { data, failed, retry } = useVisitData(async () => {
    const { payload } = await props.dispatchUserPointsHistory();
    return payload ? recordsOf(payload.logList) : undefined;
  });

  if (!data) return <Loading onRetry={failed ? retry : undefined} />;
  return data.length > 0 ? <MonthList historyInfo={data} /> : <Nodata />;
});

function MonthList({ historyInfo }: { historyInfo: PointLogEntry[] }) {
  const { colors } = useTheme<MD3Theme>();
  const bottom = useBottomInset();

  return (
    <ScrollView
      showsVerticalScrollIndicator={false}
      style={{ backgroundColor: colors.elevation.level1 }}
      contentContainerStyle={[styles.list, { paddingBottom: 16 + bottom }]}
    >
      {historyInfo.map(({ id, pointSourceString, sourceOrTarget, offsetPoint, createdTimeTh }) => (
        <Surface key={id} elevation={1} style={[styles.card, { backgroundColor: colors.surface }]}>
          <Line label={strings("member_points_type")} value={pointSourceString} />
          {!!sourceOrTarget && (
            <Line label={strings("member_points_mobile")} value={sourceOrTarget} />
          )}
          <Line label={strings("member_points_num")} value={offsetPoint} />
          <Line label={strings("member_points_time")} value={createdTimeTh} />
        </Surface>
      ))}
    </ScrollView>
  );
}

function Line({ label, value }: { label: string; value?: number | string }) {
  const { colors } = useTheme<MD3Theme>();

  return (
    <View style={styles.line}>
      <Text variant="bodyMedium" style={{ color: colors.onSurfaceVariant }}>
        {label}
      </Text>
      <Text variant="bodyMedium" style={styles.value}>
        {value}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  list: { padding: 16, gap: 12 },
  card: { gap: 6, padding: 16, borderRadius: 12 },
  line: { flexDirection: "row", gap: 16 },
  value: { flex: 1, textAlign: "right" },
});
