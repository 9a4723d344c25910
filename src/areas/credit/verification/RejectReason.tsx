/*
 * Turns the answer of the rejection query into labelled lines and drops those without a text.
 */
import { message } from "lib-native";
import { StyleSheet, View } from "react-native";
import { Text, useTheme } from "react-native-paper";

import { useMemberRejectAuthInfo } from "./rejectionQueries";

/** When and why the last verification was rejected, and what to do better; nothing without one. */
export function RejectReason() {
  const { colors } = useTheme();
  // The empty object stands in while the query loads or has no data, so no line is left.
  const { rejectType, rejectDateTime, rejectReason, reason, rejectSuggestion } =
    useMemberRejectAuthInfo().data?.data ?? {};

  // The time shows only together with a rejectType, and an empty rejectReason gives way to reason.
  const lines = [
    [message("m3jr3g"), rejectType && rejectDateTime],
    [message("WaVXaz"), rejectReason || reason],
    [message("L/ylJl"), rejectSuggestion],
  ].filter(([, value]) => value);

  if (lines.length === 0) return null;
  return (
    <View style={styles.lines}>
      {lines.map(([label, value]) => (
        <Text key={label} style={{ color: colors.outline }}>{`${label}: ${value}`}</Text>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({ lines: { marginLeft: 10, gap: 4 } });
