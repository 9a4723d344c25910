/*
 * Shows a single packet: who sent it, its greeting, how far it is used up, and a row for each
 * receipt. The route's walletId leads to a query, and its outcome decides between the not-found
 * page, the loading page and the records. Sender and receivers come as bare ids, so their names
 * and pictures are looked up in the roster, one hook call per person.
 */
import { useRoute } from "@react-navigation/native";
import { useQuery } from "@tanstack/react-query";
import { Fragment } from "react";
import { ScrollView, StyleSheet, View } from "react-native";
import { Text, useTheme, type MD3Theme } from "react-native-paper";
import { useSafeAreaInsets } from "react-native-safe-area-context";

import { Line } from "../../components/Line";
import { LoadingPage } from "../../components/LoadingPage";
import { NotFoundScreen } from "../../components/NotFoundScreen";
import { RosterPicture } from "../../components/RosterPicture";
import { AuthWrapper } from "../../guards/AuthWrapper";
import { message } from "../../i18n/texts";
import { recordsOf } from "../../json/parseJson";
import { useNabriId } from "../../messenger/connection/mqttData";
import { DatabaseWrapper } from "../../messenger/lifecycle/DatabaseWrapper";
import { useRefreshedRoster } from "../../chat/useRefreshedRoster";
import { getRosterTitle } from "../../messenger/rosters/rosterTitle";
import { useRetry } from "../../visit/useRetry";
import {
  getChatWallet,
  idText,
  type ChatWalletPayload,
  type ChatWalletRecord,
} from "../redPacketRequests";
import { recordLine } from "./recordLine";
import { usePacketListsButton } from "./usePacketListsButton";

export function WalletReceiveListScreen() {
  // The route may have been opened without params; a missing or empty id ends at the not-found
  // page, and no query is started.
  const { walletId } = (useRoute().params ?? {}) as { walletId?: string };
  usePacketListsButton();
  return (
    <AuthWrapper>
      <DatabaseWrapper>
        {walletId ? <WalletReceiveList walletId={walletId} /> : <NotFoundScreen />}
      </DatabaseWrapper>
    </AuthWrapper>
  );
}

export default WalletReceiveListScreen;

/** Who took how much out of one red packet. */
function WalletReceiveList({ walletId }: { walletId: string }) {
  // With a gcTime of 0 the answer is dropped once the screen is gone, so the next visit asks
  // again. The infinite staleTime keeps focus or reconnecting from reading it anew in between.
  const records = useQuery({
    queryKey: ["chatWalletRecords", walletId],
    queryFn: async () => {
      const { code, payload } = await getChatWallet(walletId, true);
      // Null says that the server answered but gave no packet. A request that throws leaves data
      // undefined instead, which keeps the loading page and its retry.
      return code === 0 ? payload : null;
    },
    // Read once for each visit.
    gcTime: 0,
    staleTime: Infinity,
    refetchInterval: false,
  });
  const onRetry = useRetry(records);
  const { data } = records;

  // Null has to be tested first: the check below is true for it as well and would show a loading
  // page that never ends.
  if (data === null) return <NotFoundScreen />;
  if (!data) return <LoadingPage onRetry={onRetry} />;
  return <Records packet={data} />;
}

/**
 * Mounted only once the packet is there, so the sender's hook has an id to work with from the
 * first render.
 */
function Records({ packet }: { packet: ChatWalletPayload }) {
  const { colors } = useTheme<MD3Theme>();
  const { bottom } = useSafeAreaInsets();
  // While this is undefined, recordLine takes the member for neither the sender nor the receiver
  // and leaves out what only those are told.
  const me = useNabriId();
  const sender = useRefreshedRoster(idText(packet.grantUserId));
  // The status line and the rows share this list. Rows are keyed by their place in it, which suits
  // a list that is read once and not reordered.
  const records = recordsOf(packet.records);

  return (
    <ScrollView contentContainerStyle={{ paddingBottom: 16 + bottom }}>
      <Text variant="bodyMedium" style={styles.type}>
        {" "}
        {packet.walletTypeString}
      </Text>
      <View style={styles.head}>
        <View style={styles.from}>
          <RosterPicture size={28} avatar={sender?.avatar} name={getRosterTitle(sender)} />
          <Text variant="titleMedium" style={styles.shrink}>
            {getRosterTitle(sender)} {message("QMC1EQ")}
          </Text>
        </View>
        <Text variant="bodyLarge" style={styles.greeting}>
          {packet.walletMessage}
        </Text>
      </View>
      <Text variant="bodySmall" style={[styles.state, { color: colors.onSurfaceVariant }]}>
        {recordLine(packet, records, me)}
      </Text>
      <Line borderColor={colors.outlineVariant} />
      {records.map((record, place) => (
        <Fragment key={place}>
          <WalletReceive record={record} />
          <Line left={16} right={16} borderColor={colors.outlineVariant} />
        </Fragment>
      ))}
    </ScrollView>
  );
}

/**
 * One component per record, since the number of records varies and a hook may not be called in a
 * loop.
 */
function WalletReceive({ record }: { record: ChatWalletRecord }) {
  const { colors } = useTheme<MD3Theme>();
  const receiver = useRefreshedRoster(idText(record.receiveUserId));

  return (
    <View style={styles.row}>
      <RosterPicture size={40} avatar={receiver?.avatar} name={getRosterTitle(receiver)} />
      <View style={styles.texts}>
        <View style={styles.line}>
          <Text variant="titleMedium" numberOfLines={1} style={styles.name}>
            {getRosterTitle(receiver)}
          </Text>
          <Text variant="titleMedium">{record.receivedAmount} Velko</Text>
        </View>
        <Text variant="bodySmall" style={{ color: colors.onSurfaceVariant }}>
          {record.receivedDateTime}
        </Text>
      </View>
    </View>
  );
}

/**
 * The flex on texts and name gives the name all the room that is left, so a long one is cut to its
 * single line and the amount stays whole at the right edge. The shrink style lets a long sender
 * title wrap beside the picture.
 */
const styles = StyleSheet.create({
  type: { textAlign: "right", paddingHorizontal: 16, paddingTop: 12 },
  head: { alignItems: "center", gap: 12, paddingHorizontal: 24, paddingVertical: 16 },
  from: { flexDirection: "row", alignItems: "center", gap: 8 },
  shrink: { flexShrink: 1 },
  greeting: { textAlign: "center" },
  state: { paddingHorizontal: 16, paddingBottom: 8 },
  row: { flexDirection: "row", gap: 12, paddingHorizontal: 16, paddingVertical: 10 },
  texts: { flex: 1, justifyContent: "center" },
  line: { flexDirection: "row", gap: 12 },
  name: { flex: 1 },
});
