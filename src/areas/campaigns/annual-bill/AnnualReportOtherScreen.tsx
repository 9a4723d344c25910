import { WebPage } from "lib-native";

import { useShareActive } from "./annualBill";
import { reportLink } from "./reportLink";

interface AnnualReportOtherProps {
  route: { params?: { isClick?: boolean } };
}

/** The member's report as friends see it. */
export default function AnnualReportOtherScreen({ route }: AnnualReportOtherProps) {
  const { urlToken } = useShareActive().data?.payload ?? {};

  if (!urlToken) return null;
  // Always from the shop's own server, wherever shared links lead.
  return <WebPage url={`${reportLink({ urlToken })}?isClick=${!!route.params?.isClick}`} />;
}
