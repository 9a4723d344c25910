/*
 * Draws the page that follows a finished transfer of coins: a picture, a title and one button. It
 * takes no parameters and loads nothing, so it can say neither how many coins went nor to whom;
 * the button leads to Mine within Root.
 */
import { Button, navigate, strings } from "lib-native";
import { Image, StyleSheet, View } from "react-native";
import { Text, useTheme } from "react-native-paper";

import { walletPictures } from "../../../assets/wallet";

/** The coins are with somebody else now. */
export default function PointSuccessPage() {
  // Only the background follows the theme; the button keeps its two fixed colours.
  const { colors } = useTheme();

  return (
    <View style={[styles.page, { backgroundColor: colors.background }]}>
      <Image source={walletPictures.transferred} style={styles.picture} />
      <Text variant="headlineSmall">{strings("order_result_title")}</Text>
      <Button
        mode="contained"
        buttonColor="#F1C048"
        textColor="#251A00"
        contentStyle={styles.button}
        onPress={() => navigate("Root", { screen: "Mine" })}
      >
        {strings("withdraw_to_home")}
      </Button>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, alignItems: "center", justifyContent: "center", gap: 24, padding: 24 },
  picture: { width: 160, height: 120 },
  button: { paddingHorizontal: 32 },
});
