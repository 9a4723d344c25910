import { StyleSheet, View } from "react-native";

/** The place of the labels to come. */
export const LabelGroup = () => <View style={styles.row} />;

const styles = StyleSheet.create({ row: { flexDirection: "row" } });
