/*
 * Draws a large spinner in the middle of whatever height its parent has left to give.
 */
import { StyleSheet, View } from "react-native";
import { Spinner } from "./Spinner";

export function LoadingPage() {
  return (
    <View style={styles.page}>
      <Spinner size="large" />
    </View>
  );
}

export default LoadingPage;

const styles = StyleSheet.create({
  page: { flexGrow: 1, alignItems: "center", justifyContent: "center" },
});
