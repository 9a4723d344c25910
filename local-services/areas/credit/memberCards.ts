/*
 * Sells, exchanges and gives away the member cards. Cards and their states live in the member's
 * accounts, while wins, special-price orders and bars live in one prizes object shared by the
 * seeds and the routes. A bought card waits for someone to look at the slip, whereas exchanged,
 * won and free cards are given at once. The same offer function tells the pages whether a card can
 * be bought and guards the purchase.
 */
import { forMembers, ok, refuse, type Area } from "../../handlers";
import { isChinese } from "../../http";
import { cardDays, cardDiscount, type CardType, type MemberCard } from "../../memberCards";
import type { Member } from "../../members";
import { CardPrizes } from "./cardPrizes";
import { decideLater } from "./cardReview";
import { seedCards } from "./cardSeeds";
import { thaiTime } from "./verifications";

const prices: Record<CardType, number> = { MONTH: 99, HAIFYEAR: 499, DISCOUNT: 59 };

/** So many bills paid back open the half-year card. */
const HALF_YEAR_AFTER = 3;

/** Where the price of a card is transferred to. */
const account = {
  bankLogo: "kasikornbank",
  bankName: "ธนาคารกสิกรไทย",
  accountName: "บริษัท ลูโมร่า เครดิต จำกัด",
  bankAccount: "087-1-98765-4",
};

const day = (time: number) => thaiTime(time).slice(0, 10);

const isWaiting = ({ state }: MemberCard) => state === "PENDING_REVIEW";

/**
 * Here beOverdue is true while an accepted card runs, from its beginning up to but not including
 * its end. The validity dates are left out for cards that wait or were refused.
 */
const record = (card: MemberCard, now: number) => ({
  id: card.id,
  status: card.state,
  beOverdue: card.state === "SUCCESS" && card.begins <= now && now < card.ends,
  nextAmount: cardDiscount,
  cardType: card.type,
  source: card.source,
  refuseReasonThText: card.refusal,
  createDateTH: day(card.at),
  cardDays: card.days,
  ...(card.state === "SUCCESS" && {
    validBeginDateTH: day(card.begins),
    validEndDateTH: day(card.ends),
  }),
});

