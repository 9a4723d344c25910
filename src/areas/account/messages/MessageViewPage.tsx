/*
 * Shows the messages of one group as bubbles in a scrolling column. useVisitData runs the fetch
 * and gives back the messages, a failed flag and the retry that TryAgain calls. The login query
 * separately supplies the member's id, which decides the side of each bubble, so a bubble can
 * change sides when the id arrives after the messages.
 */
import { recordsOf, TryAgain, useCurrentUserLogin, useVisitData } from "lib-native";
import { ScrollView, StyleSheet, View } from "react-native";
import { Text, useTheme, type MD3Theme } from "react-native-paper";
import { SafeAreaView } from "react-native-safe-area-context";

import { messageView } from "../../../store/actions/message";
import { legacyStore } from "../../../store/legacyStore";
import type { SiteMessage } from "../../../store/memberRecords";

interface MessageViewProps {
  /**
   * Both levels may be absent; the request then goes out with messageGroupId undefined.
   */
  route: { params?: { messageGroupId?: number | string } };
}

/** One conversation with the shop, the member's own words at the right. */
export default function MessageView({ route }: MessageViewProps) {
  const { colors } = useTheme<MD3Theme>();
  // Undefined until the login is known. The !!memberId test below matters then: two missing ids
  // would both become "undefined" and make a message without a sender the member's own. Comparing
  // as strings lets 7 match "7".
  const memberId = useCurrentUserLogin().data?.payload?.id;
  const { data, failed, retry } = useVisitData(async () => {
    const { payload } = await legacyStore.dispatch(
      messageView({ messageGroupId: route.params?.messageGroupId }),
    );
    return payload ? recordsOf(payload.messages) : undefined;
  });

  return (
    <SafeAreaView edges={["bottom"]} style={[styles.page, { backgroundColor: colors.background }]}>
      {failed && <TryAgain onPress={retry} />}
      <ScrollView contentContainerStyle={styles.content}>
        {data?.map((message, place) => (
          <Bubble
            key={place}
            message={message}
            isOwn={!!memberId && String(message.fromUser?.id) === String(memberId)}
          />
        ))}
      </ScrollView>
    </SafeAreaView>
  );
}

/**
 * The isOwn styles come last in the array, so they override the left alignment and the background.
 */
function Bubble({ message, isOwn }: { message: SiteMessage; isOwn: boolean }) {
  const { colors } = useTheme<MD3Theme>();

  return (
    <View
      testID={isOwn ? "own-message" : "shop-message"}
      style={[
        styles.bubble,
        { borderColor: colors.outlineVariant, backgroundColor: colors.elevation.level1 },
        isOwn && [styles.own, { backgroundColor: colors.primaryContainer }],
      ]}
    >
      <Text variant="bodySmall" style={{ color: colors.outline }}>
        {message.createdDate}
      </Text>
      <Text selectable>{message.content}</Text>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  content: { padding: 16, gap: 12 },
  bubble: {
    alignSelf: "flex-start",
    maxWidth: "80%",
    padding: 12,
    gap: 4,
    borderWidth: 1,
    borderRadius: 12,
  },
  own: { alignSelf: "flex-end" },
});
