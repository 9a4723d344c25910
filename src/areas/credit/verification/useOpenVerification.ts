import { useNavigation } from "@react-navigation/native";
import { addToast, inTime, navigate, useOnePress } from "lib-native";

import { verificationObstacle } from "../../account/mine/verificationObstacle";
import { useRejectPostAgainDayInfo } from "./rejectionQueries";

/** So long a press waits for the answer. Nobody is kept by one that does not come. */
const patience = 5000;

/**
 * Opens the steps of the verification, or says why not now. How long a rejected member must wait may still
 * be on its way: the press waits for it, and nobody fills in the steps in vain.
 */
export function useOpenVerification(
  status: string | null | undefined,
  underReview: string,
  enabled: boolean,
): [open: () => Promise<void>, opening: boolean] {
  const navigation = useNavigation();
  const { data, isFetching, refetch } = useRejectPostAgainDayInfo(enabled);

  return useOnePress(async () => {
    let newest = data;
    if (!data || isFetching) {
      const underWay = refetch({ cancelRefetch: false });
      newest = (await inTime(patience, underWay).catch(() => undefined))?.data ?? data;
      if (!navigation.isFocused()) return;
    }
    const obstacle = verificationObstacle(status, newest?.data, underReview);
    if (obstacle) addToast(obstacle);
    else navigate("AuthInfo");
  });
}
