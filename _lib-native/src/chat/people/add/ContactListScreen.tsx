/*
 * Lists the numbers in the phone's address book and lets the user invite their owners, singly from
 * a row or together from the navigation header. Once permission is granted the numbers are read
 * and normalised, and the shared invitation hook keeps who is ticked and who is invited for both
 * places. The spinner stands for contacts that are not read yet, while an empty array shows a text
 * and a button to read again.
 */
import { useNavigation } from "@react-navigation/native";
import { useEffect, useEffectEvent, useLayoutEffect, useState } from "react";
import { StyleSheet, View } from "react-native";
import { Text } from "react-native-paper";

import { formatMobile } from "../../../addresses/formatMobile";
import { Button } from "../../../components/Button";
import { Spinner } from "../../../components/Spinner";
import { message } from "../../../i18n/texts";
import { usePermission } from "../../../permission/usePermission";
import { readPhoneBook, type PhoneBookNumber } from "../../../platform/phoneBook";
import { queryRosterByMobile } from "../../../messenger/rosters/rosterRows";
import { addToast } from "../../../toast/toast";
import { useLeaveWithMember } from "../../../user/useLeaveWithMember";
import { PeopleList } from "../PeopleList";
import { InviteRow, InviteSelected } from "./InviteParts";
import { useInvitations, type Invitation } from "./useInvitations";

/** Whoever is in the chat book already never gets an SMS. */
function invitationFor({ number }: PhoneBookNumber): Invitation {
  // The `!` rests on readNumbers, which keeps a row only if formatMobile gave a number for it.
  const mobile = formatMobile(number)!;
  const known = queryRosterByMobile(mobile);
  if (!known) return { mobile };
  // An unknown number gives { mobile } and gets an SMS; a known person with status "A" gives {}
  // and gets nothing; with another status the chat id leads to a friend request.
  return known.status === "A" ? {} : { chatId: known.rosterId };
}

async function readNumbers(): Promise<PhoneBookNumber[]> {
  const entries = await readPhoneBook().catch(() => {
    addToast(message("veWErz"));
    return [];
  });
  return entries.flatMap((entry) => {
    // Entries whose number cannot be formatted are dropped here, so later steps need not check for
    // them.
    const number = formatMobile(entry.number);
    return number ? [{ ...entry, number }] : [];
  });
}

/** The phone's own contacts, a row for each number. */
export function ContactListScreen() {
  const [contacts, setContacts] = useState<PhoneBookNumber[]>();
  const { answer } = usePermission("contacts");
  // Rows are ticked by their id and not by their number, so two entries with one number have
  // separate ticks.
  const invitations = useInvitations(contacts ?? [], ({ id }) => id, invitationFor);
  const { all } = invitations;
  // Whom this member has invited says nothing about the next one.
  useLeaveWithMember();

  useEffect(() => {
    if (answer === "granted") void readNumbers().then(setContacts);
    else if (answer) addToast("请授权访问通讯录");
  }, [answer]);
  // An empty or failed reading leaves the list as it is.
  const readAgain = async () => {
    const found = await readNumbers();
    if (found.length) setContacts(found);
  };

  const navigation = useNavigation();
  // The header is set anew only when `all` changes. Going from 2 to 3 ticks out of 5 leaves it
  // "indeterminate", so a plain closure would still invite the first 2; the effect event calls the
  // latest function.
  const toggleAll = useEffectEvent(invitations.toggleAll);
  const inviteSelected = useEffectEvent(invitations.inviteSelected);
  useLayoutEffect(() => {
    const headerRight = () => (
      <InviteSelected
        all={all}
        toggleAll={() => toggleAll()}
        inviteSelected={() => inviteSelected()}
      />
    );
    navigation.setOptions({ headerRight });
  }, [navigation, all]);

  // Stands below the hooks, which must run in the same order on each render.
  if (!contacts) return <Spinner size="large" style={styles.loading} />;
  return (
    <PeopleList
      people={contacts}
      ListEmptyComponent={
        <View style={styles.empty}>
          <Text variant="bodyLarge">{message("bF4W9Q")}</Text>
          <Button mode="outlined" onPress={() => void readAgain()}>
            {message("8YZXDr")}
          </Button>
        </View>
      }
      row={(contact) => (
        <InviteRow
          row={contact}
          title={contact.name}
          description={contact.number}
          invitations={invitations}
          staysOpen
        />
      )}
    />
  );
}

export default ContactListScreen;

const styles = StyleSheet.create({
  loading: { flex: 1 },
  empty: { alignItems: "center", gap: 12, padding: 48 },
});
