import { connect, type ConnectedProps } from "react-redux";

import { Loading } from "../../../components";
import { BeginAt } from "../../../components/BeginAt";
import { dispatchgetWithdrawalPage } from "../../../store/actions/withdraw";
import { useVisitData } from "../../../visit/useVisitData";
import { bankCardIdOf } from "./bankCardId";
import { DrawForm } from "./DrawForm";

/** The last step of a draw. Without a card there is nothing to draw to: the draw begins anew. */
export default function DrawFormPage({ route }: { route: { params?: { bankCardId?: unknown } } }) {
  const bankCardId = bankCardIdOf(route.params);

  return bankCardId === undefined ? (
    <BeginAt page="WithWithdrewPage" />
  ) : (
    <CardDraw bankCardId={bankCardId} />
  );
}

const bound = connect(null, { dispatchgetWithdrawalPage });

interface CardDrawProps extends ConnectedProps<typeof bound> {
  bankCardId: number;
}

/** The terms are those of this page's own card, whatever else has been asked for meanwhile. */
const CardDraw = bound(function CardDraw({ bankCardId, ...props }: CardDrawProps) {
  const { data, failed, retry } = useVisitData(async () => {
    const reply = await props.dispatchgetWithdrawalPage({ bankCardId, newCard: "newCard" });
    return reply.payload ?? undefined;
  });

  if (!data) return <Loading onRetry={failed ? retry : undefined} />;
  return <DrawForm bankCardId={bankCardId} terms={data} />;
});
