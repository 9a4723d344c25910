/*
 * Shows the fixed list of campaign rules as one block of text lines, without props or state.
 */
import { StyleSheet, View } from "react-native";
import { Text } from "react-native-paper";

/** In Thai for everybody, as the rules of the campaign stand. */
const rules = [
  "กฎการลุ้นโชค:",
  "2. อัตราการชนะคือ 100%;",
  "3. รางวัลเสมือนจริงจะมาถึงตามเวลาจริง",
  "4. ผู้ที่ได้รับรางวัล “50% Free (บิลหักตรง)” กรุณาอัปโหลดภาพหน้าจอหลักฐาน หรือติดต่อฝ่ายบริการลูกค้า",
  "5. แพลตฟอร์มมีสิทธิ์ลุ้นรางวัลฟรี 500 ครั้งต่อวัน รับก่อนได้ก่อน!",
];

/**
 * Style goes by position: the first line is the heading and the last one is highlighted, so a rule
 * added at the end takes over the highlight. Each text is also its key and has to be unique.
 */
export const Rules = () => (
  <View style={styles.block}>
    {rules.map((rule, place) => (
      <Text
        key={rule}
        variant={place ? "bodyMedium" : "titleSmall"}
        style={place === rules.length - 1 ? styles.highlight : styles.rule}
      >
        {rule}
      </Text>
    ))}
  </View>
);

const styles = StyleSheet.create({
  block: {
    alignSelf: "stretch",
    gap: 6,
    marginTop: 4,
    padding: 16,
    borderRadius: 12,
    backgroundColor: "#8E2A20",
  },
  rule: { color: "#FFFBF5" },
  highlight: { color: "#F1C048" },
});
