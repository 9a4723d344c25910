import { message, TryAgain } from "lib-native";
import { StyleSheet } from "react-native";
import { List, Text, useTheme, type MD3Theme } from "react-native-paper";

import { acceptedPayload, useVisitData } from "../../../visit/useVisitData";
import { getBenefitItems } from "../logoff";
import { coded } from "./logoffInfo";

/** One thing to take for staying. */
export function Benefits({ onReceive }: { onReceive: (type: string) => void }) {
  const { colors } = useTheme<MD3Theme>();
  const { data, failed, retry } = useVisitData(async () =>
    acceptedPayload(await getBenefitItems()),
  );

  return (
    <>
      <Text variant="titleMedium">{message("8l4K9g")}</Text>
      {failed && <TryAgain onPress={retry} />}
      {data?.map((entry, place) => {
        const { code, text } = coded(String(entry));
        return (
          <List.Item
            key={place}
            title={`(${place + 1}) ${text}`}
            titleNumberOfLines={2}
            accessibilityRole="button"
            right={(props) => <List.Icon {...props} icon="chevron-double-right" />}
            style={[styles.row, { backgroundColor: colors.elevation.level2 }]}
            onPress={() => onReceive(code)}
          />
        );
      })}
    </>
  );
}

const styles = StyleSheet.create({ row: { borderRadius: 12 } });
