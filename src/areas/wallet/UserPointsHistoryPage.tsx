/*
 * Lists the member's coin records behind a login gate. PointsHistory loads them through the legacy
 * store and chooses between the loading view, the empty view and the list. The list then draws one
 * card for each record, made of lines with a label and a value.
 */
import { recordsOf, RequireLogin, strings, useVisitData, WholeList } from "lib-native";
import { StyleSheet, View } from "react-native";
import { Surface, Text, useTheme, type MD3Theme } from "react-native-paper";

import { Loading, Nodata, useBottomInset } from "../../components";
import { dispatchUserPointsHistory, type PointLogEntry } from "../../store/actions/points";
import { legacyStore } from "../../store/legacyStore";

/**
 * The loading hook sits in a child of the gate and not here, so nothing is asked for until
 * RequireLogin draws that child.
 */
export default function UserPointsHistoryPage() {
  return (
    <RequireLogin>
      <PointsHistory />
    </RequireLogin>
  );
}

/** The latest moves of coins, with the numbers of those whom they came from or went to. */
function PointsHistory() {
  // A reply without a payload gives undefined, which counts as not loaded below. That keeps it
  // apart from a list without records, which is an answer and leads to Nodata.
  const { data, failed, retry } = useVisitData(async () => {
    const { payload } = await legacyStore.dispatch(dispatchUserPointsHistory());
    return payload ? recordsOf(payload.logList) : undefined;
  });

  // Data comes first: once there are records, a failure no longer hides them. Without data, the
  // retry is handed over only after a failure, so a first load that is still running offers none.
  if (!data) return <Loading onRetry={failed ? retry : undefined} />;
  return data.length > 0 ? <MonthList historyInfo={data} /> : <Nodata />;
}

function MonthList({ historyInfo }: { historyInfo: PointLogEntry[] }) {
  const { colors } = useTheme<MD3Theme>();
  // Added to the 16 points of padding at the end of the list; an inset of 34 makes 50.
  const bottom = useBottomInset();

  return (
    <WholeList
      rows={historyInfo}
      renderRow={({ pointSourceString, sourceOrTarget, offsetPoint, createdTimeTh }) => (
        <Surface elevation={1} style={[styles.card, { backgroundColor: colors.surface }]}>
          <Line label={strings("member_points_type")} value={pointSourceString} />
          {!!sourceOrTarget && (
            <Line label={strings("member_points_mobile")} value={sourceOrTarget} />
          )}
          <Line label={strings("member_points_num")} value={offsetPoint} />
          <Line label={strings("member_points_time")} value={createdTimeTh} />
        </Surface>
      )}
      showsVerticalScrollIndicator={false}
      style={{ backgroundColor: colors.elevation.level1 }}
      contentContainerStyle={[styles.list, { paddingBottom: 16 + bottom }]}
    />
  );
}

/**
 * The value takes all the width that its label leaves and is set to the right, so the values of a
 * card end on one edge. Without a value the label stands alone.
 */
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
  list: { padding: 16 },
  card: { gap: 6, padding: 16, borderRadius: 12 },
  line: { flexDirection: "row", gap: 16 },
  value: { flex: 1, textAlign: "right" },
});
