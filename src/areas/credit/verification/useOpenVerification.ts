import { useNavigation } from "@react-navigation/native";
import { addToast, answerInTime, navigate, useOnePress } from "lib-native";

import { verificationObstacle } from "../../account/mine/verificationObstacle";
import { useRejectPostAgainDayInfo } from "./rejectionQueries";

/** So long a press waits for the answer. Nobody is kept by one that does not come. */
const patience = 5000;

/**
 * Opens the steps of the verification, or says why not now. How long a rejected member must wait may still
 * be on its way: the press waits for it, and nobody fills in the steps in vain.
 */
export function useOpenVerification(
  underReview: string,
  enabled: boolean,
): [open: (status: string | null | undefined) => Promise<void>, opening: boolean] {
  const navigation = useNavigation();
  const rejection = useRejectPostAgainDayInfo(enabled);

  return useOnePress(async (status: string | null | undefined) => {
    const newest = await answerInTime(rejection, patience);
    if (!navigation.isFocused()) return;
    const obstacle = verificationObstacle(status, newest?.data, underReview);
    if (obstacle) addToast(obstacle);
    else navigate("AuthInfo");
  });
}
