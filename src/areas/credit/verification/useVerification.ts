import {
  addToast,
  message,
  openTab,
  showWithdraw,
  useCurrentUserLogin,
  useOnePress,
} from "lib-native";

import { useAskUserInfo } from "../../account/userInfo";
import { useOpenVerification } from "./useOpenVerification";

/** The way to get verified: by the credit tab, or straight there for members who have none. */
export function useVerification(): [verify: () => void, waits: boolean] {
  const user = useCurrentUserLogin().data?.payload;
  const isDirect = !!user?.id && !showWithdraw(user);
  const askUserInfo = useAskUserInfo(isDirect);
  const [open] = useOpenVerification(message("BHON9C"), isDirect);

  const [openSteps, waits] = useOnePress(async () => {
    const info = await askUserInfo();
    if (!info) return;
    if (info.memeberAuthStatus === "AUTH") addToast(message("qXWlCZ"));
    else await open(info.memeberAuthStatus);
  });

  return [() => (isDirect ? void openSteps() : openTab("Lumora", user)), waits];
}
