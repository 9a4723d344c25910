import { message, navigate, seriesCouponRecords } from "lib-native";

import { campaignsPictures } from "../../../../assets/campaigns";
import { CouponLanding } from "./CouponLanding";
import { flushReceiveCoupon, receiveSeriesCoupon, useReceiveCoupon } from "./seriesCoupons";

interface WebSeriesReceiveCouponProps {
  /** The campaign, as its link names it. */
  route: { params?: { channel?: string } };
}

/** Where a link gives a coupon for short dramas. */
export default function WebSeriesReceiveCouponScreen({ route }: WebSeriesReceiveCouponProps) {
  return (
    <CouponLanding
      state={useReceiveCoupon(route.params?.channel)}
      picture={campaignsPictures.web_series_coupon_receive}
      label={message("eOdLjt")}
      receive={({ channel }) => receiveSeriesCoupon({ channel })}
      records={seriesCouponRecords}
      // As the link names it: the answer may word it otherwise, and the page would offer it once more.
      refresh={() => flushReceiveCoupon(route.params?.channel)}
      use={{ text: message("c9encT"), open: () => navigate("WebSeriesTheater") }}
    />
  );
}
