/*
 * Shows a wide picture on the home page that opens the yearly bill, or the login for someone
 * without a user id. Two queries feed it: one decides whether it appears, the other where it
 * leads.
 */
import { navigate, strings } from "lib-native";

import { shopPictures } from "../../../assets/shop";
import { useCurrentUser } from "../../screens/account/currentUser";
import { useAnnualReportBusiness } from "../../screens/account/memberQueries";
import { WideEntry } from "./WideEntry";

/** The member's year in the shop, while there is one to show. */
export function AnnualReport() {
  const report = useAnnualReportBusiness().data?.payload;
  const user = useCurrentUser().data;

  // Also the case while the report is loading or has failed.
  if (!report?.hasAnnualReportBusiness) return null;
  return (
    <WideEntry
      picture={shopPictures.annual_bill_index}
      label={strings("member_AnnualBill")}
      onPress={() => navigate(user?.id ? "AnnualBill" : "Login")}
    />
  );
}
