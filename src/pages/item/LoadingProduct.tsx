import { paperThemes, TryAgain } from "lib-native";
import { StyleSheet, View } from "react-native";
import { ThemeProvider } from "react-native-paper";

import { Loading } from "../../components";

/** Until a product is there; when it got lost on its way, with the offer to ask again. */
export function LoadingProduct({ onRetry }: { onRetry?: () => void }) {
  return (
    <View style={styles.page}>
      <Loading />
      {onRetry && (
        // The loading block is white in both schemes, and what stands below it belongs to it.
        <ThemeProvider theme={paperThemes.light}>
          <TryAgain onPress={onRetry} />
        </ThemeProvider>
      )}
    </View>
  );
}

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: "#FFFFFF" } });
