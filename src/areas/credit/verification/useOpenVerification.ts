import { useNavigation } from "@react-navigation/native";
import { addToast, inTime, navigate, useOnePress } from "lib-native";

import { verificationObstacle } from "../../account/mine/verificationObstacle";
import { useRejectPostAgainDayInfo } from "./rejectionQueries";

/** So long a press waits for the answer. Nobody is kept by one that does not come. */
const patience = 5000;

/**
 * Opens the steps of the verification, or says why not now. A press may come before the server has told
 * how long a rejected member must wait: it waits for that, and nobody fills in the steps in vain.
 */
export function useOpenVerification(
  status: string | null | undefined,
  underReview: string,
  enabled: boolean,
): [open: () => Promise<void>, opening: boolean] {
  const navigation = useNavigation();
  const { data, refetch } = useRejectPostAgainDayInfo(enabled);
  const obstacleBy = (answer: typeof data) =>
    verificationObstacle(status, answer?.data, underReview);

  return useOnePress(async () => {
    let obstacle = obstacleBy(data);
    if (!obstacle && !data) {
      const asked = await inTime(patience, refetch()).catch(() => undefined);
      if (!navigation.isFocused()) return;
      obstacle = obstacleBy(asked?.data);
    }
    if (obstacle) addToast(obstacle);
    else navigate("AuthInfo");
  });
}
