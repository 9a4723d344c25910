/*
 * Draws a row of four pictures on the home page, each leading to another screen. The first three
 * get their handlers from toMembers, which swaps the target for the login when nobody is logged
 * in; the last opens a help page directly.
 */
import { navigate, useCurrentUserLogin } from "lib-native";
import { StyleSheet, View } from "react-native";

import { shopPictures } from "../../../assets/shop";
import { Image } from "../../components/mini-program";

/** The way to the campaigns; all but the rules ask for a login. */
export function CentralNavigation() {
  // Until the login query has answered there is no id, so a tap in that time leads to the login.
  const loggedIn = !!useCurrentUserLogin().data?.payload?.id;
  const toMembers = (route: "ZeroYuanPurchase" | "DailyDraw" | "CashcollectionPage") => () =>
    navigate(loggedIn ? route : "Login");

  return (
    <View style={styles.row}>
      <Image
        src={shopPictures.index_navigation_1}
        style={styles.picture}
        onClick={toMembers("ZeroYuanPurchase")}
      />
      <Image
        src={shopPictures.index_navigation_2_1}
        style={styles.picture}
        onClick={toMembers("DailyDraw")}
      />
      <Image
        src={shopPictures.index_navigation_4_1}
        style={styles.picture}
        onClick={toMembers("CashcollectionPage")}
      />
      <Image
        src={shopPictures.index_navigation_5}
        style={styles.picture}
        onClick={() => navigate("Help", { id: "1102" })}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: "row", justifyContent: "space-around", marginVertical: 20 },
  picture: { width: 80, height: 80, borderRadius: 2 },
});
