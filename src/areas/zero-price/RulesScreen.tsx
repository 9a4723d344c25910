import { ScrollView, StyleSheet, View } from "react-native";
import { Text, useTheme } from "react-native-paper";
import { useSafeAreaInsets } from "react-native-safe-area-context";

const rules: [number: string, text: string, isPart?: boolean][] = [
  ["1.", "สมาชิกที่ลงทะเบียนกับ Lumora ทุกคนสามารถเข้าร่วมกิจกรรมได้"],
  ["2.", "สมาชิก 1 คนสามารถร่วมกิจกรรมได้พร้อมกันสูงสุด 5 ชิ้น เมื่อยกเลิกชิ้นใดชิ้นหนึ่งแล้ว สามารถเลือกรับชิ้นอื่นต่อได้"],
  ["3.", "แนวทาง"],
  ["(1)", "ชวนเพื่อนลงทะเบียนสำเร็จ 1 คน ช่วยลดราคาได้ 1 ครั้ง", true],
  ["(2)", "ชวนเพื่อนยืนยันตัวตนสำเร็จ 1 คน ช่วยลดราคาได้ 2 ครั้ง", true],
  ["(3)", "ยิ่งแชร์มาก ยิ่งได้รับฟรีเร็วขึ้น", true],
  ["4.", "เมื่อกิจกรรมของออเดอร์สิ้นสุดลง บริษัทจะจัดส่งสินค้าภายใน 3 วันนับจากวันที่สร้างออเดอร์"],
  [
    "5.",
    "กรุณากรอกที่อยู่และเบอร์โทรศัพท์ให้ถูกต้อง หากสินค้าสูญหายเนื่องจากที่อยู่หรือเบอร์โทรศัพท์ไม่ถูกต้อง บริษัทจะไม่จัดส่งให้ใหม่",
  ],
  [
    "6.",
    "Lumora ขอสงวนสิทธิ์ในการตีความกิจกรรมนี้ หากมีข้อสงสัย กรุณาติดต่อฝ่ายบริการลูกค้าทาง LINE หรือ Nabri ได้ที่หน้าแรก",
  ],
];

/** The campaign's terms, which are binding in Thai. */
export default function RulesScreen() {
  const { colors } = useTheme();
  const { bottom } = useSafeAreaInsets();

  return (
    <ScrollView
      style={{ backgroundColor: colors.background }}
      contentContainerStyle={[styles.content, { paddingBottom: bottom + 16 }]}
    >
      {rules.map(([number, text, isPart]) => (
        <View key={number} style={[styles.rule, isPart && styles.part]}>
          <Text variant="bodyLarge" style={styles.number}>
            {number}
          </Text>
          <Text variant="bodyLarge" style={styles.text}>
            {text}
          </Text>
        </View>
      ))}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  content: { gap: 12, padding: 16 },
  rule: { flexDirection: "row" },
  part: { paddingLeft: "10%" },
  number: { width: "10%" },
  text: { width: "90%" },
});
