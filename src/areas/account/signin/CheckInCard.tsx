/*
 * Draws the sign-in card with the calendar picture laid over its upper edge. It keeps no state:
 * signToday alone switches the text, the button's width, its label and whether a press checks in
 * or shares. What a press leads to is up to the caller.
 */
import { Button, message } from "lib-native";
import { Image, StyleSheet, View } from "react-native";
import { Text } from "react-native-paper";

import { accountPictures } from "../../../../assets/account";
import { getWidthDp, scalePx2dp } from "../../../components";
import type { SigninInfo } from "./signinInfo";

interface CheckInCardProps {
  info: SigninInfo;
  /**
   * Adds the button's loading sign and a left margin for the label beside it.
   */
  busy: boolean;
  onCheckIn: () => void;
  onShare: () => void;
}

/** How long the member's run is, and the button that goes on with it. */
export function CheckInCard({ info, busy, onCheckIn, onShare }: CheckInCardProps) {
  const { signToday, signDays, nextSignPoints, authStatus } = info;
  // The keys are the places in the message. A 0 or an absent number becomes an empty text:
  // signDays 5 and nextSignPoints 0 give 5 and "".
  const values = { 0: signDays || "", 1: nextSignPoints || "" };

  return (
    <View>
      <View style={styles.card}>
        <Text variant="titleSmall" style={styles.status}>
          {message(signToday ? "lWr+e1" : "XRSzQ8", values)}
        </Text>
        <View style={styles.row}>
          <Image
            source={
              authStatus ? accountPictures.signin_rules : accountPictures.signin_rules_unverified
            }
            style={styles.rules}
          />
          <Button
            compact
            mode="contained"
            buttonColor="#4C8562"
            textColor="#FFFFFF"
            loading={busy}
            hitSlop={{ top: 8, bottom: 8 }}
            style={[styles.button, { width: scalePx2dp(signToday ? 96 : 80) }]}
            contentStyle={styles.buttonContent}
            labelStyle={[styles.buttonText, busy && styles.besideSign]}
            onPress={signToday ? onShare : onCheckIn}
          >
            {message(signToday ? "50VBUS" : "45DXgR")}
          </Button>
        </View>
      </View>
      <Image source={accountPictures.signin_calendar} style={styles.calendar} />
    </View>
  );
}

/**
 * Card and calendar both measure by this width, read once when the module loads.
 */
const calendarWidth = 0.86 * getWidthDp();

/**
 * On a window 400 wide the calendar is 344 by about 180.6 and ends at 40 + 180.6 = 220.6. The card
 * starts at 165, so its paddingTop of 55.6 puts the text right below the picture. Change top,
 * marginTop or the picture's ratio only together with that sum.
 */
const styles = StyleSheet.create({
  calendar: {
    position: "absolute",
    top: 40,
    alignSelf: "center",
    width: calendarWidth,
    height: (calendarWidth * 493) / 939,
  },
  card: {
    marginTop: 165,
    // Room for the calendar's lower edge.
    paddingTop: 40 + (calendarWidth * 493) / 939 - 165,
    paddingBottom: 12,
    gap: 8,
    borderRadius: 10,
    backgroundColor: "#FFFFFF",
  },
  status: { paddingHorizontal: 12, textAlign: "center", color: "#4D4639" },
  row: {
    flexDirection: "row",
    alignItems: "center",
    justifyContent: "space-between",
    gap: 4,
    paddingHorizontal: 6,
  },
  rules: { flexShrink: 1, width: 260, height: 80, resizeMode: "contain" },
  button: { borderRadius: 15 },
  buttonContent: { minHeight: 30 },
  besideSign: { marginLeft: 8 },
  buttonText: { marginHorizontal: 0, marginVertical: 0, fontSize: scalePx2dp(13) },
});
