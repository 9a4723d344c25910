/*
 * Lists the black-listed people and lets the member take one off after a confirmation. The list is
 * read from a shared atom, not returned by the request: the effect sends the query, and the screen
 * redraws when the atom changes. A press on a row's button stores the person and opens the dialog,
 * whose confirmation sends the removal.
 */
import { useAtomValue } from "jotai";
import { useEffect, useState } from "react";
import { StyleSheet } from "react-native";

import { Button } from "../../components/Button";
import { message } from "../../i18n/texts";
import { useConnections } from "../../messenger/connection/connections";
import type { MemberRosterQueryResponse } from "../../messenger/protocol/packets.generated";
import { delBlack, queryBlackList } from "../../messenger/requests/relations";
import { blackResultAtomInfo } from "../../messenger/requests/rosterCells";
import { getRosterQueryTitle } from "../../messenger/rosters/rosterTitle";
import { addToast } from "../../toast/toast";
import { useLeaveWithMember } from "../../user/useLeaveWithMember";
import { ConfirmDialog } from "../ConfirmDialog";
import { tellWhenOffline } from "../tellWhenOffline";
import { PeopleList } from "./PeopleList";
import { PersonRow } from "./PersonRow";

/** Whom the member has black-listed, as the chat server knows it. */
export function BlackListScreen() {
  // An empty `requestId` or an empty list leaves the space blank.
  const { requestId, memberRosterQueryResponse: people } = useAtomValue(blackResultAtomInfo);
  const connections = useConnections();
  const [removed, setRemoved] = useState<MemberRosterQueryResponse>();
  const [asks, setAsks] = useState(false);

  useLeaveWithMember();
  // Runs on opening and again whenever the connections change. `void` keeps the promise from being
  // returned, as React would take a returned value for a cleanup function.
  useEffect(() => void queryBlackList(), [connections]);

  // The person and the dialog's visibility are kept apart: closing clears only `asks`, so the name
  // does not vanish from the question while the dialog goes away.
  const delBlockDialog = (person: MemberRosterQueryResponse) => {
    setRemoved(person);
    setAsks(true);
  };
  const delBlock = async () => {
    // A falsy result ends here, leaving the dialog open for another try; the toast and the closing
    // belong to success alone.
    if (!removed || !(await tellWhenOffline(delBlack(removed.rosterId)))) return;
    addToast(message("KVfkfn"));
    setAsks(false);
  };

  return (
    <>
      {!!requestId && people.length > 0 && (
        <PeopleList
          people={people}
          row={(person) => (
            <PersonRow
              title={person.mobile ?? ""}
              description={getRosterQueryTitle(person)}
              name={getRosterQueryTitle(person) ?? ""}
              avatar={person.avatar}
              right={
                <Button
                  mode="contained"
                  style={styles.remove}
                  onPress={() => delBlockDialog(person)}
                >
                  {message("9+ifxX")}
                </Button>
              }
            />
          )}
        />
      )}
      <ConfirmDialog
        visible={asks}
        text={`${message("tNOtho", { name: getRosterQueryTitle(removed) ?? "" })}?`}
        onClose={() => setAsks(false)}
        onConfirm={delBlock}
      />
    </>
  );
}

export default BlackListScreen;

const styles = StyleSheet.create({ remove: { alignSelf: "center" } });
