/*
 * Draws the grid of services from a fixed table, in the table's order. Two separate gates apply:
 * showWithdraw decides which entries are drawn at all, while flag and forGuests decide on the
 * press whether an entry opens for somebody who is not logged in.
 */
import { navigate, showWithdraw, strings, type CurrentUser, type StringKey } from "lib-native";
import { StyleSheet, View, type ImageSourcePropType } from "react-native";

import { accountPictures } from "../../../../assets/account";
import { asMember } from "./asMember";
import { IconCell } from "./IconCell";
import { Panel } from "./Panel";

interface Entry {
  /**
   * Serves only as the React key, so it has to be unique but need not match the target: "pin"
   * opens the addresses and "bargain" the password page.
   */
  key: string;
  /** The coins have one name in every language. */
  text: StringKey | "Velko";
  picture: ImageSourcePropType;
  /**
   * Kept as a function so that nothing navigates before asMember lets it through.
   */
  open: () => void;
  /** Only for members with credit features. */
  credit?: boolean;
  /**
   * Entries without it are still drawn for guests; only the press is checked.
   */
  forGuests?: boolean;
}

/**
 * With credit all eight entries fill two rows of four, as each cell takes a quarter of the width.
 * Without it the last four remain in one row.
 */
const entries: Entry[] = [
  {
    key: "invi",
    text: "user_invite",
    picture: accountPictures.invi_icon,
    open: () => navigate("ActivePage", { spreadShareFlag: "shareMine" }),
    credit: true,
  },
  {
    key: "invite_rewards",
    text: "user_invite_rewards_title",
    picture: accountPictures.invite_rewards,
    open: () => navigate("CashcollectionPage"),
    credit: true,
  },
  {
    key: "reword",
    text: "user_coupon",
    picture: accountPictures.reword_icon,
    open: () => navigate("RewardPage"),
    credit: true,
  },
  {
    key: "velko",
    text: "Velko",
    picture: accountPictures.points,
    open: () => navigate("UserPointsPage"),
    credit: true,
  },
  {
    key: "pin",
    text: "receive_list",
    picture: accountPictures.adr_icon,
    open: () => navigate("AddressPage"),
  },
  {
    key: "bargain",
    text: "user_change_pass",
    picture: accountPictures.pass_icon,
    open: () => navigate("ModifyPasswordPage"),
  },
  {
    key: "coupon",
    text: "user_custom",
    picture: accountPictures.cus_icon,
    open: () => navigate("AskPage"),
    forGuests: true,
  },
  {
    key: "service",
    text: "user_my_service",
    picture: accountPictures.help_icon,
    open: () => navigate("HelpCenter"),
    forGuests: true,
  },
];

interface MenuProps {
  /** Whether somebody is logged in. */
  flag: boolean;
  currentUser?: CurrentUser;
}

/** The member's services. */
export function Menu({ flag, currentUser }: MenuProps) {
  const credit = showWithdraw(currentUser);

  // "Velko" is not a string key, so it bypasses strings(). For a guest, the help centre passes
  // true to asMember and opens, whereas the password page passes false and leads to the login.
  return (
    <Panel title={strings("user_service")}>
      <View style={styles.grid}>
        {entries
          .filter((entry) => credit || !entry.credit)
          .map(({ key, text, picture, open, forGuests }) => (
            <IconCell
              key={key}
              picture={picture}
              size={{ width: 27.5, height: 27.5 }}
              text={text === "Velko" ? text : strings(text)}
              onPress={() => asMember(flag || !!forGuests, open)}
            />
          ))}
      </View>
    </Panel>
  );
}

const styles = StyleSheet.create({
  grid: { flexDirection: "row", flexWrap: "wrap", paddingHorizontal: 4 },
});
