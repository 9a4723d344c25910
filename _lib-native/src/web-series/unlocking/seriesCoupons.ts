import { message } from "../../i18n/texts";
import type { Records } from "../../press/useWrite";
import { defaultQueryClient } from "../../query/queryClient";

export const seriesCouponsPath = "/api/v2/member/web_series_coupon/page";

/** Tells whether a coupon for a series has come. */
export const seriesCouponRecords: Records = {
  title: () => message("5I8zdP"),
  forget: () => defaultQueryClient.resetQueries({ queryKey: [seriesCouponsPath] }),
};
