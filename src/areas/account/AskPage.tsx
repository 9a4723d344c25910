/*
 * Shows the contact details and service hours of the shop, with a link to Facebook. The page keeps
 * no state and loads nothing: the details are constants and the hours are fixed text. The ways by
 * LINE and chat come from FloatServiceButtons, which decides by itself who gets which.
 */
import { FACEBOOK_CODE, FACEBOOK_URL, FloatServiceButtons, LINE_CODE, openLink } from "lib-native";
import { Image, Pressable, ScrollView, StyleSheet, View } from "react-native";
import { Text, useTheme } from "react-native-paper";

import { accountPictures } from "../../../assets/account";
import { shopPictures } from "../../../assets/shop";
import { COMPANY_ADDRESS, COMPANY_NAME, SERVICE_EMAIL } from "../../constants";

/** How and when the customer service can be reached. */
export default function Ask() {
  // Colours depend on the theme and are therefore set while drawing; the sizes below are fixed and
  // created once.
  const { colors } = useTheme();

  // The floating buttons stand outside the ScrollView, so they stay in place while the card
  // scrolls. The Facebook link is a bare picture, and its label gives screen readers a name to
  // read.
  return (
    <View style={[styles.page, { backgroundColor: colors.background }]}>
      <ScrollView contentContainerStyle={styles.content}>
        <Image source={accountPictures.logo} style={styles.logo} />
        <View style={[styles.card, { backgroundColor: colors.elevation.level2 }]}>
          <Text variant="titleMedium">ติดต่อเรา</Text>
          <Text>ชื่อบริษัท:{COMPANY_NAME}</Text>
          <Text>ที่ตั้งบริษัท:{COMPANY_ADDRESS}</Text>
          <Text>Facebook: {FACEBOOK_CODE}</Text>
          <Text>Line: {LINE_CODE}</Text>
          <Text>Email: {SERVICE_EMAIL}</Text>
          <Text variant="titleMedium" style={styles.hours}>
            เวลาการให้บริการ
          </Text>
          <Text>วันจันทร์ถึงวันศุกร์: 8:30-18:00</Text>
          <Text>วันเสาร์: 10:00- 18:00</Text>
          <Text>**ช่วงเวลา 12:00-13:00 เวลาพักเที่ยง**</Text>
          <Text>**วันอาทิตย์และวันหยุดนักขัตฤกษ์: งดให้บริการ**</Text>
        </View>
        <Pressable
          accessibilityRole="link"
          accessibilityLabel="Facebook"
          style={styles.facebook}
          onPress={() => void openLink(FACEBOOK_URL)}
        >
          <Image source={shopPictures.share_facebook} style={styles.icon} />
        </Pressable>
      </ScrollView>
      <FloatServiceButtons />
    </View>
  );
}

/**
 * The card stretches because the content is centred, which would otherwise shrink it to its text.
 * The link is 48 wide around an icon of 36, which leaves 6 on each side for the finger.
 */
const styles = StyleSheet.create({
  page: { flex: 1 },
  content: { alignItems: "center", padding: 16, gap: 16 },
  logo: { width: 96, height: 96 },
  card: { alignSelf: "stretch", gap: 8, padding: 16, borderRadius: 12 },
  hours: { marginTop: 8 },
  facebook: { width: 48, height: 48, alignItems: "center", justifyContent: "center" },
  icon: { width: 36, height: 36 },
});
