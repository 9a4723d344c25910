/*
 * Draws a fixed table of help topics as pressable rows, each of which opens the Help page with the
 * id of its topic. The login query decides how much of the table is drawn: the topics marked
 * `always` for everybody, the others only where `showWithdraw` agrees. The rows keep the order of
 * the table.
 */
import { navigate, showWithdraw, strings, useCurrentUserLogin } from "lib-native";
import { ScrollView, StyleSheet } from "react-native";
import { List, useTheme } from "react-native-paper";
import { SafeAreaView } from "react-native-safe-area-context";

import { APP_NAME } from "../../constants";

interface Topic {
  /** Its help article. */
  id: string;
  /**
   * A function, so that `strings` is asked while the page draws and not once when the module
   * loads.
   */
  title: () => string;
  /** Also for those without credit features. */
  always?: boolean;
}

/**
 * Gives a fixed title the same shape as a translated one, so that a row can call `title()` for
 * both.
 */
const thai = (title: string) => () => title;

// Most titles are the same in every language.
const topics: Topic[] = [
  { id: "351", title: thai("เกี่ยวกับเรา") },
  { id: "201", title: () => strings("center_process") },
  { id: "401", title: () => strings("center_question") },
  { id: "653", title: thai("ขั้นตอนชวนเพื่อนรับเงินสด") },
  { id: "652", title: thai("วัตถุประสงค์และกฎกติการับVelko") },
  { id: "502", title: thai("เกี่ยวกับคะแนนเครดิต") },
  { id: "101", title: () => strings("center_return"), always: true },
  { id: "451", title: thai("ข้อตกลงการใช้บริการผ่อนชำระเงิน") },
  { id: "14", title: thai("ข้อตกลงการลงทะเบียนสมาชิก") },
  { id: "301", title: thai(`วิธีการสมัครวงเงิน ${APP_NAME}`) },
  { id: "51", title: thai("บทนำของนโยบายความเป็นส่วนตัว"), always: true },
  { id: "602", title: thai("วิธีระบุรหัสสาขาธนาคาร") },
  { id: "703", title: thai("กฎกติการับอั่งเปาผู้ใช้ใหม่") },
  { id: "702", title: thai("กฎรับค่าคอมมิชชั่นจากการชวนเพื่อน") },
];

/** What the shop explains, as far as it concerns the person. */
export default function HelpCenter() {
  const { colors } = useTheme();
  // The hook ties the page to the login, so a change redraws the list in place. When this is
  // false, two rows are left: 101 and 51.
  const isCredit = showWithdraw(useCurrentUserLogin().data?.payload);

  return (
    <SafeAreaView edges={["bottom"]} style={[styles.page, { backgroundColor: colors.background }]}>
      <ScrollView>
        {topics
          .filter(({ always }) => always || isCredit)
          .map(({ id, title }) => (
            <List.Item
              key={id}
              title={title()}
              titleNumberOfLines={2}
              accessibilityRole="button"
              right={(props) => <List.Icon {...props} icon="chevron-right" />}
              style={[styles.row, { borderColor: colors.outlineVariant }]}
              onPress={() => navigate("Help", { id })}
            />
          ))}
      </ScrollView>
    </SafeAreaView>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  row: { minHeight: 52, borderBottomWidth: StyleSheet.hairlineWidth },
});
