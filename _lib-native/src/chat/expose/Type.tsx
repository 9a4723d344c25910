/*
 * Lists the reasons for a report and moves on to the second step as soon as one is tapped. The
 * reasons come from the `useExposeType` query; until they are there a spinner stands in their
 * place, or a way to try again when `useRetry` offers one. The choice is kept by the parent, which
 * passes it back as `selected`.
 */
import { ScrollView, StyleSheet } from "react-native";
import { Icon, List, Text } from "react-native-paper";

import { Button } from "../../components/Button";
import { Spinner } from "../../components/Spinner";
import { message } from "../../i18n/texts";
import { TryAgain } from "../../lists/TryAgain";
import { useRetry } from "../../visit/useRetry";
import { readReason, useExposeType } from "./exposeRequests";

interface TypeProps {
  /**
   * The whole reason with its code and words, or "" before any choice.
   */
  selected: string;
  setValue: (reason: string) => void;
  setStep: (step: "TWO") => void;
  goBack: () => void;
}

/** Why the message is reported. */
export function Type({ selected, setValue, setStep, goBack }: TypeProps) {
  const asked = useExposeType();
  const { data: reasons, isPending } = asked;
  // Once there is something to retry, it takes the place of the spinner, so the two are not shown
  // together.
  const onRetry = useRetry(asked);

  return (
    <>
      <Text variant="titleMedium" style={styles.title}>
        {message("AvIBYL")}
      </Text>
      <ScrollView>
        {isPending && !onRetry && <Spinner style={styles.waiting} />}
        {onRetry && <TryAgain onPress={onRetry} />}
        {reasons?.map((reason) => {
          // The code is also the row's key, so two reasons must not share one.
          const { code, label } = readReason(reason);
          return (
            <List.Item
              key={code}
              title={label}
              titleNumberOfLines={2}
              accessibilityRole="button"
              accessibilityState={{ selected: reason === selected }}
              style={styles.row}
              right={({ color }) => <Icon source="chevron-right" size={24} color={color} />}
              onPress={() => {
                // Passes the whole string on, because `Info` reads both code and label from it.
                // React puts both updates into one render, so `Info` has its reason from the
                // start.
                setValue(reason);
                setStep("TWO");
              }}
            />
          );
        })}
      </ScrollView>
      <Button mode="contained" style={styles.back} onPress={goBack}>
        {message("SmBcVU")}
      </Button>
    </>
  );
}

const styles = StyleSheet.create({
  title: { padding: 16 },
  waiting: { padding: 24 },
  row: { paddingLeft: 0, paddingRight: 16 },
  back: { width: "60%", alignSelf: "center", marginVertical: 12 },
});
