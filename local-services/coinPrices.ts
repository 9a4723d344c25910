export const COINS_PER_BAHT = 100;

/** Whoever counted on coins may have spent them since the page named the sum. */
export const tooFewCoins = "เหรียญ Velko ไม่พอ กรุณาตรวจสอบยอดชำระอีกครั้ง";
