/*
 * Draws its children in a scroll view with pull-to-refresh and a foot that shows a spinner, a
 * closing text or a button for more, in that order of precedence. It keeps no state: the caller
 * says what is loading and where the list ends.
 */
import type { ReactNode } from "react";
import {
  RefreshControl,
  ScrollView,
  StyleSheet,
  View,
  type NativeScrollEvent,
  type NativeSyntheticEvent,
} from "react-native";
import { Text, TouchableRipple } from "react-native-paper";
import { useSafeAreaInsets } from "react-native-safe-area-context";

import { Spinner } from "../components/Spinner";
import { message } from "../i18n/texts";

interface PagedScrollProps {
  /** Something is on its way that the foot waits for. */
  loading: boolean;
  isEnd: boolean;
  loadMore: () => void;
  refreshing: boolean;
  refresh: () => void;
  children: ReactNode;
}

/** A list that goes on when somebody has drawn it to its very end, or asks for more there. */
export function PagedScroll(props: PagedScrollProps) {
  const { loading, isEnd, loadMore, refreshing, refresh, children } = props;
  const { bottom } = useSafeAreaInsets();

  // Runs when the finger lifts. At offset 1200 in a view 600 high, content of up to 1801 counts as
  // drawn to its end; the spare 1 allows for fractions. Neither `loading` nor `isEnd` is looked at
  // here, so `loadMore` itself must turn away calls that come too early or too late.
  const loadAtEnd = ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
    const { contentOffset, layoutMeasurement, contentSize } = nativeEvent;
    if (contentOffset.y + layoutMeasurement.height >= contentSize.height - 1) loadMore();
  };

  return (
    <ScrollView
      testID="paged"
      contentContainerStyle={{ paddingBottom: bottom }}
      onScrollEndDrag={loadAtEnd}
      refreshControl={<RefreshControl refreshing={refreshing} onRefresh={refresh} />}
    >
      {children}
      {loading ? (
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
