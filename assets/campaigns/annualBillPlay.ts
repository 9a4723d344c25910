/** Plays under the annual bill; its end leads into its beginning. */
export const annualBillPlay = require("./annual_bill_play.mp3") as number;
