import { message } from "lib-native";
import { StyleSheet } from "react-native";
import { Text, useTheme } from "react-native-paper";

import { useMemberRejectAuthInfo } from "./rejectionQueries";

/** When and why the last verification was rejected, and what to do better; nothing without one. */
export function RejectReason() {
  const { rejectType, rejectDateTime, rejectReason, reason, rejectSuggestion } =
    useMemberRejectAuthInfo().data?.data ?? {};

  return (
    <>
      {rejectType && rejectDateTime ? (
        <Line label={message("m3jr3g")} value={rejectDateTime} />
      ) : null}
      <Line label={message("WaVXaz")} value={rejectReason || reason} />
      <Line label={message("L/ylJl")} value={rejectSuggestion} />
    </>
  );
}

function Line({ label, value }: { label: string; value?: string }) {
  const { colors } = useTheme();
  if (!value) return null;
  return <Text style={[styles.line, { color: colors.outline }]}>{`${label}: ${value}`}</Text>;
}

const styles = StyleSheet.create({ line: { marginLeft: 10 } });
