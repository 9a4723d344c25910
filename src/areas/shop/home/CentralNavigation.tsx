/*
 * Draws a row of four picture buttons. Three lead to campaigns, or to the login for whoever has no
 * user id; the fourth opens a help page for everybody.
 */
import { message, navigate, strings, useCurrentUserLogin } from "lib-native";
import { StyleSheet, View } from "react-native";

import { shopPictures } from "../../../../assets/shop";
import { PictureButton } from "./PictureButton";

/** The way to the campaigns; all but the rules ask for a login. */
export function CentralNavigation() {
  // As long as the user has not been loaded there is no id, and a tap goes to the login just as
  // for a guest.
  const loggedIn = !!useCurrentUserLogin().data?.payload?.id;
  const entries = [
    {
      picture: shopPictures.index_navigation_1,
      label: strings("zeroYuanPurchase_title"),
      onPress: () => navigate(loggedIn ? "ZeroYuanPurchase" : "Login"),
    },
    {
      picture: shopPictures.index_navigation_2_1,
      label: message("wNSlUZ"),
      onPress: () => navigate(loggedIn ? "DailyDraw" : "Login"),
    },
    {
      picture: shopPictures.index_navigation_4_1,
      label: strings("user_invite_rewards_withdraw"),
      onPress: () => navigate(loggedIn ? "CashcollectionPage" : "Login"),
    },
    {
      picture: shopPictures.index_navigation_5,
      label: strings("user_my_service"),
      onPress: () => navigate("Help", { id: "1102" }),
    },
  ];

  // The label doubles as the key, so two entries must not share one. The rest of each entry,
  // picture and press handler, is handed to the button as it stands.
  return (
    <View style={styles.row}>
      {entries.map((entry) => (
        <PictureButton key={entry.label} {...entry} pictureStyle={styles.picture} />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: "row", justifyContent: "space-around", marginVertical: 20 },
  picture: { width: 80, height: 80, borderRadius: 2 },
});
