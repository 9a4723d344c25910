import { pathValue } from "lib-native";

import {
  API_BILL_BILLSHISTORY,
  API_BILL_INDEX,
  API_BILL_INTEGRAL_DEDUCTION,
  API_BILL_ORDERDETAIL,
  API_BILL_PAYMENTAUTH,
  API_BILL_PENALTY,
  API_BILL_REPAYMENTSHISTORY,
  API_BILL_VIEW,
} from "../apiPaths";
import { createAction } from "../createAction";
import {
  BILL_BILLSHISTORY,
  BILL_INDEX,
  BILL_INTEGRAL_DEDUCTION,
  BILL_ORDERDETAIL,
  BILL_PAYMENTAUTH,
  BILL_PENALTY,
  BILL_REPAYMENTSHISTORY,
  BILL_VIEW,
} from "../slices/billList";

type Id = number | string;

/** A bill month: four digits of the year and two of the month. */
interface OfMonth {
  month?: Id;
}

export const billIndex = <Index = unknown>() =>
  createAction<Index | null>({ url: API_BILL_INDEX, type: BILL_INDEX });

export const billView = <View = unknown>(payload: OfMonth) =>
  createAction<View | null>({ url: API_BILL_VIEW, type: BILL_VIEW, payload });

/** The server takes the order from the path; it goes along in the query as well. */
export const billOrderDetail = <Detail = unknown>(payload: { orderSn: Id }) =>
  createAction<Detail | null>({
    url: API_BILL_ORDERDETAIL + pathValue(payload.orderSn),
    type: BILL_ORDERDETAIL,
    payload,
  });

export const billPointAmount = <Deduction = unknown>(payload: OfMonth) =>
  createAction<Deduction | null>({
    url: API_BILL_INTEGRAL_DEDUCTION,
    type: BILL_INTEGRAL_DEDUCTION,
    payload,
  });

/** Proves that a month is paid: by the address of a slip, by coins, or by both. */
export const billUpload = (payload: OfMonth & { photoPath: string; consumptionPoints?: Id }) =>
  createAction({ url: API_BILL_PAYMENTAUTH, method: "POST", type: BILL_PAYMENTAUTH, payload });

export const billsHistory = <Months = unknown>() =>
  createAction<Months | null>({ url: API_BILL_BILLSHISTORY, type: BILL_BILLSHISTORY });

export const billRepayMent = <Repayments = unknown>() =>
  createAction<Repayments | null>({
    url: API_BILL_REPAYMENTSHISTORY,
    type: BILL_REPAYMENTSHISTORY,
  });

export const billPenalty = <Penalty = unknown>(payload: OfMonth) =>
  createAction<Penalty | null>({ url: API_BILL_PENALTY, type: BILL_PENALTY, payload });