/** The cards that make cash draws cheaper: bought, exchanged, won or free. */
export const memberCards: Area = (world) => {
  const { accounts, clock, words } = world;
  const prizes = new CardPrizes(world);
  seedCards(world, prizes);

  words.add("accept", "the newest transfer for a member card is accepted");
  words.add("refuse", "the newest transfer for a member card is refused, with the reason you say");

  /** How many more bills a member has to pay back for the half-year card. */
  const missing = (member: Member) => {
    // Paid monthly bills and paid draws count alike, together with repayments told for seeded
    // members. One of each leaves 3 - 2 = 1 to go; more than three still gives 0, never a negative
    // number.
    const { bills } = accounts.of(member);
    const paid = [...bills.of("MONTH", "PAID"), ...bills.of("DRAW", "PAID")].length;
    return Math.max(0, HALF_YEAR_AFTER - paid - prizes.repaidBefore(member));
  };

  // Only the half-year card has a condition; the other types can always be bought as far as this
  // check goes. The special-price order is checked separately by the routes.
  const offer = (member: Member, name: CardType) => ({
    name,
    value: cardDays[name],
    amount: prices[name],
    canBuy: name !== "HAIFYEAR" || missing(member) === 0,
    normalRepayment: name === "HAIFYEAR" ? missing(member) : 0,
  });

  const offers = (member: Member) => [offer(member, "MONTH"), offer(member, "HAIFYEAR")];

  const receiveStatus = (member?: Member) => {
    if (!member) return "NO_LOGIN";
    // The order matters: a member who once picked up the free card reads as RECEIVED even while a
    // card is in effect. The last two answers both begin with READY, and the pickup route relies
    // on that.
    if (member.account.authStatus !== "AUTH") return "NO_AUTH";
    const { cards } = accounts.of(member);
    if (cards.all.some(({ source }) => source === "PICKUP")) return "RECEIVED";
    if (cards.inEffect) return "INELIGIBLE";
    return cards.all.length ? "READY" : "READY_NEW";
  };

  return {
    ...prizes.handlers(),

    "GET /api/card/cardList": forMembers(({ member }) => {
      const { cards } = accounts.of(member);
      const { authStatus, owesPapers } = member.account;
      // Read once, so that the filter and the records judge the cards by the same moment. Accepted
      // cards drop out when they end; waiting and refused ones stay whatever their end is.
      const now = clock.now();
      return ok({
        withdrawalCardList: cards.all
          .filter(({ state, ends }) => state !== "SUCCESS" || ends > now)
          .map((card) => record(card, now)),
        condition: {
          memberAuthInfo: !!authStatus,
          memberAuthPass: authStatus === "AUTH",
          blackUser: prizes.barred.has(member),
          information: owesPapers,
        },
        discountTotal: cards.saved,
        canBuy: !cards.all.some(isWaiting),
        cardTypeList: offers(member),
      });
    }),

    "GET /api/card/cardListRecord": forMembers(({ member }) =>
      ok(accounts.of(member).cards.all.map((card) => record(card, clock.now()))),
    ),

    "GET /api/card/discount/item": forMembers(({ member }) => {
      const until = prizes.orderOf(member);
      return ok(
        until && { price: prices.DISCOUNT, discountBuyLastTime: new Date(until).toISOString() },
      );
    }),

    "GET /api/card/puyCardPageInfo": forMembers(({ member, query }) => {
      // Without a card type in the query this is the ordinary page; any value at all asks for the
      // special-price page, which needs an order that still runs.
      if (query.cardType === undefined) {
        return ok({ ...account, cardType: offer(member, "MONTH"), cardTypeList: offers(member) });
      }
      if (!prizes.orderOf(member)) return refuse(1, "ออเดอร์บัตรราคาพิเศษหมดเวลาแล้ว");
      const special = offer(member, "DISCOUNT");
      return ok({ ...account, cardType: special, cardTypeList: [special] });
    }),

    "POST /api/card/addCardApply": forMembers(({ member, body }) => {
      const name = String(body.cardType) as CardType;
      // The price table is the list of known types, and the value sent has to be the number of
      // days of that type, so a mismatched pair is refused.
      if (!Object.hasOwn(prices, name) || Number(body.cardTypeValue) !== cardDays[name]) {
        return refuse(1, "ไม่พบบัตรสมาชิกประเภทนี้");
      }
      if (!body.photoPath) return refuse(1, "กรุณาอัปโหลดสลิปการโอน");
      if (!offer(member, name).canBuy) return refuse(1, "บัตรรายครึ่งปียังไม่เปิดให้คุณซื้อ");
      const { cards } = accounts.of(member);
      if (name === "DISCOUNT") {
        if (!prizes.orderOf(member)) return refuse(1, "ออเดอร์บัตรราคาพิเศษหมดเวลาแล้ว");
        // Closing the order uses it up, so one order pays for one card. This comes after the
        // checks on type and slip, which means a refused attempt leaves the order open. The
        // special price also goes ahead while another card is waiting.
        prizes.closeOrder(member);
      } else if (cards.all.some(isWaiting)) {
        return refuse(1, "คุณมีบัตรสมาชิกที่รอการตรวจสอบอยู่");
      }
      // The card exists as waiting from here on, which blocks further ordinary purchases until the
      // transfer is decided.
      decideLater(world, member, cards.ask(name, "CASH_BUY"));
      return ok();
    }),

    "POST /api/card/exchange": forMembers(({ member, body }) => {
      const name = String(body.cardType) as CardType;
      if (name !== "MONTH" && name !== "HAIFYEAR") return refuse(1, "ไม่พบบัตรสมาชิกประเภทนี้");
      if (!offer(member, name).canBuy) return refuse(1, "บัตรรายครึ่งปียังไม่เปิดให้คุณซื้อ");
      const { reward, cards } = accounts.of(member);
      const price = { amount: -prices[name], kind: "USE_CARD", reason: "ซื้อบัตรสมาชิก" };
      // The booking comes first and its result decides: without enough commission no card is
      // given. The amount is negative because it is spent, for example -99 for the month card.
      if (!reward.book(price)) return refuse(1, "ค่าคอมมิชชั่นคงเหลือไม่เพียงพอ");
      cards.give(name, "REWARD_EXCHANGE");
      return ok();
    }),

    "GET /api/withdrawalCard/receive": ({ member }) => ok(receiveStatus(member)),

    "POST /api/withdrawalCard/pickup": forMembers(({ member }) => {
      // The same status that the page reads decides here. Once the card is given, its source
      // PICKUP turns the status to RECEIVED, so a second request is refused.
      if (!receiveStatus(member).startsWith("READY")) {
        return refuse(1, "คุณไม่มีสิทธิ์รับบัตรสมาชิกฟรีในขณะนี้");
      }
      accounts.of(member).cards.give("MONTH", "PICKUP");
      return ok();
    }),

    "GET /api/v2/withdrawal/card/promoteInfo": forMembers(({ member, headers }) => {
      if (accounts.of(member).cards.inEffect) return ok({});
      return ok({
        promotionContent: isChinese(headers)
          ? "购买会员卡，下次提现立享优惠"
          : "ซื้อบัตรสมาชิกวันนี้ รับส่วนลดทุกครั้งที่ถอนเงิน",
      });
    }),
  };
};
