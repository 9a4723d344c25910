import type { Amount } from "lib-native";

type Id = number | string;

/** The first page of something that the member has gathered. */
export type OwnList<Row> = { content?: Row[] | null } | null | undefined;

export interface FavouriteRecord {
  id: Id;
  product?: {
    id?: Id;
    /** What the shop knows it by. */
    sn?: string;
    name?: string;
    thumbnail?: string;
    price?: Amount;
  } | null;
}

export interface ConsultationRecord {
  id: Id;
  createdDate?: number | string;
  content?: string;
  product?: { id?: Id; name?: string; thumbnail?: string } | null;
}

/** A conversation of the shop with the member, each of whom has read it or not. */
export interface SiteMessageGroup {
  id: Id;
  lastModifiedDate?: string;
  user1MessageStatus?: { isRead?: boolean } | null;
  /** The member's side. */
  user2MessageStatus?: { isRead?: boolean } | null;
}

export interface SiteMessage {
  fromUser?: { id?: Id } | null;
  createdDate?: string;
  content?: string;
}

export interface CampaignCoupon {
  id: Id;
  name?: string;
  /** Its value. */
  descName?: string;
  validStatus?: "PENDING" | "RECEIVED" | "FINISH";
}

export interface CouponCampaign {
  id?: Id;
  /** Missing where there is no campaign. */
  beginDate?: number | string | null;
  validBegin?: boolean;
  validEnd?: boolean;
  campainTitle?: string;
  photoSrc?: string;
  campainContent?: string;
  couponJsonVos?: CampaignCoupon[] | null;
}
