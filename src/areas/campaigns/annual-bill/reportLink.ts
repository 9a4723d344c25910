import { pathValue } from "lib-native";

import { SERVER_URL } from "../../../constants";
import type { ShareActiveInfo } from "./annualBill";

/** Where the member's report stands on the web. */
export const reportLink = ({ shareDomain, urlToken }: ShareActiveInfo): string =>
  `${shareDomain || SERVER_URL}/shop/index/annualReportPage/${pathValue(urlToken)}`;
