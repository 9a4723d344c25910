/*
 * Declares the queries about the member, such as rewards for friends, popups and the verification,
 * with the shapes of their replies. The hooks pass a key but no function of their own, so they
 * depend on the default one set on the query client. They return the whole envelope, whose payload
 * may be null, so a caller has to check it before reading a field. The last query differs: it has
 * a plain name as its key and brings its own function.
 */
import { useQuery } from "@tanstack/react-query";
import { shortRefetchConfig, type ApiEnvelope } from "lib-native";

import { httpGet } from "../../store/shopClient";

/** A guest, or a member whom it does not concern, gets no payload. */
type Reply<Payload> = ApiEnvelope<Payload | null | undefined>;

/** Nothing reads the member's score; a login, a registration and a logout let go of it. */
export const memberScoreQueryKey = "memberScore";

export interface NewSpreadUser {
  showStatus?: boolean;
  spreadRegisterRewardCount?: number;
  spreadRegisterRewardAmount?: number;
  spreadRegisterAttention?: string;
  promotionalText?: string;
  spreadAttentionLinkText?: string;
  /** A route's name. */
  spreadAttentionLink?: string;
}

/**
 * The only hook here that takes over shortRefetchConfig; the others keep the client's defaults for
 * refetching.
 */
export const useCheckNewSpreadUser = () =>
  useQuery<Reply<NewSpreadUser>>({
    queryKey: ["/api/public/checkNewSpreadRegisterUser"],
    ...shortRefetchConfig,
  });

/** Which reward for friends who register is on. */
export interface SpreadRegisterAd {
  newUserRegisterRewardActive?: boolean;
  spreadLevelRegisterRewardActive?: boolean;
}

export const useSpreadRegisterActiveAd = () =>
  useQuery<Reply<SpreadRegisterAd>>({ queryKey: ["/api/public/show-spread-register-ad"] });

export const useAnnualReportBusiness = () =>
  useQuery<Reply<{ hasAnnualReportBusiness?: boolean }>>({
    queryKey: ["/api/public/hasAnnualReportBusiness"],
  });

/**
 * With enabled false nothing is fetched on its own, though data already in the cache is still
 * returned. The request goes out once it turns true. The other hooks with this parameter work
 * alike.
 */
export const useAppstoryReviewPopup = (enabled = true) =>
  useQuery<Reply<{ appStoryReview?: boolean }>>({
    queryKey: ["/api/member/appstory/review_popup"],
    enabled,
  });

export interface PromotionIncentiveInfo {
  message?: string;
  activeMessage?: string;
  buttonType?: string;
}

export const usePromotionIncentivePopup = (enabled = true) =>
  useQuery<Reply<PromotionIncentiveInfo>>({
    queryKey: ["/api/member/promotion_incentive_popup"],
    enabled,
  });

export const useCoupon618 = (enabled = true) =>
  useQuery<Reply<{ endDate?: string }>>({
    queryKey: ["/api/member/free_coupon/618"],
    enabled,
  });

export interface NewUserWithdrawal {
  firstWithdrawMessage?: string;
  firstWithdrawApplySuccessMessage?: string;
  moreWithdrawApplySuccessMessage?: string;
}

/**
 * Exported because a login invalidates the query by this key. Both sides must use the same one, or
 * the texts of the member before would stay.
 */
export const hasNewUserWithdrawalKey = "/api/public/hasNewUserWithdrawal";

export const useHasNewUserWithdrawal = (enabled = true) =>
  useQuery<Reply<NewUserWithdrawal>>({ queryKey: [hasNewUserWithdrawalKey], enabled });

/**
 * Has no switch, so drawing a component that uses it is enough to ask the server when nothing
 * fresh is cached.
 */
export const useMemberNextLevelInfo = () =>
  useQuery<Reply<{ with_message?: string; nextLevel_message?: string }>>({
    queryKey: ["/api/member/userNextLevelInfo"],
  });

export const useQueryAuthSubmitInfo = (enabled = true) =>
  useQuery<Reply<{ authSubmit_message?: string; authSubmit_messageTime?: string }>>({
    queryKey: ["/api/public/authSubmitInfo"],
    enabled,
  });

/** Whether the verification may still ask this member for an e-mail address. */
export interface UnApplyAuthDialog {
  /**
   * May be a number or a text, so a strict comparison with another id needs both brought to one
   * type first.
   */
  memberId?: number | string;
  emailEdit?: boolean;
}

/**
 * A name and not a path, so whoever uses this key must pass unApplyAuthDialogQueryFn along with
 * it.
 */
export const unApplyAuthDialogQuerykey = "unApplyAuthDialog";

/**
 * Keeps the payload alone, without the envelope and its code. A missing payload becomes {}, since
 * a query function must not resolve to undefined; both fields are then simply absent. A request
 * that throws makes the query fail.
 */
export const unApplyAuthDialogQueryFn = async (): Promise<UnApplyAuthDialog> =>
  (await httpGet<UnApplyAuthDialog | null>("/api/public/showUnApplyAuthUserDialog")).payload || {};
