import { useQuery } from "@tanstack/react-query";
import {
  defaultQueryClient,
  getNextPageNumber,
  getUrl,
  httpGet,
  httpPost,
  message,
  readAnew,
  recordsOf,
  usePagedList,
  type ApiEnvelope,
  type Paged,
  type Records,
} from "lib-native";

type Id = number | string;
/** A refused request gets no payload. */
type Reply<Payload> = ApiEnvelope<Payload | null | undefined>;

/** Takes its value off the bill of one cash draw. */
export interface MemberFreeCoupon {
  id: Id;
  /** "BuyCoupon" for a bought one. */
  channel?: string;
  /** Baht. */
  amount?: number;
  beginDateTh?: string;
  endDateTh?: string;
  valid?: boolean;
  used?: boolean;
  /** Not in force yet. */
  pendingEffect?: boolean;
}

export type FreeCouponListState = "valid" | "used" | "overdue";

/** In force as soon as the purchase is approved, or from the offer's date on. */
export type CouponType = "IMMEDIATELY" | "PRE_SALE";

export interface BuyCouponConfigVo {
  id: Id;
  /** What it costs, in baht. */
  amount?: number | string;
  optionName?: string;
  validDays?: number;
  couponType?: CouponType;
  /** When a coupon bought early comes into force. */
  thPreSaleDateBegin?: string;
}

/** What is on sale, and the account to pay to. */
export interface BuyCouponInfo {
  buyCouponConfigVos?: BuyCouponConfigVo[] | null;
  /** An address or the key of a bank's mark. */
  bankLogo?: string;
  bankName?: string;
  company?: string;
  bankAccountNumber?: string;
}

/** The purchase under review, and what speaks against buying the offers that were asked about. */
export interface BuyCouponMessage {
  /** Missing while nothing is under review. */
  id?: Id;
  couponValue?: Id;
  thValidDateBegin?: string;
  thValidDateEnd?: string;
  /** Nothing more can be bought until the review is over. */
  errorReviewMessage?: string;
  /** The member has to agree to it first. */
  errorOverlapMessage?: string;
}

export type CouponRecordStatus = "PENDING_REVIEW" | "SUCCESS" | "REJECT";

export interface BuyCouponRecord {
  id: Id;
  couponValue?: Id;
  amountTotal?: Id;
  thBuyTime?: string;
  thValidDateBegin?: string;
  thValidDateEnd?: string;
  showReviewRecord?: boolean;
  status?: CouponRecordStatus;
  refuseReasonContent?: string;
}

export type CouponReceiveStatus = "NO_LOGIN" | "NO_AUTH" | "NO_COUPON" | "RECEIVED" | "READY";

/** How the member stands with a coupon that a link has offered. */
export interface CouponReceiveState {
  status?: CouponReceiveStatus;
  messageTitle?: string;
  messageContent?: string;
  /** Empty for the picture that the app has. */
  backgroundAdUrl?: string;
  id?: Id;
  channel?: string;
}

const freeCouponsKey = "/api/member/free_coupon/list";
const receiveKey = "/api/v2/public/member/free-coupon/receive";
const buyInfoKey = "/api/v2/member/coupon/record/info";
const buyMessageKey = "/api/v2/member/coupon/record/message";
const buyCouponPath = "/api/v2/member/coupon/record";
const buyRecordsKey = "/api/v2/member/coupon/record/page";

const flush = (...queryKey: unknown[]) => defaultQueryClient.invalidateQueries({ queryKey });

export const useMemberFreeCoupons = (status: FreeCouponListState) =>
  useQuery<Reply<MemberFreeCoupon[]>>({ queryKey: [freeCouponsKey, { status }] });

/** In every state: a coupon that was used leaves one list for another. */
export const flushMemberFreeCoupons = () => readAnew(freeCouponsKey);

/** Tells whether a coupon has come. */
export const freeCouponRecords: Records = {
  title: () => message("7J14Nc"),
  forget: () => defaultQueryClient.resetQueries({ queryKey: [freeCouponsKey] }),
};

export const useReceiveFreeCoupon = (channel?: string) =>
  useQuery<Reply<CouponReceiveState>>({ queryKey: [receiveKey, { channel }] });

export const flushReceiveFreeCoupon = (channel?: string) => flush(receiveKey, { channel });

export const receiveFreeCoupon = (coupon: Pick<CouponReceiveState, "id" | "channel">) =>
  httpPost<CouponReceiveState | null>(receiveKey, coupon);

export const useBuyCouponInfo = (couponType: CouponType) =>
  useQuery<Reply<BuyCouponInfo>>({ queryKey: [buyInfoKey, { couponType }] });

export const flushBuyCouponInfo = () => flush(buyInfoKey);

const buyMessage = (couponConfigIds: Id[]) => ({
  queryKey: [buyMessageKey, { couponConfigIds }],
});

/** Without offers it tells only what is under review. */
export const useCouponUnderReview = () => useQuery<Reply<BuyCouponMessage>>(buyMessage([]));

/** What speaks against buying these offers now. */
export const askBuyCouponMessage = (couponConfigIds: Id[]) =>
  defaultQueryClient.fetchQuery<Reply<BuyCouponMessage>>(buyMessage(couponConfigIds));

export const flushBuyCouponMessage = () => flush(buyMessageKey);

/** Sends a purchase with the proof of its payment to be reviewed. */
export const buyCoupons = (purchase: { couponConfigIds: Id[]; certificationUrl: string }) =>
  httpPost(buyCouponPath, purchase);

export const useBuyCouponRecordPage = () =>
  usePagedList<BuyCouponRecord>({
    queryKey: [buyRecordsKey],
    firstPage: 0,
    load: async (page) => {
      const reply = await httpGet<Paged<BuyCouponRecord> | null>(
        getUrl(buyRecordsKey, { page, pageSize: 10 }),
      );
      return {
        items: recordsOf<BuyCouponRecord>(reply.payload?.content),
        hasMore: getNextPageNumber(reply) !== undefined,
      };
    },
  });

/** The log begins anew: nobody is to read there that nothing was bought, just after the first purchase. */
export const flushBuyCouponRecordPage = () =>
  defaultQueryClient.resetQueries({ queryKey: [buyRecordsKey] });

/** Tells whether a purchase has arrived. */
export const buyCouponRecords: Records = {
  title: () => message("oHbqv+"),
  forget: flushBuyCouponRecordPage,
};

/** How far the review of a purchase is. */
export function i18CouponStatus(status?: string): string {
  if (status === "PENDING_REVIEW") return message("yiYp+N");
  if (status === "SUCCESS") return message("3LCdaj");
  if (status === "REJECT") return message("Mbr/CQ");
  return "";
}

/** From when on a coupon can be used. */
export function i18nCouponType(type?: string): string {
  if (type === "IMMEDIATELY") return message("dpVyh1");
  if (type === "PRE_SALE") return message("ZzWKuH");
  return "";
}
