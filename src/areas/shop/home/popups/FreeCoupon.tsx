/*
 * Offers the coupon picture as one step of the pop-up chain. The gate looks at a stored mark for
 * the member and at the last day known so far; only then is the coupon asked for, and an answer
 * without an endDate passes to the next step.
 */
import { message, navigate } from "lib-native";

import { shopPictures } from "../../../../../assets/shop";
import { fitImageWidth } from "../../../../components";
import { useCoupon618 } from "../../../account/memberQueries";
import { exchangeStored, today } from "../../../campaigns/onceADay";
import type { Step } from "./HomeModal";
import { PicturePopup } from "./PicturePopup";
import { useAnswer } from "./useAnswer";
import { useGate } from "./useGate";

/** Until the server has named the coupon's last day, the planned one counts. */
const isOpen = (endDate?: string) => (endDate ? today() <= endDate : today() < "2023-07-01");

/** Offers a free coupon once to each member. */
export function FreeCoupon({ userId, goNext, goEnd }: Step & { userId: string }) {
  const known = useCoupon618(false).data?.payload?.endDate;
  const enabled = useGate(async () => {
    const offered = await exchangeStored(`home_free_coupon${userId}`, today());
    // Days are compared as text, which needs the year first and padded numbers. A named last day
    // still counts itself, while the planned limit does not: without an endDate, 2023-06-30 is the
    // last open day.
    return !offered && isOpen(known);
  }, goNext);
  const coupon = useAnswer(useCoupon618(enabled), ({ endDate }) => endDate, goNext);

  return (
    <PicturePopup
      visible={!!coupon}
      picture={shopPictures.coupon_618}
      size={fitImageWidth(560, 750)}
      label={message("7J14Nc")}
      onClose={goEnd}
      onPress={() => {
        goEnd();
        navigate("RewardPage");
      }}
    />
  );
}
