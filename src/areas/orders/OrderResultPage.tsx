/*
 * Confirms that the slip was received, with a picture, a title and a tip, and offers one way on:
 * the "Mine" tab of the root screen. It takes no route params and asks the server for nothing, so
 * it can be opened from anywhere without preparation.
 */
import { navigate, strings } from "lib-native";
import { Image, StyleSheet, View } from "react-native";
import { Text, useTheme, type MD3Theme } from "react-native-paper";
import { SafeAreaView } from "react-native-safe-area-context";

import { ordersPictures } from "../../../assets/orders";
import { MainButton } from "../../components";

/** The slip has arrived. */
export default function OrderResultPage() {
  const { colors } = useTheme<MD3Theme>();

  return (
    <SafeAreaView edges={["bottom"]} style={[styles.page, { backgroundColor: colors.background }]}>
      <View style={styles.message}>
        <Image source={ordersPictures.duis} style={styles.picture} />
        <Text variant="headlineSmall">{strings("order_result_title")}</Text>
        <Text variant="bodyLarge" style={[styles.tip, { color: colors.onSurfaceVariant }]}>
          {strings("order_result_tip")}
        </Text>
      </View>
      <MainButton
        text={strings("order_result_home")}
        compStyle={styles.button}
        onClick={() => navigate("Root", { screen: "Mine" })}
      />
    </SafeAreaView>
  );
}

/**
 * `message` takes all the free height, which centres its content and keeps the button at the
 * bottom edge.
 */
const styles = StyleSheet.create({
  page: { flex: 1, padding: 16 },
  message: { flex: 1, alignItems: "center", justifyContent: "center", gap: 16 },
  picture: { width: 128, height: 96 },
  tip: { textAlign: "center", maxWidth: 320 },
  button: { height: 48, borderRadius: 24, marginBottom: 16 },
});
