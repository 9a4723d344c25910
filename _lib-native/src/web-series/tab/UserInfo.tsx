/*
 * Shows who is watching: the avatar, and beside it either the member's name, number, membership
 * and coins or a link to log in. The current user's answer comes first, because its id decides
 * between the two views and is passed on to the balance lookup, while its nabriId finds the roster
 * entry with nick and avatar. Every answer falls back to an empty object, so the block can be
 * drawn before any of them has arrived.
 */
import { Image } from "expo-image";
import { StyleSheet, View } from "react-native";
import { Icon, Text, useTheme, type MD3Theme } from "react-native-paper";

import { message } from "../../i18n/texts";
import { getImages } from "../../images/nativeImages";
import { useRosterItemByRosterId } from "../../messenger/rosters/rosterQueries";
import { compareAmounts } from "../../money/decimal";
import { navigate } from "../../navigation/navigationRef";
import { useCurrentUserLogin } from "../../user/currentUser";
import { usePointBalance } from "../../wallet/pointBalance";
import { useMemberCardInfo } from "../unlocking/membership";

const GOLD = "#f4b741";
/** Never in two lines. */
const RATE = "1฿ = 100Velko".replaceAll(" ", "\u00a0");

/** The member as a viewer: channel, membership and coins; a guest finds the way to log in. */
export function UserInfo() {
  const { colors } = useTheme<MD3Theme>();
  // Until this answer is there, id is undefined and the link to log in is shown, just as for a
  // guest.
  const { id, nabriId } = useCurrentUserLogin().data?.payload ?? {};
  const { balancePoint, expirePoint } = usePointBalance(!!id).data?.payload ?? {};
  // A missing number becomes an empty text instead of the word "undefined", and the last argument
  // tells the lookup whether there is a number at all.
  const own = useRosterItemByRosterId(String(nabriId ?? ""), "P", !!nabriId).data;
  const { memberShip, expirationEndThTime } = useMemberCardInfo().data?.payload ?? {};
  const outline = { color: colors.outline };

  // The crown is always drawn for a member, gold with a membership and grey without; the end date
  // needs memberShip to be exactly true. Expiring coins appear only above zero: 50 adds its text,
  // while 0 makes the condition false, which React draws as nothing. Their non-breaking spaces
  // keep the amount and its unit on one line.
  return (
    <View style={styles.block}>
      <Image
        source={own?.avatar ? { uri: own.avatar } : getImages("default-avatar")}
        style={styles.avatar}
      />
      {id ? (
        <View style={styles.lines}>
          <View style={styles.name}>
            <Text numberOfLines={1} style={styles.nick}>
              {own?.nick}
            </Text>
            <Icon source="crown" size={24} color={memberShip ? GOLD : colors.outline} />
          </View>
          {/* Too long a number to stand beside the name. */}
          <Text style={styles.channel}>
            ({message("no7W1V")}:{nabriId})
          </Text>
          {memberShip === true && (
            <Text variant="bodyMedium" style={outline}>
              {message("XvThYK")}
              {expirationEndThTime}
            </Text>
          )}
          <Text style={styles.small}>
            {message("C0ohOJ")}
            {balancePoint} Velko
          </Text>
          <Text style={styles.small}>
            {compareAmounts(expirePoint, 0) > 0 &&
              `${message("ZMD0uC")}: ${expirePoint}\u00a0Velko\u00a0\u00a0 `}
            {RATE}{" "}
            <Text
              accessibilityRole="link"
              style={[styles.small, styles.rules, { color: colors.primary }]}
              onPress={() => navigate("Help", { id: "1002" })}
            >
              {message("L+wAXH")}
            </Text>
          </Text>
        </View>
      ) : (
        <Text
          accessibilityRole="link"
          style={[styles.login, { color: colors.primary }]}
          onPress={() => navigate("Login")}
        >
          {message("hSEynp")}
        </Text>
      )}
    </View>
  );
}

/**
 * The minimum height of 110 keeps the block from shrinking to the avatar's 60 plus padding when
 * only the link to log in stands beside it. nick may shrink, so a long name is cut off and the
 * crown keeps its place.
 */
const styles = StyleSheet.create({
  block: {
    flexDirection: "row",
    alignItems: "center",
    width: "100%",
    minHeight: 110,
    paddingHorizontal: 16,
    paddingVertical: 8,
    gap: 12,
  },
  avatar: { width: 60, height: 60, borderRadius: 30 },
  lines: { flex: 1, gap: 2 },
  name: { flexDirection: "row", alignItems: "center", gap: 6 },
  nick: { flexShrink: 1, fontSize: 20, lineHeight: 26, fontWeight: "bold" },
  channel: { fontSize: 14, lineHeight: 20 },
  small: { fontSize: 13, lineHeight: 20 },
  rules: { textDecorationLine: "underline" },
  login: { fontSize: 18, lineHeight: 44 },
});
