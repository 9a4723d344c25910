import {
  addToast,
  navigate,
  onMemberLeft,
  refreshWhenLost,
  strings,
  useOnePress,
  useStillOpen,
} from "lib-native";
import { useEffect, useState } from "react";
import { connect, type ConnectedProps } from "react-redux";

import { Loading } from "../../../components";
import { useNewLogin } from "../../../visit/useNewLogin";
import {
  dispatchAddBank,
  dispatchPersonName,
  type BankCardFields,
} from "../../../store/actions/withdraw";
import { useVisitData } from "../../../visit/useVisitData";
import { newCardFault } from "./bankCardFault";
import { BankCardForm } from "./BankCardForm";
import { emptyForm, numberRule, sentFields } from "./bankForm";
import { useCountChangedCard } from "./changedCards";
import { useFaultNotice } from "./useFaultNotice";

const bound = connect(null, { dispatchPersonName, dispatchAddBank });

interface AddBankProps extends ConnectedProps<typeof bound> {
  route: { params?: { pageType?: string } };
}

/** A new bank account to be paid to. */
export default bound(function AddBank({ route, ...props }: AddBankProps) {
  const isOpen = useStillOpen();
  const countChange = useCountChangedCard();
  const [form, setForm] = useState(emptyForm);
  // Nobody is to save the account that somebody else has typed.
  useEffect(() => onMemberLeft(() => setForm(emptyForm)), []);
  const { tell, dialog } = useFaultNotice();
  const { data, failed, retry, refresh } = useVisitData(async () => ({
    person: (await props.dispatchPersonName()).payload ?? "",
  }));

  useNewLogin(data && !data.person ? () => void refresh() : undefined);

  const [addBank, saving] = useOnePress(async (fields: BankCardFields) => {
    const { code } = await refreshWhenLost(props.dispatchAddBank(fields), countChange);
    if (code !== 0) return;
    countChange();
    addToast(strings("withdraw_addbank_success"));
    if (!isOpen()) return;
    if (route.params?.pageType === "withdrawal") navigate("WithWithdrewPage");
    else navigate("CashcollectionPage");
  });

  const addBankInfo = () => {
    const fields = sentFields(form);
    const { bankNoSize } = numberRule(form);
    const fault = newCardFault(fields, bankNoSize);
    if (fault) tell(fault, bankNoSize);
    else void addBank(fields);
  };

  if (!data) return <Loading onRetry={failed ? retry : undefined} />;
  return (
    <BankCardForm
      isNew
      person={data.person}
      form={form}
      onChange={(change) => setForm((now) => ({ ...now, ...change }))}
      saving={saving}
      onSubmit={addBankInfo}
    >
      {dialog}
    </BankCardForm>
  );
});
