import { httpGet } from "lib-native";

/** The benefit that goes with the draw just made, such as "FREE_COUPON", if there is one. */
export const withdrawCheckAfterApply = () =>
  httpGet<string | null | undefined>("/api/member/withdrawal/checkAfterApply");
