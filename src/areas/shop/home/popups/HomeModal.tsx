import { showWithdraw, useCurrentUserLogin } from "lib-native";
import { useEffect, useEffectEvent, useState, type ReactNode } from "react";

import { PromotionIncentivePopup } from "../../../campaigns/promotion/PromotionIncentivePopup";
import { AdImage } from "./AdImage";
import { CustomizeImageModel } from "./CustomizeImageModel";
import { FillEmail } from "./FillEmail";
import { FirstBoot } from "./FirstBoot";
import { FreeCoupon } from "./FreeCoupon";
import { RepaymentReminder } from "./RepaymentReminder";
import { UpgradeModal } from "./UpgradeModal";

/** How a pop-up tells the chain that it is done. */
export interface Step {
  /** It had nothing to show, or lets the next one follow. */
  goNext: () => void;
  /** Somebody has dealt with it: enough for this time. */
  goEnd: () => void;
}

const over = 999;

/** The pop-ups of the start, one after the other; each decides by itself whether it has a cause. */
export function HomeModal() {
  const { data } = useCurrentUserLogin();
  const user = data?.payload;
  const userId = user?.id ? String(user.id) : "";
  const credit = showWithdraw(user);
  const [{ run, step }, setPlace] = useState({ run: 0, step: 0 });
  const [lastUserId, setLastUserId] = useState("");

  if (data && userId !== lastUserId) {
    setLastUserId(userId);
    if (credit && step > 0) setPlace({ run: run + 1, step: 0 });
  }

  if (!data) return null;

  // A pop-up speaks for its own step only, however late or often it calls.
  const leaveFor = (next: number) => () =>
    setPlace((now) => (now.run === run && now.step === step ? { run, step: next } : now));
  const callbacks: Step = { goNext: leaveFor(step + 1), goEnd: leaveFor(over) };
  const forMember = (popup: ReactNode) => (
    <WithUser key={step} userId={userId} goNext={callbacks.goNext}>
      {popup}
    </WithUser>
  );

  if (step === 0) return <UpgradeModal {...callbacks} />;
  if (!credit) return null;
  switch (step) {
    case 1:
      return <FirstBoot {...callbacks} />;
    case 2:
      return forMember(<FreeCoupon {...callbacks} userId={userId} />);
    case 3:
      return forMember(<RepaymentReminder {...callbacks} userId={userId} />);
    case 4:
      return forMember(<FillEmail {...callbacks} userId={userId} />);
    case 5:
      return <CustomizeImageModel key={userId} {...callbacks} userId={userId} />;
    case 6:
      return <AdImage {...callbacks} />;
    case 7:
      return forMember(
        <PromotionIncentivePopup
          goNextInfo={callbacks.goNext}
          goEndInfo={callbacks.goEnd}
          fromPersonalCenter={false}
        />,
      );
    default:
      return null;
  }
}

interface WithUserProps {
  userId: string;
  goNext: () => void;
  children: ReactNode;
}

/** Passes over what concerns members only while nobody is logged in. */
export const WithUser = ({ userId, goNext, children }: WithUserProps) =>
  userId ? children : <PassOn goNext={goNext} />;

/** A step without a pop-up. */
function PassOn({ goNext }: Pick<Step, "goNext">) {
  const pass = useEffectEvent(goNext);
  useEffect(() => pass(), []);

  return null;
}
