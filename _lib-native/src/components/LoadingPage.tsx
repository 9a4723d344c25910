import { StyleSheet, View } from "react-native";

import { TryAgain } from "../lists/TryAgain";
import { Spinner } from "./Spinner";

interface LoadingPageProps {
  /** Given when the load got lost on its way: offers to ask again. */
  onRetry?: () => void;
}

/** Stands in for a page until its first data has arrived. */
export function LoadingPage({ onRetry }: LoadingPageProps) {
  return (
    <View style={styles.page}>
      <Spinner size="large" />
      {onRetry && <TryAgain onPress={onRetry} />}
    </View>
  );
}

export default LoadingPage;

const styles = StyleSheet.create({
  page: { flexGrow: 1, alignItems: "center", justifyContent: "center" },
});
