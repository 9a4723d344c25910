import type { ApiEnvelope } from "../../request/createHttpClient";
import { getUrl } from "../../request/formEncoding";
import { httpGet, httpPost } from "../../request/httpClient";

/** A member as the application servers describe one. */
export interface MemberRecord {
  id: string;
  rosterId: string;
  type: string;
  status?: string;
  createdTime?: string | number;
  lastModifiedTime?: string | number;
  mobile?: string;
  nick?: string;
  avatar?: string;
  nickName?: string;
  top?: boolean;
}

/** The member with a mobile number; no payload where there is none. */
export const queryMemberDetailInfo = async (
  mobile: string,
): Promise<Partial<ApiEnvelope<MemberRecord | undefined>>> =>
  (await httpGet<MemberRecord | undefined>(getUrl("/api/v3/roster/query_roster", { mobile }))) ??
  {};

/** Has the server invite these numbers by SMS. */
export const recommendRosterSendSms = async (
  mobiles: string[],
): Promise<Partial<ApiEnvelope<unknown>>> =>
  (await httpPost("/api/public/recommendRoster", { mobiles })) ?? {};
