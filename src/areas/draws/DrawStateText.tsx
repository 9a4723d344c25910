import { StyleSheet, View } from "react-native";
import { Text } from "react-native-paper";

const orange = "#ff7b26";
const green = "#7cfc00";
const grey = "#999";

const colors: Record<string, string> = {
  WAITINGFORPAYMENT: orange,
  TOBEAUDITED: orange,
  WAIT_AUDIT: orange,
  NO_PAYMENT: orange,
  OVERDUE: orange,
  OUTOFPAYMENT: green,
  REJECTED: grey,
  OUTOFPAYMENTFAIL: grey,
  ALREADY_PAYMENT: grey,
};

/** How far a draw is, in the colour of its state; a state without a colour is not shown. */
export function DrawStateText({ state = "", text }: { state?: string; text?: string }) {
  const color = Object.hasOwn(colors, state) ? colors[state] : undefined;

  if (!color || !text) return null;
  return (
    <View style={styles.ground}>
      <Text variant="labelMedium" style={{ color }}>
        {text}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  // The bright colours of the states can be read on a dark ground only.
  ground: {
    paddingHorizontal: 10,
    paddingVertical: 3,
    borderRadius: 12,
    backgroundColor: "#2F2A20",
  },
});
