/**
 * Chinese texts for coupons and the yearly bill, keyed as in Thai.
 */
export const campaigns = {
  member_free_coupon: "免还券",
  member_AnnualBill: "年度账单",
};
