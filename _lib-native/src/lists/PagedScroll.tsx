import type { ReactNode } from "react";
import { RefreshControl, ScrollView, StyleSheet, View } from "react-native";
import { Text, TouchableRipple } from "react-native-paper";
import { useSafeAreaInsets } from "react-native-safe-area-context";

import { Spinner } from "../components/Spinner";
import { message } from "../i18n/texts";
import { atEnd } from "./atEnd";
import { TryAgain } from "./TryAgain";
import type { Retry } from "../visit/useRetry";

interface PagedScrollProps {
  /** Something is on its way that the foot waits for. */
  loading: boolean;
  isEnd: boolean;
  loadMore: () => void;
  refreshing: boolean;
  refresh: () => void;
  /** There after a first load that did not get through. */
  onRetry?: Retry;
  children: ReactNode;
}

/** A list that goes on when somebody has drawn it to its very end, or asks for more there. */
export function PagedScroll(props: PagedScrollProps) {
  const { loading, isEnd, loadMore, refreshing, refresh, onRetry, children } = props;
  const { bottom } = useSafeAreaInsets();

  return (
    <ScrollView
      testID="paged"
      contentContainerStyle={{ paddingBottom: bottom }}
      onScrollEndDrag={(event) => {
        if (atEnd(event)) loadMore();
      }}
      refreshControl={<RefreshControl refreshing={refreshing} onRefresh={refresh} />}
    >
      {children}
      {onRetry ? (
        <TryAgain onPress={onRetry} />
      ) : loading ? (
        <Spinner size="large" style={styles.foot} />
      ) : isEnd ? (
        <View style={styles.foot}>
          <Text variant="bodyMedium">{message("KrlZeg")}</Text>
        </View>
      ) : (
        <TouchableRipple accessibilityRole="button" style={styles.foot} onPress={loadMore}>
          <Text variant="bodyMedium">{message("/i3ADu")}...</Text>
        </TouchableRipple>
      )}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  foot: { minHeight: 44, alignItems: "center", justifyContent: "center" },
});
