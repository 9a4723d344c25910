import { httpGet, httpPost } from "lib-native";

/** Why an account is deleted; a reason in words only where the member typed one. */
export interface LogoffForm {
  feeHigher: boolean;
  waitLonger: boolean;
  processCumbersome: boolean;
  assist: boolean;
  otherReason?: string;
  logoffSource: "LUMORA";
}

/** What stands in the way of deleting the account. */
export const getLogoffInfo = <Info>() => httpGet<Info | null>("/api/member/logoff");

export const logoffWithSource = (form: LogoffForm) =>
  httpPost("/api/member/logoffWithSource", form);

/** What a member who stays may choose from: a type, "|" and its label. */
export const getBenefitItems = () => httpGet<string[] | null>("/api/member/notLogoff/benefit");

export const receiveBenefit = (form: { type: string }) =>
  httpPost("/api/member/notLogoff/benefit", form);
