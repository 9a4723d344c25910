/*
 * Lists the requests that wait for an answer, with two buttons under each to accept or refuse. The
 * subscription query supplies the items; one of type "G" is drawn as a group request, another type
 * as a friend request. Both end in the same Request, to which they hand their own text and their
 * own pair of answer functions. A single `seen` check, made from the ids of the whole list, is
 * passed down to the rows, so a change anywhere in the list holds back presses in all of them.
 */
import { StyleSheet, View } from "react-native";
import { Divider } from "react-native-paper";

import { Button } from "../../../components/Button";
import { AuthWrapper } from "../../../guards/AuthWrapper";
import { message } from "../../../i18n/texts";
import { DatabaseWrapper } from "../../../messenger/lifecycle/DatabaseWrapper";
import { useGroupMemberOne } from "../../../messenger/groups/groupMembers";
import {
  agreeSubscribeRoster,
  agreeSubscriptionGroupMember,
  refuseSubscribeRoster,
  refuseSubscriptionGroupMember,
} from "../../../messenger/requests/answers";
import {
  getSubscriptionList,
  useSubscriptionList,
  type SubscriptionItem,
} from "../../../messenger/requests/subscriptionList";
import { getRosterQueryTitle } from "../../../messenger/rosters/rosterTitle";
import { navigate } from "../../../navigation/navigationRef";
import { useOnePress } from "../../../press/useOnePress";
import { useSeen } from "../../../press/useSeen";
import { tellWhenOffline } from "../../tellWhenOffline";
import { useRefreshedRoster } from "../../useRefreshedRoster";
import { PeopleList } from "../PeopleList";
import { PersonRow } from "../PersonRow";

/** Requests that wait for the member's answer: friendships, and places in groups that the member leads. */
export function FriendAuthScreen() {
  return (
    <AuthWrapper>
      <DatabaseWrapper>
        <FriendAuth />
      </DatabaseWrapper>
    </AuthWrapper>
  );
}

export default FriendAuthScreen;

function FriendAuth() {
  const requests = getSubscriptionList(useSubscriptionList().data);
  // With each answer, and each new request, another one comes up under the finger.
  const seen = useSeen(requests.map(({ id }) => id).join());
  return (
    <PeopleList
      people={requests}
      row={(request) =>
        request.type === "G" ? (
          <GroupRequest item={request} seen={seen} />
        ) : (
          <FriendRequest item={request} seen={seen} />
        )
      }
    />
  );
}

type OneRequestProps = Pick<RequestProps, "item" | "seen">;

/**
 * Shows the note left with the request; pressing the row opens the person's page, which a group
 * request does not offer.
 */
const FriendRequest = ({ item, seen }: OneRequestProps) => (
  <Request
    item={item}
    seen={seen}
    description={item.leaveMessage}
    onPress={() => navigate("ChatFriendInfo", { friendUserId: item.rosterId })}
    accept={agreeSubscribeRoster}
    refuse={refuseSubscribeRoster}
  />
);

function GroupRequest({ item, seen }: OneRequestProps) {
  const { rosterId, groupMemberId } = item;
  // An item without a group member passes false here.
  const inviterId = useGroupMemberOne(rosterId, groupMemberId, !!groupMemberId).data?.inviter;
  // An invitation is a request whose inviter is someone other than the person to be let in:
  // inviter "7" for member "9" counts, "9" for "9" does not. Until the inviter is known, the text
  // for a plain request is shown.
  const isInvited = !!inviterId && inviterId !== groupMemberId;
  const rosterName = getRosterQueryTitle(useRefreshedRoster(groupMemberId)) ?? "";
  // Hooks must run in the same order at each drawing, so an empty id is passed when there is no
  // inviter, instead of skipping the call.
  const inviterName = getRosterQueryTitle(useRefreshedRoster(isInvited ? inviterId : "")) ?? "";

  return (
    <Request
      item={item}
      seen={seen}
      description={
        isInvited
          ? message("ojCTLV", { inviterName, rosterName })
          : message("kypsTk", { rosterName })
      }
      accept={agreeSubscriptionGroupMember}
      refuse={refuseSubscriptionGroupMember}
    />
  );
}

interface RequestProps {
  item: SubscriptionItem;
  /** Whether the list has stood as it is for long enough to know whom a press means. */
  seen: () => boolean;
  description?: string;
  onPress?: () => void;
  accept: (item: SubscriptionItem) => Promise<boolean>;
  refuse: (item: SubscriptionItem) => Promise<boolean>;
}

function Request({ item, seen, description, onPress, accept, refuse }: RequestProps) {
  const { nikeName = "", avatar } = item;
  // The function to send with is the argument, so both buttons share one state: while an answer is
  // under way, accept and refuse are disabled together.
  const [answer, isUnderWay] = useOnePress(async (send: RequestProps["accept"]) => {
    // A press that comes too soon after the list has changed is dropped: nothing is sent, and the
    // person has to press again.
    if (seen()) await tellWhenOffline(send(item));
  });

  return (
    <View>
      <PersonRow
        title={nikeName}
        name={nikeName}
        avatar={avatar}
        description={description}
        onPress={onPress}
      />
      <View style={styles.answers}>
        <Button mode="contained" disabled={isUnderWay} onPress={() => void answer(accept)}>
          {message("1qT6e+")}
        </Button>
        <Button mode="contained-tonal" disabled={isUnderWay} onPress={() => void answer(refuse)}>
          {message("Mbr/CQ")}
        </Button>
      </View>
      <Divider />
    </View>
  );
}

const styles = StyleSheet.create({
  answers: {
    flexDirection: "row",
    justifyContent: "flex-end",
    gap: 8,
    paddingHorizontal: 16,
    paddingBottom: 12,
  },
});
