import { useVisitData } from "lib-native";

import { Loading } from "../../../components";
import { BeginAt } from "../../../components/BeginAt";
import { dispatchgetWithdrawalPage } from "../../../store/actions/withdraw";
import { legacyStore } from "../../../store/legacyStore";
import { accountOf } from "../accountOf";
import { bankCardIdOf } from "./bankCardId";
import { DrawForm } from "./DrawForm";
import { feesOf } from "./drawSums";

/** The last step of a draw. Without a card there is nothing to draw to: the draw begins anew. */
export default function DrawFormPage({ route }: { route: { params?: { bankCardId?: unknown } } }) {
  const bankCardId = bankCardIdOf(route.params);

  return bankCardId === undefined ? (
    <BeginAt page="WithWithdrewPage" />
  ) : (
    <CardDraw bankCardId={bankCardId} />
  );
}

/** The terms are those of this page's own card, whatever else has been asked for meanwhile. */
function CardDraw({ bankCardId }: { bankCardId: number }) {
  const { data, failed, retry, refresh, ...terms } = useVisitData(
    async () => {
      const request = dispatchgetWithdrawalPage({ bankCardId, newCard: "newCard" });
      return (await legacyStore.dispatch(request)).payload ?? undefined;
    },
    { sumsOf: feesOf, receiverOf: ({ withdrawBankCard }) => accountOf(withdrawBankCard) },
  );

  if (!data) return <Loading onRetry={failed ? retry : undefined} />;
  return <DrawForm bankCardId={bankCardId} terms={data} reload={refresh} {...terms} />;
}
