/*
 * Offers a picture button to the member's yearly report, or to the login while no user id is
 * known.
 */
import { navigate, strings } from "lib-native";

import { shopPictures } from "../../../../assets/shop";
import { useCurrentUser } from "../../account/currentUser";
import { useAnnualReportBusiness } from "../../account/memberQueries";
import { PictureButton } from "./PictureButton";
import { wideEntry } from "./wideEntry";

/** The member's year in the shop, while there is one to show. */
export function AnnualReport() {
  const report = useAnnualReportBusiness().data?.payload;
  const user = useCurrentUser().data;

  // Nothing is drawn while the answer is under way, when it failed, or when it says there is no
  // report.
  if (!report?.hasAnnualReportBusiness) return null;
  return (
    <PictureButton
      picture={shopPictures.annual_bill_index}
      label={strings("member_AnnualBill")}
      style={wideEntry.place}
      pictureStyle={wideEntry.picture}
      onPress={() => navigate(user?.id ? "AnnualBill" : "Login")}
    />
  );
}
