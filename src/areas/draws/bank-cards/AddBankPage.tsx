import {
  addToast,
  navigate,
  strings,
  UnknownMember,
  useMemberState,
  useVisitData,
  useWrite,
} from "lib-native";

import { Loading } from "../../../components";
import {
  dispatchAddBank,
  dispatchPersonName,
  type BankCardFields,
} from "../../../store/actions/withdraw";
import { legacyStore } from "../../../store/legacyStore";
import { newCardFault } from "./bankCardFault";
import { BankCardForm } from "./BankCardForm";
import { emptyForm, numberRule, sentFields } from "./bankForm";
import { bankCardRecords, tellChangedCard } from "./changedCards";
import { useFaultNotice } from "./useFaultNotice";

/** A new bank account to be paid to. */
export default function AddBank({ route }: { route: { params?: { pageType?: string } } }) {
  const [form, setForm, isUnknown] = useMemberState(emptyForm);
  const { tell, dialog } = useFaultNotice();
  const { data, failed, retry } = useVisitData(
    async () => ({ person: (await legacyStore.dispatch(dispatchPersonName())).payload ?? "" }),
    { isRefusal: ({ person }) => !person },
  );

  const fields = sentFields(form);
  const [addBank, saving] = useWrite(`new bank card ${fields.bankNo}`, (card: BankCardFields) => ({
    send: () => legacyStore.dispatch(dispatchAddBank(card)),
    changes: async () => tellChangedCard(),
    records: bankCardRecords,
    spent: () => setForm(emptyForm),
    done: () => strings("withdraw_addbank_success"),
    next: () => {
      addToast(strings("withdraw_addbank_success"));
      if (route.params?.pageType === "withdrawal") navigate("WithWithdrewPage");
      else navigate("CashcollectionPage");
    },
  }));

  const addBankInfo = () => {
    const { bankNoSize } = numberRule(form);
    const fault = newCardFault(fields, bankNoSize);
    if (fault) tell(fault, bankNoSize);
    else void addBank(fields);
  };

  if (isUnknown) return <UnknownMember />;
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
}
