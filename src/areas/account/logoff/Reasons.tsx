/*
 * Draws the second step, the form for the reasons. It holds no values of its own: boxes and text
 * field show what is in reasons, and each change goes up as a part for the parent to merge.
 * Without credit features only the text field is shown.
 */
import { ChoiceMark, message, type MessageId } from "lib-native";
import { Pressable, StyleSheet, View } from "react-native";
import { Text, TextInput } from "react-native-paper";

import type { LogoffForm } from "../logoff";
import { StepButtons } from "./StepButtons";

/**
 * logoffSource is left out because the screen adds it when it sends the application.
 */
type ReasonFields = Omit<LogoffForm, "logoffSource">;

/**
 * otherReason is missing here, so the field falls back to an empty text. No value is truthy, which
 * is how the screen knows that nothing has been chosen. The object is shared, so changes must go
 * into a copy.
 */
export const noReasons: ReasonFields = {
  feeHigher: false,
  waitLonger: false,
  processCumbersome: false,
  assist: false,
};

/**
 * The order gives the numbers on the page: feeHigher is (1) and assist is (4). The text field has
 * a fixed (5), which must move if an entry is added. Only yes-or-no fields fit here, since a press
 * negates the value.
 */
const offered: [keyof Omit<ReasonFields, "otherReason">, MessageId][] = [
  ["feeHigher", "7IXBKR"],
  ["waitLonger", "8FedZJ"],
  ["processCumbersome", "aTVbga"],
  ["assist", "Qu7cPi"],
];

interface ReasonsProps {
  reasons: ReasonFields;
  isCredit: boolean;
  /**
   * Holds back only the button on the right; turning back stays possible.
   */
  waits: boolean;
  /**
   * Carries just the field that changed, such as { waitLonger: true }.
   */
  onChange: (part: Partial<ReasonFields>) => void;
  onCancel: () => void;
  onDelete: () => void;
}

/** Why the member leaves. */
export function Reasons(props: ReasonsProps) {
  const { reasons, isCredit, waits, onChange, onCancel, onDelete } = props;
  const other = message("DOF0Bv");

  return (
    <>
      <Text variant="titleMedium">{message("+AJZGH")}: </Text>
      {isCredit &&
        offered.map(([name, label], place) => (
          <Pressable
            key={name}
            accessibilityRole="checkbox"
            accessibilityLabel={message(label)}
            accessibilityState={{ checked: reasons[name] }}
            aria-checked={reasons[name]}
            style={styles.reason}
            onPress={() => onChange({ [name]: !reasons[name] })}
          >
            <ChoiceMark box checked={!!reasons[name]} />
            <Text style={styles.label}>
              ({place + 1}) {message(label)}
            </Text>
          </Pressable>
        ))}
      <View style={styles.other}>
        {isCredit && <Text>(5) {other}:</Text>}
        <TextInput
          dense
          mode="outlined"
          maxLength={30}
          accessibilityLabel={other}
          value={reasons.otherReason ?? ""}
          style={styles.field}
          onChangeText={(otherReason) => onChange({ otherReason })}
        />
      </View>
      <StepButtons
        left={message("jxD+iQ")}
        right={message("PGp/J1")}
        waits={waits}
        onLeft={onCancel}
        onRight={onDelete}
      />
    </>
  );
}

const styles = StyleSheet.create({
  reason: { flexDirection: "row", alignItems: "center", minHeight: 44 },
  label: { flex: 1 },
  other: { flexDirection: "row", alignItems: "center", gap: 8 },
  field: { flex: 1 },
});
