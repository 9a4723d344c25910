import { StyleSheet, View } from "react-native";
import { Text, useTheme, type MD3Theme } from "react-native-paper";

import { Spinner } from "../../components/Spinner";
import { message } from "../../i18n/texts";
import { TryAgain } from "../../lists/TryAgain";
import { useRetry } from "../../visit/useRetry";
import type { Pages } from "../pages";

type MorePageProps = {
  pageInfo: Pick<
    Pages<object>,
    "data" | "isError" | "refetch" | "hasNextPage" | "isFetching" | "isFetchingNextPage"
  > & { fetchNextPage: () => unknown };
};

/**
 * The end of a list: more is coming, can be fetched, or there is none. A list that did not come is not
 * an empty one: somebody may look there for what they have paid.
 */
export function MorePage({ pageInfo }: MorePageProps) {
  const { hasNextPage, isFetching, isFetchingNextPage, fetchNextPage } = pageInfo;
  const { colors } = useTheme<MD3Theme>();
  const onRetry = useRetry(pageInfo);
  const strip = (
    <View style={styles.strip}>
      {isFetching || isFetchingNextPage ? (
        <Spinner size="large" />
      ) : hasNextPage ? (
        <Text
          accessibilityRole="button"
          style={[styles.more, { color: colors.primary }]}
          onPress={() => void fetchNextPage()}
        >
          {message("/i3ADu")}...
        </Text>
      ) : (
        <Text style={{ color: colors.outline }}>{message("KrlZeg")}</Text>
      )}
    </View>
  );

  return onRetry ? <TryAgain onPress={onRetry} /> : strip;
}

const styles = StyleSheet.create({
  strip: {
    height: 20,
    marginVertical: 20,
    zIndex: 1,
    alignItems: "center",
    justifyContent: "center",
  },
  more: { lineHeight: 44 },
});
