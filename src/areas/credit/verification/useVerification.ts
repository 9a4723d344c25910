import { addToast, message, navigate, showWithdraw, useCurrentUserLogin } from "lib-native";

import { openTab } from "../../../components/openTab";
import { verificationObstacle } from "../../account/mine/verificationObstacle";
import { useUserInfo } from "../../account/userInfo";
import { useRejectPostAgainDayInfo } from "./rejectionQueries";

/** The way to get verified: by the credit tab, or straight there for members who have none. */
export function useVerification(): () => void {
  const user = useCurrentUserLogin().data?.payload;
  const isDirect = !!user?.id && !showWithdraw(user);
  const status = useUserInfo(isDirect).data?.memeberAuthStatus;
  const rejection = useRejectPostAgainDayInfo(isDirect).data?.data;

  return () => {
    if (!isDirect) return openTab("Lumora", user);
    const obstacle =
      status === "AUTH"
        ? message("qXWlCZ")
        : verificationObstacle(status, rejection, message("BHON9C"));
    if (obstacle) addToast(obstacle);
    else navigate("AuthInfo");
  };
}
