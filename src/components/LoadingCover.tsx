import { FullWindow, LoadingPage } from "lib-native";
import { StyleSheet, View } from "react-native";

/** Lies over a page while something is exchanged there, one thing at a time. The back button leads out. */
export const LoadingCover = ({ visible }: { visible: boolean }) => (
  <FullWindow visible={visible}>
    <View testID="exchanging" style={styles.page}>
      <LoadingPage />
    </View>
  </FullWindow>
);

const styles = StyleSheet.create({ page: { flex: 1 } });
