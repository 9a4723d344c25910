/*
 * Draws the card with a person's picture, names and number, and the rows leading on from it. The
 * roster row passed in decides what is shown and where a tap goes, while the latest pictures come
 * from a query of their own. Labelled and Row are the small building blocks for the two halves of
 * the card.
 */
import { useQuery } from "@tanstack/react-query";
import { Image } from "expo-image";
import { StyleSheet, View } from "react-native";
import { Card, Divider, Icon, List, Text, useTheme, type MD3Theme } from "react-native-paper";

import { isNabriAPP } from "../../../config/edition";
import { message } from "../../../i18n/texts";
import { useNabriId } from "../../../messenger/connection/mqttData";
import type { Roster } from "../../../messenger/database/rows";
import { navigate, type RouteName } from "../../../navigation/navigationRef";
import { addToast } from "../../../toast/toast";
import { lastImagesFn, lastImagesKey } from "./lastImages";
import { RosterInfoAvatar } from "./RosterInfoAvatar";

/** Who somebody is, and where the member can say more about them. */
export function ChatListFriendsAvatar({ userInfo }: { userInfo: Roster }) {
  const { rosterId, status, mobile, nick, nickName, remark } = userInfo;
  const ownId = useNabriId();
  // lastImagesFn reads the id from the second place of this key, so the order matters. Having the
  // id in the key also keeps each person's pictures apart in the cache. An answer without a
  // payload leaves images undefined, and the row then gets an empty list.
  const images = useQuery({ queryKey: [lastImagesKey, rosterId], queryFn: lastImagesFn }).data
    ?.payload;
  // An empty remark falls through to nickName, which ?? would not do: "" and "Annie" give "Annie".
  // With neither, the whole line is left out.
  const calledBy = remark || nickName;

  // The own id has to be tested first, since the member's own row can also have status "A" and
  // would otherwise open the remark screen. Whoever is neither the member nor a friend gets a
  // toast and no navigation.
  const toRemarkConfig = () => {
    if (rosterId === ownId) navigate("Information");
    else if (status === "A") navigate("RemarkConfig", { friendUserId: rosterId });
    else addToast(message("uGjanl"));
  };

  // The row for sharing a person into groups needs status "A", while the pictures row depends on
  // the edition alone. The casts on its navigate call switch off type checking for the route name
  // and its params, so a wrong name there would show only at run time.
  return (
    <Card mode="elevated">
      <View style={styles.person}>
        <RosterInfoAvatar roster={userInfo} />
        <View style={styles.lines}>
          <Labelled label={message("/6RpC6")} value={mobile} />
          <Labelled label={message("SJr9W6")} value={nick} />
          {!!calledBy && <Labelled label={message("rx9K5j")} value={calledBy} />}
        </View>
      </View>
      <Divider />
      <Row title={message("gp1UAu")} onPress={toRemarkConfig} />
      {status === "A" && <Divider />}
      {status === "A" && (
        <Row
          title={message("3zuWgA")}
          onPress={() => navigate("GroupRoster", { id: rosterId, type: "P" })}
        />
      )}
      {isNabriAPP && (
        <Row
          title={message("IEDdwe")}
          images={images ?? []}
          onPress={() =>
            navigate("FriendCircleListList" as RouteName, { chatUser: rosterId } as never)
          }
        />
      )}
    </Card>
  );
}

export default ChatListFriendsAvatar;

/**
 * A missing value leaves the label and its colon standing with nothing behind them, so the card
 * keeps its lines when the mobile number is unknown.
 */
function Labelled({ label, value = "" }: { label: string; value?: string }) {
  const { colors } = useTheme<MD3Theme>();
  return (
    <Text variant="bodyLarge">
      <Text style={{ color: colors.onSurfaceVariant }}>{label}: </Text>
      {value}
    </Text>
  );
}

interface RowProps {
  title: string;
  /**
   * Small pictures before the arrow; rows that leave this out show the arrow alone.
   */
  images?: string[];
  onPress: () => void;
}

/**
 * The address of a picture is also its React key, so the pictures of one row are told apart by
 * address. The arrow takes the colour List.Item passes to its right side.
 */
function Row({ title, images = [], onPress }: RowProps) {
  return (
    <List.Item
      title={title}
      accessibilityRole="button"
      style={styles.row}
      onPress={onPress}
      right={({ color }) => (
        <View style={styles.images}>
          {images.map((uri) => (
            <Image key={uri} source={{ uri }} style={styles.image} />
          ))}
          <Icon source="chevron-right" size={24} color={color} />
        </View>
      )}
    />
  );
}

const styles = StyleSheet.create({
  person: { flexDirection: "row", alignItems: "center", gap: 16, padding: 16 },
  lines: { flex: 1, gap: 4 },
  row: { paddingLeft: 0, paddingRight: 16 },
  images: { flexDirection: "row", alignItems: "center", gap: 4 },
  image: { width: 50, height: 50 },
});
