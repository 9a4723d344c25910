/*
 * Decides by slide number what a slide says and which coin action it offers. slideTexts fills the
 * report's figures into messages and returns blocks of lines with their heights, which the slide
 * component only has to place. Nothing is fetched or kept here, so the same report gives the same
 * texts within one language.
 */
import { message, type MessageId } from "lib-native";

import { isLongOverdue, type CoinAction, type MemberAnnualReport } from "./annualBill";

/**
 * One block of lines; a slide may have several, each placed on its own.
 */
export interface SlideText {
  /** From the top of the screen. */
  top: `${number}%`;
  /** Points below that. */
  below?: number;
  lines: string[];
}

/**
 * A slide without an entry, such as 6, has no coins to give and gets the plain button.
 */
export const coinActionOf: Record<number, CoinAction> = {
  1: "firstVelko",
  2: "secondVelko",
  3: "thirdVelko",
  4: "fourthVelko",
  5: "fifthVelko",
};

/** What the server thinks of the member's earnings, and what to wish for. */
const verdicts: Record<string, [MessageId, MessageId]> = {
  great: ["RrltUd", "nPUdaZ"],
  good: ["RUXYHp", "GnhKiD"],
  normal: ["A0m5vf", "nPUdaZ"],
};

/** What stands over the picture of a slide. */
export function slideTexts(slide: number, report: MemberAnnualReport): SlideText[] {
  const level = report.spreadAmountLevel ?? "";
  // Object.hasOwn keeps out inherited names such as "constructor", for which a plain lookup would
  // find a function. An unknown level simply adds no lines.
  const verdict = Object.hasOwn(verdicts, level) ? verdicts[level]! : [];
  const withdrawals = message("CGY+Mf", { 0: report.withdrawalNumber ?? "" });

  switch (slide) {
    // The second block starts 20 points below its percentage: on a screen 800 high, at 264 + 20 =
    // 284.
    case 1:
      return [
        { top: "25%", lines: [String(report.registerDate ?? ""), message("PHDZT1")] },
        {
          top: "33%",
          below: 20,
          lines: [message("W28uAb", { 0: report.registerDays ?? "" }), message("w166+g")],
        },
      ];
    // Four lines in either case: the withdrawals, then three for a long overdue member or three
    // for everyone else. The amount drawn appears only in the latter.
    case 2: {
      const drawn = report.withdrawalApplicationAmount ?? "";
      const lines = isLongOverdue(report)
        ? [message("tTnLPR"), message("eIUW0O"), message("hvYfba")]
        : [message("FBLK9u", { 0: drawn }), message("ESNPWF"), message("ypRjmO")];
      return [{ top: "13%", lines: [withdrawals, ...lines] }];
    }
    case 3:
      return [
        {
          top: "15%",
          lines: [
            message("Yx08Zm", { 0: report.savedTotalAmount ?? "0" }),
            message("QZx8j/", { 0: report.overdueDerateAmount ?? "0" }),
            message("I0UDRk"),
          ],
        },
      ];
    case 4:
      return [
        {
          top: "13%",
          lines: [
            message("50z6dD", { 0: report.incrementAmountVelko ?? "0" }),
            message("TWHFH4", { 0: report.velkoDeductionAmount ?? "0" }),
            message("CMv/D9"),
          ],
        },
      ];
    // Two lines with amounts, and two more if the level is known.
    case 5:
      return [
        {
          top: "13%",
          lines: [
            message("bNhsKB", { 0: report.spreadAmount ?? 0 }),
            message("KqUELK", { 0: report.spreadExpendAmount ?? 0 }),
            ...verdict.map((id) => message(id)),
          ],
        },
      ];
    case 6:
      return [{ top: "16%", lines: [message("vz4ZXn"), message("4B6/BA"), message("fZmfIu")] }];
    default:
      return [];
  }
}
