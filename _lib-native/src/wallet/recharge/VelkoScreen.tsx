/*
 * Shows the member's coin balance behind a login and leads on to recharging, the recharge history
 * and the help page. The figures come from the query shared through `usePointBalance`, so whoever
 * invalidates its key also has them fetched again here. `position` is only passed through, on its
 * way to the recharge screen.
 */
import { useRoute } from "@react-navigation/native";
import { Image } from "expo-image";
import { ScrollView, StyleSheet, View } from "react-native";
import { Surface, Text, useTheme, type MD3Theme } from "react-native-paper";

import { Button } from "../../components/Button";
import { RequireLogin } from "../../guards/RequireLogin";
import { message } from "../../i18n/texts";
import { getImages } from "../../images/nativeImages";
import { compareAmounts } from "../../money/decimal";
import { navigate } from "../../navigation/navigationRef";
import { usePointBalance } from "../pointBalance";
import { LEAST_RECHARGE } from "./leastRecharge";

/**
 * The page is a component of its own so that its hooks run only when the guard renders it; called
 * here, the balance query would start before the guard has decided.
 */
export function VelkoScreen() {
  return (
    <RequireLogin>
      <VelkoPage />
    </RequireLogin>
  );
}

export default VelkoScreen;

/**
 * The id under which the link beside the rate opens the help page.
 */
const RULES = "1002";

/** How many coins there are, and the ways to more of them. */
export function VelkoPage() {
  const { position } = (useRoute().params ?? {}) as { position?: string };
  const { colors } = useTheme<MD3Theme>();
  // Both are undefined until a reply has come, and also when its payload is null. The balance line
  // then stands without a number.
  const { balancePoint, expirePoint } = usePointBalance().data?.payload ?? {};

  // The rate in this text is fixed and not read from a reply: at 100 Velko for 1฿, the least
  // recharge of 5 baht comes to 500. The line on expiring coins appears only above zero, so 30 is
  // shown and 0 is not.
  return (
    <ScrollView
      style={{ backgroundColor: colors.elevation.level1 }}
      contentContainerStyle={styles.page}
    >
      <Surface elevation={1} style={[styles.card, { backgroundColor: colors.surface }]}>
        <Image source={getImages("velko")} style={styles.coin} />
        <Text variant="titleLarge" style={styles.balance}>
          {message("+Nfxid")}：{balancePoint} Velko
        </Text>
        <Text variant="bodyLarge" style={styles.text}>
          1฿ = 100Velko{" "}
          <Text
            accessibilityRole="link"
            variant="bodyLarge"
            style={[styles.link, { color: colors.primary }]}
            onPress={() => navigate("Help", { id: RULES })}
          >
            {message("L+wAXH")}
          </Text>
        </Text>
        {compareAmounts(expirePoint, 0) > 0 && (
          <Text variant="bodyMedium" style={[styles.text, { color: colors.primary }]}>
            {message("ZMD0uC")}：{expirePoint}
            {message("QJ4htu")}
          </Text>
        )}
      </Surface>
      <View style={styles.notes}>
        <Text variant="bodyMedium" style={{ color: colors.error }}>
          {LEAST_RECHARGE}
        </Text>
        <Text variant="bodyMedium" style={{ color: colors.error }}>
          {message("Ze811/")}
        </Text>
      </View>
      <Button mode="contained" onPress={() => navigate("VelkoRecharge", { position })}>
        {message("EyuXK4")}
      </Button>
      <Button mode="outlined" onPress={() => navigate("VelkoHistory")}>
        {message("2fIOxb")}
      </Button>
    </ScrollView>
  );
}

/**
 * The coin needs its width and height from here, because the image does not take a size from its
 * source.
 */
const styles = StyleSheet.create({
  page: { padding: 16, gap: 16 },
  card: { alignItems: "center", gap: 12, padding: 24, borderRadius: 12 },
  coin: { width: 56, height: 56 },
  balance: { textAlign: "center", fontWeight: "700" },
  text: { textAlign: "center" },
  link: { textDecorationLine: "underline" },
  notes: { gap: 4 },
});
