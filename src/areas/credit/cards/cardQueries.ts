import { useQuery } from "@tanstack/react-query";
import {
  defaultQueryClient,
  httpPost,
  readAnew,
  strings,
  type ApiEnvelope,
  type Records,
} from "lib-native";

import type { CardApplication, CardType, WithdrawalCard } from "../../../store/cardRecords";
import type { BankTransferAccount } from "../../../store/orderRecords";

/** A refused request gets no payload. */
type Reply<Payload> = ApiEnvelope<Payload | null | undefined>;

const flush = (key: string) => defaultQueryClient.invalidateQueries({ queryKey: [key] });

/** What has to be true before a member may buy or exchange a card. */
export interface CardBuyCondition {
  /** The member has begun the identity verification. */
  memberAuthInfo?: boolean;
  memberAuthPass?: boolean;
  /** Cards are refused to the member. */
  blackUser?: boolean;
  /** The server wants more papers first. */
  information?: boolean;
}

/** A kind of card on offer. */
export interface CardTypeOffer {
  name?: CardType;
  /** The days that it is good for. */
  value?: number | string;
  /** Its price in baht. */
  amount?: number | string;
  /** False locks the half-year card. */
  canBuy?: boolean;
  /** After so many more repayments on time, the half-year card is open. */
  normalRepayment?: number;
}

export interface MemberCardInfo {
  withdrawalCardList?: WithdrawalCard[] | null;
  condition?: CardBuyCondition | null;
  /** What the member's cards have saved so far, in baht. */
  discountTotal?: number;
  /** False while an application is under review. */
  canBuy?: boolean;
  cardTypeList?: CardTypeOffer[] | null;
}

/** The member's open order of a card at the special price. */
export interface DiscountCardItem {
  price?: number | string;
  /** Until then it may be paid. */
  discountBuyLastTime?: number | string | null;
}

export interface CardBuyPageInfo extends BankTransferAccount {
  /** Chosen before the member chooses. */
  cardType?: CardTypeOffer | null;
  cardTypeList?: CardTypeOffer[] | null;
}

export interface PromoteCardInfo {
  /** What speaks for buying a card now; without it nothing is offered. */
  promotionContent?: string;
}

const cardListKey = "/api/card/cardList";

/** The member cards on offer and those that the member has. */
export const useCardList = () =>
  useQuery<Reply<MemberCardInfo>>({ queryKey: [cardListKey, { newCard: "newCard" }] });

export const flushCardList = () => readAnew(cardListKey);

/** Tells whether a card has come, or its slip. */
export const cardRecords: Records = {
  title: () => strings("member_card_userCard"),
  forget: () => defaultQueryClient.resetQueries({ queryKey: [cardListKey] }),
};

const buyPageKey = "/api/card/puyCardPageInfo";

export const useBuyCardPageInfo = (cardType?: string, enabled = true) =>
  useQuery<Reply<CardBuyPageInfo>>({ queryKey: [buyPageKey, { cardType }], enabled });

/** Without a card type, every page's. */
export const flushBuyCardPageInfo = (cardType?: string) =>
  defaultQueryClient.invalidateQueries({
    queryKey: cardType ? [buyPageKey, { cardType }] : [buyPageKey],
  });

const discountItemKey = "/api/card/discount/item";

export const useDiscountCardItem = () =>
  useQuery<Reply<DiscountCardItem>>({ queryKey: [discountItemKey] });

export const flushDiscountCardItem = () => flush(discountItemKey);

export const usePromoteCardInfo = () =>
  useQuery<Reply<PromoteCardInfo>>({ queryKey: ["/api/v2/withdrawal/card/promoteInfo"] });

/** Hands in a transfer slip for a card. */
export const addCardApply = (application: CardApplication) =>
  httpPost("/api/card/addCardApply", application);

/** Opens an order of a card at the special price, to be paid later. */
export const discountCardApply = () => httpPost("/api/card/discount/apply");

/** Buys a card for commission, by the name of its type. */
export const cardExchange = (cardType: string) => httpPost("/api/card/exchange", { cardType });
