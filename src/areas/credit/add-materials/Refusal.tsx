/*
 * Prints the date and the reason of a refusal in the error colour, each only if the user record
 * has it.
 */
import dayjs from "dayjs";
import { strings } from "lib-native";
import { View } from "react-native";
import { Text, useTheme } from "react-native-paper";

import type { UserInfo } from "../../../store/userRecords";

/** When and why the last papers were refused; nothing where they were not. */
export function Refusal({ userInfo }: { userInfo: UserInfo }) {
  const { creditPromote, handlerDate, reason } = userInfo;
  const { colors } = useTheme();

  // An old date or reason may still be in the record under another state, so the state decides
  // first and the two fields are looked at afterwards.
  if (creditPromote !== "REJECT_PROMOTE") return null;
  return (
    <View>
      {!!handlerDate && (
        <Text variant="bodySmall" style={{ color: colors.error }}>
          {strings("application_time")}:{dayjs(handlerDate).format("DD/MM/YYYY")}
        </Text>
      )}
      {!!reason && (
        <Text variant="bodySmall" style={{ color: colors.error }}>
          {strings("application_rejectReason")}:{reason}
        </Text>
      )}
    </View>
  );
}
