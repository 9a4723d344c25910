import {
  API_CARD_ADDAPPLY,
  API_CARD_CARDLIST,
  API_CARD_PUYCARDPAGEINFO,
  API_CARD_RECORD,
  API_WITHDRAW_CARD_RECEIVE_POST,
  API_WITHDRAW_CARD_RECEIVE_STATUS,
} from "../apiPaths";
import type { CardApplication, CardReceiveStatus, WithdrawalCard } from "../cardRecords";
import { createAction } from "../createAction";
import {
  CARD_ADD,
  CARD_LIST,
  CARD_PUYCARDPAGEINFO,
  CARD_RECEIVE,
  CARD_RECEIVE_STATUS,
  CARD_RECORD,
} from "../slices/card";

// The pages about cards mostly ask through the query cache (`credit/cards/cardQueries`); these actions
// stay for whoever wants a reply in the store.

/** A purchase that lands in the store. `CardBuyPage` sends its own instead, to the same address. */
export const addCardApply = (payload: CardApplication) =>
  createAction({ url: API_CARD_ADDAPPLY, method: "POST", type: CARD_ADD, payload });

export const cardList = (payload?: object) =>
  createAction({ url: API_CARD_CARDLIST, type: CARD_LIST, payload });

export const puyCardPageInfo = (payload?: { cardType?: string }) =>
  createAction({ url: API_CARD_PUYCARDPAGEINFO, type: CARD_PUYCARDPAGEINFO, payload });

export const cardListRecord = () =>
  createAction<WithdrawalCard[] | null>({ url: API_CARD_RECORD, type: CARD_RECORD });

export const cardReceiveStatus = () =>
  createAction<CardReceiveStatus | null>({
    url: API_WITHDRAW_CARD_RECEIVE_STATUS,
    type: CARD_RECEIVE_STATUS,
  });

export const cardReceive = (payload: { source: "PICKUP" }) =>
  createAction({
    url: API_WITHDRAW_CARD_RECEIVE_POST,
    method: "POST",
    type: CARD_RECEIVE,
    payload,
  });
