/*
 * Describes the long report sheet as data: its pictures from top to bottom, and for seven of them
 * the figures to write in and their heights. figureText turns one such entry and the member's
 * report into the string to show. A new figure needs only a new entry, as long as its field exists
 * in MemberAnnualReport.
 */
import { campaignsPictures } from "../../../../assets/campaigns";
import type { MemberAnnualReport } from "./annualBill";

/**
 * Leaves out the one boolean; what remains is text, a number or nothing, and can be shown through
 * String().
 */
type Field = Exclude<keyof MemberAnnualReport, "spreadShare">;

/**
 * One value on a band. With at 21.5 in a band 375 high, it belongs 80.625 from the top of that
 * band, so a changed height moves the figures along with it.
 */
interface Figure {
  /** From the top of the band, in percent of its height. */
  at: number;
  /**
   * Checked against the report type, so even an oddly spelled name such as totalUseCardNUmber must
   * be written as it is there.
   */
  field: Field;
  /**
   * Without a unit the bare value is shown.
   */
  unit?: "baht" | "velko";
  /** Shows 0 where the server tells nothing. */
  orZero?: boolean;
}

/**
 * The three helpers keep the table below short. An entry that needs orZero but no unit is written
 * out in full there, as this one takes no such argument.
 */
const text = (at: number, field: Field): Figure => ({ at, field });
/**
 * Left out, orZero is undefined, which figureText treats like false.
 */
const baht = (at: number, field: Field, orZero?: boolean): Figure => ({
  ...{ at, field, unit: "baht", orZero },
});
const velko = (at: number, field: Field, orZero?: boolean): Figure => ({
  ...{ at, field, unit: "velko", orZero },
});

/** From the top of the sheet on; the buttons stand before the last. */
export const reportPictures = [
  campaignsPictures.annualReport_self0,
  campaignsPictures.annualReport_self1,
  campaignsPictures.annualReport_self2,
  campaignsPictures.annualReport_self3,
  campaignsPictures.annualReport_self4,
  campaignsPictures.annualReport_self5,
  campaignsPictures.annualReport_self6,
  campaignsPictures.annualReport_self7,
  campaignsPictures.annualReport_self8,
  campaignsPictures.annualReport_self10,
];

/** The figures of the bands 1 to 7, beside the labels that their pictures bear. */
export const reportBands: { height: number; figures: Figure[] }[] = [
  {
    height: 375,
    figures: [
      text(21.5, "name"),
      text(30, "username"),
      text(39, "registerDate"),
      text(48, "authedDate"),
      baht(56.5, "accountLimit"),
      text(65.3, "memberStatus"),
      baht(74.5, "businessAmountTotal"),
    ],
  },
  {
    height: 260,
    figures: [
      baht(30.5, "currentAccountLimit"),
      baht(43, "maxAmountLimit"),
      baht(55.5, "withdrawalApplicationAmount"),
    ],
  },
  {
    height: 390,
    figures: [
      text(20, "businessNumber"),
      baht(28.5, "businessAmountTotal"),
      text(37.5, "onTimeRepaymentNumber"),
      text(46, "billOverdueNumber"),
      text(54.5, "businessStatus"),
      text(63, "baseRanking"),
      text(71.5, "withdrawalGrade"),
    ],
  },
  {
    height: 360,
    figures: [
      text(21.5, "totalUseCardNUmber"),
      text(31, "totalBuyCardNumber"),
      { at: 40.5, field: "totalSendCardNumber", orZero: true },
      { at: 49.5, field: "totalLotteryCardNumber", orZero: true },
      baht(59, "cardSavedTotalAmount"),
      text(68, "cardStatus"),
    ],
  },
  {
    height: 285,
    figures: [
      baht(25, "totalAmountOfFreeCoupons"),
      baht(36.5, "totalAmountOfUsedFreeCoupons"),
      baht(48, "totalAmountOfValidFreeCoupons"),
      baht(60, "totalAmountOfSavedFreeCoupons"),
    ],
  },
  {
    height: 515,
    figures: [
      velko(14, "beginningOfYearVelko"),
      velko(21, "incrementAmountVelko"),
      velko(27.5, "instalmentIncrementVelko"),
      velko(33.5, "withdrawalIncrementVelko"),
      velko(40, "transferIncrementVelko"),
      velko(46.5, "lotteryIncrementVelko"),
      velko(53, "platformActiveIncrementVelko"),
      velko(59.5, "consumptionVelko"),
      velko(66, "endOfYearVelko"),
      baht(72.5, "savedAmountVelko"),
      velko(78.5, "overdueLostVelko"),
    ],
  },
  {
    height: 335,
    figures: [
      velko(19, "signInIncrementVelko", true),
      velko(28.5, "spreadRewardVelko", true),
      baht(39, "spreadAmount", true),
      baht(48, "spreadWithdrawAmount", true),
      baht(58, "spreadExchangeVelkoAmount", true),
      text(68, "earnRanking"),
    ],
  },
];

/** As the server tells it; its unit stands there also without a figure. */
export function figureText(report: MemberAnnualReport, { field, unit, orZero }: Figure): string {
  // Only null and undefined are replaced; a 0 that was sent stays 0. The value is not parsed or
  // rounded, so "5000.50" keeps its last zero. A null spreadAmount with orZero becomes "0", and "฿
  // 0" in the next step.
  const value = String(report[field] ?? (orZero ? 0 : ""));
  if (unit === "baht") return `฿ ${value}`;
  // The baht sign goes before the number, but Velko after it.
  return unit === "velko" ? `${value} Velko` : value;
}
