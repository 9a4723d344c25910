/*
 * Shows people whom the member may know and lets the user invite them, below an entry that leads
 * to the phone's contacts. A request goes out over the connection, and its answer lands in one
 * shared atom as a single page. From there takePage moves the new people into a second atom, which
 * holds the growing list that the screen draws. This waits for the database, since friends are
 * sorted out by looking them up there.
 */
import { useAtomValue } from "jotai";
import { useEffect } from "react";
import { StyleSheet, View } from "react-native";
import { Divider, Icon, List, Text } from "react-native-paper";

import { formatMobile } from "../../../addresses/formatMobile";
import { cells } from "../../../cells/cells";
import { message } from "../../../i18n/texts";
import { useConnections } from "../../../messenger/connection/connections";
import { publish } from "../../../messenger/connection/publish";
import { useRealm } from "../../../messenger/database/realmHolder";
import type { RecommendUser } from "../../../messenger/protocol/packets.generated";
import {
  getRecommendUserData,
  getRecommendUserQueryData,
  publishRecommendUserRequest,
  recommendUserDataAtom,
  recommendUserInitQueryData,
  recommendUserInitQueryDataAtom,
  setRecommendUserData,
  setRecommendUserQueryData,
} from "../../../messenger/recommendations/recommendedUsers";
import { existRosterByMobile } from "../../../messenger/rosters/rosterRows";
import { navigate } from "../../../navigation/navigationRef";
import { requestPhoneBookPermission } from "../../../platform/phoneBook";
import { PeopleList } from "../PeopleList";
import { InviteRow, InviteSelected } from "./InviteParts";
import { useInvitations } from "./useInvitations";

const PAGE = 20;
/**
 * The memberId of somebody who has no chat account to ask, and who is therefore invited by SMS.
 */
const STRANGER = "0";

/** Takes a page that has arrived into the list; friends and people who are in it already are left out. */
function takePage(): void {
  const { requestId, recommendUser } = getRecommendUserQueryData();
  // Without a request id there is no page to take. takePage also runs when the page atom is reset,
  // and this check is what can end such a run early.
  if (!requestId) return;
  const { data } = getRecommendUserData();
  const phones = new Set(data.map(({ phone }) => phone));
  // With a and b in the list, a page of b, c, c adds c once: b is in the set from the start, and
  // the first c is put there before the second is looked at. People without a phone are left out,
  // as the phone serves as their key.
  const news = recommendUser.filter(({ phone }) => {
    if (!phone || phones.has(phone) || existRosterByMobile(phone)) return false;
    phones.add(phone);
    return true;
  });
  // New people go to the end, so rows that are already showing keep their places.
  setRecommendUserData([...data, ...news]);
  // Emptying the page marks it as taken, so that the same one is not gone through again.
  setRecommendUserQueryData(recommendUserInitQueryData);
}

/** Asks for people whom the member may know, and takes in each page: the next one replaces it. */
function useRecommendedUsers(): RecommendUser[] {
  const connections = useConnections();
  const { realm } = useRealm();

  // Asks when the screen opens and again whenever the connections change.
  useEffect(() => {
    void publishRecommendUserRequest(publish, PAGE);
  }, [connections]);
  useEffect(() => {
    // Without its database the phone does not know who is a friend.
    if (!realm) return;
    // A subscription reports later changes only, so a page that came before the database was open
    // has to be fetched by hand first.
    takePage();
    // Returning the unsubscribe function ends the subscription when the realm changes or the
    // screen goes.
    return cells.sub(recommendUserInitQueryDataAtom, takePage);
  }, [realm]);
  return useAtomValue(recommendUserDataAtom).data;
}

/**
 * Serves both as the key for ticks and as the list's id, so the two agree on who a row is.
 */
const phoneOf = ({ phone = "" }: RecommendUser) => phone;

/** People whom the member may know, behind the way to the phone's own contacts. */
export function RecommendUserScreen() {
  const users = useRecommendedUsers();
  // A memberId of "0" gives { mobile } and leads to an SMS; "123" gives { chatId: "123" } and
  // leads to a friend request.
  const invitations = useInvitations(users, phoneOf, ({ memberId, phone }) =>
    memberId === STRANGER ? { mobile: formatMobile(phone) } : { chatId: memberId },
  );

  return (
    <PeopleList
      people={users.map((user) => ({ ...user, id: phoneOf(user) }))}
      ListHeaderComponent={
        <>
          <List.Item
            title={message("8YZXDr")}
            style={styles.row}
            accessibilityRole="button"
            right={({ color }) => <Icon source="chevron-right" size={24} color={color} />}
            onPress={() => void gotoContacts()}
          />
          <Divider />
          {users.length > 0 && (
            <>
              <View style={styles.section}>
                <Text variant="bodyLarge" style={styles.title}>
                  {message("Mpn7ji")}
                </Text>
                <InviteSelected {...invitations} />
              </View>
              <Divider />
            </>
          )}
        </>
      }
      ListEmptyComponent={null}
      row={(user) => (
        <InviteRow
          row={user}
          title={user.memberId === STRANGER ? phoneOf(user) : `${user.name}(${user.phone})`}
          description={user.relationship}
          invitations={invitations}
        />
      )}
    />
  );
}

export default RecommendUserScreen;

/**
 * Asks for permission before leaving, so any answer but "granted" keeps the user on this screen.
 */
async function gotoContacts(): Promise<void> {
  if ((await requestPhoneBookPermission()) === "granted") navigate("ContactList");
}

const styles = StyleSheet.create({
  row: { paddingLeft: 0, paddingRight: 8 },
  section: { flexDirection: "row", alignItems: "center", paddingRight: 8, paddingVertical: 8 },
  title: { flex: 1, paddingLeft: 16 },
});
