/*
 * Looks up a member by the number typed in and lets the user send that member a friend request.
 * The search hook holds the outcome, and the screen chooses by it between the recommendations, the
 * found member and the text for an unknown number, with a loading page laid over them while a
 * search runs. A tap on the found member first checks whether a request makes sense, then opens a
 * dialog whose confirmation sends it with the message typed there.
 */
import { useEffect, useRef, useState } from "react";
import { StyleSheet, View } from "react-native";
import { Text, TextInput, useTheme } from "react-native-paper";

import { LoadingPage } from "../../../components/LoadingPage";
import { message } from "../../../i18n/texts";
import { log } from "../../../log/log";
import { getNabriId } from "../../../messenger/connection/mqttData";
import { requestFriendship } from "../../../messenger/requests/relations";
import { flushRosterList } from "../../../messenger/rosters/flushRosters";
import {
  queryMemberDetailInfo,
  type MemberRecord,
} from "../../../messenger/rosters/memberRequests";
import {
  queryRosterItemByRosterId,
  saveOrUpdateRosterInfo,
} from "../../../messenger/rosters/rosterRows";
import { getRosterQueryTitle } from "../../../messenger/rosters/rosterTitle";
import { addToast } from "../../../toast/toast";
import { useLeaveWithMember } from "../../../user/useLeaveWithMember";
import { ConfirmDialog } from "../../ConfirmDialog";
import { tellWhenOffline } from "../../tellWhenOffline";
import { ROSTER_MAX_USERS, useIsFull } from "../friendCap";
import { PersonRow } from "../PersonRow";
import { SearchField } from "../SearchField";
import { RecommendUserScreen } from "./RecommendUserScreen";

/** Finds members by their number; until then it shows whom one may know. */
export function AddFriendScreen() {
  const [search, setSearch] = useState("");
  // Offered again to whoever is found next.
  const [leaveMessage, setLeaveMessage] = useState("");
  const { result, isUnknown, busy, onSearch } = useMemberSearch();
  const { colors } = useTheme();

  // Whom the member looked for is none of the next one's business.
  useLeaveWithMember();
  // The flush sits in the cleanup, so it runs as the screen goes and not as it opens.
  useEffect(() => () => void flushRosterList(), []);

  return (
    <View style={styles.screen}>
      <SearchField
        value={search}
        placeholder={message("wOrr1S")}
        keyboardType="phone-pad"
        busy={busy}
        onChange={setSearch}
        onSearch={() => void onSearch(search)}
      />
      <View style={styles.screen}>
        {!result?.mobile && !isUnknown && <RecommendUserScreen />}
        {result?.mobile && (
          <FoundMember
            member={result}
            leaveMessage={leaveMessage}
            setLeaveMessage={setLeaveMessage}
          />
        )}
        {isUnknown && <Text style={styles.unknown}>{message("RgbaFg")}</Text>}
        {busy && (
          <View style={[StyleSheet.absoluteFill, { backgroundColor: colors.background }]}>
            <LoadingPage />
          </View>
        )}
      </View>
    </View>
  );
}

export default AddFriendScreen;

/**
 * Keeps the outcome of the latest search. `isUnknown` is apart from an empty `result`, because
 * before the first search there is no result either and the recommendations should show.
 */
function useMemberSearch() {
  const [result, setResult] = useState<MemberRecord>();
  const [isUnknown, setIsUnknown] = useState(false);
  const [busy, setBusy] = useState(false);
  // Number of the latest search. A ref changes at once and without a redraw, so a search that is
  // still waiting can see that a later one has begun.
  const newest = useRef(0);

  const onSearch = async (mobile: string) => {
    if (!mobile) {
      addToast(message("wOrr1S"));
      return;
    }
    const turn = ++newest.current;
    // Noted before the wait, since another member may be logged in by the time the reply is here.
    const asker = getNabriId();
    setBusy(true);
    // A request that fails becomes undefined: below, that clears the found member but leaves
    // `isUnknown` as it was, for without a reply nobody can say that the number is unknown.
    const reply = await queryMemberDetailInfo(mobile).catch(() => undefined);
    // If search 1 is answered after search 2 has begun, 1 is not 2 and the reply is dropped.
    // `busy` stays set for search 2, which clears it itself.
    if (turn !== newest.current) return;
    setBusy(false);
    // A reply with an error code leaves the earlier result on the screen and tells of the failure
    // in a toast.
    if (reply && reply.code !== 0) {
      addToast(message("veWErz"));
      return;
    }
    const member = reply?.payload ?? undefined;
    setResult(member);
    // A reply with code 0 and no payload is what marks the number as unknown.
    if (reply) setIsUnknown(!member);
    // It tells whose friend this is: not that of somebody who has logged in meanwhile.
    if (member && asker === getNabriId()) saveOrUpdateRosterInfo(member);
  };
  return { result, isUnknown, busy, onSearch };
}

interface FoundMemberProps {
  member: MemberRecord;
  leaveMessage: string;
  setLeaveMessage: (text: string) => void;
}

function FoundMember({ member, leaveMessage, setLeaveMessage }: FoundMemberProps) {
  const { rosterId, mobile = "", avatar } = member;
  const name = getRosterQueryTitle(member) ?? "";
  const isFull = useIsFull();
  const [asks, setAsks] = useState(false);

  // Decides what a tap leads to. The order matters: somebody who is already a friend is told so
  // even when the friend list is full, because the cap is checked last.
  const addFriendDialog = () => {
    // They may have become friends since the search.
    const status = queryRosterItemByRosterId(rosterId)?.status ?? member.status;
    // Both ids are compared as strings, so that a numeric rosterId would still match.
    if (String(rosterId) === getNabriId()) addToast(message("bqrTXV"));
    else if (status === "A") addToast(message("X7x0Af"));
    else if (status === "B") addToast(message("olCoGX"));
    else if (isFull) addToast(message("2o4Qm2", { 0: ROSTER_MAX_USERS }));
    else setAsks(true);
  };
  const addFriend = async () => {
    // If the request did not get out, the dialog stays open with the text in it, ready for another
    // try.
    if (!(await tellWhenOffline(requestFriendship(rosterId, leaveMessage)))) return;
    log.info("add-friend", `${getNabriId()}申请添加${rosterId}好友申请已发送`);
    addToast(message("KxhaI+"));
    setAsks(false);
  };

  return (
    <>
      <PersonRow
        title={mobile}
        description={name}
        name={name}
        avatar={avatar}
        onPress={addFriendDialog}
      />
      <ConfirmDialog
        visible={asks}
        text={`${message("AJe3ws", { name })}?`}
        confirmText={message("0GBVi9")}
        onClose={() => setAsks(false)}
        onConfirm={addFriend}
      >
        <TextInput
          mode="outlined"
          value={leaveMessage}
          maxLength={30}
          placeholder={message("G+v+TY")}
          accessibilityLabel={message("G+v+TY")}
          onChangeText={setLeaveMessage}
        />
      </ConfirmDialog>
    </>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1 },
  unknown: { marginTop: 48, textAlign: "center" },
});
