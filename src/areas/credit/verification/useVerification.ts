import { addToast, message, showWithdraw, useCurrentUserLogin } from "lib-native";

import { openTab } from "../../../components/openTab";
import { useUserInfo } from "../../account/userInfo";
import { useOpenVerification } from "./useOpenVerification";

/** The way to get verified: by the credit tab, or straight there for members who have none. */
export function useVerification(): () => void {
  const user = useCurrentUserLogin().data?.payload;
  const isDirect = !!user?.id && !showWithdraw(user);
  const status = useUserInfo(isDirect).data?.memeberAuthStatus;
  const [open] = useOpenVerification(status, message("BHON9C"), isDirect);

  return () => {
    if (!isDirect) return openTab("Lumora", user);
    if (status === "AUTH") addToast(message("qXWlCZ"));
    else void open();
  };
}
