import { StyleSheet, View } from "react-native";
import { Text, useTheme, type MD3Theme } from "react-native-paper";

import { Spinner } from "../../components/Spinner";
import { message } from "../../i18n/texts";
import type { Pages } from "../pages";

type MorePageProps = {
  pageInfo: Pick<Pages<object>, "hasNextPage" | "isFetching" | "isFetchingNextPage"> & {
    fetchNextPage: () => unknown;
  };
};

/** The end of a list: more is coming, can be fetched, or there is none. */
export function MorePage({ pageInfo }: MorePageProps) {
  const { hasNextPage, isFetching, isFetchingNextPage, fetchNextPage } = pageInfo;
  const { colors } = useTheme<MD3Theme>();
  return (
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
