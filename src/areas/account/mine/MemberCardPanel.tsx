/*
 * Shows a panel for the member cards, where the header's link and the coloured box lead to the
 * same list.
 */
import { message, navigate, strings } from "lib-native";
import { StyleSheet } from "react-native";
import { Text, TouchableRipple, useTheme, type MD3Theme } from "react-native-paper";

import { asMember } from "./asMember";
import { Panel } from "./Panel";

export function MemberCardPanel({ loggedIn }: { loggedIn: boolean }) {
  const { colors } = useTheme<MD3Theme>();
  // Shared by both places to press, so that neither can skip the login check. asMember gets the
  // navigation as a function and decides from loggedIn whether to run it.
  const open = () => asMember(loggedIn, () => navigate("CardListPage"));

  return (
    <Panel title={strings("member_card_userCard")} more={message("kEX5wF")} onMore={open}>
      <TouchableRipple
        borderless
        accessibilityRole="button"
        style={[styles.box, { backgroundColor: colors.primaryContainer }]}
        onPress={open}
      >
        <Text variant="labelLarge" style={{ color: colors.onPrimaryContainer }}>
          {message("XJOt5c")}
        </Text>
      </TouchableRipple>
    </Panel>
  );
}

const styles = StyleSheet.create({
  box: {
    minHeight: 48,
    marginHorizontal: 16,
    marginBottom: 4,
    alignItems: "center",
    justifyContent: "center",
    borderRadius: 10,
  },
});
