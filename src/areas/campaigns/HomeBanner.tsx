/*
 * Shows a banner whose picture depends first on the time and then on the member's award, and whose
 * press depends on the login. Award and user come from queries, so the banner is drawn before
 * either has arrived.
 */
import { message, navigate, useCurrentUserLogin } from "lib-native";
import { Image, Pressable } from "react-native";

import { campaignsPictures as pictures } from "../../../assets/campaigns";
import { getWidthDp } from "../../components";
import { useMemberSpreadPeriod } from "../account/memberSpreadPeriod";

/**
 * Months count from 0, so 3 is April. Both ends are midnight in the device's own time zone.
 */
const april = [new Date(2024, 3, 10).getTime(), new Date(2024, 3, 25).getTime()] as const;
const endOfNewYear = 1705341616133;

/** Two campaigns had a picture of their own; otherwise it says what a friend brings. */
export function bannerPicture(awardAmount?: number, now = Date.now()) {
  // Campaign periods go before the award: inside this one an award of 3 still gets the campaign
  // picture, outside both it gets index_header3.
  if (april[0] < now && now < april[1]) return pictures.index_header_activity3;
  if (now < endOfNewYear) return pictures.index_header_activity;
  switch (awardAmount) {
    case 2:
      return pictures.index_header2_20250415;
    case 3:
      return pictures.index_header3_20250415;
    case 4:
      return pictures.index_header4_20250415;
    case 5:
      return pictures.index_header5_20250415;
    case 15:
      return pictures.index_header15_20260306;
    default:
      return pictures.index_header_20250311;
  }
}

/** Invites members to invite their friends, above the goods. */
export function HomeBanner() {
  const award = useMemberSpreadPeriod().data?.payload;
  const user = useCurrentUserLogin().data?.payload;

  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={message("Xx5Rfy")}
      style={({ pressed }) => pressed && { opacity: 0.85 }}
      onPress={() => {
        // A user still loading has no id either, so a press then leads to the login.
        if (user?.id) navigate("ActivePage", { spreadShareFlag: "shareHome" });
        else navigate("Login");
      }}
    >
      <Image source={bannerPicture(award?.awardAmount)} style={size} />
    </Pressable>
  );
}

/**
 * At a width of 375 the height is 47.
 */
const size = { width: getWidthDp(), height: (getWidthDp() * 94) / 750 };
