/*
 * Lists the member's coin spendings as cards. The records come from a paged query, itemsOf gives
 * the rows to draw, and ScrolledPages reloads them or asks for more.
 */
import { StyleSheet } from "react-native";
import { Card, Text } from "react-native-paper";

import { message } from "../../i18n/texts";
import { itemsOf } from "../pages";
import { useRecordByMemberListPage, type VelkoConsumptionRecord } from "./membership";
import { ScrolledPages } from "./ScrolledPages";

/** What the member has spent coins on. */
export function VelkoConsumptionHistoryScreen() {
  const pages = useRecordByMemberListPage();
  return (
    <ScrolledPages pages={pages}>
      {itemsOf(pages).map((record) => (
        <VelkoConsumptionHistoryItem key={record.id} velkoConsumptionRecordData={record} />
      ))}
    </ScrolledPages>
  );
}

export default VelkoConsumptionHistoryScreen;

interface ItemProps {
  /**
   * May be absent, and then an empty card is drawn.
   */
  velkoConsumptionRecordData?: VelkoConsumptionRecord;
}

function VelkoConsumptionHistoryItem({ velkoConsumptionRecordData: record }: ItemProps) {
  // The days and the title each get a line only when the record has them: 30 days add one, 0 or
  // none do not. The ternaries with null matter for the number, because a bare 0 left by && would
  // be text outside a Text, which React Native rejects.
  return (
    <Card>
      {record && (
        <Card.Content style={styles.lines}>
          <Text variant="titleMedium">
            {message("3gbK4o")}:{record.deductVelko}
          </Text>
          {record.cardDays ? (
            <Text>
              {message("adz5Ak")}:{record.cardDays}
            </Text>
          ) : null}
          {record.shortVideoTitle ? (
            <Text>
              {message("RzhlJ7")}:{record.shortVideoTitle}
            </Text>
          ) : null}
          <Text>
            {message("NeKEFy")}:{record.createThTime}
          </Text>
        </Card.Content>
      )}
    </Card>
  );
}

const styles = StyleSheet.create({ lines: { gap: 4 } });
