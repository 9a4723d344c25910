/**
 * Thai texts for coupons and the yearly bill, spread into the Thai table.
 */
export const campaigns = {
  member_free_coupon: "ฟรีคูปอง",
  member_AnnualBill: "รายงานประจำปีของLumora",
};
