import { StyleSheet, View } from "react-native";

/** Takes the taps that are not meant for what lies beneath it. */
export const TapShield = () => (
  <View
    testID="takes-taps"
    collapsable={false}
    style={StyleSheet.absoluteFill}
    onStartShouldSetResponder={yes}
  />
);

const yes = () => true;
