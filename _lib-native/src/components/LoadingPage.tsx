import { StyleSheet, View } from "react-native";

import { TryAgain } from "../lists/TryAgain";
import type { Retry } from "../visit/useRetry";
import { Spinner } from "./Spinner";

interface LoadingPageProps {
  /** Given when the load got lost on its way, or takes long: offers to ask again. */
  onRetry?: Retry;
}

/** Stands in for a page until its first data has arrived. */
export function LoadingPage({ onRetry }: LoadingPageProps) {
  const ring = <Spinner size="large" />;
  return (
    <View style={styles.page}>{onRetry ? <TryAgain onPress={onRetry} ring={ring} /> : ring}</View>
  );
}

export default LoadingPage;

const styles = StyleSheet.create({
  page: { flexGrow: 1, alignItems: "center", justifyContent: "center" },
});
