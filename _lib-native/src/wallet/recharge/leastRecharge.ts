/** The same in every language, as it always was. */
export const LEAST_RECHARGE = "คำแนะนำ:เติมเงินขั้นต่ำ 5 บาท";
