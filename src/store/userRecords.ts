/** The member's account at a glance; a guest's has no `currentUser`. Names are the server's. */
export interface UserInfo {
  currentUser?: {
    id?: number | string;
    mobile?: string;
    backendName?: string;
    email?: string;
  } | null;
  /** How far the identity verification is; nothing when the member never applied. */
  memeberAuthStatus?: string | null;
  /** The credit that is left, and the whole of it. */
  banlance?: number;
  amountLimit?: number;
  /** Four digits for the year, two for the month. */
  billMonth?: string;
  everBillMonth?: boolean;
  showWithdrawalBtn?: boolean;
  marqueeContent?: string;
  spreadPeriodMember?: boolean;
  redUserapply?: boolean;
  productFavoriteCount?: number;
  productNotifyCount?: number;
  reviewCount?: number;
  consultationCount?: number;
  /** How an application for more credit stands. */
  creditPromote?: string;
  showInfo?: boolean;
  showInfoMessage?: string;
  handlerDate?: string;
  reason?: string;
  profession?: string;
}
