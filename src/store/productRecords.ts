import type { Amount } from "lib-native";

/** The tags that lie over a product's picture, in lists and on its page. */
export interface ProductTags {
  fatherDayFlag?: boolean;
  compainText?: string;
  productDiscountFlag?: boolean;
  productDiscountText?: string;
}

/** A product as every list of products shows it. */
export interface ProductSummary extends ProductTags {
  id: number;
  name: string;
  thumbnail: string;
  price?: Amount;
  /** What members with credit features see in place of the price. */
  downPaymentAmount?: Amount;
  average?: Amount;
  periods?: number;
  /** The unit of the periods, shown right after their number. */
  instalmentName?: string;
}

/** One page of a list of products. */
export interface ProductListPage {
  content?: ProductSummary[] | null;
  /** Of the whole list; 0 when nothing matches. */
  totalPages?: number;
}

export interface SpecificationEntry {
  id: number;
  value: string;
  /** Whether this product comes in this value. */
  isSelected?: boolean;
}

export interface SpecificationGroup {
  name: string;
  entries?: SpecificationEntry[];
}

export interface Sku {
  id: number;
  /** One value of each specification group, in the groups' order. */
  specificationValueIds: number[];
}

export interface ParameterGroup {
  entries?: { name: string; value: string }[];
}

export interface ProductReview {
  maskName?: string;
  score?: number;
  content?: string;
  /** Addresses of pictures, joined by commas. */
  imageUrl?: string | null;
  jsonReplyReviewVos?: { content: string }[] | null;
  createdDateString?: string;
}

export interface ProductQuestion {
  maskName?: string;
  content?: string;
  createdDateString?: string;
  replyConsultationJsonVos?: { content: string }[] | null;
}

/** The whole product, as its page shows it. A record without an id is no product. */
export interface ProductDetail extends ProductTags {
  id?: number;
  name?: string;
  caption?: string;
  thumbnail?: string;
  productImages?: { medium: string }[] | null;
  /** HTML. */
  introduction?: string;
  sales?: number;
  hits?: number;
  score?: number;
  productDescribeText?: string;
  specificationItems?: SpecificationGroup[] | null;
  jsonSkus?: Sku[] | null;
  defaultJsonSku?: Pick<Sku, "specificationValueIds"> | null;
  parameterValues?: ParameterGroup[] | null;
  jsonRreviews?: ProductReview[] | null;
  consultationJsonVos?: ProductQuestion[] | null;
  marketPrice?: Amount;
}

/** One offer of how to pay; every amount is for one piece. */
export interface InstalmentPlan {
  id: number;
  downPaymentAmount?: Amount;
  downPaymentMarketPrice?: Amount;
  /** What is paid each month, fees included. */
  average?: Amount;
  periods?: number;
  instalmentName?: string;
  productPrice?: Amount;
  productMarketPrice?: Amount;
  showFullAmount?: boolean;
}

/**
 * A product's offers: by the percentage that is paid down ("100" is the full price at once), then by
 * SKU key, which is the SKU's specification value ids joined by commas.
 */
export type InstalmentTable = Record<string, { MONTHS?: Record<string, InstalmentPlan[]> }>;

/** The product that a question is about. */
export interface ConsultationProduct {
  thumbnail?: string;
  name?: string;
  score?: number;
}
