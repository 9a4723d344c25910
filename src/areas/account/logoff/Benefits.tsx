/*
 * Lists what a member may take for staying and reports the chosen one to the caller, which does
 * the sending and says through `waits` when it is under way. A failed read shows a way to try
 * again.
 */
import { acceptedPayload, message, Spinner, TryAgain, useVisitData } from "lib-native";
import { StyleSheet } from "react-native";
import { List, Text, useTheme, type MD3Theme } from "react-native-paper";

import { getBenefitItems } from "../logoff";
import { coded } from "./logoffInfo";

interface BenefitsProps {
  /** One is on its way. */
  waits: boolean;
  onReceive: (type: string) => void;
}

/** One thing to take for staying. */
export function Benefits({ waits, onReceive }: BenefitsProps) {
  const { colors } = useTheme<MD3Theme>();
  const { data, failed, retry } = useVisitData(async () =>
    acceptedPayload(await getBenefitItems()),
  );

  return (
    <>
      <Text variant="titleMedium">{message("8l4K9g")}</Text>
      {failed && <TryAgain onPress={retry} />}
      {data?.map((entry, place) => {
        // The text is shown and the code handed back; `String` keeps an entry of another type from
        // breaking the split.
        const { code, text } = coded(String(entry));
        // The place serves as key, so equal entries still get rows of their own; the first, at 0,
        // is shown as (1). While one is on its way, no row can be pressed.
        return (
          <List.Item
            key={place}
            title={`(${place + 1}) ${text}`}
            titleNumberOfLines={2}
            accessibilityRole="button"
            right={(props) => <List.Icon {...props} icon="chevron-double-right" />}
            disabled={waits}
            style={[
              styles.row,
              { backgroundColor: colors.elevation.level2 },
              waits && styles.faint,
            ]}
            onPress={() => onReceive(code)}
          />
        );
      })}
      {waits && <Spinner />}
    </>
  );
}

const styles = StyleSheet.create({ row: { borderRadius: 12 }, faint: { opacity: 0.5 } });
