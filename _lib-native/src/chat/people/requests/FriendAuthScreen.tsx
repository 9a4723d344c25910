import { StyleSheet, View } from "react-native";
import { Button, Divider } from "react-native-paper";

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
import { useOnePress } from "../../../press/onePress";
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
  return (
    <PeopleList
      people={requests}
      row={(request) =>
        request.type === "G" ? <GroupRequest item={request} /> : <FriendRequest item={request} />
      }
    />
  );
}

const FriendRequest = ({ item }: { item: SubscriptionItem }) => (
  <Request
    item={item}
    description={item.leaveMessage}
    onPress={() => navigate("ChatFriendInfo", { friendUserId: item.rosterId })}
    accept={agreeSubscribeRoster}
    refuse={refuseSubscribeRoster}
  />
);

function GroupRequest({ item }: { item: SubscriptionItem }) {
  const { rosterId, groupMemberId } = item;
  const inviterId = useGroupMemberOne(rosterId, groupMemberId, !!groupMemberId).data?.inviter;
  const isInvited = !!inviterId && inviterId !== groupMemberId;
  const rosterName = getRosterQueryTitle(useRefreshedRoster(groupMemberId)) ?? "";
  const inviterName = getRosterQueryTitle(useRefreshedRoster(isInvited ? inviterId : "")) ?? "";

  return (
    <Request
      item={item}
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
  description?: string;
  onPress?: () => void;
  accept: (item: SubscriptionItem) => Promise<boolean>;
  refuse: (item: SubscriptionItem) => Promise<boolean>;
}

function Request({ item, description, onPress, accept, refuse }: RequestProps) {
  const { nikeName = "", avatar } = item;
  const [answer] = useOnePress((send: RequestProps["accept"]) => tellWhenOffline(send(item)));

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
        <Button mode="contained" onPress={() => void answer(accept)}>
          {message("1qT6e+")}
        </Button>
        <Button mode="contained-tonal" onPress={() => void answer(refuse)}>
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
