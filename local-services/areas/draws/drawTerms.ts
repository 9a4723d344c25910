import { cardDiscount } from "../../memberCards";
import type { Member } from "../../members";
import type { World } from "../../world";
import { bankCardRecord } from "./bankCards";
import type { DrawDesk } from "./drawDesk";

export const least = 500;

/** What a draw costs, by the days until it is paid back: a part of its amount, and baht. */
export const drawFees = {
  7: { rate: 0.015, service: 30 },
  15: { rate: 0.025, service: 45 },
};

/** What a draw to this card costs, and when it is to be paid back. */
export function termsOf(
  { accounts, clock }: World,
  desk: DrawDesk,
  member: Member,
  { cardId, chinese }: { cardId: unknown; chinese: boolean },
) {
  const own = accounts.of(member);
  const card = own.bankCards.find(cardId);
  const longer = desk.mayTakeLonger.has(member);
  return {
    availableWithdrawalBalance: own.credit.balance,
    minimumBorrowingAmount: least,
    borrowingRate: drawFees[7].rate,
    systemServiceAmount: drawFees[7].service,
    borrowingRate15: longer ? drawFees[15].rate : 0,
    systemServiceAmount15: longer ? drawFees[15].service : 0,
    estimatedRepaymentDate: thaiDay(clock.daysAhead(7)),
    estimatedRepaymentDate15: thaiDay(clock.daysAhead(15)),
    withdrawalCard: own.cards.inEffect ? { validUntil: own.cards.inEffect.ends } : null,
    cardAmount: cardDiscount,
    cardBuyAmount: 40,
    buyAgain: own.cards.all.some(({ state }) => state === "SUCCESS"),
    errorMessage: "",
    nextCardAmount: cardDiscount,
    cardCountMessage: chinese ? "每月可用5次" : "ใช้ได้เดือนละ 5 ครั้ง",
    memberDayMessage: "",
    withdrawBankCard: card && bankCardRecord(card),
  };
}

const day = new Intl.DateTimeFormat("th-TH", { dateStyle: "medium", timeZone: "Asia/Bangkok" });

/** The server writes dates for people here, whatever language they read. */
export const thaiDay = (time: number) => day.format(time);
