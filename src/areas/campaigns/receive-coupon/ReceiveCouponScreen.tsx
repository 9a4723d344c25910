/*
 * Fills CouponLanding with what belongs to the free coupon: its query, picture, texts, request and
 * records. The landing does the rest, and calls refresh after a receipt or a lost answer, which
 * renews both this page's state and the member's list of free coupons.
 */
import { message, openTab, strings, useCurrentUserLogin } from "lib-native";

import { campaignsPictures } from "../../../../assets/campaigns";
import {
  flushMemberFreeCoupons,
  flushReceiveFreeCoupon,
  freeCouponRecords,
  receiveFreeCoupon,
  useReceiveFreeCoupon,
} from "../freeCoupons";
import { CouponLanding } from "./CouponLanding";

/** Where a link gives a coupon for draw bills. */
export default function ReceiveCouponScreen() {
  // Goes to openTab when the member follows the button of a coupon already received.
  const user = useCurrentUserLogin().data?.payload;

  return (
    <CouponLanding
      state={useReceiveFreeCoupon()}
      picture={campaignsPictures.coupon_receive}
      label={strings("member_free_coupon")}
      receive={({ id, channel }) => receiveFreeCoupon({ id, channel })}
      records={freeCouponRecords}
      refresh={() => Promise.all([flushReceiveFreeCoupon(), flushMemberFreeCoupons()])}
      asksForVerification
      use={{ text: message("ibJS0+"), open: () => openTab("Lumora", user) }}
    />
  );
}
