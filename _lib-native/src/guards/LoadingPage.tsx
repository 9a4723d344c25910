import { StyleSheet, View } from "react-native";
import { ActivityIndicator } from "react-native-paper";

export function LoadingPage() {
  return (
    <View style={styles.page}>
      <ActivityIndicator size="large" />
    </View>
  );
}

export default LoadingPage;

const styles = StyleSheet.create({
  page: { flexGrow: 1, alignItems: "center", justifyContent: "center" },
});
