import { message } from "../i18n/texts";
import { formatMobile } from "./formatMobile";
import type { ReceiverFields } from "./receivers";

/** The first thing that keeps a new address from being sent. */
export function addressFault(fields: Partial<ReceiverFields>): string | undefined {
  if (!fields.consignee) return message("ukSjkM");
  if (!fields.areaId) return message("jowKHn");
  if (!fields.address) return message("Jdr01x");
  if ((fields.zipCode ?? "").length < 5) return message("0adODn");
  if (formatMobile(fields.phone)?.length !== 10) return message("G1BEVM");
  return undefined;
}
